using System.Globalization;
using Larn.Game.Core;
using Larn.Game.Ui.Dialog;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.GetPaymentResponse;

namespace Larn.Game.Shop.Diamonds;

/// <summary>Brings what the store has sold to the server, and tells the store when it has arrived.</summary>
internal sealed class Checkout(IStore store)
{
    /// <returns>Whether the player has got it.</returns>
    public async Task<bool> Buy(PaymentDataDetail product)
    {
        var unconfirmed = store.Unconfirmed.Select(static purchase => purchase.ProductId);
        var check = await Network.Send(new CheckPaymentRequest(product.product_id, [.. unconfirmed])).Blocking(0);
        if (!check.buyable)
        {
            await Tell(check.error_code);
            return false;
        }
        try
        {
            var payload = Player.UserGameStructure.user_id.ToString(CultureInfo.InvariantCulture);
            return await store.Buy(product, payload) is { } purchase && await HandIn(purchase);
        }
        catch (StoreException error)
        {
            await Dialogs.Show(new TextContent("PurchaseError") { Title = $"{Texts["PurchaseError"]} : {error.Reason}" });
            return false;
        }
    }

    /// <summary>What was paid and never arrived, because the program or the line broke off in between.</summary>
    public async Task Catch()
    {
        foreach (var purchase in store.Unconfirmed.ToArray()) await HandIn(purchase);
    }

    /// <summary>How many the player has paid for and not got yet.</summary>
    public int OnTheWay(PaymentDataDetail product) => store.Unconfirmed.Count(purchase => purchase.ProductId == product.product_id);

    /// <summary>The server counts each purchase once, however often it hears of it.</summary>
    private async Task<bool> HandIn(StorePurchase purchase)
    {
        var answer = await Network.Change(new DoPaymentRequest(purchase.Receipt));
        (Player.FreeDiamond.Value, Player.PaidDiamond.Value) = (answer.free_diamond, answer.paid_diamond);
        var faults = Array.ConvertAll(answer.failure_data, static failure => failure.error_code);
        // The server may know an article later that it doesn't know yet.
        if (faults.All(static fault => fault is > 0 and <= (int)EPaymentErrorCode.InvalidDeveloperPayload and not (int)EPaymentErrorCode.InvalidPrdocutId))
            store.Confirm(purchase);
        foreach (var fault in faults.Where(static fault => fault != (int)EPaymentErrorCode.AlreadyProcessed)) await Tell(fault);
        // The player has not heard of one that was counted before: its answer got lost.
        var hasArrived = answer.success_data.Length > 0 || faults.Contains((int)EPaymentErrorCode.AlreadyProcessed);
        if (hasArrived) await Dialogs.Tell("BuyCompleted");
        return hasArrived;
    }

    private static Task Tell(int fault) => (EPaymentErrorCode)fault switch
    {
        EPaymentErrorCode.AlreadyProcessed => Dialogs.Tell("CompletedItem"),
        EPaymentErrorCode.InvalidPrdocutId => Dialogs.Tell("OnceOnleyItemBuyError"),
        EPaymentErrorCode.Over => Dialogs.Tell("KeepDiamondBuyLimit"),
        EPaymentErrorCode.NotBuyable => Dialogs.Tell("DisabledItem"),
        EPaymentErrorCode.InvalidDeveloperPayload => Dialogs.Tell("DifferentUserID"),
        _ => Task.CompletedTask,
    };
}
