/*
 * Holds a daily mission with its condition and rewards.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record DailyMissionMaster : IMissionMaster
{
    [JsonPropertyName("daily_mission_id")]
    public int Id { get; init; }
    public string DailyMissionName { get; init; } = "";
    public EMissionType MissionType { get; init; }
    /// <summary>
    /// Kept as text, so whoever reads it must parse it to suit the mission type.
    /// </summary>
    public string MissionParam { get; init; } = "";
    public RewardDataDetail[] RewardData { get; init; } = [];
}
