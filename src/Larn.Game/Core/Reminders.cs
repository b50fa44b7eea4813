/*
 * Turns LP forecasts and the player's going away or coming back into timed notices. A forecast
 * replaces the LP timer, going away starts the other two, and coming back drops all three before
 * the player's push is set again. The running timers share one table, keyed by text name.
 */
using Larn.Game.Data;
using Larn.Platform;
using R3;

namespace Larn.Game.Core;

/// <summary>Reminds players who are busy elsewhere: of LP that are full, and of the game itself after a long time. Ends with the program.</summary>
public sealed class Reminders : Node
{
    // Texts of the notices.
    private const string Lp = "LPFullRecovery", Day = "NotLogin24", ThreeDays = "NotLogin72";

    private readonly Dictionary<string, IDisposable> scheduled = [];

    public Reminders()
    {
        var (user, attention) = (Player, Stage.Attention);
        user.LpFullExpected += SetLocalNotification;
        attention.Changed += Follow;
        Own(Disposable.Create(() =>
        {
            user.LpFullExpected -= SetLocalNotification;
            attention.Changed -= Follow;
            ClearRegister();
        }));
    }

    /// <param name="seconds">Until LP are full; 0 is now.</param>
    public void SetLocalNotification(int seconds)
    {
        // Cancelling comes first because Schedule overwrites an entry without disposing its timer.
        // The result decides what 0 means: if a 300-second timer was still running, the notice is
        // told at once, otherwise nothing is said.
        var wasPromised = Cancel(Lp);
        if (seconds > 0) Schedule(Lp, TimeSpan.FromSeconds(seconds));
        else if (wasPromised) Tell(Lp);
    }

    public void ClearRegister()
    {
        foreach (var notice in scheduled.Values) notice.Dispose();
        scheduled.Clear();
    }

    private void Follow(bool isAway)
    {
        if (isAway)
        {
            Schedule(Day, TimeSpan.FromDays(1));
            Schedule(ThreeDays, TimeSpan.FromDays(3));
            return;
        }
        // Clears the LP timer too, so SetLocalPush has to come after it.
        ClearRegister();
        Player.SetLocalPush();
    }

    private void Schedule(string notice, TimeSpan delay)
    {
        if (!Settings.IsEnablePushNotificationRecoveredLp) return;
        scheduled[notice] = Observable.Timer(delay).Subscribe(_ =>
        {
            // With the entry gone, a later forecast of 0 finds no promise and doesn't tell twice.
            scheduled.Remove(notice);
            Tell(notice);
        });
    }

    private bool Cancel(string notice)
    {
        if (!scheduled.Remove(notice, out var timer)) return false;
        timer.Dispose();
        return true;
    }

    private static void Tell(string notice) => Stage.Attention.Call(Texts.Of(notice, TextTable.Body));
}
