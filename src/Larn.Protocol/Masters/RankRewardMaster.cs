/*
 * Lists the rewards of one difficulty, nested by rank type and then by rank.
 * RankRewardRules.RewardsOf walks down these levels in that order.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record RankRewardMaster : IMasterData
{
    /// <summary>
    /// Comes from the JSON but isn't the search key: MasterData sees the interface's Id below, so
    /// of two rows with one difficulty only the first is kept.
    /// </summary>
    [JsonPropertyName("id")]
    public int Id { get; init; }
    public EDifficulty Difficulty { get; init; }
    public RankTypeDataDetail[] RankTypeData { get; init; } = [];

    /// <summary>The table is searched by difficulty.</summary>
    int IMasterData.Id => (int)Difficulty;

    public sealed record RankTypeDataDetail
    {
        public ERankType RankType { get; init; }
        public RankDataDetail[] RankData { get; init; } = [];
    }

    public sealed record RankDataDetail
    {
        public ELiveRank RankId { get; init; }
        public EDataType DataType { get; init; }
        public int DataId { get; init; }
        /// <summary>
        /// RewardsOf leaves out rows where this is 0 or less.
        /// </summary>
        public int DataNum { get; init; }
    }
}
