using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards.Decks;

/// <summary>Five of the player's cards, each on its place. The one in the middle leads. A change makes another deck.</summary>
public sealed class Deck(int id, string name, IReadOnlyList<UnitStructure?> cards)
{
    public const int Centre = FormationMemberCount / 2;

    public int Id => id;
    public string Name => name;

    /// <summary>From left to right; any place may be empty.</summary>
    public IReadOnlyList<UnitStructure?> Cards => cards;
    public UnitStructure? Leader => cards[Centre];
    public bool IsFull => cards.All(static card => card != null);
    public bool IsEmpty => cards.All(static card => card == null);

    /// <summary>A card that the player has no more leaves its place empty.</summary>
    public static Deck Of(DeckStructure deck, IReadOnlyDictionary<long, UnitStructure> owned)
    {
        var cards = new UnitStructure?[FormationMemberCount];
        foreach (var member in deck.member_data) cards[member.disp_order - 1] = owned.GetValueOrDefault(member.user_unit_id);
        return new(deck.deck_id, deck.deck_name, cards);
    }

    public DeckStructure ToStructure() => new()
    {
        deck_id = id,
        deck_name = name,
        total_hp = cards.Sum(static card => card?.hp ?? 0),
        total_gp = cards.Sum(static card => card?.gp ?? 0),
        member_data = [.. cards.Index().Where(static place => place.Item != null).Select(static place => new DeckStructure.MemberDataDetail
        {
            user_unit_id = place.Item!.user_unit_id,
            unit_id = place.Item.unit_id,
            member_type = (int)(place.Index == Centre ? EDeckMemberType.Leader : EDeckMemberType.Member),
            disp_order = place.Index + 1,
        })],
    };

    public Deck Named(string next) => new(id, next, cards);
    public Deck Emptied() => With(new UnitStructure?[FormationMemberCount]);
    public Deck With(IReadOnlyList<UnitStructure?> next) => new(id, name, next);

    /// <summary>Puts the card on a place. One that stood elsewhere in the deck changes places with who was here.</summary>
    public Deck With(int place, UnitStructure card)
    {
        UnitStructure?[] next = [.. cards];
        var former = Array.FindIndex(next, other => other?.user_unit_id == card.user_unit_id);
        if (former >= 0) next[former] = next[place];
        next[place] = card;
        return With(next);
    }

    /// <summary>Whether the card may come to this place: no deck has one card twice, and a change has to change something.</summary>
    public bool Accepts(int place, UnitStructure card) =>
        cards[place]?.user_unit_id != card.user_unit_id
        && !cards.Where((_, other) => other != place).Any(other => other?.unit_id == card.unit_id && other.user_unit_id != card.user_unit_id);
}
