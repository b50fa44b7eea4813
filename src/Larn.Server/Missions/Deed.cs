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
    MixCard, EvolveCard, ExceedCard, RaiseSkill,
    SaveDecks, NameDeck, PushCard, LendCard,
    /// <summary>Change how lives look, sound and feel.</summary>
    SetUpLives,
    /// <summary>Of a player.</summary>
    Follow,
    LinkAccount,
    /// <summary>Of a type of gacha.</summary>
    Draw,
    Exchange,
    /// <summary>Of an item; the next two of an event.</summary>
    GetItem, GetEventToken, GetEventItem,
}
