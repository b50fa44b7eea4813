/*
 * Strokes a dark band round a control and a narrower gold one on top of it, 5 outside the
 * control's edge. The label pills are cut out of the canvas first, so that neither stroke crosses
 * them.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Ui.Keyboard;

/// <summary>Seen on light and dark grounds alike.</summary>
/// <param name="Labels">Pills that lie on the control's edge: the ring runs behind them.</param>
internal sealed record RingShape(bool IsPill, SKRect[] Labels) : Painting
{
    private const float Gap = 5;

    public override float Bleed => 16;

    /// <summary>
    /// Compares the rectangles one by one, since the equality that a record gets by itself would
    /// tell two arrays of the same content apart.
    /// </summary>
    public bool Equals(RingShape? other) => other != null && IsPill == other.IsPill && Labels.AsSpan().SequenceEqual(other.Labels);
    public override int GetHashCode() => HashCode.Combine(IsPill, Labels.Length);

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        foreach (var label in Labels)
        {
            var place = SKRect.Create(area.Left + label.Left, area.Top + label.Top, label.Width, label.Height);
            using var hole = new SKRoundRect(place, place.Height / 2);
            canvas.ClipRoundRect(hole, SKClipOperation.Difference, antialias: true);
        }
        var ring = area.Inset(-Gap);
        // Half the shorter side is the limit: a pill's ring of 200 by 40 gets a radius of 20.
        var radius = Math.Min(IsPill ? float.MaxValue : Skin.PanelRadius, Math.Min(ring.Width, ring.Height) / 2);
        canvas.Round(ring, radius, Brush.Stroke(Skin.Night.Fade(0.55f), 8));
        canvas.Round(ring, radius, Brush.Stroke(Skin.GoldLight, 4));
    }
}
