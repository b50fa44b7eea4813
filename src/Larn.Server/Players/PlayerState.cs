using Larn.Protocol.Player;
using Larn.Protocol.Requests;

namespace Larn.Server.Players;

/// <summary>All that the server knows of a player; stored whole.</summary>
public sealed class PlayerState
{
    public UserGameStructure Profile { get; set; } = new();

    /// <summary>Digests only: who reads the file can't log in with them.</summary>
    public string TokenDigest { get; set; } = "";
    public string ConnectionDigest { get; set; } = "";

    public int LoginDate { get; set; }
    public int Tutorial { get; set; }
    public int Birthday { get; set; }

    public List<UnitStructure> Cards { get; set; } = [];
    public long LastCardId { get; set; }

    /// <summary>Every card ever owned, for the album.</summary>
    public SortedSet<int> Dictionary { get; set; } = [];
    public List<DeckStructure> Decks { get; set; } = [];

    public SortedDictionary<int, int> Items { get; set; } = [];
    public SortedDictionary<int, int> MixMaterials { get; set; } = [];
    public SortedDictionary<int, int> EvoMaterials { get; set; } = [];
    public SortedDictionary<int, int> ExceedMaterials { get; set; } = [];
    public SortedSet<int> FocusMovies { get; set; } = [];
    public SortedSet<int> RewardMovies { get; set; } = [];
    public SortedSet<int> OtherMovies { get; set; } = [];
    public SortedSet<int> RewardImages { get; set; } = [];
    public SortedSet<int> Titles { get; set; } = [];

    public List<StageRecord> Stages { get; set; } = [];
    public OpenLive? OpenLive { get; set; }
    /// <summary>By id, since when.</summary>
    public SortedDictionary<int, int> Follows { get; set; } = [];
    public SortedSet<int> Popups { get; set; } = [];

    /// <summary>Login bonuses received, and the day of the last one.</summary>
    public int LoginBonuses { get; set; }
    public int LoginBonusDay { get; set; }

    public List<Present> Presents { get; set; } = [];
    public long LastPresentId { get; set; }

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

    /// <summary>The last request that changed something, to answer it alike when it comes again.</summary>
    public LastAnswer? LastAnswer { get; set; }
}

/// <summary>The player's best on one stage.</summary>
public sealed class StageRecord
{
    public int LiveId { get; set; }
    public int StageId { get; set; }
    public int Plays { get; set; }
    public int Clears { get; set; }
    public int Highscore { get; set; }
    public int MaxCombo { get; set; }
    public int FullCombos { get; set; }
    public int FullExcellents { get; set; }
    public int ScoreRank { get; set; }
    public int ComboRank { get; set; }
    public int ClearRank { get; set; }
}

/// <summary>A live that was started and not finished.</summary>
public sealed record OpenLive(StartLiveRequest Start, StartLiveResponse Answer);

public sealed record Present(long Id, string Message, int DataType, int DataId, int DataNum, int Date);

public sealed record LastAnswer(string Request, string Answer);
