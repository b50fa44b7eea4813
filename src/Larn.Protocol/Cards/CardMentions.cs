using Larn.Protocol.Player;

namespace Larn.Protocol.Cards;

/// <summary>Profile and decks repeat what a card is and how strong.</summary>
public static class CardMentions
{
    /// <summary>Brings them up to date after a card has grown or become another one.</summary>
    public static void Follow(this UnitStructure card, UnitStructure former, UserGameStructure profile, IEnumerable<DeckStructure> decks)
    {
        if (profile.push_user_unit_id == card.user_unit_id) profile.push_unit_id = card.unit_id;
        if (profile.support_user_unit_id == card.user_unit_id) profile.support_unit_id = card.unit_id;
        foreach (var deck in decks)
        {
            if (Array.Find(deck.member_data, member => member.user_unit_id == card.user_unit_id) is not { } place) continue;
            place.unit_id = card.unit_id;
            deck.total_hp += card.hp - former.hp;
            deck.total_gp += card.gp - former.gp;
        }
    }
}
