using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Players;

/// <summary>Player levels.</summary>
public static class Growth
{
    /// <summary>Adds experience, which is never taken back, and returns the player after each level gained; a new level refills the LP.</summary>
    public static PlayerLevelupStructure[] AddExp(this Player player, int exp)
    {
        var (profile, tables) = (player.Profile, player.Tables);
        profile.exp += exp;
        var gained = new List<PlayerLevelupStructure>();
        var cap = tables.Define(EDefine.LevelCap, int.MaxValue);
        while (profile.level < cap && tables.Levels.Search(profile.level + 1) is { } next && profile.exp >= next.CumulativeExp)
        {
            profile.level++;
            profile.max_lp = next.Lp;
            profile.now_lp = Math.Max(profile.now_lp, profile.max_lp);
            profile.follow_max_num = next.Follow;
            gained.Add(new()
            {
                level = profile.level, exp = profile.exp, now_lp = profile.now_lp, max_lp = profile.max_lp, follow_max_num = profile.follow_max_num,
            });
        }
        return [.. gained];
    }
}
