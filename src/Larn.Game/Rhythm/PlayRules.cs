namespace Larn.Game.Rhythm;

public static class PlayRules
{
    public const int MaxLane = 6;
    public const int MaxScore = 99999999;
    public const int MaxComboCount = 9999;
    public const int ShowComboCount = 2;

    /// <summary>The worst rating that keeps a combo going by itself.</summary>
    public const EJudgeRating MinEnableComboJudge = EJudgeRating.Great;

    /// <summary>Seconds from the horizon to the target at note speed 1.</summary>
    public const float NoteMoveSec = 4;
    public const float MinNoteSpeed = 1;
    public const float MaxNoteSpeed = 10;

    /// <summary>The part of its way that a hidden note stays unseen.</summary>
    public const float SuddenTimingRate = 0.55f;

    /// <summary>When a curving note leaves the lane it came down in.</summary>
    public const float CurveTimingRate = 0.55f;
    public const float ExtensionAngleOfFlickToJudge = 45;

    /// <summary>A flick moves farther than this between two events of its finger.</summary>
    public const float ThresholdOfFlickToJudge = 4;
    public const float LiveContinueDamageGuardSecond = 3;

    /// <summary>Of a note on the horizon.</summary>
    public const float NoteDefaultScale = 0.15f;

    // Easy forgives: whoever finds the lanes late in their first song still hears it to its end.
    private static readonly int[] BadDamage = [5, 29, 30, 30, 40];
    private static readonly int[] MissDamage = [10, 49, 50, 50, 60];

    /// <summary>HP that a Bad or a Miss costs before skills.</summary>
    public static int GetDamage(EJudgeRating rating, EDifficulty difficulty) => rating switch
    {
        EJudgeRating.Bad => BadDamage[(int)difficulty],
        EJudgeRating.Miss => MissDamage[(int)difficulty],
        _ => 0,
    };
}
