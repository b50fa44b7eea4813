using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Lives;

/// <summary>The ranks of a stage by score, combo and number of clears. The first time on a stage each brings its rewards.</summary>
internal sealed class StageGoals(Player player, LiveMaster.StageDataDetail stage)
{
    /// <summary>Every rank up to the one of this play.</summary>
    /// <param name="best">The best rank before.</param>
    public FinishLiveResponse.RankDetail[] Reach(ERankType type, int best, ELiveRank reached) =>
    [
        .. from rank in Enumerable.Range(1, (int)reached)
           let isFirst = rank > best
           select new FinishLiveResponse.RankDetail(rank, isFirst, isFirst ? Reward(type, rank) : []),
    ];

    private Protocol.Requests.RewardDataDetail[] Reward(ERankType type, int rank)
    {
        var goals = player.Tables.Of<RankRewardMaster>().RewardsOf(stage.Difficulty, type, (ELiveRank)rank);
        return player.Goods.PresentAll(goals.Select(static goal => new Parcel(goal.DataType, goal.DataId, goal.DataNum)), "RankReward");
    }
}
