/*
 * Lists the open exchange offers and carries out an exchange: craft points are paid, and the goods
 * go to the present box. How often an offer was taken lies in the player's Exchanges, which both
 * methods read through TimesTaken, so the list and the limit agree.
 */
using Larn.Protocol;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Missions;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Offers;

/// <summary>Goods for the points that rare cards bring when they are sold.</summary>
public sealed class ExchangeRules
{
    /// <summary>
    /// An offer that was never taken shows 0 times and date 0. After a new week a periodic offer
    /// shows 0 times but keeps its last date.
    /// </summary>
    public GetExchangeResponse GetExchange(GetExchangeRequest request, Player player) => new([.. player.Tables.Of<ExchangeMaster>().Masters
        .Where(offer => offer.IsOpen(player.Now))
        .Select(offer => new GetExchangeResponse.ExchangeDataDetail(
            offer.Id, TimesTaken(offer, player), player.State.Exchanges.GetValueOrDefault(offer.Id)?.Date ?? 0))]);

    public DoExchangeResponse DoExchange(DoExchangeRequest request, Player player)
    {
        if (player.Tables.Of<ExchangeMaster>().Search(request.exchange_id) is not { } offer || !offer.IsOpen(player.Now))
            throw new GameError("OfferOver");
        // All checks come before Pay, so a refused request leaves the records unchanged.
        var taken = TimesTaken(offer, player);
        if (request.num < 1) throw new GameError();
        if (request.num > OfferTerms.Left(offer.PossibleTimes, taken)) throw new GameError("OfferTaken");
        player.Goods.Pay(EDataType.CraftPoint, offer.CraftPoint * request.num);
        // Starts from the count that still holds: with 3 taken last week, taking 2 of a periodic
        // offer stores 2, not 5.
        player.State.Exchanges[offer.Id] = new(taken + request.num, player.Now);
        player.Profile.last_exchange_date = player.Now;
        player.Deeds.Count(Deed.Exchange, times: request.num);
        var goods = offer.ProductData.Select(product => product with { DataNum = product.DataNum * request.num });
        return new(player.Profile.craft_point, player.Goods.PresentAll(goods, "Exchanged"));
    }

    /// <summary>Some offers begin anew with the week.</summary>
    private static int TimesTaken(ExchangeMaster offer, Player player) =>
        player.State.Exchanges.GetValueOrDefault(offer.Id) is not { } record
        || offer.ExchangePurchaseType == EExchangePurchaseType.Period && JapanTime.WeekOf(record.Date) != player.Week ? 0 : record.Times;
}
