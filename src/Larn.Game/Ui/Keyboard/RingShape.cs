using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Ui.Keyboard;

/// <summary>Seen on light and dark grounds alike.</summary>
internal sealed record RingShape(bool IsPill) : Painting
{
    private const float Gap = 5;

    public override float Bleed => 16;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        var ring = area.Inset(-Gap);
        var radius = Math.Min(IsPill ? float.MaxValue : Skin.PanelRadius, Math.Min(ring.Width, ring.Height) / 2);
        canvas.Round(ring, radius, Brush.Stroke(Skin.Night.Fade(0.55f), 8));
        canvas.Round(ring, radius, Brush.Stroke(Skin.GoldLight, 4));
    }
}
