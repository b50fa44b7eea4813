/*
 * Holds a costume and the time in which it is in force.
 */
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record CostumeMaster : IMasterData
{
    [JsonPropertyName("costume_id")]
    public int Id { get; init; }
    public string CostumeName { get; init; } = "";
    public int ResourceId { get; init; }
    public int StartDate { get; init; }
    public int EndDate { get; init; }

    /// <summary>
    /// EndDate is the first second outside, so back-to-back periods don't overlap.
    /// </summary>
    public bool IsInForce(long now) => StartDate <= now && now < EndDate;
}
