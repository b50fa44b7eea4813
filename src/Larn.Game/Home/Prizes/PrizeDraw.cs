/*
 * Runs the whole course of entering for prizes: link the account, fetch the state, then ask,
 * check, send and begin again. The loop ends only when the player leaves the first dialog without
 * a Yes, or when a call throws. Tickets and earlier entries are taken from the server's answers,
 * not reckoned here.
 */
using Larn.Game.Core;
using Larn.Game.Events.Tickets;
using Larn.Game.Title;
using Larn.Game.Ui.Dialog;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Home.Prizes;

/// <summary>Lets the player enter for an event's prizes, as often as there are tickets. Prizes go to linked accounts only.</summary>
internal static class PrizeDraw
{
    public static async Task Open(EventEntryMaster prizes)
    {
        var offer = TicketOffer.Of(prizes);
        if (!await AccountMove.OfferLink()) return;
        var state = await Network.Send(new GetEventDataRequest(prizes.Id)).Blocking();
        var (owned, made) = (state.entry_ticket_num, state.entry_data);
        while (true)
        {
            // Prizes without an entry are missing here and count as 0 below. Two records with the
            // same ticket_id would throw.
            var before = made.ToDictionary(static done => done.ticket_id, static done => done.entry_num);
            var wishes = Array.ConvertAll(offer.Targets, prize => new TicketWish(prize, before.GetValueOrDefault(prize.TargetId)));
            if (await Dialogs.Show(new TicketDialog(offer, wishes, owned)) != EAnswer.Yes) return;
            // Without a Yes here the round starts anew, with fresh wishes made from the same owned
            // and made.
            if (await Dialogs.Show(new CheckTicketsDialog(offer, wishes, owned)) != EAnswer.Yes) continue;
            var wanted =
                from wish in wishes
                where wish.Count > 0
                select new DoEventEntryRequest.EntryDataDetail(wish.Target.TargetId, wish.Count);
            var answer = await Network.Change(new DoEventEntryRequest(prizes.Id, [.. wanted]));
            Player.Goods.Set(new(EDataType.EntryTicket, prizes.Id, answer.entry_ticket_num));
            (owned, made) = (answer.entry_ticket_num, answer.entry_data);
            await Dialogs.Tell("EventEntryCompleted");
        }
    }
}
