/*
 * Turns a gacha's rates, pickups and group into two lists of card chances, and draws from those
 * same lists. The constructor reads the tables and builds both lists; Draw then chooses a list for
 * each card and leaves the choice within it to Pick.
 */
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Gacha;

/// <summary>How likely each card of a gacha is. Players read the very numbers that the server draws by.</summary>
public sealed class GachaOdds
{
    private readonly GachaRateMaster rates;
    private readonly ILookup<ERarity, UnitMaster> cards;
    private readonly Func<UnitMaster, bool> isFeatured;

    public GachaOdds(GachaMaster gacha, IMasters tables)
    {
        rates = tables.Of<GachaRateMaster>().Search((int)gacha.GachaType) ?? new();
        cards = tables.Of<UnitMaster>().Masters.ToLookup(static card => card.Rarity);
        var girls = tables.Of<GirlMaster>();
        isFeatured = card => gacha.PickupData.Any(pickup => pickup.UnitId == card.Id)
            || gacha.Group is { } group && girls.Search(card.GirlId)?.BelongingMain == group;
        // SharesFrom reads rates, cards and isFeatured, so all three must be set before this.
        Usual = SharesFrom(ERarity.N);
        Sure = SharesFrom(rates.SureRarity);
    }

    /// <summary>The chances make 1.</summary>
    public IReadOnlyList<Share> Usual { get; }

    /// <summary>Of the last card where one is promised.</summary>
    public IReadOnlyList<Share> Sure { get; }

    public bool HasSureCard(int number) => rates.SureRarity != 0 && number >= rates.SureNumber;

    /// <summary>
    /// Just the last card can come from Sure, and only when the whole draw is long enough.
    /// </summary>
    public UnitMaster[] Draw(int number, Random chance) =>
        [.. Enumerable.Range(1, number).Select(i => Pick(i == number && HasSureCard(number) ? Sure : Usual, chance))];

    private static UnitMaster Pick(IReadOnlyList<Share> shares, Random chance)
    {
        // The roll is at least 0 and below 1; each share takes its chance off until the rest falls
        // below 0.
        var left = chance.NextDouble();
        foreach (var share in shares)
            if ((left -= share.Chance) < 0) return share.Card;
        // Rounding can leave the sum a hair under 1, so the last share takes what remains. The
        // list must not be empty.
        return shares[^1].Card;
    }

    /// <summary>Featured cards have half of their rarity to themselves.</summary>
    private Share[] SharesFrom(ERarity least)
    {
        // Rarities without a rate or without cards drop out, and dividing by the sum of the rest
        // makes the chances 1 again: rates 25 and 5 become 25/30 and 5/30. With both featured and
        // other cards there are two parts, so a rarity of 0.1 with 2 featured and 8 others gives
        // 0.025 and 0.00625 a card; with one part alone, that part gets everything.
        ERarity[] drawn = [.. Enum.GetValues<ERarity>().Where(rarity => rarity >= least && rates.Of(rarity) > 0 && cards[rarity].Any())];
        double whole = drawn.Sum(rates.Of);
        return
        [
            .. from rarity in drawn.OrderDescending()
               let parts = cards[rarity].GroupBy(isFeatured).OrderByDescending(static part => part.Key).ToArray()
               from part in parts
               from card in part
               select new Share(card, rates.Of(rarity) / whole / parts.Length / part.Count(), part.Key),
        ];
    }

    public readonly record struct Share(UnitMaster Card, double Chance, bool IsFeatured);
}
