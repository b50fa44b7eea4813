using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using MessagePack;

namespace Larn.Game.Rhythm;

public enum EGameState { None, Ready, Playing, Stop, Dead, Revive, Finish }

public enum ELiveMode { Normal, Tutorial, TestLive, Mv }

/// <summary>
/// Everything that one play of a song needs and brings forth. The play has no other home, so saving the context saves the play,
/// and a live can go on where it was interrupted.
/// </summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class PlayContext
{
    public const int Lanes = 6;

    private const int DefaultHp = 1700, DefaultGp = 35000;

    private int combo;

    [SerializationConstructor]
    public PlayContext() => (HP, MaxHP, GP) = (DefaultHp, DefaultHp, DefaultGp);

    /// <summary>The song's movie, without notes.</summary>
    public PlayContext(string chartFilePath, string packPath, bool staticMode, LiveMaster liveMaster, MusicMaster musicMaster)
    {
        (ChartFilePath, PackPath, LiveMaster, MusicMaster) = (chartFilePath, packPath, liveMaster, musicMaster);
        LiveMode = ELiveMode.Mv;
        Options = new(Settings, staticMode, true);
    }

    public PlayContext(
        string chartFilePath, string packPath, bool staticMode, LiveMaster liveMaster, MusicMaster musicMaster, EDifficulty difficulty,
        int totalHp, int totalGp, UnitStructure[] units, OtherUserStructure supportMember, bool tutorialMode, EventResultParameter eventParameter)
    {
        (ChartFilePath, PackPath, LiveMaster, MusicMaster) = (chartFilePath, packPath, liveMaster, musicMaster);
        (Difficulty, HP, MaxHP, GP) = (difficulty, totalHp, totalHp, totalGp);
        (PartyUnits, SupportMember, EventParameter) = (units, supportMember, eventParameter);
        LiveMode = tutorialMode ? ELiveMode.Tutorial : ELiveMode.Normal;
        Options = new(Settings, staticMode, false);
    }

    /// <summary>A live to try the settings with.</summary>
    public PlayContext(string chartFilePath, string packPath, LiveMaster liveMaster, MusicMaster musicMaster) : this()
    {
        (ChartFilePath, PackPath, LiveMaster, MusicMaster) = (chartFilePath, packPath, liveMaster, musicMaster);
        LiveMode = ELiveMode.TestLive;
        Options = new(Settings, Settings.IsMovieModeSaving, false) { IsEnableSkillCutin = false };
    }

    public EGameState GameState { get; set; }
    /// <summary>The start sequence has run: a context that comes with this set is a live to go on with.</summary>
    public bool IsReturned { get; set; }
    /// <summary>Seconds of the chart; negative before the music starts.</summary>
    public float ElapsedGameTime { get; set; }
    /// <summary>No damage before this chart time.</summary>
    public float LiveContinueDamageGuardTime { get; set; }
    public int[] NoteJudgeCounts { get; set; } = new int[Lanes];
    public int TotalNoteCount { get; set; }
    public decimal Score { get; set; }
    public int Combo
    {
        get => combo;
        set => MaxCombo = Math.Max(MaxCombo, combo = value);
    }
    public int MaxCombo { get; set; }
    public decimal HP { get; set; }
    public decimal MaxHP { get; set; }
    public int GP { get; set; }
    /// <summary>From Perfect to Miss.</summary>
    public int[] JudgeCount { get; set; } = new int[5];
    public int[] SkillPoints { get; set; } = new int[Lanes];
    public string ChartFilePath { get; set; } = "";
    public EDifficulty Difficulty { get; set; }
    public string PackPath { get; set; } = "";
    public LiveMaster LiveMaster { get; set; } = new();
    public MusicMaster MusicMaster { get; set; } = new();
    [Key("RhythmGameOption")]
    public PlayOptions Options { get; set; } = new();
    public ELiveMode LiveMode { get; set; }
    public int ContinueNum { get; set; }
    /// <summary>By lane; the supporter's card is the fourth.</summary>
    public UnitStructure[] PartyUnits { get; set; } = [];
    public OtherUserStructure? SupportMember { get; set; }
    public int[] SkillActivateCount { get; set; } = new int[Lanes];
    /// <summary>Notes that have passed since the lane's skill came into force.</summary>
    public int[] SkillPassingNoteCount { get; set; } = new int[Lanes];
    public bool[] IsSkillActivate { get; set; } = new bool[Lanes];
    public List<int> BadMilliSecList { get; set; } = [];
    public List<int> MissMilliSecList { get; set; } = [];
    public List<ResultRequestParameter.ActiveSkillDataDetail> ActiveSkillDataDetailList { get; set; } = [];
    public bool IsLastNoteJudged { get; set; }
    public int DiamondNum { get; set; }
    /// <summary>Costs and brings nothing: neither server nor file hears of it, and a live that was taken up stays as it was.</summary>
    [IgnoreMember] public bool IsTrial { get; set; }
    public EventResultParameter EventParameter { get; set; } = new();

    public bool IsFullCombo() => MaxCombo == TotalNoteCount;

    public bool IsFullExcellent() => IsFullCombo() && JudgeCount.AsSpan(1).IndexOfAnyExcept(0) < 0;
}
