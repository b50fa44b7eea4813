/*
 * Holds a campaign with its kind, its value and the time in which it runs.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record CampaignMaster : IMasterData
{
    [JsonPropertyName("campaign_id")]
    public int Id { get; init; }
    public string CampaignName { get; init; } = "";
    public ECampaignType CampaignType { get; init; }
    public float CampaignValue { get; init; }
    public int LiveId { get; init; }
    public int StageId { get; init; }
    public int StartDate { get; init; }
    public int EndDate { get; init; }
    public string Description { get; init; } = "";

    /// <summary>
    /// The start counts and the end doesn't: from 100 to 200 it holds at 100 and no longer at 200.
    /// </summary>
    public bool IsInForce(long now) => StartDate <= now && now < EndDate;
}
