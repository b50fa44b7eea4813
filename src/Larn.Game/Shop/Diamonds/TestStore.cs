/*
 * Plays the part of a store by asking in a dialog how each purchase shall end. Paid purchases stay
 * in a list that is loaded from a save file and written back at each change, until Confirm takes
 * them out.
 */
using System.Text.Json;
using Larn.Game.Data.Records;
using static Larn.Protocol.Requests.GetPaymentResponse;

namespace Larn.Game.Shop.Diamonds;

/// <summary>A store that takes no money, and says so. It can also refuse, or take its time, as a real one would.</summary>
public sealed class TestStore : IStore
{
    private const int PaymentDeclined = 5;

    private readonly SaveFile file = new("Store", "StoreData");
    private readonly List<StorePurchase> paid;

    /// <summary>
    /// Without a saved list the store starts with an empty one.
    /// </summary>
    public TestStore() => paid = file.Load<List<StorePurchase>>() ?? [];

    public IReadOnlyList<StorePurchase> Unconfirmed => paid;

    public async Task<StorePurchase?> Buy(PaymentDataDetail product, string payload)
    {
        var answer = await new TestStoreDialog(product).Ask();
        if (answer == EStoreAnswer.Cancel) return null;
        if (answer == EStoreAnswer.Refuse) throw new StoreException(PaymentDeclined);
        var id = $"{Guid.NewGuid():N}";
        var purchase = new StorePurchase(id, product.product_id,
            JsonSerializer.Serialize(new { Store = "Test", TransactionID = id, ProductID = product.product_id, Payload = payload }));
        paid.Add(purchase);
        // The purchase counts only once it is saved. If saving fails it leaves the list again and
        // the buyer gets a refusal, so the list holds nothing that was refused.
        if (!file.Save(paid))
        {
            paid.Remove(purchase);
            throw new StoreException(PaymentDeclined);
        }
        // A delayed purchase is already listed and saved here. The caller gets null but finds it
        // in Unconfirmed.
        if (answer == EStoreAnswer.Delay)
        {
            await Dialogs.Tell("PurchaseDelayed");
            return null;
        }
        return purchase;
    }

    public void Confirm(StorePurchase purchase)
    {
        paid.Remove(purchase);
        file.Save(paid);
    }
}
