using Larn.Game.Ui.Kit;
using Larn.Protocol.Player;

namespace Larn.Game.Cards;

public static class OwnedCard
{
    /// <summary>The card with its level; none empties the place.</summary>
    public static void Show(this TallCard view, UnitStructure? card)
    {
        view.Card = card == null ? null : Tables.UnitMaster.Search(card.unit_id);
        view.Foot = card == null ? "" : $"Lv.{card.level}";
    }
}
