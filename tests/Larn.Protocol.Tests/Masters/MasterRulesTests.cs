/*
 * Checks the small rules that master rows answer by themselves: opening hours, mission counts,
 * card growth, campaigns, score ranks and tuning values. Each test builds a row with just the
 * fields its rule reads and asks it directly, mostly on both sides of a limit. Moments are whole
 * seconds, and days and hours are those of Japan.
 */
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Tests.Masters;

public class MasterRulesTests
{
    /// <summary>Sunday, 4 May 2025, 12:00 in Japan.</summary>
    private const int Noon = 1746327600;

    /// <summary>
    /// The start and end times both belong to the open hours, so 12:00:00 is open in the first two
    /// cases. StartDate does not: a schedule that starts at Noon is still closed at Noon. Week runs
    /// from Monday to Sunday, which makes the seventh digit the one that counts on this day.
    /// </summary>
    [Theory]
    [InlineData(0, "12:00:00", "23:59:59", "0000001", true)]
    [InlineData(0, "00:00:00", "12:00:00", "1111111", true)]
    [InlineData(0, "12:00:01", "23:59:59", "1111111", false)]
    [InlineData(0, "00:00:00", "23:59:59", "1111110", false)]
    [InlineData(Noon, "00:00:00", "23:59:59", "1111111", false)]
    public void ScheduleOpens(int start, string from, string to, string week, bool open)
        => Assert.Equal(open, new ScheduleMaster
        {
            ScheduleData = [new() { StartDate = start, EndDate = Noon + 1, StartTime = from, EndTime = to, Week = week }],
        }.IsOpen(Noon));

    /// <summary>
    /// The count has its own place in the text for each mission type: third of three for LiveClear,
    /// second for Gacha, and second of four for OtherMission, so taking the last part would give 4
    /// there instead of 2.
    /// </summary>
    [Theory]
    [InlineData(EMissionType.LiveClear, "3@1@5", 5)]
    [InlineData(EMissionType.Gacha, "1@10", 10)]
    [InlineData(EMissionType.OtherMission, "0@2@0@4", 2)]
    [InlineData(EMissionType.PlayerLevel, "20", 20)]
    public void MissionNeeds(EMissionType type, string parameters, int count)
        => Assert.Equal(count, new DailyMissionMaster { MissionType = type, MissionParam = parameters }.NeededCount());

    /// <summary>
    /// Growth is linear and cut off: level 25 of 50 gives 1000 + 1000 × 24 / 49 = 1489. A level
    /// below the initial one gives the initial value, and a card whose first level is its last must
    /// not lead to a division by zero.
    /// </summary>
    [Theory]
    [InlineData(1, 50, 1, 1000)]
    [InlineData(1, 50, 25, 1489)]
    [InlineData(1, 50, 50, 2000)]
    [InlineData(10, 50, 1, 1000)]
    [InlineData(50, 50, 50, 1000)]
    public void CardGrows(int initialLevel, int maxLevel, int level, int hp)
        => Assert.Equal((hp, 0), new UnitMaster { InitialLevel = initialLevel, MaxLevel = maxLevel, InitialHp = 1000, MaxHp = 2000 }.StatusAt(level));

    /// <summary>
    /// Live 0 leaves the choice to the attribute flags, here Moon. A live that is named decides
    /// alone, so live 7 is covered although it is Sun. Stage 0 means any stage, while stage 2 does
    /// not cover the stage 1 asked for below.
    /// </summary>
    [Theory]
    [InlineData(0, 0, EAttribute.Moon, true)]
    [InlineData(0, 0, EAttribute.Sun, false)]
    [InlineData(7, 0, EAttribute.Sun, true)]
    [InlineData(7, 2, EAttribute.Sun, false)]
    [InlineData(8, 0, EAttribute.Moon, false)]
    public void LiveCampaignCovers(int live, int stage, EAttribute attribute, bool covered)
    {
        var campaign = new LiveCampaignMaster { LiveId = live, StageId = stage, AttributeMoon = 1 };
        Assert.Equal(covered, campaign.Covers(new() { Id = 7, Attribute = attribute }, 1));
    }

    /// <summary>
    /// Reaching a value is enough for its rank: 100 is already C, and 399 stays A until 400 gives
    /// S.
    /// </summary>
    [Theory]
    [InlineData(99, ELiveRank.D)]
    [InlineData(100, ELiveRank.C)]
    [InlineData(399, ELiveRank.A)]
    [InlineData(400, ELiveRank.S)]
    public void ScoreHasItsRank(int score, ELiveRank rank)
    {
        var stage = new LiveMaster.StageDataDetail
        {
            ScoreRank = [new() { RankValue = 100 }, new() { RankValue = 200 }, new() { RankValue = 300 }, new() { RankValue = 400 }],
        };
        Assert.Equal(rank, stage.ScoreRankOf(score));
    }

    /// <summary>
    /// The last second is treated in two ways. Costumes and home banners are over when EndDate
    /// comes, while shop items, event sections and lines still count in that second. A banner
    /// without an EndDate, which is 0, has no end.
    /// </summary>
    [Fact]
    public void EndsOfPeriods()
    {
        Assert.False(new CostumeMaster { EndDate = Noon }.IsInForce(Noon));
        Assert.False(new HomeBannerMaster { EndDate = Noon }.IsShown(Noon));
        Assert.True(new HomeBannerMaster().IsShown(Noon));
        Assert.True(new EventItemShopMaster.EventItemShopDataDetail { EndDate = Noon }.IsOffered(Noon));
        Assert.True(new EventSectionMaster.EventDataDetail { EndDate = Noon }.IsCurrent(Noon));
        Assert.True(new SerifMaster.SerifDataDetail { EndDate = Noon }.IsAvailable(1, 1, Noon));
    }

    /// <summary>
    /// From is included and until is not. Equal hours mean the whole day, and a from later than
    /// until runs over midnight: 19 to 5 holds at 23 and at 4 but not at 5.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 3, true)]
    [InlineData(5, 16, 5, true)]
    [InlineData(5, 16, 16, false)]
    [InlineData(19, 5, 23, true)]
    [InlineData(19, 5, 4, true)]
    [InlineData(19, 5, 5, false)]
    public void RoomsAndLinesKeepTheirHours(int from, int until, int hour, bool isShown)
    {
        var now = JapanTime.SecondsOf(new(2025, 4, 1, hour, 0, 0));
        Assert.Equal(isShown, new HomeBgMaster { EndDate = int.MaxValue, FromHour = from, UntilHour = until }.IsInForce(now));
        Assert.Equal(isShown, new SerifMaster.SerifDataDetail { EndDate = int.MaxValue, FromHour = from, UntilHour = until }.IsAvailable(1, 1, now));
    }

    /// <summary>
    /// 15000 stands for one and a half times: 3 × 1.5 = 4.5, which is cut to 4.
    /// </summary>
    [Fact]
    public void TokensAreCutOff() => Assert.Equal(4, new EventMaster.StageDataDetail { BaseToken = 3 }.TokensFor(15000));

    /// <summary>
    /// The fallback 7 is used for text that is no whole number as well as for a missing row, which
    /// the null case makes by leaving the table empty.
    /// </summary>
    [Theory]
    [InlineData("12", 12)]
    [InlineData("1.5", 7)]
    [InlineData(null, 7)]
    public void TuningValuesFallBack(string? text, int value)
    {
        var defines = new MasterData<DefineMaster>(text == null ? [] : [new() { Id = (int)EDefine.MaxGold, DefineValue = text }]);
        Assert.Equal(value, defines.GetValue(EDefine.MaxGold, 7));
    }

    /// <summary>
    /// Code 0 has no group name, which gives null, but its lineage text is empty. The numbers are
    /// pinned because a member put into the middle of an enum without explicit values moves those
    /// after it.
    /// </summary>
    [Fact]
    public void CodesHaveTheirNames()
    {
        Assert.Null(GetGroupName(0));
        Assert.Equal("Tirel", GetGroupName(EBelonging.Tirel));
        Assert.Equal("", GetLineageText(0));
        Assert.Equal(42, (int)EMissionTerms.BirthdayGachaCount);
        Assert.Equal(
            (27, 45, 99, 52),
            ((int)EResourceType.RequestGirl, (int)EDefine.EventVoteMaxRequestTicket, (int)EDataType.RealGoods, (int)ETeam.TeamLinden));
    }
}
