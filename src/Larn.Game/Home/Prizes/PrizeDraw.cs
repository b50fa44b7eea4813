using Larn.Game.Core;
using Larn.Game.Title;
using Larn.Game.Ui.Dialog;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;

namespace Larn.Game.Home.Prizes;

/// <summary>Lets the player enter for an event's prizes, as often as there are tickets. Prizes go to linked accounts only.</summary>
internal static class PrizeDraw
{
    public static async Task Open(EventEntryMaster offer)
    {
        var needsLink = Player.RemoteAppConfig.EnableOrvikUi != 0 && Player.UserGameStructure.orvik_id == 0;
        if (needsLink && !(await Dialogs.Ask("OrvikGuide") && await AccountMove.Link())) return;
        var state = await Network.Send(new GetEventDataRequest(offer.Id)).Blocking();
        var (owned, made) = (state.entry_ticket_num, state.entry_data);
        while (true)
        {
            var before = made.ToDictionary(static done => done.ticket_id, static done => done.entry_num);
            var entries = Array.ConvertAll(offer.TargetData, prize => new PrizeEntry(prize, before.GetValueOrDefault(prize.TargetId)));
            if (await Dialogs.Show(new EntryDialog(offer, entries, owned)) != EAnswer.Yes) return;
            if (await Dialogs.Show(new CheckEntryDialog(offer, entries, owned)) != EAnswer.Yes) continue;
            var wanted =
                from entry in entries
                where entry.Count > 0
                select new DoEventEntryRequest.EntryDataDetail(entry.Prize.TargetId, entry.Count);
            var answer = await Network.Send(new DoEventEntryRequest(offer.Id, [.. wanted])).Blocking(0);
            (owned, made) = (answer.entry_ticket_num, answer.entry_data);
            await Dialogs.Tell("EventEntryCompleted");
        }
    }
}
