/*
 * Covers a player's dealings with an event: standing, ranking, rewards, exchange of coins, boosts,
 * draws, votes and the prize address. GetEventDataResponse gives the broad state, and the answers
 * to later actions return parts of it in the same types, so that a caller can replace what it
 * holds without asking again. Each request names its event by event_id except UseEventItemRequest,
 * which names the item alone. Only the ranking is kept for a while; the other answers are fetched
 * anew.
 */
using Larn.Protocol.Json;
using Larn.Protocol.Player;

namespace Larn.Protocol.Requests;

[Endpoint("get_event_data.php")]
public sealed record GetEventDataRequest(int event_id) : RequestBase<GetEventDataResponse>;

/// <summary>How the player stands in an event.</summary>
public sealed record GetEventDataResponse : ResponseBase
{
    /// <summary>The player has taken part.</summary>
    public bool found { get; init; }
    public int ranking { get; init; }
    public bool event_ranking_reward { get; init; }
    public int event_point { get; init; }
    public int token { get; init; }
    /// <summary>The member that the player cheers for; 0 when none is chosen.</summary>
    public int girl_id { get; init; }
    /// <summary>A prize waits for the player's address.</summary>
    public bool form_flag { get; init; }
    public int real_goods_id { get; init; }
    /// <summary>
    /// Starts as an empty array, not null. The three counts lie inside an entry, so check the
    /// length before reading the first.
    /// </summary>
    public EventItemDetail[] event_item { get; init; } = [];
    public int entry_ticket_num { get; init; }
    public bool entry_ticket_have { get; init; }
    /// <summary>
    /// What the player has put on each target so far; DoEventEntryResponse returns a list of the
    /// same name and type after a further entry.
    /// </summary>
    public TicketEntryDetail[] entry_data { get; init; } = [];
    public int request_ticket_num { get; init; }
    /// <summary>
    /// Has the same shape as the votes that UseRequestTicketRequest sends and its response brings
    /// back.
    /// </summary>
    public VoteDataDetail[] vote_data { get; init; } = [];

    /// <summary>The three kinds of coins.</summary>
    public sealed record EventItemDetail(int event_item1, int event_item2, int event_item3);
}

/// <param name="ticket_id">The target that the tickets were put on.</param>
public sealed record TicketEntryDetail(int ticket_id, int entry_num);

/// <summary>
/// Groups votes by target first and by member second: 2 votes for member 5 and 1 for member 7 on
/// one target make a single VoteDataDetail with two entries in girl_data. It travels in both
/// directions, so a change affects requests and answers alike.
/// </summary>
public sealed record VoteDataDetail(int target_id, VoteDataDetail.GirlDataDetail[] girl_data)
{
    public sealed record GirlDataDetail(int girl_id, int vote_num);
}

/// <summary>
/// An answer serves for 60 seconds of game time, but a FinishLiveRequest that succeeds makes it
/// outdated at once, since a live can add event points.
/// </summary>
[Endpoint("get_event_ranking.php", KeepSeconds = 60)]
public sealed record GetEventRankingRequest(int event_id, int ranking_type) : RequestBase<GetEventRankingResponse>;

public sealed record GetEventRankingResponse(GetEventRankingResponse.RankingDataDetail[] ranking_data) : ResponseBase
{
    public sealed record RankingDataDetail(int rank, int event_point, OtherUserStructure other_user_structure);
}

/// <summary>The point rewards that the player has reached.</summary>
[Endpoint("get_event_point_reward.php")]
public sealed record GetEventPointRewardRequest(int event_id) : RequestBase<GetEventPointRewardResponse>;

/// <summary>
/// Holds ids alone; what each reward consists of is not part of the answer. FinishLiveResponse
/// gives newly reached ones under the same reward_id, with their contents.
/// </summary>
public sealed record GetEventPointRewardResponse([property: EachUnder("reward_id")] int[] reward_data) : ResponseBase;

[Endpoint("get_event_exchange.php")]
public sealed record GetEventExchangeRequest(int event_id) : RequestBase<GetEventExchangeResponse>;

/// <summary>One entry for each thing on offer.</summary>
public sealed record GetEventExchangeResponse(GetEventExchangeResponse.EventExchangeDataDetail[] event_exchange_data) : ResponseBase
{
    /// <summary>
    /// The event_exchange_id is what DoEventExchangeRequest sends back to take this offer.
    /// </summary>
    public sealed record EventExchangeDataDetail(int event_exchange_id, int exchange_count);
}

[Endpoint("do_event_exchange.php")]
public sealed record DoEventExchangeRequest(int event_id, int event_exchange_id, int num) : RequestBase<DoEventExchangeResponse>;

/// <summary>
/// The three coin counts lie directly in the answer here, while GetEventDataResponse holds the same
/// three names inside an EventItemDetail array.
/// </summary>
public sealed record DoEventExchangeResponse(
    int event_item1,
    int event_item2,
    int event_item3,
    RewardDataDetail[] present_data) : ResponseBase;

[Endpoint("get_event_item.php")]
public sealed record GetEventItemRequest(int event_id) : RequestBase<GetEventItemResponse>;

public sealed record GetEventItemResponse(
    [property: EachUnder("event_item_structure")] EventItemStructure[] event_item_data) : ResponseBase;

/// <summary>The boost in force, if any.</summary>
[Endpoint("get_event_item_status.php")]
public sealed record GetEventItemStatusRequest(int event_id) : RequestBase<GetEventItemStatusResponse>;

/// <summary>
/// Empty when no boost is in force. An effect_value of 5000 stands for 50 percent, and 10000 for
/// 100.
/// </summary>
public sealed record GetEventItemStatusResponse(BoostEffectDetail[] event_item_effect_data) : ResponseBase;

/// <param name="effect_value">In units of 1/100 percent.</param>
public sealed record BoostEffectDetail(int effect_type, int effect_id, int effect_value, int expire);

[Endpoint("use_event_item.php")]
public sealed record UseEventItemRequest(int event_item_id, int num) : RequestBase<UseEventItemResponse>;

/// <summary>
/// The same list as in GetEventItemStatusResponse, so the boosts on hand can be replaced without
/// another request.
/// </summary>
public sealed record UseEventItemResponse(BoostEffectDetail[] event_item_effect_data) : ResponseBase;

/// <summary>Puts entry tickets on the targets of a draw.</summary>
[Endpoint("do_event_entry.php")]
public sealed record DoEventEntryRequest(int event_id, DoEventEntryRequest.EntryDataDetail[] entry_data) : RequestBase<DoEventEntryResponse>
{
    /// <summary>
    /// Calls the target target_id, where the answer's TicketEntryDetail calls it ticket_id. The two
    /// records differ for that reason and cannot stand in for each other.
    /// </summary>
    public sealed record EntryDataDetail(int target_id, int entry_num);
}

public sealed record DoEventEntryResponse(int entry_ticket_num, TicketEntryDetail[] entry_data) : ResponseBase;

/// <summary>Votes for members.</summary>
[Endpoint("use_request_ticket.php")]
public sealed record UseRequestTicketRequest(int event_id, VoteDataDetail[] vote_data) : RequestBase<UseRequestTicketResponse>;

/// <summary>
/// Both properties bear the names and types that they have in GetEventDataResponse, so they can
/// take the place of the values held there.
/// </summary>
public sealed record UseRequestTicketResponse(int request_ticket_num, VoteDataDetail[] vote_data) : ResponseBase;

/// <summary>The address that a prize goes to.</summary>
[Endpoint("get_event_mail.php")]
public sealed record GetEventMailRequest(int event_id) : RequestBase<GetEventMailResponse>;

public sealed record GetEventMailResponse(string mail) : ResponseBase;

[Endpoint("set_event_mail.php")]
public sealed record SetEventMailRequest(int event_id, string mail) : RequestBase<SetEventMailResponse>;

public sealed record SetEventMailResponse : ResponseBase;

/// <summary>
/// Takes a member's girl_id and not a card's id, in spite of the endpoint's name.
/// GetEventDataResponse gives the choice back as girl_id, where 0 means none.
/// </summary>
[Endpoint("set_event_push_unit.php")]
public sealed record SetEventPushUnitRequest(int event_id, int girl_id) : RequestBase<SetEventPushUnitResponse>;

public sealed record SetEventPushUnitResponse : ResponseBase;
