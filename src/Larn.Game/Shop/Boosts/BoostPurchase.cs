/*
 * Takes the player through buying one unit of an offer: check the balance, ask, send the request,
 * book the answer and report. Nothing changes locally before the server has answered, and a
 * shortage or a refusal ends in false.
 */
using Larn.Game.Data;
using Larn.Game.Shop.Diamonds;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Protocol.Requests;

namespace Larn.Game.Shop.Boosts;

internal static class BoostPurchase
{
    /// <summary>Whether the player has bought one.</summary>
    public static async Task<bool> Offer(BoostOffer offer)
    {
        var product = offer.Product!;
        var price = BoostPrice.Of(product);
        if (price.Owned < price.Price)
        {
            if (product.Gold > 0) await Dialogs.Tell("NotBuyBoostItem", new TextReplacer().Add("Name", price.Name));
            else await DiamondShop.TellOfShortage("BuyDiaNotDialog", price.Price, product.PaidDiamond > 0, product.ProductName);
            return false;
        }
        // Needs at least one entry in ProductData. A bundle is pictured by its first goods but
        // carries the product's name.
        var shown = product.ProductData[0];
        // Free diamonds go first, which is worth a word wherever either kind will do.
        var textId = product is { Gold: 0, PaidDiamond: 0 } ? "BuyBoostForDiamonds" : "BuyBoostItemCheckDialog";
        var question = new BillDialog(textId, [new ChangeRow(price.Name, price.Mark, price.Owned, price.Owned - price.Price)],
            new GoodsLine(shown.DataType, shown.DataId, product.ProductName, offer.Item?.Description ?? product.Description));
        if (await Dialogs.Show(question) != EAnswer.Yes) return false;
        // The balances are taken over from the answer, not reckoned from the price shown.
        var answer = await Network.Change(new BuyItemShopRequest(product.ProductId, 1));
        (Player.FreeDiamond.Value, Player.PaidDiamond.Value, Player.Gold.Value) = (answer.free_diamond, answer.paid_diamond, answer.gold);
        Player.Goods.Add(answer.product_data);
        // BoostList holds this same offer, so its next redraw shows the new count and whether the
        // product is sold out.
        offer.Bought++;
        // One flagged entry is enough to pick the other closing text for the whole purchase.
        var isKept = answer.product_data.Any(static goods => goods.present_flag);
        await Dialogs.Tell(isKept ? "BuyBoostItemKept" : "BuyBoostItemFinish", new TextReplacer().Add("Name", product.ProductName));
        return true;
    }
}
