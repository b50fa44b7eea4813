/*
 * Shows a short text on a pill that takes no touches and fits its width to each new text.
 */
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>Draws attention: a word or a count on its owner's upper right corner.</summary>
public sealed class Badge : Node
{
    private readonly Label label;

    public Badge(string text = "NEW", SKColor? color = null)
    {
        Touchable = false;
        Add(new Painted(new RimmedPill(color ?? Skin.Danger, 2.5f))).Fill();
        label = Add(new Label("", new TextStyle(16, Skin.White)) { Align = TextAlign.Centre });
        Text = text;
    }

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            // A text 30 wide makes a badge of 46; one 10 wide would make 26 and is held at 28, as
            // wide as high.
            Size = new(MathF.Ceiling(Math.Max(28, label.TextSize.X + 16)), 28);
        }
    }
}
