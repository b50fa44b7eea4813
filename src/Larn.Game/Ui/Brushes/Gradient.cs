using SkiaSharp;

namespace Larn.Game.Ui.Brushes;

/// <summary>
/// Colours from one point to another. Level and upright ones fill boxes from a strip one pixel wide: that takes a twentieth of the
/// time, which shows when a panel opens.
/// </summary>
internal sealed class Gradient : SKPaint
{
    private readonly SKPoint from, to;

    public Gradient(SKPoint from, SKPoint to, SKColor[] colors, float[]? stops)
    {
        (this.from, this.to) = (from, to);
        IsAntialias = IsDither = true;
        Shader = SKShader.CreateLinearGradient(from, to, colors, stops, SKShaderTileMode.Clamp);
    }

    /// <summary>False when only the shader itself can do it.</summary>
    public bool TryFill(SKCanvas canvas, SKRect area, float radius)
    {
        var isUpright = from.X == to.X;
        var matrix = canvas.TotalMatrix;
        if (!isUpright && from.Y != to.Y || MaskFilter != null || IsStroke || matrix.SkewX != 0 || matrix.SkewY != 0) return false;
        // A little larger, so that only the clip draws the edge.
        var ground = SKRect.Inflate(area, 1, 1);
        var length = (int)MathF.Ceiling(isUpright ? ground.Height * matrix.ScaleY : ground.Width * matrix.ScaleX);
        var (width, height) = isUpright ? (1, length) : (length, 1);
        using var strip = SKSurface.Create(new SKImageInfo(Math.Max(1, width), Math.Max(1, height)));
        strip.Canvas.Scale(width / ground.Width, height / ground.Height);
        strip.Canvas.Translate(-ground.Left, -ground.Top);
        strip.Canvas.DrawPaint(this);
        canvas.Save();
        using (var shape = new SKRoundRect(area, radius)) canvas.ClipRoundRect(shape, antialias: true);
        using (var image = strip.Snapshot()) canvas.DrawImage(image, ground, new SKSamplingOptions(SKFilterMode.Nearest));
        canvas.Restore();
        return true;
    }
}
