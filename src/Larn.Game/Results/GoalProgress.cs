using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>The goals of one kind on a stage after a live.</summary>
/// <param name="Best">What counts for them: the best score or combo, or the number of clears.</param>
/// <param name="New">Those reached for the first time, from the lowest.</param>
public sealed record GoalProgress(ERankType Type, int Best, ELiveRank[] New)
{
    public static GoalProgress Of(ERankType type, FinishLiveResponse answer)
    {
        var (best, ranks) = type switch
        {
            ERankType.Score => (answer.highscore, answer.score_rank),
            ERankType.Combo => (answer.max_combo, answer.combo_rank),
            _ => (answer.clear_num, answer.clear_rank),
        };
        return new(type, best, [.. ranks.Where(static rank => rank.first).Select(static rank => (ELiveRank)rank.rank_id).Order()]);
    }

    /// <summary>Reached before this live. The clear that comes up to a goal is the one that reaches it.</summary>
    public bool WasReached(LiveMaster.RankDetail goal) =>
        !New.Contains(goal.RankId) && (Type == ERankType.Clear ? goal.RankValue < Best : goal.RankValue <= Best);
}
