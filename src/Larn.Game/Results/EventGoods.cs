using Larn.Protocol.Goods;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>What else than points a live brought for an event: coins, tickets or tokens.</summary>
/// <param name="Rate">More than 1 while the event favours the song's attribute.</param>
public sealed record EventGoods(string Name, GoodsIcon Icon, int Base, int Total, int Before, float Rate = 1)
{
    /// <summary>As far as it is shown.</summary>
    public int After => Math.Min(Before + Total, Most);

    private int Most { get; init; } = ViewEventCoin;

    public static EventGoods Coin(EAttribute attribute, FinishLiveResponse.EventCoinDetail[] gain, int before)
    {
        var (total, start, rate) = gain.FirstOrDefault() ?? new(0, 0, 1);
        return new(Texts[$"EventCoin{attribute}"], $"other_icon_event_coin_{(int)attribute:00}", start, total, before, rate);
    }

    public static EventGoods Tickets(FinishLiveResponse.GetEventRequestTicketDetail gain, int before)
    {
        var ticket = Tables.Describe(EDataType.RequestTicket);
        return new(ticket.Name, ticket.Icon, gain.base_request_ticket, gain.total_request_ticket, before);
    }

    public static EventGoods Tokens(int eventId, FinishLiveResponse.GetEventTokenDetail gain, int before)
    {
        var token = Tables.Describe(EDataType.EventMedal, eventId);
        return new(token.Name, token.Icon, gain.base_event_token, gain.total_event_token, before) { Most = ViewEventToken };
    }
}
