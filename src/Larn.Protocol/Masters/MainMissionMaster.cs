/*
 * Describes a main mission, whose type and parameter MissionRules reads to find how often its deed
 * has to be done.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record MainMissionMaster : IMissionMaster
{
    [JsonPropertyName("main_mission_id")]
    public int Id { get; init; }
    public string MainMissionName { get; init; } = "";
    public int Level { get; init; }
    public EMissionType MissionType { get; init; }
    public string MissionParam { get; init; } = "";
    public int ScenarioId { get; init; }
    /// <summary>
    /// Holds lives to unlock instead of goods, which is why the record is an IMissionMaster but not
    /// an IRewardedMission.
    /// </summary>
    public UnlockDataDetail[] RewardData { get; init; } = [];

    public sealed record UnlockDataDetail
    {
        public int UnlockLiveId { get; init; }
    }
}
