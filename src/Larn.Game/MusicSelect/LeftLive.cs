using Larn.Game.Results;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>A live that the player comes back from without a result.</summary>
/// <param name="Request">What the server still has to be told; nothing of a movie.</param>
public sealed record LeftLive(int LiveId, EDifficulty Difficulty, ELiveResult Result, ResultRequestParameter? Request);
