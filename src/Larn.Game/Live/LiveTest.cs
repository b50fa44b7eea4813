using Larn.Game.Rhythm;

namespace Larn.Game.Live;

/// <summary>Switches for whoever tries out charts. What is played with them doesn't count.</summary>
public static class LiveTest
{
    /// <summary>Lives play themselves.</summary>
    public static bool IsAutoPlay { get; set; }

    /// <summary>What the game makes of every note that it plays itself.</summary>
    public static EJudgeRating AutoJudgeRating { get; set; } = EJudgeRating.Perfect;

    /// <summary>The part of the song that is skipped.</summary>
    public static float SeekRate { get; set; }

    public static bool IsOn => IsAutoPlay || SeekRate > 0;
}
