/*
 * Draws a gold pill with a star and a label, as a sign that can't be pressed. DeckScreen lays it
 * exactly over the button for making a deck the main one and shows one of the two.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.CardBox.Organize;

/// <summary>Says in gold that this is the main deck, where others have the button that makes them so.</summary>
internal sealed class MainMark : Row
{
    public MainMark()
    {
        Touchable = false;
        // The gold comes first to lie behind the rest; the two growing empty nodes share the spare
        // width and so centre icon and label.
        Content =
        [
            new Painted(new GoldShape()).Fill(),
            new() { Grow = 1 },
            new IconView(Icon.Star, 36),
            new Label(Texts["MainDeck"], new TextStyle(32, Skin.White) { Shadow = Skin.Rgb(0x8A5200).Fade(0.7f) }),
            new() { Grow = 1 },
        ];
        Spacing = 10;
    }

    private sealed record GoldShape : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // The rim follows the full area while the filling is inset by 5, which leaves a thin
            // ring between them.
            canvas.Pill(area, Brush.Stroke(Skin.GoldLight.Fade(0.5f), 2));
            canvas.Pill(area.Inset(5), Brush.Down(area, Skin.Rgb(0xFFD25A), Skin.Rgb(0xE79A12)));
            canvas.Beams(area.Inset(5), area.Height / 2, area.Left + area.Height * 0.42f, Skin.White.Fade(0.2f));
        }
    }
}
