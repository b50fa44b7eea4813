/*
 * Defines the messages that list, count and receive the presents waiting for a player. The client
 * takes ids from the list, sends those it wants, and gets back what each present gave together
 * with the ids that failed.
 */
using Larn.Protocol.Json;
using Larn.Protocol.Player;

namespace Larn.Protocol.Requests;

[Endpoint("get_presentbox.php")]
public sealed record GetPresentboxRequest : RequestBase<GetPresentboxResponse>;

public sealed record GetPresentboxResponse(GetPresentboxResponse.PresentDataDetail[] present_data) : ResponseBase
{
    /// <param name="expire">0 for a present that stays.</param>
    /// <param name="ext_param">For a card: its level and skill level, as JSON text.</param>
    public sealed record PresentDataDetail(
        long id,
        string message,
        int data_type,
        int data_id,
        int data_num,
        int expire,
        int get_date,
        string? ext_param);
}

[Endpoint("count_presentbox.php")]
public sealed record CountPresentboxRequest : RequestBase<CountPresentboxResponse>;

public sealed record CountPresentboxResponse(int present_num) : ResponseBase;

/// <summary>
/// A present can hold a card that brings focus movies (CardRewardDetail.focus_movie_data), so an
/// earlier answer to GetFocusMovieRequest may no longer hold afterwards.
/// </summary>
[Endpoint("receive_presentbox.php", Outdates = [typeof(GetFocusMovieRequest)])]
public sealed record ReceivePresentboxRequest(
    [property: EachUnder("present_id")] long[] present_data) : RequestBase<ReceivePresentboxResponse>;

/// <summary>
/// A batch can succeed in part: ids that were not received stand in failure_present_data, apart
/// from the gains.
/// </summary>
public sealed record ReceivePresentboxResponse(
    ReceivePresentboxResponse.PresentDataDetail[] present_data,
    [property: EachUnder("ptext")] string[] dialog_text,
    [property: EachUnder("present_id")] long[] failure_present_data) : ResponseBase
{
    /// <summary>What one present gave. Money comes as amounts to add, not as totals.</summary>
    public sealed record PresentDataDetail
    {
        /// <summary>
        /// Ties the gains back to one of the ids sent in the request.
        /// </summary>
        public long present_id { get; init; }
        /// <summary>
        /// Lists start empty and amounts at 0, so a present sets only the members for what it
        /// gives.
        /// </summary>
        public CardRewardDetail[] unit_data { get; init; } = [];
        [EachUnder("item_structure")] public ItemStructure[] item_data { get; init; } = [];
        [EachUnder("mix_material_structure")] public MixMaterialStructure[] mix_material_data { get; init; } = [];
        [EachUnder("evo_material_structure")] public EvoMaterialStructure[] evo_material_data { get; init; } = [];
        /// <summary>
        /// With 1200 gold in hand, a value of 500 makes 1700.
        /// </summary>
        public int gold { get; init; }
        public int medal { get; init; }
        public int free_diamond { get; init; }
        public int paid_diamond { get; init; }
        public int craft_point { get; init; }
        [EachUnder("event_token_structure")] public EventTokenStructure[] event_token { get; init; } = [];
        [EachUnder("exchange_ticket_structure")] public ExchangeTicketStructure[] exchange_ticket_data { get; init; } = [];
        /// <summary>
        /// A bare count has no room for an event id, so tickets bound to an event go into
        /// goods_data.
        /// </summary>
        public int entry_ticket { get; init; }
        [EachUnder("event_item_structure")] public EventItemStructure[] event_item_data { get; init; } = [];
        [EachUnder("request_ticket_structure")] public RequestTicketStructure[] request_ticket_data { get; init; } = [];

        /// <summary>Whatever has no list above, such as titles and films; and entry tickets, which belong to an event.</summary>
        public RewardDataDetail[] goods_data { get; init; } = [];
    }
}
