using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Rhythm.Displays;

/// <summary>A ring of light.</summary>
internal sealed record BurstShape(SKColor Color) : Painting
{
    public override float Bleed => 0;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        var (x, y, radius) = (area.MidX, area.MidY, area.Width / 2);
        canvas.Disc(x, y, radius, Brush.Around(new(x, y), radius, [Color.Fade(0), Color.Fade(0.9f), Color.Fade(0)], [0.55f, 0.66f, 1]));
        foreach (var (reach, width, color) in new[] { (0.69f, 5f, Skin.White), (0.82f, 3f, Color.Mix(Skin.White, 0.4f).Fade(0.8f)) })
        {
            using var line = Brush.Stroke(color, width);
            canvas.DrawCircle(x, y, radius * reach, line);
        }
    }
}

internal sealed record SparkShape : Painting
{
    public override float Bleed => 0;

    public override void Paint(SKCanvas canvas, SKRect area) => canvas.Sparkle(area.MidX, area.MidY, area.Width * 0.46f, Brush.Fill(Skin.White));
}
