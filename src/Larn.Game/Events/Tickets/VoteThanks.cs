/*
 * Thanks the player after a vote with the member's picture in a circle and a sentence that names
 * her and the number of votes.
 */
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;

namespace Larn.Game.Events.Tickets;

/// <summary>She, and how many votes have reached her.</summary>
internal sealed class VoteThanks : DialogContent
{
    private const float Wide = 480;

    public VoteThanks(TicketOffer offer, GirlMaster girl, int votes) : base("EventRequestCompleted")
    {
        (Buttons, CanClose, Size) = (EButtonSet.Yes, false, new(Wide, 200));
        // The picture of a vote offer doesn't depend on the target, so the first one will do.
        // There must be at least one, which holds after a vote that was made.
        var picture = new Image();
        picture.Show(offer.PictureOf(offer.Targets[0]));
        // Fills the places for "Girl" and "Num" in the text's body.
        var words = new TextReplacer().Add("Girl", girl.GirlName).Add("Num", votes);
        Content =
        [
            new Node { Clip = true, ClipRadius = 64, Content = [picture.Fill()] }.At((Wide - 128) / 2, 0, 128, 128),
            new Label(words.Replace(Texts.Of("EventRequestCompleted", TextTable.Body)), Skin.Heading) { Align = TextAlign.Centre }.At(0, 144, Wide, 48),
        ];
    }
}
