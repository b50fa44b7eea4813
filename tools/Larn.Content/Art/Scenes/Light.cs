/*
 * Adds light effects to Pen as extension methods that scene painters call, along with the stage
 * size, colour and random helpers. The scattering methods take the caller's Random and advance it,
 * so their place in a scene influences later draws; Notes makes its own instead, as its picture
 * must depend on the phase alone.
 */
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>Beams, glows and sparkles: what makes a scene shine.</summary>
public static class Light
{
    public static readonly SKRect Stage = new(0, 0, 1280, 720);

    /// <summary>
    /// SKColor reads the top byte as opacity; without setting it, 0xFFFFFF would be fully
    /// transparent.
    /// </summary>
    public static SKColor Rgb(uint rgb) => new(0xFF000000 | rgb);

    /// <summary>Fills the whole stage from top to bottom; the stops run from 0 to 1.</summary>
    public static void Sky(this Pen pen, params (float At, uint Color)[] stops)
    {
        var shader = SKShader.CreateLinearGradient(new(0, 0), new(0, Stage.Height),
            [.. stops.Select(stop => Rgb(stop.Color))], [.. stops.Select(stop => stop.At)], SKShaderTileMode.Clamp);
        pen.Fill(Pen.Rounded(Stage, 0), shader);
    }

    /// <summary>
    /// The gradient reaches zero exactly at the oval's edge, so no rim shows.
    /// </summary>
    public static void Glow(this Pen pen, float x, float y, float radius, SKColor color) =>
        pen.Fill(Pen.Oval(x, y, radius, radius), SKShader.CreateRadialGradient(new(x, y), radius, [color, color.Fade(0)], SKShaderTileMode.Clamp));

    /// <summary>A cone of light that fades from its lamp to nothing.</summary>
    public static void Beam(this Pen pen, float x0, float y0, float x1, float y1, float from, float to, SKColor color)
    {
        // Widths are measured along x only. A level beam would have no thickness, so turn the
        // canvas for such directions.
        var cone = Pen.Polygon(new(x0 - from / 2, y0), new(x0 + from / 2, y0), new(x1 + to / 2, y1), new(x1 - to / 2, y1));
        pen.Fill(cone, SKShader.CreateLinearGradient(new(x0, y0), new(x1, y1), [color, color.WithAlpha(0)], SKShaderTileMode.Clamp));
    }

    public static void Sparkle(this Pen pen, float x, float y, float radius, SKColor color) => pen.Fill(Pen.Star(x, y, radius, 4, 0.24f), color);

    /// <summary>Sparkles strewn over a rectangle.</summary>
    public static void Sparkles(this Pen pen, Random random, SKRect area, int count, float largest, float alpha = 0.65f)
    {
        // A sparkle uses four random numbers, so a new count changes whatever is drawn from the
        // same Random afterwards.
        for (var i = 0; i < count; i++)
            pen.Sparkle(random.Between(area.Left, area.Right), random.Between(area.Top, area.Bottom), random.Between(largest * 0.3f, largest),
                Palette.White.Fade(random.Between(alpha * 0.4f, alpha)));
    }

    /// <summary>Soft discs of light, out of focus.</summary>
    public static void Discs(this Pen pen, Random random, SKRect area, int count, float largest, SKColor color)
    {
        for (var i = 0; i < count; i++)
        {
            var radius = random.Between(largest * 0.2f, largest);
            pen.Fill(Pen.Oval(random.Between(area.Left, area.Right), random.Between(area.Top, area.Bottom), radius, radius),
                color.Fade(random.Between(0.04f, 0.11f)));
        }
    }

    /// <summary>Notes that rise and come back at the end of a round.</summary>
    public static void Notes(this Pen pen, float phase, SKColor color)
    {
        // The same seed in each call gives a note the same side, start and size in each frame.
        var random = new Random(6);
        for (var i = 0; i < 14; i++)
        {
            var (side, start, size) = (i % 2 == 0 ? 1 : -1, random.NextSingle(), random.Between(0.9f, 1.7f));
            // Phases 0 and 1 give the same picture. The jump from top to bottom is unseen because
            // opacity is zero at both ends and full halfway, at y 380.
            var way = (start + phase) % 1;
            var x = 640 + side * random.Between(230, 560);
            Icons.Goods.Note(pen, x + 22 * MathF.Sin(MathF.Tau * (way + start)), 660 - way * 560, size,
                color.Mix(Palette.White, i % 3 * 0.3f).Fade(MathF.Sin(MathF.PI * way)));
        }
    }

    /// <summary>
    /// Uses one random number; 0.5 between 20 and 60 gives 40.
    /// </summary>
    public static float Between(this Random random, float from, float to) => from + (to - from) * random.NextSingle();
}
