/*
 * Draws a title on a band with a slanted right end and a rose stripe beside it; it takes no
 * touches.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Results;

/// <summary>What a screen of the result is about, on a band from the stage's edge. 490 x 64.</summary>
internal sealed class TitleRibbon : Node
{
    public TitleRibbon(string title)
    {
        Size = new(490, 64);
        Touchable = false;
        Content = [new Painted(new Band()).Fill(), new Label(title, new TextStyle(44, Skin.White) { Foot = Skin.Rgb(0xFFE6B8) }).At(34, 0, 396, 64)];
    }

    private sealed record Band : Painting
    {
        public override float Bleed => 1;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // At a width of 490 the band ends at 468 on top and 444 at the bottom, so the title,
            // which ends at 430, stays on it. The stripe is placed from the same end and moves
            // with it.
            var end = area.Right - 22;
            canvas.Area(
                Brush.Across(area, Skin.Plum, Skin.Violet),
                new(area.Left, area.Top), new(end, area.Top), new(end - 24, area.Bottom), new(area.Left, area.Bottom));
            canvas.Slant(Brush.Fill(Skin.Rose), end - 14, 12, area.Top, area.Bottom, 24);
        }
    }
}
