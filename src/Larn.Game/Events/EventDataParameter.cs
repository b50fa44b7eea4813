using Larn.Protocol.Requests;

namespace Larn.Game.Events;

/// <summary>What the player has in an event.</summary>
public sealed class EventDataParameter(int eventId, GetEventDataResponse response)
{
    public int EventId { get; } = eventId;

    /// <summary>The player has a place in the ranking.</summary>
    public bool Found { get; } = response.found;
    public int Ranking { get; } = response.ranking;
    public int EventPoint { get; } = response.event_point;
    public int Token { get; } = response.token;
    /// <summary>The member that the player cheers for; 0 for none.</summary>
    public int GirlId { get; } = response.girl_id;
    public int EntryTicket { get; } = response.entry_ticket_num;
    public int RequestTicket { get; } = response.request_ticket_num;

    /// <summary>Coins, in an event that has them.</summary>
    public GetEventDataResponse.EventItemDetail? EventItem { get; set; } = response.event_item.FirstOrDefault();

    public static async Task<EventDataParameter> Ask(int eventId) => new(eventId, await Network.Send(new GetEventDataRequest(eventId)));

    /// <summary>Of the sun, the star and the moon.</summary>
    public int[] Coins => EventItem is var (sun, star, moon) ? [sun, star, moon] : [0, 0, 0];
}
