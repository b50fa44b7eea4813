using Larn.Protocol.Masters;

namespace Larn.Game.MusicSelect;

/// <summary>What a card's centre effect is called, and what it does.</summary>
internal readonly record struct EffectWords(string Name, string About)
{
    public EffectWords(UnitMaster? card) : this(Texts["Nothing"], Texts["Nothing"])
    {
        if (card != null && Tables.CenterEffectMaster.Search(card.CenterEffectId) is { } effect)
            (Name, About) = (card.CenterEffectName, effect.Description);
    }
}
