/*
 * Takes entries for the prize draw and keeps the address that a prize goes to. DoEventEntry turns
 * tickets into entries and writes the totals both to the player's EventRecord, for showing them,
 * and to PlayerStore, from which PrizeDraw picks the winners. TicketsOf, Entries and PrizeOf also
 * supply EventRules with its part of the event data.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Accounts;
using Larn.Server.Goods;
using Larn.Server.Players;
using Larn.Server.Storage;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Events;

/// <summary>Prizes that are sent to players: those drawn among entries, and those of the ranking.</summary>
public sealed class PrizeRules(PlayerStore store)
{
    private const int MailMaxLength = 254;

    public DoEventEntryResponse DoEventEntry(DoEventEntryRequest request, Player player)
    {
        // Entries close at the very moment from which PrizeDraw may draw. The draw happens once,
        // so a later entry would cost tickets and have no chance.
        CheckTime(request.event_id, player, static (over, defines, now) => over.GivesPrizes(defines, now) && now < over.DrawnAt(defines));
        var prizes = player.Tables.Of<EventEntryMaster>().Search(request.event_id)?.TargetData ?? [];
        var made = player.State.EventOf(request.event_id).Entries;
        // Waiting tickets are unwrapped first so that Pay can use them. ToArray finishes the lazy
        // search before Unwrap starts to change what it searches.
        foreach (var tickets in WaitingTickets(request.event_id, player).ToArray()) PresentRules.Unwrap(tickets, player);
        foreach (var (id, number) in request.entry_data)
        {
            var prize = Array.Find(prizes, prize => prize.TargetId == id);
            if (prize == null || number < 1) throw new GameError("NoSuchPrize");
            // Multiplied as long and capped, because 2,000,000 entries at 2,000 tickets would wrap
            // around to a negative price in an int.
            player.Goods.Pay(EDataType.EntryTicket, (int)Math.Min(int.MaxValue, (long)number * prize.NeedCount), request.event_id);
            made[id] = made.GetValueOrDefault(id) + number;
            // Saves the new total, not the number just added; the draw uses it as the weight of
            // the player's chance.
            store.SaveEntries(request.event_id, id, player.Profile.user_id, made[id]);
        }
        return new(TicketsOf(request.event_id, player), Entries(player.State.FindEvent(request.event_id)));
    }

    public GetEventMailResponse GetEventMail(GetEventMailRequest request, Player player) =>
        new(player.State.FindEvent(request.event_id)?.Mail ?? "");

    public SetEventMailResponse SetEventMail(SetEventMailRequest request, Player player)
    {
        // Only GivesPrizes is asked here, so the address can still be set after the draw, when
        // winners know that they need one.
        CheckTime(request.event_id, player, EventPrizeRules.GivesPrizes);
        player.State.EventOf(request.event_id).Mail = ProfileRules.CheckedText(request.mail, MailMaxLength);
        return new();
    }

    /// <summary>Those that wait in the present box can be entered with as well.</summary>
    internal static int TicketsOf(int eventId, Player player) =>
        player.Goods.Count(EDataType.EntryTicket, eventId) + WaitingTickets(eventId, player).Sum(static present => present.DataNum);

    internal static TicketEntryDetail[] Entries(EventRecord? record) =>
        [.. record?.Entries.Select(static made => new TicketEntryDetail(made.Key, made.Value)) ?? []];

    /// <summary>What that place in the ranking wins; 0 for nothing that is sent.</summary>
    internal static int PrizeOf(EventMaster master, int place) => master.RewardsOf(place)
        .FirstOrDefault(static goods => goods.DataType == EDataType.RealGoods)?.DataId ?? 0;

    private static IEnumerable<Present> WaitingTickets(int eventId, Player player) => PresentRules.Waiting(player)
        .Where(present => (present.DataType, present.DataId) == ((int)EDataType.EntryTicket, eventId));

    private static void CheckTime(int eventId, Player player, Func<EventMaster, MasterData<DefineMaster>, long, bool> isTime)
    {
        // An unknown event is refused with the same error as one outside its time, so callers can
        // rely on the event existing afterwards.
        if (player.Tables.Of<EventMaster>().Search(eventId) is not { } over || !isTime(over, player.Tables.Of<DefineMaster>(), player.Now))
            throw new GameError("EventOver", ErrorCode.EventCancelled);
    }
}
