/*
 * Keeps the values tied to a player's level, taken as they are now or worked back from a live's
 * answer.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;

namespace Larn.Game.Results;

/// <summary>What grows with a player's level.</summary>
internal sealed record Standing(int Level, int Exp, int MaxLp, int Follows)
{
    public static Standing Of(UserGameStructure player) => new(player.level, player.exp, player.max_lp, player.follow_max_num);

    /// <summary>Without what the live has brought.</summary>
    public static Standing Before(FinishLiveResponse gains, MasterData<PlayerLevelMaster> levels)
    {
        var after = gains.player_data[0].user_game_structure;
        var exp = after.exp - gains.get_player_exp[0].total_player_exp;
        // Rows must rise by level. With 1240 exp after a gain of 240, the last row starting at
        // 1000 or less is taken.
        var level = levels.Masters.Last(row => row.CumulativeExp <= exp && row.Level <= after.level);
        return new(level.Level, exp, level.Lp, level.Follow);
    }
}
