/*
 * Paints a round badge with a white icon, and with a shadow and white rim on request. It takes no
 * touches itself, so it can lie on things that do.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>A white icon on a disc in its colour.</summary>
public sealed class IconDisc : Painted
{
    public IconDisc(Icon icon, SKColor color, float size = 48, bool hasRim = false) : base(new DiscShape(icon, color, hasRim))
    {
        Size = new(size, size);
        Touchable = false;
    }

    private sealed record DiscShape(Icon Icon, SKColor Color, bool HasRim) : Painting
    {
        /// <summary>
        /// The shadow of the rimmed form spreads well past the disc; the plain form needs just the
        /// edge.
        /// </summary>
        public override float Bleed => HasRim ? 12 : 1;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            var face = area;
            if (HasRim)
            {
                canvas.Shadow(area, area.Width / 2, 4, 10, 0.3f);
                canvas.Pill(area, Brush.Fill(Skin.White));
                // The rim grows with the disc: at 48 it is about 2.7 wide.
                face = area.Inset(area.Width / 18);
            }
            canvas.Pill(face, Brush.Down(face, Color.Mix(Skin.White, 0.25f), Color));
            Icon.Paint(canvas, area.MidX, area.MidY, area.Width * 0.54f, Brush.Fill(Skin.White));
        }
    }
}
