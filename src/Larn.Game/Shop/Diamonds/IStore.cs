using static Larn.Protocol.Requests.GetPaymentResponse;

namespace Larn.Game.Shop.Diamonds;

/// <summary>Takes the player's money. It keeps each purchase, over the end of the program too, until it hears that the player has got the goods.</summary>
public interface IStore
{
    /// <summary>Paid but not confirmed yet, also what the store has still to deliver.</summary>
    IReadOnlyList<StorePurchase> Unconfirmed { get; }

    /// <summary>Null when the player has changed their mind, or when the store needs time and delivers later.</summary>
    /// <param name="payload">Stands in the receipt.</param>
    /// <exception cref="StoreException"/>
    Task<StorePurchase?> Buy(PaymentDataDetail product, string payload);

    void Confirm(StorePurchase purchase);
}
