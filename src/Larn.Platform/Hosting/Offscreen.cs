/*
 * Steps and draws the stage on a surface in memory, with a clock moved by hand in place of real
 * time. For each frame Run waits until the background work is done, plays the input that is due,
 * moves the clock on by one frame, then steps and draws the stage and measures both. Pictures are
 * saved after the drawing, outside the measured time.
 */
using System.Diagnostics;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Platform.Hosting;

/// <summary>Runs the stage without a window, as fast as the machine can, and takes pictures and measurements.</summary>
public sealed class Offscreen(HandClock clock)
{
    /// <summary>
    /// Seconds of real time for a single wait; the hand clock stands still meanwhile.
    /// </summary>
    private const double MostWaiting = 60;

    public InputScript? Input { get; init; }
    public IReadOnlyList<(double Second, string File)> Shots { get; init; } = [];

    public RunStats Run(Stage stage, double seconds)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Stage.Width, (int)Stage.Height));
        using var painter = new Painter();
        var shots = Shots.OrderBy(static shot => shot.Second).ToList();
        // A shot later than the asked end lengthens the run.
        var end = Math.Max(seconds, shots.Count > 0 ? shots[^1].Second : 0);
        // One more because frame 0 counts too: at 60 frames a second, an end of 2 gives 121
        // frames, and the last is at second 2.
        var frames = (int)Math.Ceiling(end * Stage.FramesPerSecond) + 1;
        var stats = new RunStats();
        var taken = 0;
        for (var frame = 0; frame < frames; frame++)
        {
            WaitForWorld(stage);
            var now = frame / (double)Stage.FramesPerSecond;
            Input?.Play(stage, now);
            clock.Advance(1.0 / Stage.FramesPerSecond);
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            var begun = Stopwatch.GetTimestamp();
            stage.Step();
            var updated = Stopwatch.GetTimestamp();
            painter.Begin(surface.Canvas, (int)Stage.Width, (int)Stage.Height);
            stage.Draw(painter);
            painter.End();
            stats.Add(begun, updated, Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread() - allocated);
            // The small allowance keeps rounding from putting a shot off by a frame; the loop
            // takes several shots that fall into the same one.
            for (; taken < shots.Count && shots[taken].Second <= now + 1e-6; taken++) Save(surface, shots[taken].File);
        }
        return stats;
    }

    private static void WaitForWorld(Stage stage)
    {
        var begun = Stopwatch.GetTimestamp();
        while (stage.IsWaiting)
        {
            if (Stopwatch.GetElapsedTime(begun).TotalSeconds > MostWaiting) throw new TimeoutException("Something in the background never ended.");
            Thread.Sleep(1);
        }
    }

    private static void Save(SKSurface surface, string file)
    {
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }
}
