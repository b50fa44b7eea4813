using Larn.Game.Cards;

namespace Larn.Game.CardBox;

/// <summary>How one card list is ordered and narrowed.</summary>
public sealed class CardListOptions
{
    public UnitListSortConfig SortConfig { get; set; } = new();
    public UnitListFilterConfig FilterConfig { get; set; } = new();

    /// <summary>Until the player wishes otherwise: the strongest cards first, but the commonest where cards are parted with.</summary>
    public static CardListOptions For(EScreenType screen) => new()
    {
        SortConfig = screen switch
        {
            EScreenType.RandomOrganize => new() { Type = EUnitSortType.Hp },
            EScreenType.Sell or EScreenType.PowerUpItemSelect => new() { Type = EUnitSortType.Rarity, IsDescending = false },
            _ => new(),
        },
    };
}
