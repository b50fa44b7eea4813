using System.Globalization;
using System.Text.Json;
using Larn.Protocol.Requests;

namespace Larn.Server.Shop;

/// <summary>What a store says about a purchase. The game's own store takes no money, so nothing has to prove that it was paid.</summary>
/// <param name="Payload">Who began the purchase.</param>
internal sealed record StoreReceipt(string TransactionID, string ProductID, string Payload)
{
    private const int LongestId = 100;

    /// <summary>Null when it is none.</summary>
    public static StoreReceipt? Read(DoPaymentRequest request)
    {
        try
        {
            var receipt = JsonSerializer.Deserialize<StoreReceipt>(request.receipt);
            return receipt is { TransactionID.Length: > 0 and <= LongestId, ProductID: not null, Payload: not null } ? receipt : null;
        }
        catch (JsonException) { return null; }
    }

    public bool IsOf(int userId) => Payload == userId.ToString(CultureInfo.InvariantCulture);
}
