/*
 * Ties a reward image to cards by their unit ids; with no list in the JSON the array is empty, not
 * null.
 */
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record RewardImageMaster : IMasterData
{
    [JsonPropertyName("reward_image_id")]
    public int Id { get; init; }
    public string RewardImageName { get; init; } = "";
    public UnitDataDetail[] UnitData { get; init; } = [];
    public string Description { get; init; } = "";
}
