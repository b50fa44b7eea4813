using Larn.Content.Music;

namespace Larn.Content.Tests.Music;

public class ChartTests
{
    private static readonly string Scores = Repository.Path("content/scores");

    public static TheoryData<string> Songs =>
        [.. Directory.GetFiles(Path.Combine(Scores, "songs"), "*.txt").Select(file => Path.GetFileName(file)!).Order()];

    [Theory]
    [MemberData(nameof(Songs))]
    public void EveryChartCanBePlayedWithTwoHands(string file)
    {
        var song = new Arrangement(Score.Read(Path.Combine(Scores, "songs", file)), Patterns.Read(Path.Combine(Scores, "patterns.txt")));
        var chart = Chart.Read(new MemoryStream(new ChartMaker(song).Make().ToBytes()));

        Assert.Equal(ChartMaker.Difficulties.Length, chart.Blocks.Count);
        Assert.All(chart.Blocks.Zip(ChartMaker.Difficulties), pair =>
        {
            Assert.Empty(Chart.Faults(pair.First, chart.GameLength));
            Assert.InRange(ChartMaker.DensityOf(pair.First) / pair.Second.Density, 0.85, 1.15);
        });
    }
}
