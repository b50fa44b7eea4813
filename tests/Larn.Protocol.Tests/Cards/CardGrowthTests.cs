/*
 * Checks how far a card is from its next level, against a curve of three levels.
 */
using Larn.Protocol.Cards;
using Larn.Protocol.Masters;

namespace Larn.Protocol.Tests.Cards;

public sealed class CardGrowthTests
{
    private static readonly UnitLevelMaster Curve = new()
    {
        LevelData = [new() { Level = 1 }, new() { Level = 2, Exp = 50, CumulativeExp = 50 }, new() { Level = 3, Exp = 100, CumulativeExp = 150 }],
    };

    /// <summary>
    /// Experience counts from the first level on: at level 2 with 75, 150 - 75 are missing and (75
    /// - 50) / 100 of the way is done. Too much experience, or the last level, gives a full way.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 50, 0)]
    [InlineData(1, 25, 25, 0.5)]
    [InlineData(2, 75, 75, 0.25)]
    [InlineData(2, 999, 0, 1)]
    [InlineData(3, 150, 0, 1)]
    public void TheWayToTheNextLevel(int level, int exp, int missing, float part) =>
        Assert.Equal(new CardGrowth(missing, part), CardGrowth.Of(level, 3, exp, Curve));

    [Fact]
    public void WithoutACurveThereIsNoWay() => Assert.Equal(default, CardGrowth.Of(1, 3, 0, null));
}
