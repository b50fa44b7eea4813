using System.Diagnostics;
using Larn.Game.Live;
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Charts;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Hosting;
using Larn.Protocol;
using SkiaSharp;

namespace Larn.Bench;

/// <summary>The song with the most notes plays itself. The ratio is that of its frames to the same strokes drawn without the game.</summary>
internal static class Notes
{
    private const double LeadIn = 3;

    public static void Run(string[] args)
    {
        var chart = Directory.GetFiles(ContentFolder.Host, "notes.bin", SearchOption.AllDirectories).Select(Load).MaxBy(static chart => chart.TotalNoteCount)!;
        var clock = new HandClock();
        using (var stage = Open(chart, clock))
            foreach (var figure in new Offscreen(clock).Run(stage, LeadIn + chart.Header!.GameLength / 1000.0).Lines()) Console.WriteLine(figure);
        using (var stage = Open(chart, clock = new())) Console.WriteLine($"ratio {Compare(stage, clock, 2400):0.00}");
    }

    private static ChartLoader Load(string file)
    {
        var loader = new ChartLoader(new() { ChartFilePath = file, Difficulty = EDifficulty.Expert });
        loader.Prepare();
        return loader;
    }

    private static Stage Open(ChartLoader chart, HandClock clock)
    {
        var stage = new Stage(Fonts.Load(Path.Combine(ContentFolder.App, "fonts")), clock);
        var context = new RhythmGameDataContext { TotalNoteCount = chart.TotalNoteCount, GameState = EGameState.Playing };
        var layer = stage.Root.Add(new RhythmGameLayerController(chart.NoteModels!, context, null, enableUI: true) { IsAuto = true });
        layer.SkipEnter();
        stage.FrameBegan += () => layer.UpdateMusicTime((float)(stage.Time.Now - LeadIn));
        return stage;
    }

    private static double Compare(Stage stage, HandClock clock, int frames)
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Stage.Width, (int)Stage.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var painter = new Painter();
        var (game, bare) = (0L, 0L);
        for (var i = 0; i < frames; i++)
        {
            clock.Advance(Stage.FrameSeconds);
            stage.Step();
            using var recorder = new SKPictureRecorder();
            Draw(recorder.BeginRecording(SKRect.Create(Stage.Width, Stage.Height)));
            using var strokes = recorder.EndRecording();

            var begun = Stopwatch.GetTimestamp();
            Draw(surface.Canvas);
            var drawn = Stopwatch.GetTimestamp();
            surface.Canvas.ResetMatrix();
            surface.Canvas.DrawPicture(strokes);
            (game, bare) = (game + drawn - begun, bare + Stopwatch.GetTimestamp() - drawn);
        }
        return (double)game / bare;

        void Draw(SKCanvas canvas)
        {
            painter.Begin(canvas, (int)Stage.Width, (int)Stage.Height);
            stage.Draw(painter);
            painter.End();
        }
    }
}
