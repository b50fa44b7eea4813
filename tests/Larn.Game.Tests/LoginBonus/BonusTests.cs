/*
 * Checks which login bonuses are picked from a daily response, what news they bring and when a new
 * day begins. The helpers at the end build responses from bare lists of states, so each test names
 * only the days or campaigns it is about.
 */
using Larn.Game.LoginBonus;
using Larn.Protocol;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.DailyResponse;

namespace Larn.Game.Tests.LoginBonus;

public sealed class BonusTests : IDisposable
{
    private const int Now = 1000;

    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheFirstSheetWithATodayIsTheDaysBonus()
    {
        // The first sheet has no Today and is passed over, so the day comes from the second one; a
        // response without any Today gives null.
        var answer = Answer(sheets: [Days(ELoginBonusStatus.Done, ELoginBonusStatus.Yet), Days(ELoginBonusStatus.Done, ELoginBonusStatus.Today)]);
        Assert.Equal(2, Bonus.FindDaily(answer)!.Today.day);
        Assert.Null(Bonus.FindDaily(Answer(sheets: [Days(ELoginBonusStatus.Done)])));
    }

    [Fact]
    public void CampaignsOfTodayComeByTheirWeight()
    {
        var today = Days(ELoginBonusStatus.Today);
        // A campaign counts from its start, as "light" starts at Now itself, but no longer at its
        // end, as "over" shows. Both "over" and "resting" weigh 9 and would lead the list if they
        // were let in.
        var answer = Answer(campaigns:
        [
            new("light", Now, Now + 1, "", 1, 0, today), new("heavy", 0, Now + 1, "", 5, 0, today),
            new("over", 0, Now, "", 9, 0, today), new("resting", 0, Now + 1, "", 9, 0, Days(ELoginBonusStatus.Done)),
        ]);
        Assert.Equal(["heavy", "light"], Bonus.FindCampaigns(answer, Now).Select(static bonus => bonus.Title));
    }

    [Theory]
    [InlineData(EDataType.FreeDiamond, "ダイヤ×50を獲得しました！")]
    [InlineData(EDataType.Gold, "message")]
    public void SomeRewardsSpeakForThemselves(EDataType type, string news)
    {
        // The diamond's news is made of this name and the 50 of the day below; gold falls back to
        // the message of its sheet.
        Tables.Of<GoodsMaster>().Set([new GoodsMaster { DataType = EDataType.FreeDiamond, GoodsName = "ダイヤ" }]);
        var day = new DayDataDetail(1, (int)ELoginBonusStatus.Today, (int)type, 0, 50);
        Assert.Equal(news, Bonus.FindDaily(Answer(sheets: [[day]]))!.News);
    }

    [Theory]
    [InlineData(-1, false)]
    [InlineData(0, true)]
    public void ANewDayBeginsAtJapansMidnight(int seconds, bool isNew)
    {
        // The note is taken an hour before midnight, so one second before midnight is still the
        // same day, and midnight itself is already the next.
        var midnight = JapanTime.StartOf(20_000);
        var memory = Memory.Of<LoginBonusMemory>();
        Clock.Set(midnight - JapanTime.HourSeconds);
        memory.TakeNote();
        Clock.Set(midnight + seconds);
        Assert.Equal(isNew, memory.IsNewDay());
    }

    private static DayDataDetail[] Days(params ELoginBonusStatus[] states) =>
        [.. states.Select(static (state, i) => new DayDataDetail(i + 1, (int)state, (int)EDataType.Gold, 0, 100))];

    private static DailyResponse Answer(DayDataDetail[][]? sheets = null, SequentialLoginBonusDetail[]? campaigns = null) =>
        new([.. (sheets ?? []).Select(static days => new LoginBonusDetail(1, "message", days))], [], campaigns ?? [], [], false);
}
