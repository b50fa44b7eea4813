using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Events;

/// <summary>
/// Items that lift what lives earn can't be used after their event. The player is sent what they are worth then, for those that still
/// wait in the present box as well. Both happen together, so that it makes no difference when, or how often, the player asks.
/// </summary>
internal static class UnusedBoosts
{
    public static void Exchange(Player player)
    {
        var presents = player.State.Presents;
        Parcel[] unused =
        [
            .. player.Goods.List(EDataType.EventItem, static (id, number) => new Parcel(EDataType.EventItem, id, number))
                .Concat(presents.Select(static present => new Parcel((EDataType)present.DataType, present.DataId, present.DataNum)))
                .Where(goods => goods.DataType == EDataType.EventItem && IsOver(goods.DataId, player)),
        ];
        if (unused.Length == 0) return;

        foreach (var id in unused.Select(static goods => goods.DataId).Distinct())
        {
            player.Goods.Pay(EDataType.EventItem, player.Goods.Count(EDataType.EventItem, id), id);
            presents.RemoveAll(present => (present.DataType, present.DataId) == ((int)EDataType.EventItem, id));
        }
        var worth =
            from goods in unused
            let item = player.Tables.Of<EventItemMaster>().Search(goods.DataId)
            group goods.DataNum * item.ExchangeRate by (item.ExchangeDataType, item.ExchangeDataId);
        foreach (var sum in worth) player.Goods.Present(new(sum.Key.ExchangeDataType, sum.Key.ExchangeDataId, (int)sum.Sum()), "UnusedBoosts");
    }

    /// <summary>The tables forget an event long before its items.</summary>
    public static bool IsOver(int itemId, Player player) => player.Tables.Of<EventItemMaster>().Search(itemId) is { ExchangeRate: > 0 } item
        && (player.Tables.Of<EventMaster>().Search(item.EventId)?.EndDate ?? 0) <= player.Now;
}
