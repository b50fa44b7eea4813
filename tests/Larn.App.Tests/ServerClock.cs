namespace Larn.App.Tests;

/// <summary>The real time, until a test moves on.</summary>
public sealed class ServerClock : TimeProvider
{
    private TimeSpan ahead;

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + ahead;

    public void Advance(TimeSpan time) => ahead += time;
}
