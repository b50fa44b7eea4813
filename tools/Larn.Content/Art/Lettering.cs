/*
 * Writes single lines of text on a pen's canvas, plain or as a golden logo, with two fonts loaded
 * from one folder. Both ways of drawing first call Font, which measures the text and lowers the
 * size by reference where the line would be too wide. Baseline, logo rims, blur and gradient
 * follow from that size, so they have to be worked out after it.
 */
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>Writes in the game's own fonts. Lines are centred on their height.</summary>
public sealed class Lettering(string fontFolder)
{
    private static readonly SKColor[] LogoFill = [Palette.White, new(0xFFFFF3C8), new(0xFFFFC24A)];
    private readonly SKTypeface bold = SKTypeface.FromFile(Path.Combine(fontFolder, "Mplus1-Bold.otf")),
        medium = SKTypeface.FromFile(Path.Combine(fontFolder, "Mplus1-Medium.otf"));

    /// <summary>A line that shrinks when it would be wider than allowed.</summary>
    public void Line(Pen pen, string text, float x, float y, float size, SKColor color, SKTextAlign align = SKTextAlign.Left, bool isBold = true,
        float width = float.MaxValue, SKColor? outline = null, float outlineWidth = 3)
    {
        using var font = Font(text, ref size, isBold, width);
        var baseline = y + size * 0.365f;
        // A stroke lies half inside the letter's edge, so the width is doubled: 3 becomes 6, of
        // which 3 show. The fill comes second to cover the inner half.
        if (outline is { } edge) Draw(edge, outlineWidth * 2);
        Draw(color, 0);

        void Draw(SKColor ink, float rim)
        {
            using var paint = Ink(ink, rim);
            pen.Canvas.DrawText(text, x, baseline, align, font, paint);
        }
    }

    /// <summary>The letters of titles: golden, with a violet rim inside a white one.</summary>
    public void Logo(Pen pen, string text, float x, float y, float size, SKTextAlign align = SKTextAlign.Center, float width = float.MaxValue,
        float tilt = 0)
    {
        using var font = Font(text, ref size, true, width);
        using var shadow = Ink(Palette.Ink.Fade(0.45f), size * 0.36f);
        using var white = Ink(Palette.White, size * 0.36f);
        using var violet = Ink(new(0xFF6A1F7A), size * 0.23f);
        using var gold = Ink(Palette.White, 0);
        var baseline = y + size * 0.365f;
        shadow.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, size * 0.07f);
        // The shader gives the colour; the paint's own white only keeps it opaque.
        gold.Shader = Pen.Down(baseline - size * 0.85f, baseline + size * 0.08f, LogoFill);
        pen.With(SKMatrix.CreateRotationDegrees(tilt, x, y), () =>
        {
            // From back to front. At size 100 white reaches 18 past the letters and violet 11.5,
            // which leaves a white band of 6.5.
            foreach (var (paint, drop) in ((SKPaint, float)[])[(shadow, size * 0.07f), (white, 0), (violet, 0), (gold, 0)])
                pen.Canvas.DrawText(text, x, baseline + drop, align, font, paint);
        });
    }

    private static SKPaint Ink(SKColor color, float rim) => new()
    {
        Color = color, IsAntialias = true, StrokeWidth = rim, StrokeJoin = SKStrokeJoin.Round,
        Style = rim > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill,
    };

    public float Width(string text, float size, bool isBold = true)
    {
        using var font = new SKFont(isBold ? bold : medium, size);
        return font.MeasureText(text);
    }

    private SKFont Font(string text, ref float size, bool isBold, float width)
    {
        var natural = Width(text, size, isBold);
        // One step is enough because width grows with size: 400 wide at size 34 with 360 allowed
        // gives 34 * 360 / 400 = 30.6.
        if (natural > width) size *= width / natural;
        return new(isBold ? bold : medium, size) { Subpixel = true, Edging = SKFontEdging.Antialias };
    }
}
