namespace Larn.Game.CardBox;

/// <summary>The screens of the card scene; also the key under which each list keeps its order.</summary>
public enum EScreenType
{
    Top, Organize, PowerUpBaseSelect, EvolutionBaseSelect, CardBox, Sell, Evolution, SkillUpBaseSelect, Trade, EvolutionResult, PowerUp,
    PowerUpItemSelect, PowerUpResult, OrganizeChangeCard, PushCard, MenuAlbum, SkillUp, SkillUpItemSelect, SkillUpResult, RandomOrganize,
}
