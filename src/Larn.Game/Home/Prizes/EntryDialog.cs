/*
 * Lets the player type a count for each prize and answers Yes only when PrizeEntry.Refuse has no
 * objection. Each field writes straight into the PrizeEntry objects that the caller passed in, so
 * the caller reads the result from its own array and no copy is handed back.
 */
using System.Globalization;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Home.Prizes;

/// <summary>Asks how the player wants to spend the tickets on prizes.</summary>
internal sealed class EntryDialog : DialogContent
{
    private const float ListTop = 72, FootHeight = 88;

    private readonly EventEntryMaster offer;
    private readonly PrizeEntry[] entries;
    private readonly int owned;

    public EntryDialog(EventEntryMaster offer, PrizeEntry[] entries, int owned) : base("Entry_Dialog")
    {
        (this.offer, this.entries, this.owned) = (offer, entries, owned);
        // Two prizes give 72 + 2 * 88 + 88 = 336. Size has to be set before Content, since the
        // buttons are placed from Height.
        Size = new(EntryRow.RowWidth, ListTop + entries.Length * EntryRow.RowHeight + FootHeight);
        Content =
        [
            new TicketLine(offer, owned).At(0, 0),
            new Column { Content = entries.Select(MakeRow) }.At(0, ListTop),
            new Button(Texts["EntryAbout"], ButtonKind.Secondary) { Clicked = Explain }.At(0, Height - 64, 280, 64),
            new Button(Texts["EntryCheck"]) { Clicked = Check }.At(360, Height - 64, 280, 64),
        ];
    }

    private EntryRow MakeRow(PrizeEntry entry)
    {
        // A limit of 500 gives three digits, so 999 can still be typed; the sum over the prizes is
        // judged in Check.
        var digits = offer.MaxPossession.ToString(CultureInfo.InvariantCulture).Length;
        var count = new Field(limit: digits, isInteger: true) { Size = new(96, 56), Text = $"{entry.Count}" };
        count.Input.Changed += entry.SetCount;
        return new EntryRow(offer.Id, entry, Texts.Filled("EntryPrice", ("Count", entry.Prize.NeedCount), ("Made", entry.Made)), count);
    }

    private static void Explain() => _ = WebPage.Open(WebViewEventEntry, Texts["EventEntryExplanation"]);

    private void Check()
    {
        // A refusal is the id of a text to show. Answer isn't called then, so the typed counts
        // stay for the player to correct.
        if (PrizeEntry.Refuse(entries, owned, offer.MaxPossession) is { } refusal) _ = Dialogs.Tell(refusal);
        else Answer(EAnswer.Yes);
    }
}
