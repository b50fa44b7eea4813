/*
 * Shows the player's paid and free diamonds in two rows, with their sum in a well below. The
 * numbers are read once in the constructor, so an open dialog doesn't follow later changes.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Menu;

/// <summary>How many of the player's diamonds were paid for.</summary>
internal sealed class DiamondsDialog : DialogContent
{
    private const float RowWidth = 480, RowHeight = 64;

    public DiamondsDialog() : base("MenuDiamond")
    {
        Buttons = EButtonSet.Yes;
        CanClose = false;
        var (paid, free) = (Player.PaidDiamond.Value, Player.FreeDiamond.Value);
        // Three rows and the gap that sets the sum apart: its well begins at 2 × 64 = 128 plus
        // Skin.Gap.
        Size = new(RowWidth, 3 * RowHeight + Skin.Gap);
        Content =
        [
            Count("DiamondsPaid", paid, Skin.Heading).At(0, 0, RowWidth, RowHeight),
            Count("DiamondsFree", free, Skin.Heading).At(0, RowHeight, RowWidth, RowHeight),
            new Well { Content = [Count("DiamondsAll", paid + free, Skin.Title).Fill()] }.At(0, 2 * RowHeight + Skin.Gap, RowWidth, RowHeight),
        ];
    }

    /// <summary>
    /// The empty node that grows takes up the spare width, so the diamond and the number end up at
    /// the right edge.
    /// </summary>
    private static Row Count(string textId, int number, TextStyle style) => new()
    {
        Spacing = 12, Padding = (20, 0),
        Content = [new Label(Texts[textId], Skin.Strong), new Node { Grow = 1 }, new Painted(Mark.Diamond) { Size = new(28, 28) }, new Label($"{number:N0}", style)],
    };
}
