using Larn.Game.Live;
using Larn.Game.MusicSelect;
using Larn.Game.Results;

namespace Larn.Game.Data.Player;

/// <summary>What the record is about: a live about to start, one to go on with, or a result that the server has not accepted yet.</summary>
public enum ESuspendedDataType { None, Suspend, Result }

/// <summary>A live that was started and is not settled yet.</summary>
public sealed class SuspendedData
{
    public ESuspendedDataType DataType { get; set; }
    public RhythmGameDataContext? RhythmGameDataContext { get; set; }
    public ResultSceneContext? ResultSceneContext { get; set; }
    /// <summary>The movie chosen to run behind the live; 0 for the song's own.</summary>
    public int SelectedFocusId { get; set; }
    public InfoType SelectedMovieType { get; set; }
    /// <summary>How often the player had cleared this difficulty with every note Excellent before.</summary>
    public int FullExcellentCount { get; set; }

    public void Set(SuspendedData? loaded)
    {
        if (loaded == null) return;
        (DataType, RhythmGameDataContext, ResultSceneContext) = (loaded.DataType, loaded.RhythmGameDataContext, loaded.ResultSceneContext);
        (SelectedFocusId, SelectedMovieType) = (loaded.SelectedFocusId, loaded.SelectedMovieType);
        FullExcellentCount = loaded.FullExcellentCount;
    }

    /// <summary>The type of movie stays, for the next live.</summary>
    public void Clear() => Set(new() { SelectedMovieType = SelectedMovieType });
}
