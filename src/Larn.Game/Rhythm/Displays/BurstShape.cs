/*
 * Paints the still pictures from which the hit effects are made. BurstShape draws at fixed radii
 * round the middle of its area, while FlashShape and SparkShape grow with the width of theirs.
 * Movement and fading are left to the nodes that show the pictures.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Rhythm.Displays;

/// <summary>A ring of light round a target, and a wreath of stars; its own radius is 110.</summary>
internal sealed record BurstShape(SKColor Color, bool HasStars) : Painting
{
    /// <summary>
    /// Must be even, or two large stars would meet where the wreath closes.
    /// </summary>
    private const int Stars = 10;

    public override float Bleed => 0;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        var (x, y) = (area.MidX, area.MidY);
        // Clear up to 0.55 of the radius (60.5), brightest at 0.66 (about 73), and gone again at
        // 110.
        canvas.Disc(x, y, 110, Brush.Around(new(x, y), 110, [Color.Fade(0), Color.Fade(0.9f), Color.Fade(0)], [0.55f, 0.66f, 1]));
        foreach (var (radius, width, color) in new[] { (76, 5f, Color.Mix(Skin.White, 0.8f)), (90, 3f, Color.Mix(Skin.White, 0.4f).Fade(0.8f)) })
        {
            using var line = Brush.Stroke(color, width);
            canvas.DrawCircle(x, y, radius, line);
        }
        if (!HasStars) return;
        for (var i = 0; i < Stars; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Stars);
            // Large stars on the outer edge take turns with small ones further in, 36 degrees
            // apart.
            var (reach, size) = i % 2 == 0 ? (110, 15) : (95, 9);
            canvas.Sparkle(x + reach * cos, y + reach * sin, size, Brush.Fill(Color.Mix(Skin.White, 0.5f)));
        }
    }
}

/// <summary>The blink of a hit, brightest in its middle.</summary>
internal sealed record FlashShape : Painting
{
    public override float Bleed => 0;

    public override void Paint(SKCanvas canvas, SKRect area) => canvas.Disc(area.MidX, area.MidY, area.Width / 2,
        Brush.Around(new(area.MidX, area.MidY), area.Width / 2, [Skin.White, Skin.Rgb(0xFFE7B0).Fade(0.6f), Skin.Gold.Fade(0)], [0, 0.5f, 1]));
}

internal sealed record SparkShape : Painting
{
    public override float Bleed => 0;

    public override void Paint(SKCanvas canvas, SKRect area) => canvas.Sparkle(area.MidX, area.MidY, area.Width * 0.46f, Brush.Fill(Skin.White));
}
