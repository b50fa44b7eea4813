/*
 * Describes a weekly mission by its condition and rewards; unlike SpecialMissionMaster it has no
 * dates or event.
 */
using System.Text.Json.Serialization;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record WeeklyMissionMaster : IRewardedMission
{
    [JsonPropertyName("weekly_mission_id")]
    public int Id { get; init; }
    public string WeeklyMissionName { get; init; } = "";
    public EMissionType MissionType { get; init; }
    public string MissionParam { get; init; } = "";
    public Parcel[] RewardData { get; init; } = [];

    /// <summary>
    /// Lets shared mission code read the name, while the JSON key stays weekly_mission_name.
    /// </summary>
    string IRewardedMission.Name => WeeklyMissionName;
}
