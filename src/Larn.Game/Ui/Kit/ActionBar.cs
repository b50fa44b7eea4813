using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>The plum bar at the foot of a task screen, 104 high: what is at stake at the left, what to do at the right.</summary>
public class ActionBar : Painted
{
    public ActionBar() : base(new BarShape())
    {
        Solid = true;
        Size = new(1232, 104);
    }

    private sealed record BarShape : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, Skin.PanelRadius, alpha: 0.35f);
            canvas.Round(area, Skin.PanelRadius, Brush.Across(area, Skin.Rgb(0x2B2056), Skin.Rgb(0x59409F)));
            canvas.Round(area.Inset(0.75f), Skin.PanelRadius - 1, Brush.Stroke(Skin.White.Fade(0.22f), 1.5f));
        }
    }
}
