using SkiaSharp;

namespace Larn.Game.Ui.Brushes;

/// <summary>Paints for one stroke: what draws with them disposes of them.</summary>
public static class Brush
{
    public static SKPaint Fill(SKColor color) => new() { Color = color, IsAntialias = true };

    public static SKPaint Stroke(SKColor color, float width) =>
        new()
        {
            Color = color, IsAntialias = true,
            IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
        };

    /// <summary>For shadows and glows; a blur of b units spreads half of it to either side of the edge.</summary>
    public static SKPaint Soft(SKColor color, float blur) =>
        new() { Color = color, IsAntialias = true, MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur / 2) };

    public static SKPaint Down(SKRect area, params SKColor[] colors) => Along(new(0, area.Top), new(0, area.Bottom), colors);
    public static SKPaint Across(SKRect area, params SKColor[] colors) => Along(new(area.Left, 0), new(area.Right, 0), colors);
    public static SKPaint Diagonal(SKRect area, params SKColor[] colors) => Along(area.Location, new(area.Right, area.Bottom), colors);

    public static SKPaint Along(SKPoint from, SKPoint to, SKColor[] colors, float[]? stops = null) =>
        new Gradient(from, to, colors, stops);

    public static SKPaint Around(SKPoint centre, float radius, SKColor[] colors, float[]? stops = null) =>
        new() { IsAntialias = true, IsDither = true, Shader = SKShader.CreateRadialGradient(centre, radius, colors, stops, SKShaderTileMode.Clamp) };
}
