/*
 * Sells cards for gold and craft points. The cards leave the box first, then their worth is
 * reckoned from what was taken, and the request is refused if the game showed another sum.
 */
using Larn.Protocol.Cards;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Cards;

public sealed class SaleRules
{
    /// <summary>What finds no room in the purse waits in the present box.</summary>
    public SellUnitResponse SellUnit(SellUnitRequest request, Player player)
    {
        if (request.sell_unit_data.Length is < 1 or > Sale.MostCards) throw new GameError();
        var cards = player.Cards.Use(request.sell_unit_data, card => card.CanBeSold(player.Tables, player.State.Decks));
        var sale = Sale.Of(cards, player.Tables);
        if (request.sell_price != sale.Gold) throw new GameError("PriceChanged");
        var gold = player.Goods.TakeOrKeep(new(EDataType.Gold, 0, sale.Gold), "CardsSold");
        // Craft points are taken separately, and the present flag in the answer speaks of the gold
        // alone.
        player.Goods.TakeWhatFits(new(EDataType.CraftPoint, 0, sale.Points));
        return new(player.Profile.gold, sale.Gold, sale.Points, player.Profile.craft_point, gold.present_flag);
    }
}
