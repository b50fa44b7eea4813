/*
 * Describes missions that are reached in steps, each star with a value and rewards of its own. The
 * goals are plain numbers here, not a MissionParam text, so MissionRules does not apply to these
 * rows.
 */
using System.Text.Json.Serialization;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record GeneralMissionMaster : IMasterData
{
    [JsonPropertyName("general_mission_id")]
    public int Id { get; init; }
    public string GeneralMissionName { get; init; } = "";
    /// <summary>
    /// Refers to another mission by its id; nothing here checks that such a row exists.
    /// </summary>
    public int ParentGeneralMissionId { get; init; }
    public EMissionTerms MissionTerms { get; init; }
    public StarDataDetail[] StarData { get; init; } = [];

    public sealed record StarDataDetail
    {
        public int Star { get; init; }
        public int MissionValue { get; init; }
        public Parcel[] RewardData { get; init; } = [];
    }
}
