/*
 * Feeds taps at computed times to a new TimingMeasure and checks its average in whole frames, or
 * null without taps.
 */
using Larn.Game.Live.Timing;

namespace Larn.Game.Tests.Live.Timing;

public sealed class TimingMeasureTests
{
    /// <summary>Taps as the beat they belong to and frames after it.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData(0, 0, 0, 1, 0, 2, 0, 3, 0)]
    [InlineData(3, 0, 3, 1, 3, 2, 3, 3, 3)]
    [InlineData(-1, 0, -5, 2, 2)]
    [InlineData(4, 1, 4, 1, 20)]
    [InlineData(29, 0, 29, 1, 31)]
    [InlineData(-30, 0, -30, 1, -31)]
    [InlineData(7, 3, 7, 4, 1, -1, 1)]
    public void TheFirstTapOfEachBeatCounts(int? average, params int[] taps)
    {
        var measure = new TimingMeasure();
        // The extra tenth points away from zero: -5 and 2 become -5.1 and 2.1, whose mean of -1.5
        // must come out as -1.
        foreach (var tap in taps.Chunk(2)) measure.Tap(tap[0] * TimingMeasure.Period + TimingMeasure.Beat + (tap[1] + Math.Sign(tap[1]) * 0.1) / 60);
        Assert.Equal(average, measure.Average);
    }
}
