/*
 * Sells the items of an event's shop and turns used ones into the event's boost. Purchases and the
 * boost live in the player's record of that event, which buying and using begin when it is
 * missing. Both go through CheckRunning before anything is paid, so neither works once the event
 * is over. CountOf is the one place that decides how many purchases count against a product's
 * limit, for the list as well as for buying.
 */
using System.Globalization;
using Larn.Protocol;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Events;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Masters.EventItemShopMaster;

namespace Larn.Server.Shop;

/// <summary>Items that lift what lives earn for an event: sold and used while it runs.</summary>
public sealed class BoostShopRules
{
    public GetItemShopResponse GetItemShop(GetItemShopRequest request, Player player)
    {
        // FindEvent, unlike EventOf, adds no record, so merely looking at the shop leaves the
        // state alone. Without a record, counts and dates read 0.
        var record = player.State.FindEvent(request.event_id);
        var products = player.Tables.Of<EventItemShopMaster>().Search(request.event_id)?.EventItemShopData ?? [];
        return new([.. products.Where(product => product.IsOffered(player.Now)).Select(product =>
            new GetItemShopResponse.ProductDataDetail(
                product.ProductId, CountOf(product, record, player), record?.Purchases.GetValueOrDefault(product.ProductId)?.Date ?? 0))]);
    }

    /// <summary>Tells the money as it is after paying; what was bought comes on top, also when it is money.</summary>
    public BuyItemShopResponse BuyItemShop(BuyItemShopRequest request, Player player)
    {
        var (eventId, product) = Find(request.product_id, player);
        var record = player.State.EventOf(eventId);
        var count = CountOf(product, record, player);
        var isLimited = product.ItemShopPurchaseType != EItemShopPurchaseType.None;
        // Only limited products are held to MaxPurchaseNum. With 5 allowed and 3 bought, 2 more
        // pass and 3 don't.
        if (request.num < 1 || isLimited && request.num > product.MaxPurchaseNum - count) throw new GameError("SoldOut");
        Pay(product, request.num, player);
        // Builds on CountOf, not on the stored number: 3 bought yesterday of a daily product and 1
        // today are stored as 1, under the new date.
        record.Purchases[product.ProductId] = new(count + request.num, player.Now);
        var profile = player.Profile;
        // Copied before the goods are handed out, which can raise the same fields.
        var (paid, free, gold) = (profile.paid_diamond, profile.free_diamond, profile.gold);
        return new(paid, free, gold,
            [.. product.ProductData.Select(goods => player.Goods.TakeOrKeep(goods with { DataNum = goods.DataNum * request.num }, "Bought"))]);
    }

    /// <summary>More of the same lasts longer, but never past the event; another takes its place.</summary>
    public UseEventItemResponse UseEventItem(UseEventItemRequest request, Player player)
    {
        // Only the first effect of an item is used; an item without one can't be used at all.
        if (player.Tables.Of<EventItemMaster>().Search(request.event_item_id) is not { ProcData: [var effect, ..] } item || request.num < 1)
            throw new GameError();
        var running = CheckRunning(item.EventId, player);
        player.Goods.Pay(EDataType.EventItem, request.num, item.Id);
        var record = player.State.EventOf(item.EventId);
        // The same effect goes on from where the running one expires: at 700, with an expiry at
        // 1000, the new span starts at 1000. Any other effect starts at once, and the rest of the
        // old one is lost, as the record holds a single boost.
        var start = record.BoostAt(player.Now) is { } boost && boost.effect_id == item.EffectId ? boost.expire : player.Now;
        // A parameter that isn't a number leaves the value at 0.
        _ = int.TryParse(effect.ProcParam, CultureInfo.InvariantCulture, out var value);
        record.Boost = new((int)item.EffectType, item.EffectId, value, item.EndOf(request.num, start, running));
        return new([record.Boost]);
    }

    /// <summary>
    /// Product ids are sought across the shops of all events, and the first match settles it. The
    /// event is checked before the product's own dates, so a finished event answers EventOver
    /// rather than SoldOut.
    /// </summary>
    private static (int EventId, EventItemShopDataDetail Product) Find(int productId, Player player)
    {
        foreach (var shop in player.Tables.Of<EventItemShopMaster>().Masters)
        {
            if (shop.EventItemShopData.FirstOrDefault(product => product.ProductId == productId) is not { } found) continue;
            CheckRunning(shop.Id, player);
            return found.IsOffered(player.Now) ? (shop.Id, found) : throw new GameError("SoldOut");
        }
        throw new GameError();
    }

    private static EventMaster CheckRunning(int eventId, Player player) =>
        player.Tables.Of<EventMaster>().Search(eventId) is { } running && running.IsRunning(player.Now) ? running : throw new GameError("EventOver");

    /// <summary>A product that is sold by the day begins anew with each.</summary>
    private static int CountOf(EventItemShopDataDetail product, EventRecord? record, Player player)
    {
        if (record?.Purchases.GetValueOrDefault(product.ProductId) is not { } bought) return 0;
        return product.ItemShopPurchaseType == EItemShopPurchaseType.Everyday && JapanTime.DayOf(bought.Date) != player.Today ? 0 : bought.Times;
    }

    /// <summary>
    /// The dearest of the three prices bounds the number, and at least 1 keeps the division from
    /// failing on a free product. At 500 gold, 4294967 pieces still pass.
    /// </summary>
    private static void Pay(EventItemShopDataDetail product, int number, Player player)
    {
        // Nobody has that much, but nobody may turn it into less either.
        if (number > int.MaxValue / Math.Max(1, Math.Max(product.Gold, Math.Max(product.Diamond, product.PaidDiamond)))) throw new GameError();
        // After the check above, none of these three products can overflow.
        player.Goods.Pay(EDataType.Gold, product.Gold * number);
        player.Goods.Pay(EDataType.PaidDiamond, product.PaidDiamond * number);
        player.Goods.PayDiamonds(product.Diamond * number);
    }
}
