using Larn.Protocol.Player;
using Larn.Server.Events;
using Larn.Server.Gacha;
using Larn.Server.Goods;
using Larn.Server.Lives;
using Larn.Server.Missions;
using Larn.Server.Offers;
using Larn.Server.Shop;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Players;

/// <summary>
/// All that the server knows of a player; stored whole. What is added here reads as empty in older records; what changes its shape
/// needs a step in <see cref="Storage.Upgrades"/>.
/// </summary>
public sealed class PlayerState
{
    public UserGameStructure Profile { get; set; } = new();

    /// <summary>Digests only: who reads the file can't log in with them.</summary>
    public string TokenDigest { get; set; } = "";
    public string ConnectionDigest { get; set; } = "";

    /// <summary>Another device has taken the account over, so an older token says where it comes from.</summary>
    public bool HasMoved { get; set; }

    /// <summary>The latest, in case their requests come again.</summary>
    public List<GivenAnswer> GivenAnswers { get; set; } = [];

    public int LoginDate { get; set; }
    public int Tutorial { get; set; }
    public int Birthday { get; set; }
    public SortedSet<int> Popups { get; set; } = [];

    public List<UnitStructure> Cards { get; set; } = [];
    public long LastCardId { get; set; }

    /// <summary>Every card ever owned, for the album.</summary>
    public SortedSet<int> Dictionary { get; set; } = [];
    public List<DeckStructure> Decks { get; set; } = [];

    /// <summary>Goods that are counted by id, and those that are owned or not.</summary>
    public SortedDictionary<EDataType, SortedDictionary<int, int>> Stock { get; set; } = [];
    public SortedDictionary<EDataType, SortedSet<int>> Collections { get; set; } = [];
    public SortedSet<int> OtherMovies { get; set; } = [];

    public List<Present> Presents { get; set; } = [];
    public long LastPresentId { get; set; }

    public PurchaseRecord Purchases { get; set; } = new();

    public List<StageRecord> Stages { get; set; } = [];
    public OpenLive? OpenLive { get; set; }

    public DeedRecord Deeds { get; set; } = new();
    public MissionRecord Missions { get; set; } = new();
    public List<EventRecord> Events { get; set; } = [];

    /// <summary>How many days of each sheet were given, and the day of the last ones.</summary>
    public SortedDictionary<int, int> LoginBonuses { get; set; } = [];
    public int LoginBonusDay { get; set; }

    /// <summary>By the id of the offer.</summary>
    public SortedDictionary<int, ExchangeRecord> Exchanges { get; set; } = [];

    /// <summary>By id, since when.</summary>
    public SortedDictionary<int, int> Follows { get; set; } = [];

    public List<GachaRecord> Gachas { get; set; } = [];

    /// <summary>An empty one for a stage that was never played.</summary>
    public StageRecord StageOf(int liveId, int stageId) =>
        Stages.Find(record => record.LiveId == liveId && record.StageId == stageId) ?? new() { LiveId = liveId, StageId = stageId };

    /// <summary>An empty one for a gacha that was never drawn from.</summary>
    public GachaRecord GachaOf(int gachaId) => Gachas.Find(record => record.GachaId == gachaId) ?? new() { GachaId = gachaId };

    /// <summary>Null for an event that the player had no part in yet.</summary>
    public EventRecord? FindEvent(int eventId) => Events.Find(record => record.EventId == eventId);

    /// <summary>Begins one when the player has none yet.</summary>
    public EventRecord EventOf(int eventId)
    {
        if (FindEvent(eventId) is { } found) return found;
        var record = new EventRecord { EventId = eventId };
        Events.Add(record);
        return record;
    }

    /// <summary>What other players see of this one.</summary>
    public OtherUserStructure Describe() => new()
    {
        user_id = Profile.user_id,
        nickname = Profile.nickname,
        level = Profile.level,
        login_date = LoginDate,
        introduction = Profile.introduction,
        friend_id = Profile.friend_id,
        title_id = Profile.title_id,
        push_unit_structure = Cards.Find(card => card.user_unit_id == Profile.push_user_unit_id),
        support_unit_structure = Cards.Find(card => card.user_unit_id == Profile.support_user_unit_id),
    };
}
