using System.Numerics;
using SkiaSharp;

namespace Larn.Platform.Drawing;

/// <summary>
/// A strip that lies on a floor and runs away from the eye: its picture repeats along it, ever shorter towards the narrow
/// end. Drawing allocates nothing.
/// </summary>
public sealed class Ribbon : IDisposable
{
    private readonly SKPaint paint;
    private readonly float length, middle;

    /// <param name="picture">Repeats from its left to its right edge; its upper and lower edge are the strip's sides.</param>
    /// <param name="repeats">How often, between a place and the one that looks half as wide.</param>
    public Ribbon(SKImage picture, float repeats)
    {
        (length, middle) = (picture.Width * repeats, picture.Height / 2f);
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Nearest);
        using var shader = picture.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Clamp, sampling);
        paint = new SKPaint { Shader = shader, IsAntialias = true };
    }

    /// <summary>Ends and their half widths are units of the current node, y down.</summary>
    /// <param name="unit">Half width of a strip right in front of the eye.</param>
    /// <param name="shift">How many repeats the picture has moved towards the near end.</param>
    public void Draw(Painter painter, Vector2 near, float nearWidth, Vector2 far, float farWidth, float unit, float shift, float alpha)
    {
        var way = far - near;
        if (way.LengthSquared() < 1 || nearWidth <= 0 || farWidth <= 0) return;
        var side = Vector2.Normalize(new(-way.Y, way.X)) * unit;

        // What is w times smaller is w times farther away; between the ends, places go evenly with the distance.
        var (nearW, farW) = (unit / nearWidth, unit / farWidth);
        var span = MathF.Max(MathF.Abs(farW - nearW), 0.01f) * length;
        var from = nearW * length + shift * length;
        var (along, w) = ((far * farW - near * nearW) / span, (farW - nearW) / span);
        var across = side / middle;
        var start = near * nearW - along * from - side;
        var matrix = new SKMatrix(along.X, across.X, start.X, along.Y, across.Y, start.Y, w, 0, nearW - w * from);

        var canvas = painter.Canvas;
        canvas.Save();
        canvas.Concat(matrix);
        paint.Color = SKColors.White.WithAlpha((byte)(255 * alpha * painter.Alpha));
        canvas.DrawRect(from, 0, span, middle * 2, paint);
        canvas.Restore();
    }

    public void Dispose() => paint.Dispose();
}
