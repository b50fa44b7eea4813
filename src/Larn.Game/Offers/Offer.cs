using Larn.Protocol.Goods;

namespace Larn.Game.Offers;

/// <summary>Something to be had for what the player has collected.</summary>
/// <param name="Taken">How often the player took it.</param>
/// <param name="Most">How often that is possible; 0 for any number.</param>
/// <param name="Costs">Of one.</param>
public sealed record Offer(int Id, Parcel Goods, string Name, int Taken, int Most, IReadOnlyList<Cost> Costs)
{
    /// <summary>Until when, or from when on again.</summary>
    public string Term { get; init; } = "";
    public string About { get; init; } = "";

    public bool IsSoldOut => Most > 0 && Taken >= Most;

    /// <summary>How many can be taken at once.</summary>
    public int Left => OfferTerms.Left(Most, Taken);

    public IReadOnlyList<Cost> CostsOf(int count) => [.. Costs.Select(cost => cost with { Amount = cost.Amount * count })];
}
