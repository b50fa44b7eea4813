/*
 * Asks for a fill of the player's stock and brings back many kinds of goods in a single answer.
 * CanRetry is false because after a time-out nobody knows whether the fill took place, and a
 * second one would add to it.
 */
using Larn.Protocol.Json;
using Larn.Protocol.Player;

namespace Larn.Protocol.Requests;

/// <summary>Fills the player's stock, for developers.</summary>
[Endpoint("debug.php", CanRetry = false)]
public sealed record DebugRequest(int type) : RequestBase<DebugResponse>;

public sealed record DebugResponse(
    int free_diamond,
    int gold,
    int medal,
    DebugResponse.UnitDataDetail[] unit_data,
    [property: EachUnder("item_structure")] ItemStructure[] item_data,
    [property: EachUnder("mix_material_structure")] MixMaterialStructure[] mix_material_data,
    [property: EachUnder("evo_material_structure")] EvoMaterialStructure[] evo_material_data,
    int now_lp,
    int lp_recover_date,
    int craft_point,
    StageUnlockDetail[] unlock_live_data,
    int paid_diamond,
    [property: EachUnder("exchange_ticket_structure")] ExchangeTicketStructure[] exchange_ticket_data,
    [property: EachUnder("event_item_structure")] EventItemStructure[] event_item_data,
    [property: EachUnder("request_ticket_structure")] RequestTicketStructure[] request_ticket_data) : ResponseBase
{
    /// <summary>
    /// Sets new_flag beside the card, which is why unit_data has no EachUnder, unlike the item and
    /// material lists around it.
    /// </summary>
    public sealed record UnitDataDetail(UnitStructure unit_structure, bool new_flag);
}
