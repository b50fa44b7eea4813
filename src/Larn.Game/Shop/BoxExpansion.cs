/*
 * Sells one step of extra card room for diamonds. Offer first turns away a player whose room is at
 * its limit or who has too few diamonds, then asks, sends the request and stores the room and
 * balances that the server returns.
 */
using Larn.Game.Shop.Diamonds;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;

namespace Larn.Game.Shop;

/// <summary>Room for more cards, for diamonds.</summary>
public static class BoxExpansion
{
    /// <summary>
    /// Read afresh at each use, so it gives the new room as soon as the answer is stored.
    /// </summary>
    private static int Room => Player.UserGameStructure.unit_max_num;

    /// <summary>Ends when the player has it or has changed their mind.</summary>
    public static async Task Offer()
    {
        var defines = Tables.DefineMaster;
        var (price, step, has) = (defines.ExpandBoxConsumeDiamondNum, defines.ExpandBoxStep, Player.Goods.Diamonds);
        // Comes before the price, so that a player with full room isn't told to get diamonds.
        if (Room >= defines.ExpandBoxMax)
        {
            await Dialogs.Tell("ShopBoxMaxExpantion");
            return;
        }
        if (has < price)
        {
            await DiamondShop.TellOfShortage("ShopCannnotExpandBoxDialog", price);
            return;
        }
        var offer = new BillDialog("ShopExpandBoxDialog",
            [new ChangeRow(Texts["CardRoom"], Mark.Cards, Room, Room + step), new ChangeRow(Texts["Diamond"], Mark.Diamond, has, has - price)]);
        if (await Dialogs.Show(offer) != EAnswer.Yes) return;
        var answer = await Network.Change(new ExpandUnitRequest());
        (Player.FreeDiamond.Value, Player.PaidDiamond.Value) = (answer.free_diamond, answer.paid_diamond);
        Player.UserGameStructure.unit_max_num = answer.unit_max_num;
        // Room is already the new one here, so the old one is found by going back a step: 105 with
        // a step of 5 shows 100 to 105.
        await Dialogs.Show(new BillDialog("ShopCompleteExpandBoxDialog", [new ChangeRow(Texts["CardRoom"], Mark.Cards, Room - step, Room)])
        {
            Buttons = EButtonSet.Yes,
        });
    }
}
