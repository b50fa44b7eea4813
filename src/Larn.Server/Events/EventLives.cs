using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Events;

/// <summary>Lives played for an event: its own, which mostly cost tokens, and any other that earns them.</summary>
internal static class EventLives
{
    /// <summary>The event that a live is to count for; null for none.</summary>
    public static EventMaster? Find(Player player, int eventId)
    {
        if (eventId == 0) return null;
        var found = player.Tables.Of<EventMaster>().Search(eventId);
        return found?.IsRunning(player.Now) == true
            ? found
            : throw new GameError("EventOver", ErrorCode.EventCancelled);
    }

    /// <summary>Coins, tickets and votes are of use as long as the event is on show.</summary>
    public static void CheckShown(Player player, int eventId)
    {
        if (player.Tables.Of<EventMaster>().Search(eventId)?.IsShown(player.Now) != true) throw new GameError("EventOver", ErrorCode.EventCancelled);
    }

    public static bool CostsTokens(EventMaster? running, EventMaster.StageDataDetail? stage) =>
        stage != null && running!.EventType is not (EEventType.ItemExchange or EEventType.Vote);

    /// <summary>How many times the tokens of one play are paid: one of the event's choices.</summary>
    public static int TimesPaid(EventMaster.StageDataDetail stage, int tokens) =>
        stage.PlayTokenData.FirstOrDefault(choice => stage.TokensFor(choice.Rate) == tokens)?.Rate / 10000 ?? throw new GameError("PriceChanged");
}
