/*
 * Ties a reward movie and its type to cards by their unit ids, in the same shape as
 * RewardImageMaster but with a type added.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record RewardMovieMaster : IMasterData
{
    [JsonPropertyName("reward_movie_id")]
    public int Id { get; init; }
    public string RewardMovieName { get; init; } = "";
    public ERewardMovieType MovieType { get; init; }
    public UnitDataDetail[] UnitData { get; init; } = [];
    public string Description { get; init; } = "";
}
