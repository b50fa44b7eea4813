using Larn.Platform;
using Larn.Platform.Routines;

namespace Larn.Game.Ui.Kit;

public static class CountUpForText
{
    /// <summary>
    /// Shows a new number a frame from the first to the last; what is left of the frames is a pause before the finish, so
    /// that counts side by side end together.
    /// </summary>
    public static IEnumerable<Wait?> CountUpRoutine(int frames, int first, int last, Action<int> show, Action? soundEnd, Action? finish)
    {
        var way = (long)last - first;
        var steps = (int)Math.Min(frames, Math.Abs(way));
        for (var i = 0; i < steps; i++)
        {
            show((int)(first + i * way / steps));
            yield return Wait.Frame;
        }
        show(last);
        soundEnd?.Invoke();
        if (frames > steps) yield return Wait.Seconds((frames - Math.Max(0, steps)) / (double)Stage.FramesPerSecond);
        finish?.Invoke();
    }
}
