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

    // From Normal to Ultra.
    private static readonly int[] BadDamage = [29, 30, 30, 40], MissDamage = [49, 50, 50, 60];

    // Easy counts in parts of all HP: clumsy hands hear any song there to its end, and idle ones none, whatever their team.
    // A strong one never loses more than on Normal.
    private const decimal EasyBad = 0.003m, EasyMiss = 0.01m;

    /// <summary>HP that a Bad or a Miss costs before skills.</summary>
    public static decimal GetDamage(EJudgeRating rating, EDifficulty difficulty, decimal maxHp) => (rating, difficulty) switch
    {
        (EJudgeRating.Bad, EDifficulty.Easy) => Math.Min(maxHp * EasyBad, BadDamage[0]),
        (EJudgeRating.Miss, EDifficulty.Easy) => Math.Min(maxHp * EasyMiss, MissDamage[0]),
        (EJudgeRating.Bad, _) => BadDamage[difficulty - EDifficulty.Normal],
        (EJudgeRating.Miss, _) => MissDamage[difficulty - EDifficulty.Normal],
        _ => 0,
    };
}
