using Larn.Game.CardBox;
using Larn.Game.Cards;
using Larn.Game.Enhance;
using Larn.Game.MusicSelect;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Data.Player;

/// <summary>What the game remembers for the player on this device: marks of new things, orders of lists, last choices, what was explained.</summary>
public sealed class SavingUserData
{
    public string UserName { get; set; } = "";
    /// <summary>How long this device takes from playing a sound to its being heard.</summary>
    public float EstimatedLatencySec { get; set; }

    public HashSet<long> NewUnitIds { get; set; } = [];
    public List<int> NewRewardMovieIds { get; set; } = [];
    public List<int> NewRewardImageIds { get; set; } = [];

    public PresentListFilterConfig PresentListFilterConfig { get; set; } = new();
    public PresentListSortConfig PresentListSortConfig { get; set; } = new();
    public FollowListSortConfig FollowListSortConfig { get; set; } = new();
    public FollowListFilterConfig FollowListFilterConfig { get; set; } = new();
    public Dictionary<EScreenType, CardSortData> CardSortDatas { get; set; } = [];

    /// <summary>Of the last complete update of the masters; 0 when there was none.</summary>
    public int MasterListVersion { get; set; }
    /// <summary>The list of that update.</summary>
    public MstlistDetail[] MasterVersion { get; set; } = [];

    /// <summary>Gachas whose tab the player has seen.</summary>
    public List<int> GachaTabNewIconInfo { get; set; } = [];
    public Dictionary<EGachaType, bool> EffectSkipFlgDict { get; set; } = [];

    /// <summary>By live, the movie that runs behind it, and of which kind that is.</summary>
    public Dictionary<int, int> MovieSelectConfig { get; set; } = [];
    public Dictionary<int, InfoType> MovieTypeSelectConfig { get; set; } = [];
    /// <summary>By live and movie, whether the movie is still marked as new.</summary>
    public Dictionary<int, Dictionary<int, bool>> FocusNewIconInfo { get; set; } = [];
    public Dictionary<int, Dictionary<int, bool>> OtherNewIconInfo { get; set; } = [];
    public List<MusicSelectOpenNewLiveInfomation> MusicSelectOpenNewLiveInfo { get; set; } = [];
    public Dictionary<ELiveCategory, int> MusicSelectPickUpLiveIdDict { get; set; } = [];
    public MusicSelectTabType MusicSelectDifficulty { get; set; }
    public ELiveCategory SelectTab { get; set; }
    /// <summary>How many times the LP of a live are spent at once; 0 counts as 1.</summary>
    public int LpConfigMag { get; set; }

    /// <summary>Help pages that have shown themselves once.</summary>
    public List<int> TransFirstInfo { get; set; } = [];

    // The event for which each of these was last shown or done.
    public int TransLastEventId { get; set; }
    public int TransLastExchangeItemEventId { get; set; }
    public int TransLastEventAdvId { get; set; }
    public int TransLastVoteEventId { get; set; }
    public int CheckedRealEventId { get; set; }
    /// <summary>The member last chosen in that vote.</summary>
    public int EventGirlId { get; set; }

    public RandomPowerUpConfig RandomPowerUpConfig { get; set; } = new();
    /// <summary>Automatic decks keep their centre.</summary>
    public bool IsCenterLock { get; set; }

    /// <summary>Game time of the last login bonus.</summary>
    public DateTime SavedTime { get; set; }

    /// <summary>For another account on this device; what does not belong to an account stays.</summary>
    public SavingUserData Cleared() => new()
    {
        MasterVersion = MasterVersion,
        TransLastExchangeItemEventId = TransLastExchangeItemEventId,
        LpConfigMag = LpConfigMag,
        SelectTab = SelectTab,
        TransLastVoteEventId = -1,
        EventGirlId = -1,
    };
}
