namespace Larn.Game.Rhythm;

/// <summary>What became of a note, from best to worst; below 0 a touch that judged nothing.</summary>
public enum EJudgeRating
{
    /// <summary>A kind of input that the note doesn't take.</summary>
    InputFailed = -2,
    None = -1,
    Perfect,
    Great,
    Good,
    Bad,
    Miss,
    Count,
}
