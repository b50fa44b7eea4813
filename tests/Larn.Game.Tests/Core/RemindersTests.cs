/*
 * Checks which notices reach a player who is away. The stage's Caller is replaced by a list that
 * collects the texts, and Skip moves time on by hours. SetLocalNotification plans the notices, and
 * coming back drops those not yet due.
 */
using Larn.Game.Core;
using Larn.Game.Data;

namespace Larn.Game.Tests.Core;

public sealed class RemindersTests : IDisposable
{
    private const int Hour = 3600;

    private static readonly string[] Notices = ["LPFullRecovery", "NotLogin24", "NotLogin72"];

    private readonly TestGame stage = new();
    private readonly List<string> heard = [];
    private readonly Reminders notices;

    public RemindersTests()
    {
        notices = stage.Root.Find<Reminders>()!;
        stage.Stage.Attention.Caller = heard.Add;
    }

    public void Dispose()
    {
        stage.Dispose();
    }

    /// <summary>
    /// With LP full in 2 hours, 25 hours away bring the LP notice and the one for 24 hours. LP
    /// already full at the start bring no notice, and the setting silences all three.
    /// </summary>
    [Theory]
    [InlineData(true, 0, 23, "")]
    [InlineData(true, 2 * Hour, 1, "")]
    [InlineData(true, 2 * Hour, 25, "LPFullRecovery NotLogin24")]
    [InlineData(true, 0, 100, "NotLogin24 NotLogin72")]
    [InlineData(false, 2 * Hour, 100, "")]
    public void PlayersHearOnlyWhatTheyWantWhileTheyAreAway(bool isWanted, int secondsUntilFull, int hoursAway, string expected)
    {
        Settings.IsEnablePushNotificationRecoveredLp = isWanted;
        stage.Stage.Attention.Set(isAway: true);
        notices.SetLocalNotification(secondsUntilFull);
        stage.Skip(TimeSpan.FromHours(hoursAway));
        stage.Stage.Attention.Set(isAway: false);
        // Time runs on after the return, so a notice that was still planned would be heard now.
        stage.Skip(TimeSpan.FromHours(100));

        Assert.Equal(expected, string.Join(' ', Notices.Where(id => heard.Contains(Texts.Of(id, TextTable.Body)))));
    }

    /// <summary>
    /// The second call finds the LP notice pending and tells it at once; the third must not repeat
    /// it.
    /// </summary>
    [Fact]
    public void LpThatFillUpEarlyAreToldOfAtOnce()
    {
        stage.Stage.Attention.Set(isAway: true);
        notices.SetLocalNotification(10);
        notices.SetLocalNotification(0);
        notices.SetLocalNotification(0);
        Assert.Equal([Texts.Of("LPFullRecovery", TextTable.Body)], heard);
    }
}
