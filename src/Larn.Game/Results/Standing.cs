using Larn.Protocol.Player;

namespace Larn.Game.Results;

/// <summary>What grows with a player's level.</summary>
internal sealed record Standing(int Level, int Exp, int MaxLp, int Follows)
{
    public static Standing Of(UserGameStructure player) => new(player.level, player.exp, player.max_lp, player.follow_max_num);
}
