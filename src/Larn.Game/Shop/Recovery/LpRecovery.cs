using Larn.Game.Shop.Diamonds;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;

namespace Larn.Game.Shop.Recovery;

/// <summary>More LP at once, from anywhere: with an item or for diamonds. It opens over the scene that the player is in.</summary>
public static class LpRecovery
{
    private static bool IsFull => Player.NowLp.Value >= Player.MaxLp.Value;

    /// <summary>Ends when the player has more or has changed their mind.</summary>
    /// <param name="whenFull">The text that says that there is nothing to recover.</param>
    public static async Task Offer(string whenFull = "ShopCannotRecoveryLp")
    {
        if (IsFull)
        {
            await Dialogs.Tell(whenFull);
            return;
        }
        var choice = await new LpWayDialog().Ask();
        if (choice == ELpWay.Items) await LpItemDialog.Open();
        else if (choice == ELpWay.Diamonds) await OfferForDiamonds();
    }

    private static async Task OfferForDiamonds()
    {
        var (price, has) = (Tables.DefineMaster.LpRecoverConsumeDiamondNum, Player.Goods.Diamonds);
        if (has < price)
        {
            await DiamondShop.TellOfShortage("ShopRecoveryLpLackDiaDialog", price);
            return;
        }
        var lp = Player.NowLp.Value;
        var offer = new BillDialog("ShopRecoveryLpUseDiamond",
            [new ChangeRow("LP", Mark.Lp, lp, lp + Player.MaxLp.Value), new ChangeRow(Texts["Diamond"], Mark.Diamond, has, has - price)]);
        if (await Dialogs.Show(offer) != EAnswer.Yes) return;
        // They may have filled up by themselves meanwhile.
        if (IsFull)
        {
            await Dialogs.Tell("ShopCannotRecoveryLp");
            return;
        }
        var answer = await Network.Change(new RecoverLpRequest());
        (Player.FreeDiamond.Value, Player.PaidDiamond.Value) = (answer.free_diamond, answer.paid_diamond);
        Player.SetLp(answer.after_lp, answer.max_lp, answer.lp_recover_date);
        await TellOfGain(answer.before_lp, answer.after_lp);
    }

    internal static Task TellOfGain(int before, int after) =>
        Dialogs.Show(new BillDialog("ShopCompleteRecoveryLp", [new ChangeRow("LP", Mark.Lp, before, after)]) { Buttons = EButtonSet.Yes });
}
