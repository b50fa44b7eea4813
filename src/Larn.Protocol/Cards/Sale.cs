/*
 * Adds up table prices and, for Sr and above, craft points.
 */
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Cards;

/// <summary>What cards bring when they are sold: gold, and points for the rare ones.</summary>
public readonly record struct Sale(int Gold, int Points)
{
    public const int MostCards = 20;

    public static Sale Of(IEnumerable<UnitStructure> cards, IMasters masters)
    {
        var (gold, points) = (0, 0);
        foreach (var card in cards)
        {
            // A card that the table doesn't know adds no gold.
            gold += masters.Of<UnitMaster>().Search(card.unit_id)?.Price ?? 0;
            var rarity = (ERarity)card.rarity;
            // The point rows follow the order of ERarity: Ssr lies 5 - 3 = 2 rows after
            // RaritySrCraftPoint, at RaritySsrCraftPoint.
            if (rarity >= ERarity.Sr) points += masters.Of<DefineMaster>().GetValue(EDefine.RaritySrCraftPoint + (rarity - ERarity.Sr));
        }
        return new(gold, points);
    }
}
