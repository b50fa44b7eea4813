using System.Text.Json.Serialization;

namespace Larn.Server.Missions;

/// <summary>What missions ask for. Stored by name.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<Deed>))]
public enum Deed
{
    LogIn,
    /// <summary>Of a live, graded by its difficulty; so are the next four.</summary>
    PlayLive, ClearLive, FullCombo, FullExcellent, ClearWithoutContinue,
    FireSkill,
    MixCard, EvolveCard, RaiseSkill,
    SaveDecks, NameDeck, PushCard, LendCard,
    Follow, LinkAccount,
    /// <summary>Of a type of gacha.</summary>
    Draw,
    Exchange,
    /// <summary>Of an item; the next two of an event.</summary>
    GetItem, GetEventToken, GetEventItem,
}
