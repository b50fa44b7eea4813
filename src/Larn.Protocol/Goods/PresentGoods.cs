/*
 * Translates between a Parcel and the present's answer, which has a list for some kinds, a plain
 * number for each currency and a common list for the rest. Pack fills the place that fits one
 * parcel, and Unpack gathers parcels from those places again. The two must stay in step: a kind
 * that Pack puts into a list or number that Unpack doesn't read would never reach the player's
 * counts. Unpack leaves out currencies of 0, because those numbers are there in every present,
 * whether it brings any or not.
 */
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.ReceivePresentboxResponse;

namespace Larn.Protocol.Goods;

/// <summary>
/// How goods travel in the answer for a received present: kinds without a list of their own in the common one. Cards travel with all
/// that belongs to them.
/// </summary>
public static class PresentGoods
{
    /// <summary>
    /// Currencies lose their id on the way, so a parcel of 100 gold with any id comes back from
    /// Unpack with id 0. Entry tickets are written twice, since the number entry_ticket has no room
    /// for an id; Unpack reads only the copy in goods_data, and reading both would count them
    /// double. Kinds not named here fall through to goods_data with type, id and number intact.
    /// </summary>
    public static PresentDataDetail Pack(Parcel goods) => goods switch
    {
        (EDataType.Item, var id, var num) => new() { item_data = [new() { item_id = id, num = num }] },
        (EDataType.MixMaterial, var id, var num) => new() { mix_material_data = [new() { mix_material_id = id, num = num }] },
        (EDataType.EvoMaterial, var id, var num) => new() { evo_material_data = [new() { evo_material_id = id, num = num }] },
        (EDataType.EventItem, var id, var num) => new() { event_item_data = [new() { event_item_id = id, num = num }] },
        (EDataType.EventMedal, var id, var num) => new() { event_token = [new() { event_id = id, num = num }] },
        (EDataType.ExchangeTicket, var id, var num) => new() { exchange_ticket_data = [new() { gacha_id = id, num = num }] },
        (EDataType.RequestTicket, var id, var num) => new() { request_ticket_data = [new() { event_id = id, num = num }] },
        (EDataType.EntryTicket, _, var num) => new() { entry_ticket = num, goods_data = [goods] },
        (EDataType.Gold, _, var num) => new() { gold = num },
        (EDataType.Medal, _, var num) => new() { medal = num },
        (EDataType.FreeDiamond, _, var num) => new() { free_diamond = num },
        (EDataType.PaidDiamond, _, var num) => new() { paid_diamond = num },
        (EDataType.CraftPoint, _, var num) => new() { craft_point = num },
        _ => new() { goods_data = [goods] },
    };

    /// <summary>What the player's own counts are to be raised by.</summary>
    public static IEnumerable<Parcel> Unpack(this PresentDataDetail present) =>
    [
        .. present.item_data.Select(static item => new Parcel(EDataType.Item, item.item_id, item.num)),
        .. present.mix_material_data.Select(static material => new Parcel(EDataType.MixMaterial, material.mix_material_id, material.num)),
        .. present.evo_material_data.Select(static material => new Parcel(EDataType.EvoMaterial, material.evo_material_id, material.num)),
        .. present.event_item_data.Select(static item => new Parcel(EDataType.EventItem, item.event_item_id, item.num)),
        .. present.event_token.Select(static token => new Parcel(EDataType.EventMedal, token.event_id, token.num)),
        .. present.exchange_ticket_data.Select(static ticket => new Parcel(EDataType.ExchangeTicket, ticket.gacha_id, ticket.num)),
        .. present.request_ticket_data.Select(static ticket => new Parcel(EDataType.RequestTicket, ticket.event_id, ticket.num)),
        .. present.goods_data.Select(static goods => (Parcel)goods),
        .. new Parcel[]
        {
            new(EDataType.Gold, 0, present.gold), new(EDataType.Medal, 0, present.medal), new(EDataType.FreeDiamond, 0, present.free_diamond),
            new(EDataType.PaidDiamond, 0, present.paid_diamond), new(EDataType.CraftPoint, 0, present.craft_point),
        }.Where(static money => money.DataNum != 0),
    ];
}
