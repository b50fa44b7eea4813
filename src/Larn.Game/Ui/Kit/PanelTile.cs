/*
 * Builds a pressable row of icon disc, two lines of words and an arrow over a painted panel, and
 * leaves all but the press feedback as the constructor set it.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>A small panel that leads somewhere, with a word on what is there. Several share the width of their row.</summary>
internal sealed class PanelTile : Pressable
{
    private readonly Painted face = new(new PanelShape(Skin.SmallPanelRadius, 0.3f));

    public PanelTile(Icon icon, SKColor color, string name, string note, bool isLow = false)
    {
        (Height, Grow) = (isLow ? 60 : 88, 1);
        Content =
        [
            face.Fill(),
            new Row
            {
                Spacing = isLow ? 10 : Skin.Gap, Padding = (isLow ? 10 : Skin.Gap, 0),
                Content =
                [
                    new IconDisc(icon, color, isLow ? 40 : 56),
                    new Column { Grow = 1, Content = [new Label(name, Skin.Strong), new Label(note, Skin.Note with { Bold = true })] },
                    new IconView(Icon.Next, 20, Skin.Rose) { Active = !isLow },
                ],
            }.Fill(),
        ];
    }

    protected override void ShowPress(float depth, SKColor shade)
    {
        // The base shrinks the whole tile, while the shade tints the face alone, so that icon and
        // words keep their colours under the finger.
        base.ShowPress(depth, shade);
        face.Tint = shade;
    }
}
