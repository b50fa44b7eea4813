using Larn.Protocol.Player;

namespace Larn.Game.Cards.Decks;

public static class DeckFilling
{
    /// <summary>From the leader outwards.</summary>
    private static readonly int[] Order = [2, 1, 3, 0, 4];

    /// <summary>
    /// The best cards that the player asked for, the best of them in the middle. Where there are too few, the best of all
    /// others follow. No card comes twice.
    /// </summary>
    public static Deck Filled(
        this Deck deck, IReadOnlyList<ListedCard> owned, UnitListSortConfig order, UnitListFilterConfig wanted, bool keepsLeader)
    {
        var cards = new UnitStructure?[Order.Length];
        if (keepsLeader) cards[Deck.Centre] = deck.Leader;
        var best = owned.Filtered(wanted).Sorted(order).Concat(owned.Sorted(order))
            .Select(static card => card.Unit)
            .DistinctBy(static card => card.unit_id)
            .Where(card => card.unit_id != cards[Deck.Centre]?.unit_id);
        foreach (var (place, card) in Order.Where(place => cards[place] == null).Zip(best.ToList())) cards[place] = card;
        return deck.With(cards);
    }
}
