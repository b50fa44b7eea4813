using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;

namespace Larn.Game.Rhythm;

/// <summary>
/// One play of a song: what it is made of and how it stands. Everything that changes in a play is here and only here,
/// so that an interrupted play can be kept and taken up again.
/// </summary>
public class RhythmGameDataContext
{
    public string ChartFilePath { get; set; } = "";
    public EDifficulty Difficulty { get; set; }
    public ELiveMode LiveMode { get; set; }
    public LiveMaster LiveMaster { get; set; } = new();
    public RhythmGameOption RhythmGameOption { get; set; } = new();

    /// <summary>The card of each lane; the fourth is the supporter's.</summary>
    public UnitStructure?[]? PartyUnits { get; set; }
    public int GP { get; set; } = 35000;
    public decimal MaxHP { get; set; } = 1700;

    public EGameState GameState { get; set; }

    /// <summary>Seconds of the chart; below 0 before the music.</summary>
    public float ElapsedGameTime { get; set; }

    /// <summary>Until then damage is ignored.</summary>
    public float LiveContinueDamageGuardTime { get; set; } = -1000;
    public int TotalNoteCount { get; set; }

    /// <summary>Of each lane, the next note to appear and the next to judge.</summary>
    public int[] NoteCreateCounts { get; set; } = new int[RhythmGameDefines.MaxLane];
    public int[] NoteJudgeCounts { get; set; } = new int[RhythmGameDefines.MaxLane];

    public decimal HP { get; set; } = 1700;
    public decimal Score { get; set; }
    public int MaxCombo { get; set; }
    public int[] JudgeCount { get; set; } = new int[(int)EJudgeRating.Count];
    public List<int> BadMilliSecList { get; set; } = [];
    public List<int> MissMilliSecList { get; set; } = [];
    public bool IsLastNoteJudged { get; set; }

    /// <summary>Of each lane's skill: points in its gauge, how often it fired, whether it is in force and for how many notes.</summary>
    public int[] SkillPoints { get; set; } = new int[RhythmGameDefines.MaxLane];
    public int[] SkillActivateCount { get; set; } = new int[RhythmGameDefines.MaxLane];
    public bool[] IsSkillActivate { get; set; } = new bool[RhythmGameDefines.MaxLane];
    public int[] SkillPassingNoteCount { get; set; } = new int[RhythmGameDefines.MaxLane];
    public List<FinishLiveRequest.ActiveSkillDataDetail> ActiveSkillDataDetailList { get; set; } = [];

    public int Combo
    {
        get;
        set
        {
            field = value;
            MaxCombo = Math.Max(MaxCombo, value);
        }
    }

    public bool IsFullCombo => MaxCombo == TotalNoteCount;
    public bool IsFullExcellent => IsFullCombo && JudgeCount.AsSpan((int)EJudgeRating.Great).IndexOfAnyExcept(0) < 0;

    /// <summary>Back to the start of a play; party, options and the highest combo stay.</summary>
    public void Clear()
    {
        ElapsedGameTime = 0;
        Score = 0;
        Combo = 0;
        IsLastNoteJudged = false;
        foreach (var counters in (int[][])[NoteCreateCounts, NoteJudgeCounts, JudgeCount, SkillPoints, SkillActivateCount, SkillPassingNoteCount])
            Array.Clear(counters);
        Array.Clear(IsSkillActivate);
        BadMilliSecList.Clear();
        MissMilliSecList.Clear();
        ActiveSkillDataDetailList.Clear();
    }
}
