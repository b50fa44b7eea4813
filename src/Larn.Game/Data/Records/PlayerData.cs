using Larn.Protocol.Cards;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using R3;

namespace Larn.Game.Data.Records;

/// <summary>The player as the server last described them, with what has been won and spent since.</summary>
public sealed partial class PlayerData
{
    /// <summary>By <c>user_unit_id</c>.</summary>
    public Dictionary<long, UnitStructure> UnitStructure { get; set; } = [];
    public Dictionary<int, DeckStructure> DeckStructure { get; set; } = [];

    /// <summary>Everything else that the player has.</summary>
    public Belongings Goods { get; }
    public List<int> ClearedMainMissionIds { get; set; } = [];
    public BoostData BoostData { get; } = new();

    /// <summary>The member on the push card, and the one the player cheers for in the current event.</summary>
    public int PushGirlId { get; set; }
    public int EventPushGirlId { get; set; }

    public RemoteAppConfig RemoteAppConfig { get; set; } = new();
    /// <summary>The switches are the server's, no longer the client's own.</summary>
    public bool IsLoadedRemoteAppConfig { get; set; }

    /// <summary>The server has told anew what the player has. Open screens show it.</summary>
    public Subject<Unit> Renewed { get; } = new();

    public UnitStructure? GetPushUnit() => UnitStructure.Values.FirstOrDefault(unit => unit.push == 1);

    public void SetPushGirl(long userUnitId, int unitId)
    {
        (profile.push_user_unit_id, profile.push_unit_id) = (userUnitId, unitId);
        PushGirlId = Tables.UnitMaster.Search(unitId)?.GirlId ?? PushGirlId;
    }

    /// <summary>Makes this one the card of the player's favourite member.</summary>
    public void Push(UnitStructure card)
    {
        foreach (var owned in UnitStructure.Values) owned.push = owned.user_unit_id == card.user_unit_id ? 1 : 0;
        SetPushGirl(card.user_unit_id, card.unit_id);
    }

    /// <summary>Other players take this card along.</summary>
    public void Lend(UnitStructure card)
    {
        foreach (var owned in UnitStructure.Values) owned.supporter = owned.user_unit_id == card.user_unit_id ? 1 : 0;
        (profile.support_user_unit_id, profile.support_unit_id) = (card.user_unit_id, card.unit_id);
    }

    /// <summary>Puts a card that the server has changed in the place of what it was.</summary>
    public void Replace(UnitStructure card)
    {
        if (UnitStructure.TryGetValue(card.user_unit_id, out var former)) card.Follow(former, profile, DeckStructure.Values);
        UnitStructure[card.user_unit_id] = card;
        if (former?.unit_id != card.unit_id && Tables.UnitMaster.Search(card.unit_id) is { } master) Goods.AddRewardsOf(master);
    }

    /// <summary>Lets go of cards that were used up.</summary>
    public void Remove(IEnumerable<UnitStructure> cards)
    {
        var news = Memory.Of<NewGoodsMemory>().Cards;
        foreach (var card in cards)
        {
            UnitStructure.Remove(card.user_unit_id);
            news.Remove(card.user_unit_id);
        }
    }

    /// <param name="deckId">0 for any deck.</param>
    public bool IsInDeck(long userUnitId, int deckId = 0)
    {
        foreach (var deck in DeckStructure.Values)
            if ((deckId == 0 || deck.deck_id == deckId) && Array.Exists(deck.member_data, member => member.user_unit_id == userUnitId)) return true;
        return false;
    }

    public void SetDeck(DeckStructure deck) => DeckStructure[deck.deck_id] = deck;

    public void SetDecks(IEnumerable<DeckStructure> decks)
    {
        foreach (var deck in decks) SetDeck(deck);
    }

    /// <summary>Takes over all that the server knows.</summary>
    public void Set(GetUserAllResponse all)
    {
        UserGameStructure = all.user_game_structure;
        UnitStructure = all.unit_data.ToDictionary(static unit => unit.user_unit_id, Renew);
        SetDecks(all.deck_data);
        Goods.Reset(all);
        Memory.Of<NewGoodsMemory>().Meet(all.unit_data);
        Renewed.OnNext(Unit.Default);
    }

    /// <summary>Whoever holds one of the player's cards goes on with it as it is now.</summary>
    private UnitStructure Renew(UnitStructure now)
    {
        if (!UnitStructure.TryGetValue(now.user_unit_id, out var held)) return now;
        held.Renew(now);
        return held;
    }

    /// <summary>Makes room for another account. Its profile and decks come with its first answers.</summary>
    public void Clear()
    {
        UnitStructure.Clear();
        Goods.Clear();
        ClearedMainMissionIds.Clear();
        BoostData.Clear();
        Memory.ForgetPlayer();
        OpenLive.Delete();
    }
}
