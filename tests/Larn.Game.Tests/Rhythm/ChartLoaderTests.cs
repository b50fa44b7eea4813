/*
 * Checks how ChartLoader turns a binary chart into notes by lane. Load writes a header and blocks
 * of integers to a temporary file, runs Prepare on it and returns the loader, whose ErrorMsg,
 * TotalNoteCount and NoteModels the tests then read. Faults are expected in ErrorMsg, not as
 * exceptions.
 */
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Charts;
using static Larn.Game.Rhythm.ENoteGimmickType;

namespace Larn.Game.Tests.Rhythm;

public sealed class ChartLoaderTests : IDisposable
{
    /// <summary>
    /// The test framework builds a new object for each test, so each has its own file; several
    /// calls of Load within a test overwrite it.
    /// </summary>
    private readonly string file = Path.GetTempFileName();

    public void Dispose() => File.Delete(file);

    /// <summary>Records are (time, lane, type, extra).</summary>
    private ChartLoader Load(EDifficulty difficulty, ELiveMode mode, params int[][] blocks)
    {
        // The writer has to be closed before Prepare opens the file, hence the block.
        using (var writer = new BinaryWriter(File.Create(file)))
        {
            // Five header numbers, the first of which comes back as GameStartOffset, then one
            // block for each difficulty from Easy upwards: a count, followed by four numbers for
            // each record.
            foreach (var number in (int[])[3000, 500, 2000, 90000, 0, .. blocks.SelectMany(static block => block)]) writer.Write(number);
        }
        var loader = new ChartLoader(new() { ChartFilePath = file, Difficulty = difficulty, LiveMode = mode });
        loader.Prepare();
        return loader;
    }

    private ChartLoader Load(params int[] block) => Load(EDifficulty.Easy, ELiveMode.Normal, block);

    [Fact]
    public void ReadsTheBlockOfItsDifficulty()
    {
        // Hard is the third block, so the loader must get past one with three records and an empty
        // one. Times are in milliseconds: 1001 becomes 1.001 seconds. The two notes at 12500 lie
        // on lanes 1 and 4 and so are marked as a chord.
        var loader = Load(EDifficulty.Hard, ELiveMode.Normal, [3, 0, 0, 0, 0, 1, 0, 0, 0, 2, 0, 0, 0], [0],
            [4, 1001, 3, 0, 0, 12500, 1, 0, 0, 12500, 4, 5, 0, 13000, 4, 8, 90]);

        Assert.Equal(("", 4, 3000), (loader.ErrorMsg, loader.TotalNoteCount, loader.Header!.GameStartOffset));
        Assert.Equal([0, 1, 0, 1, 2, 0], loader.NoteModels!.Select(static lane => lane.Length));
        Assert.Equal(new NoteModel(None, 0, 1.001f, false), loader.NoteModels![3][0]);
        Assert.Equal([new(Hold, 0, 12.5f, true), new(ReleaseFlickUp, 90, 13, false)], loader.NoteModels![4]);
        Assert.True(loader.NoteModels[1][0].IsChordsNote);
    }

    [Theory]
    [InlineData(0, 7, None)]
    [InlineData(1, 0, Sudden)]
    [InlineData(2, 0, SpeedUp)]
    [InlineData(3, 0, SpeedDown)]
    [InlineData(4, 4, LeftCurve)]
    [InlineData(4, 0, RightCurve)]
    [InlineData(6, 0, Release)]
    [InlineData(7, 0, FlickLeft)]
    [InlineData(7, 180, FlickRight)]
    [InlineData(8, 45, ReleaseFlickLeftUp)]
    [InlineData(9, 0, None)]
    public void KnowsTheKinds(int type, int extra, ENoteGimmickType kind) =>
        Assert.Equal(kind, Load(1, 0, 2, type, extra).NoteModels![2][0].GimmickType);

    /// <summary>
    /// What extra means depends on the type: for a curve (4) it is the other lane, which must lie
    /// within 0 to 5 and differ from the note's own; for flicks (7, 8) it is an angle, and 30 and
    /// -45 are refused. One bad note discards the whole chart.
    /// </summary>
    [Theory]
    [InlineData("CurveNotesError:Index:0:Lane = 2:FakeLane = 2", 2, 4, 2)]
    [InlineData("CurveNotesError:Index:0:Lane = 2:FakeLane = 6", 2, 4, 6)]
    [InlineData("Flick Not Valid:Lane:1:0:30", 1, 7, 30)]
    [InlineData("Release Flick Not Valid:Lane:1:0:-45", 1, 8, -45)]
    [InlineData("Lane Not Valid:0:6", 6, 0, 0)]
    [InlineData("Hold Without Release:Lane:5", 5, 5, 0)]
    public void RefusesWhatCannotBePlayed(string fault, int lane, int type, int extra)
    {
        var loader = Load(1, 0, lane, type, extra);
        Assert.Equal($"Convert Failed ChartLoader.Exception:[{fault}]", loader.ErrorMsg);
        Assert.Null(loader.NoteModels);
    }

    [Fact]
    public void LeavesOutWhatGoesBackInTime()
    {
        // The note at 400 comes after one at 500 and is dropped without an error; 500 and 600
        // remain.
        var loader = Load(3, 500, 0, 0, 0, 400, 0, 0, 0, 600, 0, 0, 0);
        Assert.Equal(("", 2, 2), (loader.ErrorMsg, loader.TotalNoteCount, loader.NoteModels![0].Length));
    }

    [Fact]
    public void ReportsFilesThatAreTooShortOrWrong()
    {
        // Three ways to fail while reading: no block for Normal, a negative count, and a count far
        // beyond the end of the file.
        Assert.StartsWith("Read Failed ChartLoader.Exception:[", Load(EDifficulty.Normal, ELiveMode.Normal, [0]).ErrorMsg);
        Assert.StartsWith("Read Failed ChartLoader.Exception:[", Load(-1).ErrorMsg);
        Assert.StartsWith("Read Failed ChartLoader.Exception:[", Load(int.MaxValue, 0, 0).ErrorMsg);

        // In Mv mode no notes are loaded, so even a file without blocks is no error.
        var movie = Load(EDifficulty.Ultra, ELiveMode.Mv);
        Assert.Equal(("", 0, null), (movie.ErrorMsg, movie.TotalNoteCount, movie.NoteModels));
    }
}
