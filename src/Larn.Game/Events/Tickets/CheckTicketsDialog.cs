/*
 * Lists the wishes with their prices in tickets for a last Yes or No, under a line with the
 * tickets owned and those that would be left.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Platform;
using Larn.Platform.Views;

namespace Larn.Game.Events.Tickets;

/// <summary>Shows once more what the tickets go to before they are spent.</summary>
internal sealed class CheckTicketsDialog : DialogContent
{
    private const float ListTop = 72;

    public CheckTicketsDialog(TicketOffer offer, TicketWish[] wishes, int owned) : base($"Check{offer.Kind}_Dialog")
    {
        (Buttons, CanClose, Spends) = (EButtonSet.YesNo, false, true);
        // Wishes with a count of 0 get no row. Counts of 2, 0 and 1 give two rows and a height of
        // 72 + 2 * 88 = 248.
        var wanted = Array.FindAll(wishes, static wish => wish.Count > 0);
        Size = new(TicketRow.RowWidth, ListTop + wanted.Length * TicketRow.RowHeight);
        Content =
        [
            new TicketLine(offer, owned, owned - wanted.Sum(static wish => wish.Tickets)).At(0, 0),
            new Column
            {
                Content = wanted.Select(wish => new TicketRow(
                    offer, wish, offer.Text("Tickets", ("Count", wish.Tickets)), new Label(offer.Text("Count", ("Count", wish.Count)), Skin.Title))),
            }.At(0, ListTop),
        ];
    }
}
