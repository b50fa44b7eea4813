using Larn.Game.Rhythm;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;

namespace Larn.Game.Results;

/// <summary>A finished live. It is saved before the scene changes, so that a result the server has not seen yet outlives a crash.</summary>
public sealed class FinishedLive(
    LiveMaster liveMaster, MusicMaster musicMaster, OtherUserStructure? supportMember, EDifficulty difficulty,
    ResultRequestParameter requestParameter, EventResultParameter eventParameter)
{
    public LiveMaster LiveMaster { get; } = liveMaster;
    public MusicMaster MusicMaster { get; } = musicMaster;
    public OtherUserStructure? SupportMember { get; } = supportMember;
    public EDifficulty Difficulty { get; } = difficulty;
    public ResultRequestParameter RequestParameter { get; } = requestParameter;
    public EventResultParameter EventParameter { get; } = eventParameter;
}
