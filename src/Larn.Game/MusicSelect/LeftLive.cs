using Larn.Game.Rhythm;
using Larn.Protocol.Definitions;

namespace Larn.Game.MusicSelect;

/// <summary>A live that the player comes back from without a result.</summary>
/// <param name="Request">What the server still has to be told; nothing of a movie.</param>
public sealed record LeftLive(int LiveId, LarnDefines.EDifficulty Difficulty, LarnDefines.ELiveResult Result, ResultRequestParameter? Request);
