/*
 * Compares two ways of drawing each frame of a stage: walking its nodes, and replaying a picture
 * that holds the strokes of that same walk. Compare moves the scene, advances the clock, steps the
 * stage, records the picture and then times both ways onto one surface. The stage must run on the
 * clock that is passed in, or the steps see no time pass.
 */
using System.Diagnostics;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Hosting;
using SkiaSharp;

namespace Larn.Bench;

/// <summary>What the platform adds to the cost of drawing: its frames against the same strokes, recorded and played by Skia alone.</summary>
internal static class BareStrokes
{
    public static string Compare(Stage stage, HandClock clock, int frames, Action<int>? move = null)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Stage.Width, (int)Stage.Height));
        using var painter = new Painter();
        var (nodes, bare, allocated) = (0L, 0L, 0L);
        for (var i = 0; i < frames; i++)
        {
            move?.Invoke(i);
            clock.Advance(Stage.FrameSeconds);
            stage.Step();
            // Recorded before the first timestamp, so its cost is in neither figure. The stage is
            // therefore drawn twice for each step.
            using var recorder = new SKPictureRecorder();
            Draw(recorder.BeginRecording(SKRect.Create(Stage.Width, Stage.Height)));
            using var strokes = recorder.EndRecording();

            var (before, begun) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            Draw(surface.Canvas);
            var drawn = Stopwatch.GetTimestamp();
            allocated += GC.GetAllocatedBytesForCurrentThread() - before;
            // The recording carries its own transforms, and a matrix left on the canvas would be
            // applied on top of them.
            surface.Canvas.ResetMatrix();
            surface.Canvas.DrawPicture(strokes);
            (nodes, bare) = (nodes + drawn - begun, bare + Stopwatch.GetTimestamp() - drawn);
        }
        return $"""
            draw_ms {Milliseconds(nodes) / frames:0.000}
            bare_ms {Milliseconds(bare) / frames:0.000}
            ratio {(double)nodes / bare:0.00}
            draw_alloc_bytes {allocated / frames}
            """;

        void Draw(SKCanvas canvas)
        {
            painter.Begin(canvas, (int)Stage.Width, (int)Stage.Height);
            stage.Draw(painter);
            painter.End();
        }
    }

    private static double Milliseconds(long ticks) => ticks * 1000.0 / Stopwatch.Frequency;
}
