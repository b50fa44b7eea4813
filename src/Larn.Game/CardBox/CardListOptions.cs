using Larn.Game.Cards;

namespace Larn.Game.CardBox;

/// <summary>The screens of the card scene; also the key under which each list keeps its order.</summary>
public enum EScreenType
{
    Top, Organize, PowerUpBaseSelect, EvolutionBaseSelect, CardBox, Sell, Evolution, SkillUpBaseSelect, Trade, EvolutionResult, PowerUp,
    PowerUpItemSelect, PowerUpResult, OrganizeChangeCard, PushCard, MenuAlbum, SkillUp, SkillUpItemSelect, SkillUpResult, RandomOrganize,
}

/// <summary>How one card list is ordered and narrowed.</summary>
public sealed class CardListOptions
{
    public UnitListSortConfig SortConfig { get; set; } = new();
    public UnitListFilterConfig FilterConfig { get; set; } = new();
}
