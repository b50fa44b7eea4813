using Larn.Platform;
using SkiaSharp;

namespace Larn.Game.Ui.Brushes;

/// <summary>The shapes that the paintings are made of. Each disposes of the paint it is given.</summary>
public static class Shapes
{
    public static SKRect Inset(this SKRect area, float by) => SKRect.Inflate(area, -by, -by);

    public static SKRect Around(float x, float y, float radius) => new(x - radius, y - radius, x + radius, y + radius);

    public static void Round(this SKCanvas canvas, SKRect area, float radius, SKPaint paint)
    {
        using (paint)
            if ((paint as Gradient)?.TryFill(canvas, area, radius) != true) canvas.DrawRoundRect(area, radius, radius, paint);
    }

    /// <summary>Rounded at the ends.</summary>
    public static void Pill(this SKCanvas canvas, SKRect area, SKPaint paint) => canvas.Round(area, Math.Min(area.Width, area.Height) / 2, paint);

    public static void Box(this SKCanvas canvas, SKRect area, SKPaint paint) => canvas.Round(area, 0, paint);

    public static void Disc(this SKCanvas canvas, float x, float y, float radius, SKPaint paint)
    {
        using (paint) canvas.DrawCircle(x, y, radius, paint);
    }

    public static void Area(this SKCanvas canvas, SKPaint paint, params SKPoint[] corners)
    {
        using var outline = new SKPathBuilder();
        outline.AddPoly(corners);
        using var path = outline.Detach();
        using (paint) canvas.DrawPath(path, paint);
    }

    /// <summary>A quadrangle between two level edges, the lower one shifted to the left: the slant of every ribbon.</summary>
    public static void Slant(this SKCanvas canvas, SKPaint paint, float left, float width, float top, float bottom, float lean) =>
        canvas.Area(paint, new(left + lean, top), new(left + lean + width, top), new(left + width, bottom), new(left, bottom));

    public static void Shadow(this SKCanvas canvas, SKRect area, float radius, float drop = 6, float blur = 16, float alpha = 0.18f)
    {
        area.Offset(0, drop);
        canvas.Round(area, radius, Brush.Soft(Skin.Ink.Fade(alpha), blur));
    }

    /// <summary>The house's sign: a wide and a thin band of light, leaning, cut to the shape they lie on.</summary>
    public static void Beams(this SKCanvas canvas, SKRect area, float radius, float left, SKColor color)
    {
        canvas.Save();
        using (var shape = new SKRoundRect(area, radius)) canvas.ClipRoundRect(shape, antialias: true);
        var height = area.Height;
        canvas.Slant(Brush.Fill(color), left, height * 0.42f, area.Top, area.Bottom, height * 0.36f);
        canvas.Slant(Brush.Fill(color), left + height * 0.56f, height * 0.14f, area.Top, area.Bottom, height * 0.36f);
        canvas.Restore();
    }

    /// <summary>For signs that belong to a picture; texts that change are labels.</summary>
    public static void Text(
        this SKCanvas canvas, string text, float x, float middle, float size, SKPaint paint, SKTextAlign align = SKTextAlign.Center)
    {
        using var font = Stage.Current.Fonts.Make(size, bold: true);
        using (paint) canvas.DrawText(text, x, middle + size * 0.365f, align, font, paint);
    }

    /// <summary>A star with tips a little rounded.</summary>
    public static void Star(this SKCanvas canvas, float x, float y, float radius, SKPaint paint, int tips = 5, float waist = 0.5f)
    {
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeWidth = radius * 0.16f;
        paint.StrokeJoin = SKStrokeJoin.Round;
        canvas.Area(paint, StarCorners(x, y, radius * 0.92f, tips, waist));
    }

    public static void Sparkle(this SKCanvas canvas, float x, float y, float radius, SKPaint paint) =>
        canvas.Area(paint, StarCorners(x, y, radius * 0.92f, 4, 0.26f));

    private static SKPoint[] StarCorners(float x, float y, float radius, int tips, float waist)
    {
        var corners = new SKPoint[tips * 2];
        for (var i = 0; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * (i / (float)tips - 0.5f));
            var reach = i % 2 == 0 ? radius : radius * waist;
            corners[i] = new(x + cos * reach, y + sin * reach);
        }
        return corners;
    }
}
