/*
 * Describes a live with its music, pictures and movies, and each of its stages with cost, gains
 * and the goals for its ranks. A stage turns a score, a combo or a number of clears into a rank by
 * counting the goals reached, and GoalsOf hands out the goals themselves. LiveCampaignRules takes
 * the attribute and a stage's LP cost from here.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record LiveMaster : IMasterData
{
    [JsonPropertyName("live_id")]
    public int Id { get; init; }
    public string LiveName { get; init; } = "";
    public string LiveNameKana { get; init; } = "";
    public int DispOrder { get; init; }
    public int MusicId { get; init; }
    /// <summary>
    /// LiveCampaignMaster.Covers compares it for campaigns that name no live.
    /// </summary>
    public EAttribute Attribute { get; init; }
    public ELiveCategory LiveCategory { get; init; }
    public int ScheduleGroupId { get; init; }
    public int Unconditional { get; init; }
    public int JacketId { get; init; }
    public int HighBgId { get; init; }
    public int StaticBgId { get; init; }
    public int PreviewId { get; init; }
    public StageDataDetail[] StageData { get; init; } = [];
    public FocusMovieDataDetail[] FocusMovieData { get; init; } = [];
    public OtherMovieDataDetail[] OtherMovieData { get; init; } = [];

    public sealed record StageDataDetail
    {
        public int StageId { get; init; }
        public EDifficulty Difficulty { get; init; }
        public int Level { get; init; }
        /// <summary>
        /// The cost before campaigns; LiveCampaignRules.LpFor gives what is really taken.
        /// </summary>
        public int DecLp { get; init; }
        public int PlayerExp { get; init; }
        public int Gold { get; init; }
        public int Medal { get; init; }
        /// <summary>
        /// Needs one row for each of C, B, A and S in all three arrays, since the number of rows
        /// reached is itself the rank; a missing or additional row would shift the result.
        /// </summary>
        public RankDetail[] ScoreRank { get; init; } = [];
        public RankDetail[] ComboRank { get; init; } = [];
        public RankDetail[] ClearRank { get; init; } = [];

        /// <summary>
        /// With goals of 100, 200, 300 and 400, a score of 250 reaches two rows and gives the rank
        /// numbered 2, B; one of 99 gives the rank numbered 0. So ELiveRank has to number C to S
        /// from 1 to 4.
        /// </summary>
        public ELiveRank ScoreRankOf(int score) => RankOf(ScoreRank, score);
        public ELiveRank ComboRankOf(int combo) => RankOf(ComboRank, combo);
        public ELiveRank ClearRankOf(int clears) => RankOf(ClearRank, clears);

        /// <summary>Those of C, B, A and S.</summary>
        public RankDetail[] GoalsOf(ERankType type) => type switch
        {
            ERankType.Score => ScoreRank,
            ERankType.Combo => ComboRank,
            _ => ClearRank,
        };

        /// <summary>The rows are those of C, B, A and S.</summary>
        private static ELiveRank RankOf(RankDetail[] rows, int value) => (ELiveRank)rows.Count(row => row.RankValue <= value);
    }

    public sealed record RankDetail
    {
        /// <summary>
        /// Not read when a rank is worked out: that follows from the count of rows, not from this
        /// value.
        /// </summary>
        public ELiveRank RankId { get; init; }
        public string RankName { get; init; } = "";
        /// <summary>
        /// The least value that reaches the rank; meeting it exactly is enough.
        /// </summary>
        public int RankValue { get; init; }
    }

    public sealed record FocusMovieDataDetail
    {
        public int FocusMovieId { get; init; }
    }

    public sealed record OtherMovieDataDetail
    {
        public int OtherMovieId { get; init; }
    }
}
