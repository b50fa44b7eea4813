using Larn.Protocol.Goods;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>Coins or tickets of an event that a live brought.</summary>
/// <param name="Rate">More than 1 while the event favours the song's attribute.</param>
public sealed record EventGoods(string Name, string Sprite, int Base, int Total, int Before, float Rate = 1)
{
    public int After => Math.Min(Before + Total, ViewEventCoin);

    public static EventGoods Coin(EAttribute attribute, FinishLiveResponse.EventCoinDetail[] gain, int before)
    {
        var (total, start, rate) = gain.FirstOrDefault() ?? new(0, 0, 1);
        return new(Texts[$"EventCoin{attribute}"], $"other_icon_event_coin_{(int)attribute:00}", start, total, before, rate);
    }

    public static EventGoods Tickets(FinishLiveResponse.GetEventRequestTicketDetail gain, int before)
    {
        var ticket = Tables.Describe(EDataType.RequestTicket);
        return new(ticket.Name, ticket.Icon.Sprite, gain.base_request_ticket, gain.total_request_ticket, before);
    }
}
