using Larn.Game.Core;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;

namespace Larn.Game.Shop.Diamonds;

/// <summary>More diamonds, from anywhere: it opens over the scene that the player is in, and leads back there.</summary>
public static class DiamondShop
{
    /// <summary>Ends when the player has left.</summary>
    public static async Task Open()
    {
        if ((await Network.Send(new GetBirthdayRequest()).Blocking(0)).birthday == 0)
        {
            if (await AgeDialog.Ask() is not { } birthday) return;
            await Network.Send(new SetBirthdayRequest(birthday)).Blocking(0);
        }
        var checkout = new Checkout(new TestStore());
        // What arrives only now counts for what can still be bought.
        await checkout.Catch();
        var products = (await Network.Send(new GetPaymentRequest()).Blocking(0)).payment_data;
        await Dialogs.Show(new ProductList(products, checkout));
    }

    /// <summary>Tells that there are too few for something, and leads to more. Ends when the player is back.</summary>
    /// <param name="textId">Of the dialog that says so.</param>
    /// <param name="isPaid">Only paid ones count.</param>
    /// <param name="subject">What they are for.</param>
    public static async Task TellOfShortage(string textId, int price, bool isPaid = false, string subject = "")
    {
        var name = Texts[isPaid ? "PaidDiamond" : "Diamond"];
        var most = Tables.DefineMaster.MaxDiamondNum;
        var has = Math.Min(most, isPaid ? Player.PaidDiamond.Value : Player.Goods.Diamonds);
        var dialog = new BillDialog(textId,
        [
            new AmountRow(Texts.Filled("Owned", ("Name", name)), Mark.Diamond, has),
            new AmountRow(Texts.Filled("Needed", ("Name", name)), Mark.Diamond, price, Skin.RoseInk),
        ], subject == "" ? null : new Heading(subject));
        if (await Dialogs.Show(dialog) == EAnswer.Yes) await Open();
    }
}
