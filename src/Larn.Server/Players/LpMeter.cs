using Larn.Protocol.Player;
using Larn.Server.Transport;

namespace Larn.Server.Players;

/// <summary>LP are spent on lives and come back with time.</summary>
public sealed class LpMeter(UserGameStructure profile, Tables tables, int now)
{
    /// <summary>
    /// Credits whole intervals and leaves the date at the last one, from which the client counts on. A date ahead of the clock
    /// comes from a clock that was set wrong.
    /// </summary>
    public void Settle()
    {
        profile.lp_recover_date = Math.Min(profile.lp_recover_date, now);
        var interval = tables.LpRecoverySeconds(now);
        var points = interval < 1 ? 0 : (now - profile.lp_recover_date) / interval;
        var room = Math.Max(0, profile.max_lp - profile.now_lp);
        profile.now_lp += Math.Min(points, room);
        profile.lp_recover_date = points >= room ? now : profile.lp_recover_date + points * interval;
    }

    public void Take(int lp)
    {
        if (lp > profile.now_lp) throw new GameError("ShortOfLp");
        profile.now_lp -= lp;
    }
}
