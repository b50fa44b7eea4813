using System.Text.Json.Serialization;

namespace Larn.Server.Shop;

/// <summary>What a player got from the store.</summary>
public sealed class PurchaseRecord
{
    public PurchaseRecord() => KnowsPromises = true;

    [JsonConstructor]
    public PurchaseRecord(bool knowsPromises) => KnowsPromises = knowsPromises;

    /// <summary>The store may report a purchase again; each counts once.</summary>
    public SortedSet<string> Transactions { get; set; } = [];

    /// <summary>By article.</summary>
    public SortedDictionary<int, int> Counts { get; set; } = [];

    /// <summary>Products whose purchase was promised and hasn't come yet.</summary>
    public List<string> Promised { get; set; } = [];

    /// <summary>An earlier version kept none: what it promised is taken as it comes, until the player asks for something new and tells of it.</summary>
    public bool KnowsPromises { get; set; }

    /// <summary>The month of the last purchase, as 202612, and the paid diamonds of that month.</summary>
    public int Month { get; set; }
    public int PaidOfMonth { get; set; }
}
