using Larn.Game.Cards;

namespace Larn.Game.CardBox;

/// <summary>How a card list is ordered and what it leaves out.</summary>
public sealed class CardSortDialog(CardListOptions options) : CardOptionsDialog("SortDialog_Common", options, Keys)
{
    private static readonly EUnitSortType[] Keys =
    [
        EUnitSortType.Level, EUnitSortType.Hp, EUnitSortType.Gp, EUnitSortType.Rarity, EUnitSortType.Attribute,
        EUnitSortType.Get, EUnitSortType.No, EUnitSortType.Favorite,
    ];
}
