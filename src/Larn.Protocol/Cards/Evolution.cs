using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Cards;

/// <summary>A card at its last level turns into another one.</summary>
public static class Evolution
{
    public static int PriceOf(UnitEvoMaster step, IMasters masters, int now) =>
        (int)(step.Price * (masters.Of<CampaignMaster>().GetCampaign(ECampaignType.EvoPrice, now)?.CampaignValue ?? 1));

    /// <summary>The card as it will be: still the player's same copy, with its marks and its skill. Null when it can't become anything.</summary>
    public static UnitStructure? Evolved(this UnitStructure card, IMasters masters)
    {
        var cards = masters.Of<UnitMaster>();
        if (masters.Of<UnitEvoMaster>().Search(card.unit_id) is not { } step || cards.Search(step.EvoUnitId) is not { } next) return null;
        var evolved = card.Copy();
        (evolved.unit_id, evolved.rarity, evolved.attribute) = (next.Id, (int)next.Rarity, (int)next.Attribute);
        evolved.evo_count++;
        evolved.level = next.InitialLevel;
        evolved.exp = masters.Of<UnitLevelMaster>().CurveOf(next.Rarity)?.ExpAt(next.InitialLevel) ?? 0;
        (evolved.hp, evolved.gp) = next.StatusAt(next.InitialLevel);
        return evolved;
    }

    /// <summary>No deck may hold one card twice, not even when one of them has just become it.</summary>
    public static bool FitsDecks(UnitStructure evolved, IEnumerable<DeckStructure> decks) => !decks.Any(deck =>
        Array.Exists(deck.member_data, member => member.user_unit_id == evolved.user_unit_id)
        && Array.Exists(deck.member_data, member => member.user_unit_id != evolved.user_unit_id && member.unit_id == evolved.unit_id));
}
