using Larn.Game.Events;
using Larn.Game.Ui.Kit;
using Larn.Protocol.Player;

namespace Larn.Game.Cards;

public static class OwnedCard
{
    /// <summary>The player's card with its level, and a mark if the running event favours it; none empties the place.</summary>
    /// <param name="hasLevel">Off where the card stands for its member.</param>
    public static void Show(this TallCard view, UnitStructure? card, bool hasLevel = true)
    {
        view.Card = card == null ? null : Tables.UnitMaster.Search(card.unit_id);
        view.Foot = card == null || !hasLevel ? "" : $"Lv.{card.level}";
        view.HasEventBonus = card != null && CurrentEvent.Favours(card.unit_id);
    }
}
