/*
 * Takes over from the server what the running event's item adds and hands it to Player.BoostData.
 */
using Larn.Protocol.Requests;

namespace Larn.Game.Events;

internal static class RunningBoost
{
    /// <summary>Asks what an event item adds at present.</summary>
    public static async Task Load()
    {
        if (CurrentEvent.GetNowEventMaster() is not { } running || Tables.EventItemShopMaster.Search(running.Id) == null) return;
        var effects = (await Network.Send(new GetEventItemStatusRequest(running.Id))).event_item_effect_data;
        // Only the first effect counts; an empty list leaves the boost data as it was.
        if (effects is [var effect, ..]) Player.BoostData.SetEventItemStatus(effect.expire, effect.effect_id, effect.effect_value);
    }
}
