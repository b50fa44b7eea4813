namespace Larn.Game.Shop.Diamonds;

/// <summary>What the store says about something that the player has paid for.</summary>
public sealed record StorePurchase(string TransactionId, string ProductId, string Receipt);

/// <summary>The store did not sell.</summary>
/// <param name="reason">By the store's own count; the player can name it to whoever helps.</param>
public sealed class StoreException(int reason) : Exception($"The store refused a purchase: {reason}.")
{
    public int Reason => reason;
}
