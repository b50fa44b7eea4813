using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Charts;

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

    /// <summary>Begins later in the song, after the notes up to there. A hold is skipped with its end.</summary>
    public static void Skip(PlayContext context, NoteModel[][] notes, float seconds)
    {
        context.ElapsedGameTime = seconds;
        for (var lane = 0; lane < notes.Length; lane++)
        {
            var passed = Array.FindLastIndex(notes[lane], note => note.JustTimeSec < seconds) + 1;
            if (passed > 0 && notes[lane][passed - 1].GimmickType == ENoteGimmickType.Hold) passed++;
            context.NoteJudgeCounts[lane] = passed;
        }
    }
}
