using Larn.Game.Data.Records;
using MessagePack;

namespace Larn.Game.CardBox;

[MessagePackObject(keyAsPropertyName: true)]
public sealed class CardBoxMemory : FeatureMemory
{
    /// <summary>By screen, how its list of cards is ordered and narrowed.</summary>
    [Key("CardSortDatas")]
    public Dictionary<EScreenType, CardListOptions> Lists { get; set; } = [];

    /// <summary>Automatic decks keep their centre.</summary>
    [Key("IsCenterLock")]
    public bool KeepsCentre { get; set; }

    /// <summary>The screen's own, to be changed in place.</summary>
    public CardListOptions OptionsOf(EScreenType screen)
    {
        if (!Lists.TryGetValue(screen, out var options)) Lists[screen] = options = CardListOptions.For(screen);
        return options;
    }
}
