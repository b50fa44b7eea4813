using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.GetLiveResponse;

namespace Larn.Game.Cards.Lists;

/// <summary>A live with what the player has reached in it.</summary>
public sealed record ListedLive(LiveMaster Master, MusicMaster Music, LiveDataDetail Played)
{
    /// <summary>Null where the live has no such difficulty, or nobody has played it.</summary>
    public (LiveMaster.StageDataDetail? Stage, StageDataDetail? Record) On(EDifficulty difficulty)
    {
        var stage = Array.Find(Master.StageData, stage => stage.Difficulty == difficulty);
        return (stage, Array.Find(Played.stage_data, record => record.stage_id == stage?.StageId));
    }
}
