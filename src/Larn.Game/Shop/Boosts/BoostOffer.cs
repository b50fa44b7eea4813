using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Masters.EventItemShopMaster;
using static Larn.Protocol.Requests.GetItemShopResponse;

namespace Larn.Game.Shop.Boosts;

/// <summary>A row of the event's shop: something to buy, something to use, or both.</summary>
public sealed record BoostOffer(EventItemShopDataDetail? Product, EventItemMaster? Item)
{
    /// <summary>How often the player has bought it, as far as that is limited.</summary>
    public int Bought { get; set; }

    public bool IsLimited => Product is { ItemShopPurchaseType: not EItemShopPurchaseType.None };
    public bool IsSoldOut => IsLimited && Bought >= Product!.MaxPurchaseNum;

    /// <summary>The event's items in their order, each with the product that sells it alone, then bundles.</summary>
    /// <param name="sold">What the server sells, and how often the player has bought it.</param>
    public static BoostOffer[] List(int eventId, ProductDataDetail[] sold, IMasters tables, int now, Func<int, int> owned)
    {
        var shop = tables.Of<EventItemShopMaster>().Search(eventId)?.EventItemShopData ?? [];
        var items = tables.Of<EventItemMaster>().Masters.Where(item => item.EventId == eventId).OrderBy(static item => item.DispOrder).ToArray();
        BoostOffer[] offers =
        [
            .. from known in sold
               let product = Array.Find(shop, one => one.ProductId == known.product_id)
               where product?.IsOffered(now) == true
               select new BoostOffer(product, ItemOf(product, items)) { Bought = known.purchase_count },
        ];
        var loose =
            from item in items
            where offers.All(offer => offer.Item != item) && (owned(item.Id) > 0 || offers.Any(offer => Holds(offer.Product!, item)))
            select new BoostOffer(null, item);
        return [.. offers.Concat(loose).OrderBy(static offer => offer.Item?.DispOrder ?? int.MaxValue)];
    }

    private static EventItemMaster? ItemOf(EventItemShopDataDetail product, EventItemMaster[] items) =>
        product.ProductData is [{ DataNum: 1 } goods] ? Array.Find(items, item => IsItem(goods, item)) : null;

    private static bool Holds(EventItemShopDataDetail product, EventItemMaster item) => Array.Exists(product.ProductData, goods => IsItem(goods, item));

    private static bool IsItem(Parcel goods, EventItemMaster item) => goods.DataType == EDataType.EventItem && goods.DataId == item.Id;
}
