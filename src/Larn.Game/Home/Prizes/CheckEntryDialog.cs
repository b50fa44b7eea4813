/*
 * Lists the entries with a count above zero, each in an EntryRow, below a TicketLine that tells
 * how many tickets remain. The dialog changes nothing and only gives back the player's yes or no.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Masters;

namespace Larn.Game.Home.Prizes;

/// <summary>Shows the entries once more before they are made.</summary>
internal sealed class CheckEntryDialog : DialogContent
{
    private const float ListTop = 72;

    public CheckEntryDialog(EventEntryMaster offer, PrizeEntry[] entries, int owned) : base("CheckEntry_Dialog")
    {
        (Buttons, CanClose) = (EButtonSet.YesNo, false);
        // The height follows this filtered list, so prizes without an entry leave no gap. With 10
        // tickets owned and 2 entries at 3 tickets each, the line above shows 10 and then 4.
        var wanted = Array.FindAll(entries, static entry => entry.Count > 0);
        Size = new(EntryRow.RowWidth, ListTop + wanted.Length * EntryRow.RowHeight);
        Content =
        [
            new TicketLine(offer, owned, owned - wanted.Sum(static entry => entry.Tickets)).At(0, 0),
            new Column
            {
                Content = wanted.Select(entry => new EntryRow(
                    offer.Id,
                    entry,
                    Texts.Filled("EntryTickets", ("Count", entry.Tickets)),
                    new Label(Texts.Filled("EntryCount", ("Count", entry.Count)), Skin.Title))),
            }.At(0, ListTop),
        ];
    }
}
