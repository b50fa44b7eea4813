using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>One difficulty of a song: what it asks for, and what the player has reached there.</summary>
/// <param name="record">The server's; null when it knows of none.</param>
public sealed class SongStage(LiveMaster.StageDataDetail master, GetLiveResponse.StageDataDetail? record)
{
    public LiveMaster.StageDataDetail Master => master;
    public GetLiveResponse.StageDataDetail Record { get; } = record ?? new(master.StageId, 0, 0, 0, 0, 0, 0, 0, 0, 0);
    public bool IsUntried => Record.status == (int)ELiveStatus.Found;
    public bool IsCleared => Record.status == (int)ELiveStatus.Cleared;

    /// <summary>Null until the stage is cleared for the first time.</summary>
    public ELiveRank? RankOf(ERankType type) => Record.clear_num == 0 ? null : (ELiveRank)(type switch
    {
        ERankType.Score => Record.score_rank,
        ERankType.Combo => Record.combo_rank,
        _ => Record.clear_rank,
    });

    public int BestOf(ERankType type) => type switch
    {
        ERankType.Score => Record.highscore,
        ERankType.Combo => Record.max_combo,
        _ => Record.clear_num,
    };

    /// <summary>Those of C, B, A and S.</summary>
    public LiveMaster.RankDetail[] GoalsOf(ERankType type) => master.GoalsOf(type);
}
