using Larn.Platform;

namespace Larn.Game.Live.Timing;

/// <summary>How far the player's taps lie from the beat, in frames. Of each beat the first tap counts, unless it is far off.</summary>
public sealed class TimingMeasure
{
    public const int Beats = 4, Most = 30;

    /// <summary>The beat sounds this long after the beginning of every period.</summary>
    public const double Period = 2, Beat = 1.5;

    private readonly int?[] gaps = new int?[Beats];

    public int Count => gaps.Count(static gap => gap != null);

    /// <summary>None without a tap that counts.</summary>
    public int? Average => Count == 0 ? null : gaps.Sum() / Count;

    /// <param name="time">Seconds of the music, as the player hears it.</param>
    public void Tap(double time)
    {
        var gap = (int)((time % Period - Beat) * Stage.FramesPerSecond);
        var beat = (int)(time / Period);
        if (time >= 0 && beat < Beats && Math.Abs(gap) <= Most) gaps[beat] ??= gap;
    }

    public static int Clamp(int frames) => Math.Clamp(frames, -Most, Most);
}
