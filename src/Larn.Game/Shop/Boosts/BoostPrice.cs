/*
 * Works out which currency a product is sold for and pairs the price with the player's balance at
 * that moment.
 */
using Larn.Game.Ui.Brushes;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Masters.EventItemShopMaster;

namespace Larn.Game.Shop.Boosts;

/// <summary>What a product costs, and what the player has of that.</summary>
internal sealed record BoostPrice(string Name, Mark Mark, int Price, int Owned)
{
    /// <summary>As the button says it.</summary>
    public string Text => $"{Name} {Price:N0}";

    public static BoostPrice Of(EventItemShopDataDetail product)
    {
        // The order decides: gold wins over paid diamonds, and a product with neither is priced in
        // diamonds of either kind.
        if (product.Gold > 0) return new(Tables.Describe(EDataType.Gold).Name, Mark.Gold, product.Gold, Player.Gold.Value);
        return product.PaidDiamond > 0
            ? new(Texts["PaidDiamond"], Mark.Diamond, product.PaidDiamond, Player.PaidDiamond.Value)
            : new(Texts["Diamond"], Mark.Diamond, product.Diamond, Player.Goods.Diamonds);
    }
}
