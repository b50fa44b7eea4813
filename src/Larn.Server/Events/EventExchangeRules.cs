/*
 * Lists and sells the goods that an event offers for coins. DoEventExchange checks that the event
 * is on show, finds the good, checks the limit and the price, and then sends the products to the
 * player. The count it raises in the EventRecord is what GetEventExchange reports and what the
 * next limit check reads.
 */
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;

namespace Larn.Server.Events;

/// <summary>What an event's coins can be exchanged for.</summary>
public sealed class EventExchangeRules
{
    public GetEventExchangeResponse GetEventExchange(GetEventExchangeRequest request, Player player)
    {
        // Without a record nothing has been taken, so each good is listed with 0.
        var taken = player.State.FindEvent(request.event_id)?.Exchanges ?? [];
        return new([.. (player.Tables.Of<EventExchangeMaster>().Search(request.event_id)?.EventData ?? []).Select(
            good => new GetEventExchangeResponse.EventExchangeDataDetail(good.EventExchangeId, taken.GetValueOrDefault(good.EventExchangeId)))]);
    }

    public DoEventExchangeResponse DoEventExchange(DoEventExchangeRequest request, Player player)
    {
        EventLives.CheckShown(player, request.event_id);
        var good = player.Tables.Of<EventExchangeMaster>().Search(request.event_id)?.EventData
            .FirstOrDefault(good => good.EventExchangeId == request.event_exchange_id) ?? throw new GameError();
        var record = player.State.EventOf(request.event_id);
        var (taken, coins, number) = (record.Exchanges.GetValueOrDefault(good.EventExchangeId), record.Coins, request.num);
        // A number below 1 must be refused: a negative one would add coins and lower the count of
        // what was taken.
        if (number < 1 || number > OfferTerms.Left(good.PossibleTimes, taken)) throw new GameError("OfferTaken");
        foreach (var (i, price) in good.Prices.Index())
        {
            if (coins[i] < price * number) throw new GameError("ShortOfCoins");
            coins[i] -= price * number;
        }
        record.Exchanges[good.EventExchangeId] = taken + number;
        // Copies each product, leaving the shared master data as it is; 5 pieces taken 3 times
        // become one present of 15.
        var products = good.ProductData.Select(product => product with { DataNum = product.DataNum * number });
        return new(coins[0], coins[1], coins[2], player.Goods.PresentAll(products, "EventExchange"));
    }
}
