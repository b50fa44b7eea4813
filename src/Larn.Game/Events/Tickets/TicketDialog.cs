/*
 * Lets the player type a count for each wish and answers Yes only once TicketWish.Refuse finds
 * nothing wrong. The counts go into the wishes that the caller passed in, so the caller reads the
 * result from its own array.
 */
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Events.Tickets;

/// <summary>Asks how the player wants to spend tickets.</summary>
internal sealed class TicketDialog : DialogContent
{
    private const float ListTop = 72, FootHeight = 88;

    private readonly TicketOffer offer;
    private readonly TicketWish[] wishes;
    private readonly int owned;

    public TicketDialog(TicketOffer offer, TicketWish[] wishes, int owned) : base($"{offer.Kind}_Dialog")
    {
        (this.offer, this.wishes, this.owned) = (offer, wishes, owned);
        // Two wishes make 72 + 2 * 88 + 88 = 336. The buttons are 64 high, which leaves 24 free
        // under the last row.
        Size = new(TicketRow.RowWidth, ListTop + wishes.Length * TicketRow.RowHeight + FootHeight);
        Content =
        [
            new TicketLine(offer, owned).At(0, 0),
            new Column { Content = wishes.Select(MakeRow) }.At(0, ListTop),
            new Button(offer.Text("About"), ButtonKind.Secondary) { Clicked = Explain }.At(0, Height - 64, 280, 64),
            new Button(offer.Text("Check")) { Clicked = Check }.At(360, Height - 64, 280, 64),
        ];
    }

    private TicketRow MakeRow(TicketWish wish)
    {
        // Up to three digits fit into a width of 96, and each further one adds 8, so five digits
        // get 112.
        var count = new Field("0", offer.Digits, isInteger: true) { Size = new(96 + 8 * Math.Max(0, offer.Digits - 3), 56), Text = "" };
        count.Input.Changed += wish.SetCount;
        return new TicketRow(offer, wish, offer.Text("Price", ("Count", wish.Target.NeedCount), ("Made", wish.Made)), count);
    }

    private void Explain() => _ = WebPage.Open($"{WebViewEventEntry}?about={offer.Kind}", Texts[$"Event{offer.Kind}Explanation"]);

    private void Check()
    {
        // A refusal such as "Missing" is told as "EventRequestMissing" and leaves this dialog open
        // with its counts.
        if (TicketWish.Refuse(wishes, owned, offer.Limit) is { } refusal) _ = Dialogs.Tell($"Event{offer.Kind}{refusal}");
        else Answer(EAnswer.Yes);
    }
}
