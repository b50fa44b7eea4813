using Larn.Protocol.Masters;

namespace Larn.Game.Results;

/// <summary>The way of the experience within one level.</summary>
/// <param name="Level">The one that it leads to.</param>
/// <param name="From">What was missing to it at first.</param>
/// <param name="To">And in the end; 0 when it was reached.</param>
/// <param name="Span">From the level before; 0 when there is no further level.</param>
public sealed record LevelStep(int Level, int From, int To, int Span)
{
    public bool IsLevelUp => To == 0 && Span > 0;

    /// <summary>How far the way is gone when so much is still missing.</summary>
    public float AmountAt(float missing) => Span == 0 ? 0 : 1 - missing / Span;

    /// <summary>One for each level gained, and one for the way that is left.</summary>
    /// <param name="exp">All that the player had before.</param>
    public static List<LevelStep> Of(MasterData<PlayerLevelMaster> levels, int cap, int level, int exp, int gain)
    {
        var steps = new List<LevelStep>();
        while (true)
        {
            if (level + 1 > cap || levels.Search(level + 1) is not { } next)
            {
                steps.Add(new(level, 0, 0, 0));
                return steps;
            }
            var missing = next.CumulativeExp - exp;
            steps.Add(new(next.Level, missing, Math.Max(0, missing - gain), next.Exp));
            if (gain < missing) return steps;
            (level, exp, gain) = (next.Level, next.CumulativeExp, gain - missing);
        }
    }
}
