/*
 * Tests how LP come back with time, how a remaining time is written, and how rewards join what the
 * player owns. The constructor sets one LP per 300 seconds and puts the clock at Start, so the LP
 * cases can be worked out from the seconds since then. Those tests set a state, move the clock if
 * needed, call CalcLp and then read NowLp, RecoveryRemainTime or LpRecoverDate.
 */
using Larn.Game.Data.Records;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Data.Records;

public sealed class PlayerDataTests : IDisposable
{
    private const int Start = 1_700_000_000;

    private readonly TestGame game = new();
    private readonly PlayerData user = Player;

    public PlayerDataTests()
    {
        Tables.DefineMaster.Set([new DefineMaster { Id = (int)EDefine.LpRecoverTime, DefineValue = "300" }]);
        // Zeroed so that an offset set elsewhere cannot shift the times counted from Start.
        Clock.Offset = 0;
        Clock.Set(Start);
    }

    public void Dispose()
    {
        game.Dispose();
    }

    /// <summary>
    /// 950 seconds hold three whole steps of 300, so 10 LP become 13, and the 50 seconds left over
    /// leave 250 to the next. At the maximum of 20 there is nothing to wait for. A clock 100
    /// seconds before the start takes no LP away but makes the wait 400.
    /// </summary>
    [Theory]
    [InlineData(0, 10, 300)]
    [InlineData(299, 10, 1)]
    [InlineData(300, 11, 300)]
    [InlineData(950, 13, 250)]
    [InlineData(3000, 20, 0)]
    [InlineData(9999999, 20, 0)]
    [InlineData(-100, 10, 400)]
    public void LpComeBack(int seconds, int lp, int remaining)
    {
        user.SetLp(10, 20, Start);
        Clock.Set(Start + seconds);
        user.CalcLp();
        // The second call must change nothing: LP that were already counted are not given twice.
        user.CalcLp();
        Assert.Equal((lp, remaining), (user.NowLp.Value, user.RecoveryRemainTime.Value));
    }

    [Fact]
    public void RecoveryCountsFromWhenLpStoppedBeingFull()
    {
        // 25 is above the maximum of 20, so the 5000 seconds gone by must not count. Recovery
        // begins at the moment LP drop to 15, and the 5 missing ones take 5 * 300 = 1500 seconds,
        // or 00:25:00.
        user.SetLp(25, 20, Start - 5000);
        user.NowLp.Value = 15;
        user.CalcLp();
        Assert.Equal((15, Start, "00:25:00"), (user.NowLp.Value, user.LpRecoverDate.Value, user.GetMaxLpRecoveryTime()));
    }

    [Fact]
    public void ANewLoginDoesNotLoseWhatHasComeBack()
    {
        user.UserGameStructure = new() { now_lp = 10, max_lp = 20, lp_recover_date = Start - 900 };
        user.CalcLp();
        // The same figures arrive once more, though 900 seconds have already made 13 of the 10.
        // The result must be 13 again, neither 10 nor 16, with the recovery date as it was given.
        user.UserGameStructure = new() { now_lp = 10, max_lp = 20, lp_recover_date = Start - 900 };
        user.CalcLp();
        Assert.Equal((13, 13, Start - 900), (user.NowLp.Value, user.UserGameStructure.now_lp, user.LpRecoverDate.Value));
    }

    [Fact]
    public void WithoutMastersLpStand()
    {
        // Without the LpRecoverTime entry there is no rate to count with, so the 900 seconds must
        // bring nothing.
        Tables.DefineMaster.Clear();
        user.SetLp(10, 20, Start - 900);
        user.CalcLp();
        Assert.Equal(10, user.NowLp.Value);
    }

    /// <summary>
    /// Hours run on past a day, as in 25:00:00, and the text stops at 99:59:59, since 400000
    /// seconds would be more than 111 hours.
    /// </summary>
    [Theory]
    [InlineData(0, "00:00:00")]
    [InlineData(3725, "01:02:05")]
    [InlineData(90000, "25:00:00")]
    [InlineData(400000, "99:59:59")]
    public void TimesLeft(int seconds, string text) => Assert.Equal(text, BoostData.GetBoostTime(seconds));

    [Fact]
    public void RewardsJoinWhatThePlayerHas()
    {
        var user = Player;
        user.BoostData.SetEventItemStatus(int.MaxValue, 1, 2000);
        user.Clear();
        Assert.Equal((-1, 0), (user.BoostData.BoostID.Value, user.BoostData.BuffValue));
        user.Goods.Set(new Parcel(EDataType.Item, 1, 2));
        var gold = user.Gold.Value;

        // Item 1 goes from 2 to 2 + 3 + 4 = 9; the 100 do not count because their last argument is
        // true. Gold grows by 50 + 5, and the two rewards of event item 8 become one parcel of 3.
        user.Goods.Add((StockRewardDetail[])
        [
            new((int)EDataType.Item, 1, 3, false), new((int)EDataType.Item, 1, 4, false), new((int)EDataType.Item, 1, 100, true),
            new((int)EDataType.Gold, 0, 50, false), new((int)EDataType.Gold, 0, 5, false), new((int)EDataType.EventItem, 8, 1, false),
            new((int)EDataType.EventItem, 8, 2, false), new((int)EDataType.Title, 1, 1, false),
        ]);
        Assert.Equal((9, gold + 55), (user.Goods.Count(EDataType.Item, 1), user.Gold.Value));
        Assert.Equal([new(EDataType.EventItem, 8, 3)], user.Goods.List(EDataType.EventItem));

        var owned = new UnitStructure { user_unit_id = 6, level = 9 };
        user.UnitStructure[6] = owned;
        // Card 6 is owned already, so the object with level 9 must stay, though the card is noted
        // as new and its movie 2 and image 3 are added. Card 7 has true as its third argument and
        // leaves no trace, neither among the cards nor in the news.
        user.Goods.Add((CardRewardDetail[])
        [
            new(new() { user_unit_id = 6 }, true, false, [1], [2], [3], []),
            new(new() { user_unit_id = 7 }, true, true, [], [], [], []),
        ]);
        Assert.Same(owned, Assert.Single(user.UnitStructure).Value);
        var news = Memory.Of<NewGoodsMemory>();
        Assert.Equal((6, 2, 3), (Assert.Single(news.Cards), Assert.Single(news.Movies), Assert.Single(user.Goods.List(EDataType.RewardImage)).DataId));
        user.Clear();
    }
}
