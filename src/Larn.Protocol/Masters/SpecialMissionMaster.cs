/*
 * Describes a mission with its own dates, an optional event, a condition and rewards. Through
 * IRewardedMission it can be handled together with weekly missions.
 */
using System.Text.Json.Serialization;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record SpecialMissionMaster : IRewardedMission
{
    [JsonPropertyName("special_mission_id")]
    public int Id { get; init; }
    public string SpecialMissionName { get; init; } = "";

    /// <summary>The event that it comes and goes with; 0 for none.</summary>
    public int EventId { get; init; }
    public int StartDate { get; init; }
    public int EndDate { get; init; }
    public EMissionType MissionType { get; init; }
    public string MissionParam { get; init; } = "";
    public Parcel[] RewardData { get; init; } = [];

    /// <summary>
    /// Being explicit, it isn't a public property, so the JSON serializer passes over it and the
    /// files only have special_mission_name.
    /// </summary>
    string IRewardedMission.Name => SpecialMissionName;
}
