using Larn.Platform;

namespace Larn.Game.Core;

/// <summary>For what is true only for a time, and may be looked at for longer: rings when the game's clock comes to a moment.</summary>
internal sealed class Alarm(Action ring) : Node
{
    /// <summary>Once it has rung it has to be set anew.</summary>
    public long At { get; set; } = long.MaxValue;

    /// <summary>Sets it to the first that is still to come.</summary>
    public void SetToNextOf(IEnumerable<long> moments)
    {
        var now = Clock.Now;
        At = moments.Where(moment => moment > now).DefaultIfEmpty(long.MaxValue).Min();
    }

    protected override void Update()
    {
        if (Clock.Now < At) return;
        At = long.MaxValue;
        ring();
    }
}
