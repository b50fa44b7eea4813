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
}
