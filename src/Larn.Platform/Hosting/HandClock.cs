/*
 * Counts ticks of 100 nanoseconds from zero, moved on by Advance alone; the date is the real one
 * at creation plus those ticks.
 */
namespace Larn.Platform.Hosting;

/// <summary>Time that passes only when it is told to.</summary>
public sealed class HandClock : TimeProvider
{
    private readonly DateTimeOffset start = System.GetUtcNow();
    private long ticks;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override long GetTimestamp() => ticks;
    public override DateTimeOffset GetUtcNow() => start.AddTicks(ticks);
    public void Advance(double seconds) => ticks += (long)Math.Round(seconds * TimeSpan.TicksPerSecond);
}
