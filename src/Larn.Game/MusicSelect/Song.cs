using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>A song in the player's list.</summary>
/// <param name="opener">The mission that will open it; null when it can be played.</param>
public sealed class Song(LiveMaster live, GetLiveResponse.LiveDataDetail? record = null, MainMissionMaster? opener = null)
{
    public LiveMaster Live => live;
    public int Id => live.Id;
    public MainMissionMaster? Opener => opener;
    public bool IsLocked => opener != null;

    /// <summary>In the order of the tables.</summary>
    public IReadOnlyList<SongStage> Stages { get; } =
        [.. live.StageData.Select(stage => new SongStage(stage, record?.stage_data.FirstOrDefault(one => one.stage_id == stage.StageId)))];

    public SongStage? StageOf(SongTab tab) => Stages.FirstOrDefault(stage => stage.Master.Difficulty == tab.ToDifficulty());

    /// <summary>
    /// Expert opens with a clear of Hard, the movie with one of Expert. Songs of the running event have their Expert from the start.
    /// </summary>
    public bool IsOpen(SongTab tab, EventMaster? running) => !IsLocked && tab switch
    {
        SongTab.Expert => StageOf(tab) != null && (running?.Lists(Id) == true || IsCleared(SongTab.Hard)),
        SongTab.LiveView => IsCleared(SongTab.Expert),
        _ => StageOf(tab) != null,
    };

    /// <summary>The player could play it and never has.</summary>
    public bool IsNew(SongTab tab) => !IsLocked && tab != SongTab.LiveView && StageOf(tab) is { IsUntried: true }
        && (tab != SongTab.Expert || live.LiveCategory == ELiveCategory.Event || IsCleared(SongTab.Hard));

    private bool IsCleared(SongTab tab) => StageOf(tab) is { IsCleared: true };
}
