/*
 * Tests the stages an event passes through and the reward a player reaches next. Set writes one
 * event and the two durations that follow its end, the clock is put at a moment, and CurrentEvent
 * is asked which stage holds. The stages overlap, so State puts the answers together into one
 * text.
 */
using Larn.Game.Events;
using Larn.Protocol;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Events;

public sealed class CurrentEventTests : IDisposable
{
    private static readonly DateTime End = new(2024, 5, 10, 21, 0, 0);

    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The event is held from noon on 1 May until 21:00 on 10 May, and 120 minutes of summing last
    /// until 23:00. The mail opens at the next midnight and stays for 4320 minutes, three days,
    /// with 14 May 00:00:00 still included. Showing ends at 21:00 on 13 May, before the mail
    /// closes. The first second of a stage belongs to it; for holding and summing, the second of
    /// their end does not.
    /// </summary>
    [Theory]
    [InlineData("05-01 11:59:59", "-")]
    [InlineData("05-01 12:00:00", "shown held")]
    [InlineData("05-10 21:00:00", "shown summed")]
    [InlineData("05-10 22:59:59", "shown summed")]
    [InlineData("05-10 23:00:00", "shown")]
    [InlineData("05-11 00:00:00", "shown mail")]
    [InlineData("05-14 00:00:00", "mail")]
    [InlineData("05-14 00:00:01", "-")]
    public void TheLifeOfAnEvent(string time, string expected)
    {
        Set(summing: 120);
        Clock.Set(Seconds(DateTime.Parse($"2024-{time}")));
        Assert.Equal(expected, State());
    }

    [Fact]
    public void ASumThatTakesPastMidnightOpensTheMailADayLater()
    {
        // 240 minutes from 21:00 reach 01:00 on 11 May, so the next midnight is that of 12 May. At
        // noon on the 11th the mail must still be closed.
        Set(summing: 240);
        Clock.Set(Seconds(new(2024, 5, 11, 12, 0, 0)));
        Assert.Null(CurrentEvent.GetEventMasterExtensionTime());
        Clock.Set(Seconds(new(2024, 5, 12)));
        Assert.NotNull(CurrentEvent.GetEventMasterExtensionTime());
    }

    /// <summary>
    /// Exactly 100 points count as having reached that reward, so 500 is next and 400 are missing.
    /// Behind the last reward there is no next one, and the missing points are 0.
    /// </summary>
    [Theory]
    [InlineData(0, 100, 100)]
    [InlineData(100, 500, 400)]
    [InlineData(500, null, 0)]
    public void TheNextReward(int points, int? next, int missing)
    {
        // The rewards stand in falling order, so taking the first one above the points would give
        // 500 where 100 is expected.
        var state = new NextEventReward(new() { PointRewardData = [new() { EventPoint = 500 }, new() { EventPoint = 100 }] }, points);
        Assert.Equal((next, missing), (state.NextReward?.EventPoint, state.NextItemPoint));
    }

    private static void Set(int summing)
    {
        // Both durations are in minutes.
        Tables.DefineMaster.Set(
        [
            new DefineMaster { Id = (int)EDefine.EventRankingSummaryTime, DefineValue = $"{summing}" },
            new DefineMaster { Id = (int)EDefine.EventMailInputTerm, DefineValue = "4320" },
        ]);
        Tables.EventMaster.Set(
        [
            new EventMaster
            {
                Id = 1, EventType = EEventType.RealToken, StartDate = Seconds(new(2024, 5, 1, 12, 0, 0)), EndDate = Seconds(End),
                DisplayEndDate = Seconds(End.AddDays(3)),
            },
        ]);
    }

    /// <summary>
    /// Asks all four questions each time, so a case also fails when a stage holds that should not.
    /// </summary>
    private static string State()
    {
        string?[] states =
        [
            CurrentEvent.GetNowEventMaster_Display() == null ? null : "shown",
            CurrentEvent.CheckHeldPeriod() ? "held" : null,
            CurrentEvent.CheckAggregate() ? "summed" : null,
            CurrentEvent.GetEventMasterExtensionTime() == null ? null : "mail",
        ];
        var text = string.Join(' ', states.Where(state => state != null));
        return text == "" ? "-" : text;
    }

    /// <summary>
    /// Takes a time as clocks in Japan show it and gives the seconds in which the clock and the
    /// masters count.
    /// </summary>
    private static int Seconds(DateTime japan) => (int)JapanTime.SecondsOf(japan);
}
