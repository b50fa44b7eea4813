namespace Larn.Platform.Sound;

/// <summary>
/// The place in a sound that is being heard, read once a frame. It runs with real time and closes the gap to the device
/// little by little; it never goes back, and goes on counting when the sound repeats.
/// </summary>
public sealed class SongClock
{
    private const double HalfLife = 0.05, LargestGap = 0.04;

    private double previous, time;

    /// <summary>Where the sound really is. After a pause that is a little behind: the device still has to bring it out.</summary>
    private double heardNow;
    private bool running;

    /// <summary>Seconds from the beginning of the sound, as of this frame.</summary>
    public double Position { get; private set; }

    /// <summary>The position at another moment of the same clock, such as that of a touch; at most a frame back.</summary>
    public double PositionAt(double moment) =>
        running ? Math.Clamp(heardNow + moment - time, previous, Position + LargestGap) : Position;

    internal void Start(double position)
    {
        previous = Position = position;
        running = false;
    }

    internal void Hold() => running = false;

    internal void Advance(double now, double heard)
    {
        var elapsed = now - time;
        var gap = heard - heardNow - elapsed;
        heardNow = running && Math.Abs(gap) <= LargestGap ? heardNow + elapsed + gap * (1 - Math.Pow(2, -elapsed / HalfLife)) : heard;

        previous = Position;
        Position = Math.Max(Position, heardNow);
        time = now;
        running = true;
    }
}
