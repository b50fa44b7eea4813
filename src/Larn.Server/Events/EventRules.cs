/*
 * Answers what a player asks about an event and lets them choose the member to cheer for. The
 * answers are put together from the player's EventRecord, the goods held and the master tables,
 * while places come from EventRanking and prizes from PrizeRules or PrizeDraw. A player without a
 * record counts as having no points, coins or choice. SetEventPushUnit writes to the record, and
 * GetEventData can set off the prize draw.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Events;

/// <summary>How the player stands in an event.</summary>
public sealed class EventRules(EventRanking ranking, PrizeDraw draw)
{
    /// <summary>
    /// Around counts for each side, so with the player in the middle that list has at most 21 rows.
    /// </summary>
    private const int Shown = 100, Around = 10;

    public GetEventDataResponse GetEventData(GetEventDataRequest request, Player player)
    {
        var (record, master) = (player.State.FindEvent(request.event_id), player.Tables.Of<EventMaster>().Search(request.event_id));
        var coins = record?.Coins ?? [0, 0, 0];
        var place = master == null ? 0 : ranking.PlaceOf(master, record, player.Now);
        var givesPrizes = master?.GivesPrizes(player.Tables.Of<DefineMaster>(), player.Now) == true;
        // A prize for the place goes before one from the draw, which is asked only when the place
        // wins nothing that is sent. Asking can itself draw and store the winners, so this is more
        // than a read.
        var prize = !givesPrizes ? 0 : PrizeRules.PrizeOf(master!, place) is > 0 and var won ? won : draw.PrizeOf(master!, player);
        var tickets = PrizeRules.TicketsOf(request.event_id, player);
        // entry_ticket_have stays true after the last ticket is spent, because the entries made
        // with them count too.
        return new()
        {
            found = place > 0,
            ranking = place,
            event_ranking_reward = givesPrizes,
            event_point = record?.Points ?? 0,
            token = player.Goods.Count(EDataType.EventMedal, request.event_id),
            girl_id = record?.GirlId ?? 0,
            event_item = master?.EventType == EEventType.ItemExchange ? [new(coins[0], coins[1], coins[2])] : [],
            form_flag = prize > 0,
            real_goods_id = prize,
            entry_ticket_num = tickets,
            entry_ticket_have = tickets > 0 || record?.Entries.Count > 0,
            entry_data = PrizeRules.Entries(record),
            request_ticket_num = player.Goods.Count(EDataType.RequestTicket, request.event_id),
            vote_data = VoteRules.VotesOf(record),
        };
    }

    /// <summary>The best of all, or those around the player.</summary>
    public GetEventRankingResponse GetEventRanking(GetEventRankingRequest request, Player player)
    {
        if (player.Tables.Of<EventMaster>().Search(request.event_id) is not { } running) return new([]);
        var all = request.ranking_type == (int)EEventRankingType.User
            ? ranking.Around(running, player, Around)
            : ranking.Best(running, player.State.FindEvent(running.Id), player.Now, Shown);
        return new([.. all.Select(one => one with { other_user_structure = player.Meet(one.other_user_structure) })]);
    }

    public GetEventPointRewardResponse GetEventPointReward(GetEventPointRewardRequest request, Player player)
    {
        // Worked out from the points instead of a stored list, with the same inclusive limit as
        // EventGains.Reach: at 500 points, rows for 100 and 500 are listed and one for 1,000 is
        // not.
        var points = player.State.FindEvent(request.event_id)?.Points ?? 0;
        var rewards = player.Tables.Of<EventMaster>().Search(request.event_id)?.PointRewardData ?? [];
        return new([.. rewards.Where(row => row.EventPoint <= points).Select(static row => row.RewardId)]);
    }

    /// <summary>
    /// Owned items carry only their own id, so the master table tells which event they belong to;
    /// an item missing there is left out.
    /// </summary>
    public GetEventItemResponse GetEventItem(GetEventItemRequest request, Player player) => new(
    [
        .. from owned in player.Goods.List(EDataType.EventItem, static (id, num) => new EventItemStructure { event_item_id = id, num = num })
           where player.Tables.Of<EventItemMaster>().Search(owned.event_item_id)?.EventId == request.event_id
           select owned,
    ]);

    public GetEventItemStatusResponse GetEventItemStatus(GetEventItemStatusRequest request, Player player) =>
        new(player.State.FindEvent(request.event_id)?.BoostAt(player.Now) is { } boost ? [boost] : []);

    /// <summary>The member to cheer for, among those that the event offers. Whoever has begun for one stays with her.</summary>
    public SetEventPushUnitResponse SetEventPushUnit(SetEventPushUnitRequest request, Player player)
    {
        var offered = player.Tables.Of<EventSelectableGirlMaster>().Search(request.event_id)?.GirlData ?? [];
        // All is true for an empty list, so an event that offers no members refuses every choice.
        if (offered.All(girl => girl.GirlId != request.girl_id)) throw new GameError("NoSuchMember");
        var record = player.State.EventOf(request.event_id);
        // EventRanking can rank by GirlId, so a change after points were earned would carry them
        // into another member's ranking. Until then the choice may be changed freely, and choosing
        // the same member again is accepted.
        if (record.Points > 0 && record.GirlId > 0 && record.GirlId != request.girl_id) throw new GameError("MemberChosen");
        record.GirlId = request.girl_id;
        return new();
    }
}
