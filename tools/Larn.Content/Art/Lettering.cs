using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>Writes in the game's own fonts. Lines are centred on their height.</summary>
public sealed class Lettering(string fontFolder)
{
    private static readonly SKColor[] LogoFill = [Palette.White, new(0xFFFFF3C8), new(0xFFFFC24A)];
    private readonly SKTypeface bold = SKTypeface.FromFile(Path.Combine(fontFolder, "Mplus1-Bold.otf")), medium = SKTypeface.FromFile(Path.Combine(fontFolder, "Mplus1-Medium.otf"));

    /// <summary>A line that shrinks when it would be wider than allowed.</summary>
    public void Line(Pen pen, string text, float x, float y, float size, SKColor color, SKTextAlign align = SKTextAlign.Left, bool isBold = true,
        float width = float.MaxValue, SKColor? outline = null, float outlineWidth = 3)
    {
        using var font = Font(text, ref size, isBold, width);
        var baseline = y + size * 0.365f;
        if (outline is { } edge) Draw(edge, outlineWidth * 2);
        Draw(color, 0);

        void Draw(SKColor paintColor, float stroke)
        {
            using var paint = new SKPaint { Color = paintColor, IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = stroke, Style = stroke > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill };
            pen.Canvas.DrawText(text, x, baseline, align, font, paint);
        }
    }

    /// <summary>The letters of titles: golden, with a violet rim inside a white one.</summary>
    public void Logo(Pen pen, string text, float x, float y, float size, SKTextAlign align = SKTextAlign.Center, float width = float.MaxValue, float tilt = 0)
    {
        using var font = Font(text, ref size, true, width);
        var baseline = y + size * 0.365f;
        pen.With(SKMatrix.CreateRotationDegrees(tilt, x, y), () =>
        {
            using var shadow = new SKPaint { Color = Palette.Ink.Fade(0.45f), IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = size * 0.36f, StrokeJoin = SKStrokeJoin.Round, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, size * 0.07f) };
            pen.Canvas.DrawText(text, x, baseline + size * 0.07f, align, font, shadow);
            foreach (var (color, stroke) in ((SKColor, float)[])[(Palette.White, 0.36f), (new(0xFF6A1F7A), 0.23f)])
            {
                using var rim = new SKPaint { Color = color, IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = size * stroke, StrokeJoin = SKStrokeJoin.Round };
                pen.Canvas.DrawText(text, x, baseline, align, font, rim);
            }
            using var fill = new SKPaint { IsAntialias = true, Shader = Pen.Down(baseline - size * 0.85f, baseline + size * 0.08f, LogoFill) };
            pen.Canvas.DrawText(text, x, baseline, align, font, fill);
        });
    }

    public float Width(string text, float size, bool isBold = true)
    {
        using var font = new SKFont(isBold ? bold : medium, size);
        return font.MeasureText(text);
    }

    private SKFont Font(string text, ref float size, bool isBold, float width)
    {
        var natural = Width(text, size, isBold);
        if (natural > width) size *= width / natural;
        return new(isBold ? bold : medium, size) { Subpixel = true, Edging = SKFontEdging.Antialias };
    }
}
