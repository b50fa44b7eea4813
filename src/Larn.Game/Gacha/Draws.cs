using Larn.Game.Shop.Diamonds;
using Larn.Protocol.Goods;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha;

/// <summary>The way from a draw button to the cards.</summary>
internal static class Draws
{
    /// <summary>Asks the player, or leads to more diamonds. The cards are the player's when this ends; null when nothing was drawn.</summary>
    public static async Task<DrawResult?> Ask(DrawOffer offer)
    {
        if (!offer.IsAffordable)
        {
            if (offer.Money != EDataType.Medal)
                await DiamondShop.TellOfShortage("BuyDiaNotDialog", offer.Price, offer.IsPaid, offer.Gacha.GachaName);
            return null;
        }
        Task<DoGachaResponse>? drawing = null;
        var request = new DoGachaRequest(offer.Gacha.Id, offer.Number, offer.IsPaid);
        await Dialogs.Show(new DrawDialog(offer, () => drawing = Network.Change(request)));
        if (drawing == null) return null;
        var answer = await drawing;
        Player.PaidDiamond.OnNext(answer.paid_diamond);
        Player.FreeDiamond.OnNext(answer.free_diamond);
        Player.Medal.OnNext(answer.medal);
        Player.Goods.Add(answer.unit_data);
        // All other extras wait among the presents.
        foreach (var bonus in answer.bonus_item.Where(static bonus => bonus.data_type == (int)EDataType.ExchangeTicket))
            Player.Goods.Add(new Parcel(EDataType.ExchangeTicket, bonus.data_id, bonus.data_num));
        return new(offer.Gacha, offer.Play, answer.unit_data, answer.bonus_item);
    }
}
