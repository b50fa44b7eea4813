using System.Diagnostics;

namespace Larn.Platform.Hosting;

/// <summary>What the frames of a run cost.</summary>
public sealed class RunStats
{
    // Half an hour; what comes later goes unmeasured, so that measuring never allocates.
    private const int MostFrames = 30 * 60 * Stage.FramesPerSecond;

    private readonly double[] update = new double[MostFrames];
    private readonly double[] draw = new double[MostFrames];
    private readonly double[] allocated = new double[MostFrames];
    private int count;

    public void Add(long begun, long updated, long drawn, long bytes)
    {
        if (count == MostFrames) return;
        update[count] = Stopwatch.GetElapsedTime(begun, updated).TotalMilliseconds;
        draw[count] = Stopwatch.GetElapsedTime(updated, drawn).TotalMilliseconds;
        allocated[count++] = bytes;
    }

    /// <summary>One figure a line; the allocation is the median frame's, as loading a scene is no frame's habit.</summary>
    public IEnumerable<string> Lines()
    {
        yield return $"frames {count}";
        yield return $"update_ms_median {Update(0.5):0.000}";
        yield return $"update_ms_p99 {Update(0.99):0.000}";
        yield return $"draw_ms_median {Draw(0.5):0.000}";
        yield return $"draw_ms_p99 {Draw(0.99):0.000}";
        yield return $"alloc_bytes_per_frame {Allocated(0.5):0}";
    }

    /// <summary>Milliseconds that this part of the frames stayed within: 0.5 is the median, 1 the worst.</summary>
    public double Update(double part) => Rank(update, part);
    public double Draw(double part) => Rank(draw, part);
    public double Allocated(double part) => Rank(allocated, part);

    private double Rank(double[] values, double part) => values.Take(count).Order().ElementAt((int)((count - 1) * part));
}
