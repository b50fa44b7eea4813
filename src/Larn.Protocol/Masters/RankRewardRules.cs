using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public static class RankRewardRules
{
    /// <summary>What a rank brings the first time that it is reached.</summary>
    public static IEnumerable<RankRewardMaster.RankDataDetail> RewardsOf(this MasterData<RankRewardMaster> rewards,
        EDifficulty difficulty, ERankType type, ELiveRank rank) =>
        rewards.Search((int)difficulty)?.RankTypeData.FirstOrDefault(row => row.RankType == type)?.RankData
            .Where(row => row.RankId == rank && row.DataNum > 0) ?? [];
}
