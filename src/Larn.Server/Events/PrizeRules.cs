using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Accounts;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Events;

/// <summary>Prizes that are sent to players: those drawn among entries, and those of the ranking.</summary>
public sealed class PrizeRules
{
    private const int MailMaxLength = 254;

    public DoEventEntryResponse DoEventEntry(DoEventEntryRequest request, Player player)
    {
        CheckTime(request.event_id, player);
        var prizes = player.Tables.Of<EventEntryMaster>().Search(request.event_id)?.TargetData ?? [];
        var made = player.State.EventOf(request.event_id).Entries;
        foreach (var (id, number) in request.entry_data)
        {
            var prize = Array.Find(prizes, prize => prize.TargetId == id);
            if (prize == null || number < 1) throw new GameError("NoSuchPrize");
            player.Goods.Pay(EDataType.EntryTicket, (int)Math.Min(int.MaxValue, (long)number * prize.NeedCount), request.event_id);
            made[id] = made.GetValueOrDefault(id) + number;
        }
        return new(player.Goods.Count(EDataType.EntryTicket, request.event_id), Entries(player.State.FindEvent(request.event_id)));
    }

    public GetEventMailResponse GetEventMail(GetEventMailRequest request, Player player) =>
        new(player.State.FindEvent(request.event_id)?.Mail ?? "");

    public SetEventMailResponse SetEventMail(SetEventMailRequest request, Player player)
    {
        CheckTime(request.event_id, player);
        player.State.EventOf(request.event_id).Mail = ProfileRules.CheckedText(request.mail, MailMaxLength);
        return new();
    }

    internal static TicketEntryDetail[] Entries(EventRecord? record) =>
        [.. record?.Entries.Select(static made => new TicketEntryDetail(made.Key, made.Value)) ?? []];

    /// <summary>What that place in the ranking wins; 0 for nothing that is sent.</summary>
    internal static int PrizeOf(EventMaster master, int place) => master.RankingRewardData
        .Where(row => row.RankFrom <= place && place <= row.RankTo)
        .SelectMany(static row => row.RewardData)
        .FirstOrDefault(static goods => goods.DataType == EDataType.RealGoods)?.DataId ?? 0;

    private static void CheckTime(int eventId, Player player)
    {
        if (player.Tables.Of<EventMaster>().Search(eventId)?.GivesPrizes(player.Tables.Of<DefineMaster>(), player.Now) != true)
            throw new GameError("EventOver", ErrorCode.EventCancelled);
    }
}
