/*
 * Sets a section title behind two slanted bars, with bars, gap and letters all placed from the one
 * font size.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>Opens a section of a panel.</summary>
public sealed class Heading : Node
{
    private readonly Label label;

    public Heading(string text, float size = 22)
    {
        Add(new Painted(new Slashes())).At(0, 0, size * 0.8f, size);
        label = Add(new Label(text, Skin.Heading with { Size = size }) { Pivot = Anchors.Left }).Around(size * 0.8f + 8, size / 2);
        // At size 22 the bars take 17.6 and the gap 8, so a text 100 wide makes the node 125.6
        // wide.
        Size = new(size * 0.8f + 8 + label.TextSize.X, size);
    }

    public string Text
    {
        get => label.Text;
        set => label.Text = value;
    }

    private sealed record Slashes : Painting
    {
        public override float Bleed => 1;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // The bars are drawn on a grid 22 high; at height 33 a unit is 1.5, and the bars are 9
            // and 4.5 wide.
            var unit = area.Height / 22;
            canvas.Slant(Brush.Fill(Skin.Rose), 0, 6 * unit, area.Top, area.Bottom, 5 * unit);
            canvas.Slant(Brush.Fill(Skin.Rose), 9 * unit, 3 * unit, area.Top, area.Bottom, 5 * unit);
        }
    }
}
