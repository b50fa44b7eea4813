/*
 * Builds a pill as wide as its sign and word need, measured once in the constructor, so another
 * text takes another tag.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>A sign and a word on a pill in one colour, 28 high.</summary>
public sealed class Tag : Node
{
    private const float Sign = 16, Gap = 3, End = 11;

    public Tag(string text, SKColor color, Icon icon)
    {
        Touchable = false;
        var label = new Label(text, new TextStyle(16, Skin.White));
        // A text 41.3 wide gets 43 here, which makes the tag 11 + 16 + 3 + 43 + 11 = 84 wide.
        var width = MathF.Ceiling(label.TextSize.X) + 1;
        Size = new(End + Sign + Gap + width + End, 28);
        Content =
        [
            new Painted(new RimmedPill(color)).Fill(),
            new IconView(icon, Sign).Around(End + Sign / 2, 14),
            label.At(End + Sign + Gap, 0, width, 28),
        ];
    }
}
