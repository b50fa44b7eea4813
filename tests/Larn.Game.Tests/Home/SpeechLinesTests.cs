/*
 * Checks the order in which SpeechLines hands out a character's lines, given the text heard last
 * and whether she is to greet.
 */
using Larn.Game.Home;
using static Larn.Protocol.Masters.SerifMaster;

namespace Larn.Game.Tests.Home;

public sealed class SpeechLinesTests
{
    private static readonly SerifDataDetail Greeting = new() { Text = "おはよう", FromHour = 5, UntilHour = 11 };
    private static readonly SerifDataDetail Heard = Greeting with { Text = "おはようございます" };
    private static readonly SerifDataDetail One = new() { Text = "1" }, Two = new() { Text = "2" };

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void SheGreetsOnceByTheHourAndNeverRepeatsHerself(bool greets)
    {
        // Heard also fits the hour, but its text was the last one heard, so the greeting has to be
        // the other one.
        var lines = new SpeechLines([One, Greeting, Heard, Two], Heard.Text, greets, new Random(2));
        var said = Enumerable.Range(0, 50).Select(_ => lines.Next()).ToArray();
        Assert.Equal(greets, said[0] == Greeting);
        Assert.All(said.Zip(said.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
        Assert.Equal(4, said.Distinct().Count());
    }

    [Fact]
    public void SheStaysWithHerOnlyLine()
    {
        var lines = new SpeechLines([One], One.Text, greets: true, new Random(1));
        Assert.Equal(One, lines.Next());
        // A sole line may repeat what was heard before, but it comes once; after that Next gives
        // null.
        Assert.Null(lines.Next());
        Assert.Null(new SpeechLines([], "", greets: true, new Random(1)).Next());
    }
}
