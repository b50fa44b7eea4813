using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Storage;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Events;

/// <summary>How the player stands in an event.</summary>
public sealed class EventRules(PlayerStore store)
{
    private const int Shown = 100, Around = 10;

    public GetEventDataResponse GetEventData(GetEventDataRequest request, Player player)
    {
        var record = player.State.FindEvent(request.event_id);
        var coins = record?.Coins ?? [0, 0, 0];
        var master = player.Tables.Of<EventMaster>().Search(request.event_id);
        var hasCoins = master?.EventType == EEventType.ItemExchange;
        var place = record?.Points > 0 ? store.EventPlace(request.event_id, record.Points) : 0;
        var givesPrizes = master?.GivesPrizes(player.Tables.Of<DefineMaster>(), player.Now) == true;
        var prize = givesPrizes ? PrizeRules.PrizeOf(master!, place) : 0;
        var tickets = player.Goods.Count(EDataType.EntryTicket, request.event_id);
        return new()
        {
            found = place > 0,
            ranking = place,
            event_ranking_reward = givesPrizes,
            event_point = record?.Points ?? 0,
            token = player.Goods.Count(EDataType.EventMedal, request.event_id),
            girl_id = record?.GirlId ?? 0,
            event_item = hasCoins ? [new(coins[0], coins[1], coins[2])] : [],
            form_flag = prize > 0,
            real_goods_id = prize,
            entry_ticket_num = tickets,
            entry_ticket_have = tickets > 0 || record?.Entries.Count > 0,
            entry_data = PrizeRules.Entries(record),
            request_ticket_num = player.Goods.Count(EDataType.RequestTicket, request.event_id),
        };
    }

    /// <summary>The best of all, or those around the player.</summary>
    public GetEventRankingResponse GetEventRanking(GetEventRankingRequest request, Player player)
    {
        var points = player.State.FindEvent(request.event_id)?.Points ?? 0;
        var isOwn = request.ranking_type == (int)EEventRankingType.User;
        var first = isOwn ? Math.Max(1, store.EventPlace(request.event_id, points) - Around) : 1;
        return new([.. store.BestEventPoints(request.event_id, first - 1, isOwn ? 2 * Around + 1 : Shown)
            .Select((best, i) => new GetEventRankingResponse.RankingDataDetail(first + i, best.Points, player.Meet(best.Player)))]);
    }

    public GetEventPointRewardResponse GetEventPointReward(GetEventPointRewardRequest request, Player player)
    {
        var points = player.State.FindEvent(request.event_id)?.Points ?? 0;
        var rewards = player.Tables.Of<EventMaster>().Search(request.event_id)?.PointRewardData ?? [];
        return new([.. rewards.Where(row => row.EventPoint <= points).Select(static row => row.RewardId)]);
    }

    public GetEventItemResponse GetEventItem(GetEventItemRequest request, Player player) => new(
    [
        .. from owned in player.Goods.List(EDataType.EventItem, static (id, num) => new EventItemStructure { event_item_id = id, num = num })
           where player.Tables.Of<EventItemMaster>().Search(owned.event_item_id)?.EventId == request.event_id
           select owned,
    ]);

    public GetEventItemStatusResponse GetEventItemStatus(GetEventItemStatusRequest request, Player player) =>
        new(player.State.FindEvent(request.event_id)?.BoostAt(player.Now) is { } boost ? [boost] : []);

    /// <summary>The member to cheer for, among those that the event offers.</summary>
    public SetEventPushUnitResponse SetEventPushUnit(SetEventPushUnitRequest request, Player player)
    {
        var offered = player.Tables.Of<EventSelectableGirlMaster>().Search(request.event_id)?.GirlData ?? [];
        if (offered.All(girl => girl.GirlId != request.girl_id)) throw new GameError("NoSuchMember");
        player.State.EventOf(request.event_id).GirlId = request.girl_id;
        return new();
    }
}
