using Larn.Protocol.Masters;
using Larn.Protocol.Player;

namespace Larn.Protocol.Cards;

/// <summary>Which cards may be used up: none that the player holds dear or has at work.</summary>
public static class SpareCards
{
    /// <summary>Whether the card may become material for another.</summary>
    public static bool CanFeed(this UnitStructure card, UnitStructure grown, IMasters masters, IEnumerable<DeckStructure> decks) =>
        card.user_unit_id != grown.user_unit_id
        && masters.Of<UnitMaster>().Search(card.unit_id) is { Mixable: not 0 }
        && !card.IsNeeded(decks);

    public static bool CanBeSold(this UnitStructure card, IMasters masters, IEnumerable<DeckStructure> decks) =>
        masters.Of<UnitMaster>().Search(card.unit_id) is { Sellable: not 0 } && !card.IsNeeded(decks);

    private static bool IsNeeded(this UnitStructure card, IEnumerable<DeckStructure> decks) =>
        card.favorite > 0 || card.push > 0 || card.supporter > 0
        || decks.Any(deck => Array.Exists(deck.member_data, member => member.user_unit_id == card.user_unit_id));
}
