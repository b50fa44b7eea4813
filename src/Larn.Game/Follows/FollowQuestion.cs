/*
 * Asks a Yes or No question about a player, with the text above a FollowPlate that shows who is
 * meant.
 */
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Player;

namespace Larn.Game.Follows;

/// <summary>Shows whom a question is about.</summary>
internal sealed class FollowQuestion : DialogContent
{
    public FollowQuestion(string textId, OtherUserStructure player) : base(textId)
    {
        (Buttons, CanClose) = (EButtonSet.YesNo, false);
        // The 56 above the plate hold the text, 40 high, and a gap of 16.
        Size = new(FollowPlate.PlateWidth, 56 + FollowPlate.PlateHeight);
        // This constructor gives a plate without taps or a remove button.
        var plate = new FollowPlate();
        plate.Show(player);
        Content = [new Label(Texts.Of(textId, TextTable.Body), Skin.Heading) { Align = TextAlign.Centre }.At(0, 0, Width, 40), plate.At(0, 56)];
    }
}
