/*
 * Turns the server's answer to a finished live into the record that EventScreen shows. Of decides
 * whether points or tokens are the main gain, and OfPoints or OfTokens fills in the sums and the
 * bonuses that gave something. For points, GoodsOf adds what the type of event brings beside them.
 * The gains come from the answer but the holdings before the live from the parameter had, so After
 * is worked out here.
 */
using Larn.Game.Rhythm;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.FinishLiveResponse;

namespace Larn.Game.Results;

/// <summary>What a live brought for an event: points or tokens, and in some events something else beside them.</summary>
/// <param name="IsPoints">Otherwise it was tokens.</param>
/// <param name="Base">Without the bonuses.</param>
/// <param name="Before">What the player had.</param>
/// <param name="After">And has now, as far as it is shown.</param>
public sealed record EventTally(EventMaster Event, bool IsPoints, int Base, int Total, Bonus[] Bonuses, int Before, int After)
{
    /// <summary>
    /// Stays empty when tokens are the main gain; only Of fills it, for points.
    /// </summary>
    public EventGoods[] Goods { get; private init; } = [];

    /// <summary>Null when the live counted for no event.</summary>
    public static EventTally? Of(EventMaster? master, FinishLiveResponse answer, EventResultParameter had)
    {
        if (answer.event_data is not [var gain, ..] || master == null) return null;
        // Tokens are recognised by the absence of points and items, not by their own presence,
        // because a Marathon can bring tokens beside its points. If there are no tokens either,
        // the tally is all zeros and not null.
        if (gain.get_event_point.Length + gain.get_event_item.Length == 0)
            return OfTokens(master, gain.get_event_token.FirstOrDefault() ?? new(0, 0, 0, 0, 0, 0, 0, 0), had.TokenCount);
        // Items alone also lead here; the zeros then let the goods be told without points.
        var points = gain.get_event_point.FirstOrDefault() ?? new(0, 0, 0, 0, 0, 0, 0, 0, 0, 0);
        return OfPoints(master, points, had.EventPoint) with { Goods = GoodsOf(master, gain, had) };
    }

    /// <summary>
    /// Only After is cut at the limit. Total keeps the whole gain, which EventScreen needs to find
    /// the next reward.
    /// </summary>
    private static EventTally OfPoints(EventMaster master, GetEventPointDetail gain, int before) => new(
        master, true, gain.base_event_point, gain.total_event_point,
        Real(
            new("ResultRankBonus", gain.score_rank_bonus_rate, gain.score_rank_bonus_point),
            new("ResultCardBonus", gain.special_unit_bonus_rate, gain.special_unit_bonus_point),
            new("ResultComboBonus", gain.combo_rank_bonus_rate, gain.combo_rank_bonus_point),
            new("ResultBoostBonus", gain.event_item_bonus_rate, gain.event_item_bonus_point)),
        before, Math.Min(before + gain.total_event_point, ViewEventPoint));

    private static EventTally OfTokens(EventMaster master, GetEventTokenDetail gain, int before) => new(
        master, false, gain.base_event_token, gain.total_event_token,
        Real(
            new("ResultRankBonus", gain.score_rank_bonus_rate, gain.score_rank_bonus_token),
            new("ResultComboBonus", gain.combo_rank_bonus_rate, gain.combo_rank_bonus_token),
            new("ResultBoostBonus", gain.event_item_bonus_rate, gain.event_item_bonus_token)),
        before, Math.Min(before + gain.total_event_token, ViewEventToken));

    /// <summary>
    /// Both the type and a filled array must match, or there are no goods. A coin that the live did
    /// not bring still gets its entry with a gain of 0, so ItemExchange gives three plates.
    /// </summary>
    private static EventGoods[] GoodsOf(EventMaster master, EventDataDetail gain, EventResultParameter had) => (master.EventType, gain) switch
    {
        (EEventType.ItemExchange, { get_event_item: [var coins, ..] }) =>
        [
            EventGoods.Coin(EAttribute.Sun, coins.event_item1, had.SunCoin), EventGoods.Coin(EAttribute.Star, coins.event_item2, had.StarCoin),
            EventGoods.Coin(EAttribute.Moon, coins.event_item3, had.MoonCoin),
        ],
        (EEventType.Vote, { get_event_request_ticket: [var tickets, ..] }) => [EventGoods.Tickets(tickets, had.RequestTicket)],
        // It goes by the points, and pays its own songs with these.
        (EEventType.Marathon, { get_event_token: [var tokens, ..] }) => [EventGoods.Tokens(master.Id, tokens, had.TokenCount)],
        _ => [],
    };

    /// <summary>
    /// The amount decides, so a bonus with a rate but an amount of 0 is left out.
    /// </summary>
    private static Bonus[] Real(params Bonus[] all) => Array.FindAll(all, static bonus => bonus.Amount != 0);
}
