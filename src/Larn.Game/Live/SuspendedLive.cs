using Larn.Game.Data.Records;
using Larn.Game.MusicSelect;
using Larn.Game.Results;
using Larn.Game.Rhythm;
using MessagePack;

namespace Larn.Game.Live;

/// <summary>What the record is about: a live about to start, one to go on with, or a result that the server has not accepted yet.</summary>
public enum ESuspendedDataType { None, Suspend, Result }

/// <summary>A live that was started and is not settled yet, in the file "Suspended".</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class SuspendedLive
{
    private readonly SaveFile file = new("Suspended", "SuspendedData");

    public ESuspendedDataType DataType { get; set; }

    [Key("RhythmGameDataContext")]
    public PlayContext? Play { get; set; }

    [Key("ResultSceneContext")]
    public FinishedLive? Result { get; set; }

    /// <summary>The movie chosen to run behind the live; 0 for the song's own.</summary>
    public int SelectedFocusId { get; set; }
    public MovieKind SelectedMovieType { get; set; }

    /// <summary>How often the player had cleared this difficulty with every note Excellent before.</summary>
    public int FullExcellentCount { get; set; }

    /// <summary>False when nothing was left open.</summary>
    public bool Load()
    {
        if (file.Load<SuspendedLive>() is not { } left) return false;
        Set(left);
        return true;
    }

    public bool Save() => file.Save(this);

    /// <summary>The record as it is now, written while the live goes on.</summary>
    public void Autosave() => file.SaveInBackground(this);

    public void Delete()
    {
        file.Delete();
        Clear();
    }

    public void Set(SuspendedLive other)
    {
        DataType = other.DataType;
        Play = other.Play;
        Result = other.Result;
        SelectedFocusId = other.SelectedFocusId;
        SelectedMovieType = other.SelectedMovieType;
        FullExcellentCount = other.FullExcellentCount;
    }

    /// <summary>The type of movie stays, for the next live.</summary>
    public void Clear() => Set(new() { SelectedMovieType = SelectedMovieType });
}
