/*
 * Answers the event requests with empty lists or an empty text, whatever the player has done. Only
 * GetEventData looks anything up, namely the kind of the event.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Offers;

/// <summary>How the player stands in an event: nobody has taken part in one yet.</summary>
public sealed class EventRules
{
    /// <summary>
    /// An item exchange event gets one entry of zeros. Other kinds get an empty list, and so does
    /// an unknown id, because the comparison with null is false.
    /// </summary>
    public GetEventDataResponse GetEventData(GetEventDataRequest request, Player player) =>
        new() { event_item = player.Tables.Of<EventMaster>().Search(request.event_id)?.EventType == EEventType.ItemExchange ? [new(0, 0, 0)] : [] };

    public GetEventRankingResponse GetEventRanking(GetEventRankingRequest request, Player player) => new([]);
    public GetEventPointRewardResponse GetEventPointReward(GetEventPointRewardRequest request, Player player) => new([]);
    public GetEventItemResponse GetEventItem(GetEventItemRequest request, Player player) => new([]);
    public GetEventItemStatusResponse GetEventItemStatus(GetEventItemStatusRequest request, Player player) => new([]);
    public GetEventMailResponse GetEventMail(GetEventMailRequest request, Player player) => new("");
}
