/*
 * Makes the chart of each song in the repository and checks that hands can play it and that it
 * doesn't grow monotonous. The chart goes through its bytes and back first, so the checks see what
 * a reader of the file sees. Two helpers walk the notes in time order, one for each hand's pauses
 * and one for rhythms that go on unchanged.
 */
using Larn.Content.Music;

namespace Larn.Content.Tests.Music;

public class ChartTests
{
    private static readonly string Scores = Repository.Path("content/scores");

    public static TheoryData<string> Songs =>
        [.. Directory.GetFiles(Path.Combine(Scores, "songs"), "*.txt").Select(file => Path.GetFileName(file)!).Order()];

    [Theory]
    [MemberData(nameof(Songs))]
    public void EveryChartCanBePlayedAndStaysLively(string file)
    {
        var song = new Arrangement(Score.Read(Path.Combine(Scores, "songs", file)), Patterns.Read(Path.Combine(Scores, "patterns.txt")));
        var chart = Chart.Read(new MemoryStream(new ChartMaker(song).Make().ToBytes()));

        Assert.Equal(ChartMaker.Difficulties.Length, chart.Blocks.Count);
        Assert.All(chart.Blocks.Zip(ChartMaker.Difficulties), pair =>
        {
            Assert.Empty(Chart.Faults(pair.First, chart.GameLength));
            // The density may miss the one wanted at this tempo by 15 percent either way.
            Assert.InRange(ChartMaker.DensityOf(pair.First) / pair.Second.DensityAt(song.Score.Bpm), 0.85, 1.15);
            Assert.InRange(LongestEvenRun(pair.First), 0, 15_000);
            Assert.Empty(HurriedHands(pair.First));
        });
        Assert.All(chart.Blocks.Zip(chart.Blocks.Skip(1)), pair => Assert.True(ChartLevel.Of(pair.First) < ChartLevel.Of(pair.Second)));
    }

    /// <summary>Where a hand would have to play on at once after a flick, or race alone while the other one holds.</summary>
    private static IEnumerable<int> HurriedHands(List<ChartNote> block)
    {
        var last = new ChartNote?[2];
        // Releases come first among notes of the same time, so a hold that ends at that moment no
        // longer occupies the other hand.
        foreach (var note in block.OrderBy(note => note.MilliSec).ThenByDescending(Chart.IsRelease))
        {
            var hand = note.Lane / 3;
            var isAlone = last[1 - hand]?.Type == NoteType.Hold && last[1 - hand]!.MilliSec < last[hand]?.MilliSec;
            var needs = last[hand]?.Type is NoteType.Flick or NoteType.ReleaseFlick ? 249 : isAlone ? 189 : 0;
            // A flick at 1000 and a note at 1200 leave 200 of the 249 needed, so 1200 is reported.
            // A hand's first note has no predecessor: the difference is null and the comparison
            // false.
            if (!Chart.IsRelease(note) && note.MilliSec - last[hand]?.MilliSec < needs) yield return note.MilliSec;
            last[hand] = note;
        }
    }

    /// <summary>Milliseconds in which each step is as long as the one before the last, as in a swinging row.</summary>
    private static int LongestEvenRun(List<ChartNote> block)
    {
        int[] times = [.. block.Where(note => !Chart.IsRelease(note)).Select(note => note.MilliSec).Distinct()];
        var (start, longest) = (0, 0);
        for (var i = 3; i < times.Length; i++)
        {
            // For 0, 300, 400, 700, 800, 1000 the run reaches 800; then the step of 200 meets one
            // of 300, and a new run starts at 700.
            if (Math.Abs(times[i] - times[i - 1] - times[i - 2] + times[i - 3]) > 3) start = i - 2;
            longest = Math.Max(longest, times[i] - times[start]);
        }
        return longest;
    }
}
