/*
 * Builds a synthetic scene out of plain nodes and leaves the timing to BareStrokes. Run makes the
 * images first, fills the stage with sprites, bands, labels and particles, and passes a callback
 * that places the sprites anew before each step. Positions follow from the sprite's index and the
 * frame number alone, so sprites take the same paths in every run.
 */
using System.Numerics;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Hosting;
using Larn.Platform.Views;
using Larn.Protocol;
using SkiaSharp;

namespace Larn.Bench;

/// <summary>A frame like the play field's: moving pictures, textured bands, texts and sparks.</summary>
internal static class Draw
{
    private const int Sprites = 200, Bands = 6, Texts = 30, Effects = 4, Frames = 900;
    private const float Near = 52, Far = 8;

    public static void Run(string[] args)
    {
        var clock = new HandClock();
        using var stage = new Stage(Fonts.Load(Path.Combine(ContentFolder.App, "fonts")), clock, isSilent: true);
        using var note = Disc(140, new(0xFFFF4F86));
        using var spark = Disc(24, SKColors.White);
        using var ribbon = new Ribbon(note, 2);
        var sprites = Enumerable.Range(0, Sprites).Select(_ => stage.Root.Add(new Image { Picture = new Picture(note) })).ToArray();
        stage.Root.Add(new BandField(ribbon));
        for (var i = 0; i < Texts; i++) stage.Root.Add(new Label(TextOf(i), new TextStyle(22, SKColors.White)) { Position = PlaceOf(i) });
        var sparks = new ParticleStyle(new Picture(spark)) { Rate = 120, Most = 64, Life = (0.5f, 0.5f) };
        var effects = Enumerable.Range(0, Effects).Select(i => stage.Root.Add(new Particles(sparks) { Position = new(i * 200 - 300, 0) })).ToArray();
        foreach (var effect in effects) effect.Play();

        Console.WriteLine(BareStrokes.Compare(stage, clock, Frames, frame =>
        {
            for (var i = 0; i < Sprites; i++) (sprites[i].Position, sprites[i].Scale) = Moving(i, frame);
        }));
    }

    private static string TextOf(int i) => $"ライブの歌詞 {i}";
    /// <summary>
    /// Five to a row: text 7 is in column 2 of row 1, at (-120, -90).
    /// </summary>
    private static Vector2 PlaceOf(int i) => new(i % 5 * 240 - 600, i / 5 * 60 - 150);

    /// <summary>
    /// Each sprite runs from t = 0 to 1 in 100 frames and starts over, shifted by its index so that
    /// they don't move as one. Sprite 0 is at (0, 250) with scale 0.15 in frame 0, and at (-250,
    /// 10) with scale 0.35 in frame 50.
    /// </summary>
    private static (Vector2 Place, Vector2 Scale) Moving(int i, int frame)
    {
        var t = (i * 0.37f + frame * 0.01f) % 1;
        return (new((i % 6 * 200 - 500) * t, 250 - 480 * t), new(0.15f + 0.4f * t));
    }

    /// <summary>
    /// The radius is one pixel short of the edge, which leaves room for the smoothed rim. The
    /// snapshot outlives the surface, and the caller disposes it.
    /// </summary>
    private static SKImage Disc(int size, SKColor color)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        surface.Canvas.DrawCircle(size / 2f, size / 2f, size / 2f - 1, paint);
        return surface.Snapshot();
    }

    private sealed class BandField(Ribbon ribbon) : Node
    {
        protected override void Draw(Painter painter)
        {
            for (var i = 0; i < Bands; i++)
                ribbon.Draw(painter, new(i * 200 - 500, 200), Near, new((i * 200 - 500) * 0.2f, -200), Far, Near, 0, 0.8f);
        }
    }
}
