using Larn.Protocol.Player;

namespace Larn.Game.Data.Records;

/// <summary>The player as the server last described them, with what has been won and spent since.</summary>
public sealed partial class PlayerData
{
    /// <summary>By <c>user_unit_id</c>.</summary>
    public Dictionary<long, UnitStructure> UnitStructure { get; set; } = [];
    public Dictionary<int, DeckStructure> DeckStructure { get; set; } = [];
    public List<ItemStructure> ItemStructures { get; set; } = [];
    public List<MixMaterialStructure> MixMaterialStructures { get; set; } = [];
    public List<EvoMaterialStructure> EvoMaterialStructure { get; set; } = [];
    public List<ExceedMaterialStructure> ExceedMaterialStructures { get; set; } = [];
    public List<int> FocusMovieIds { get; set; } = [];
    public List<int> RewardMovieIds { get; set; } = [];
    public List<int> RewardImageIds { get; set; } = [];
    public List<int> ClearedMainMissionIds { get; set; } = [];
    public BoostData BoostData { get; } = new();

    /// <summary>The member on the push card, and the one the player cheers for in the current event.</summary>
    public int PushGirlId { get; set; }
    public int EventPushGirlId { get; set; }

    public RemoteAppConfig RemoteAppConfig { get; set; } = new();
    /// <summary>The switches are the server's, no longer the client's own.</summary>
    public bool IsLoadedRemoteAppConfig { get; set; }

    public UnitStructure? GetPushUnit() => UnitStructure.Values.FirstOrDefault(unit => unit.push == 1);

    public void SetPushGirl(long userUnitId, int unitId)
    {
        (profile.push_user_unit_id, profile.push_unit_id) = (userUnitId, unitId);
        PushGirlId = Tables.UnitMaster.Search(unitId)?.GirlId ?? PushGirlId;
    }

    public bool IsContainsDeck(long userUnitId) =>
        DeckStructure.Values.Any(deck => deck.member_data.Any(member => member.user_unit_id == userUnitId));

    public void SetDeck(DeckStructure deck) => DeckStructure[deck.deck_id] = deck;

    public void SetDecks(IEnumerable<DeckStructure> decks)
    {
        foreach (var deck in decks) SetDeck(deck);
    }

    /// <summary>Makes room for another account. Its profile and decks come with its first answers.</summary>
    public void Clear()
    {
        UnitStructure.Clear();
        ItemStructures.Clear();
        MixMaterialStructures.Clear();
        EvoMaterialStructure.Clear();
        ExceedMaterialStructures.Clear();
        FocusMovieIds.Clear();
        RewardMovieIds.Clear();
        RewardImageIds.Clear();
        ClearedMainMissionIds.Clear();
        Memory.ForgetPlayer();
    }
}
