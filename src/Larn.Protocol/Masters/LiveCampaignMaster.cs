/*
 * Describes a campaign that changes lives for a while. IsInForce looks at the dates alone and
 * Covers at the live alone, so both have to be asked, as LiveCampaignRules.For does.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record LiveCampaignMaster : IMasterData
{
    [JsonPropertyName("campaign_id")]
    public int Id { get; init; }
    public string CampaignName { get; init; } = "";
    public ELiveCampaignType CampaignType { get; init; }
    public int CampaignValue { get; init; }
    /// <summary>
    /// These four are read only while LiveId is 0, and only a value of exactly 1 takes the
    /// attribute in; the stage does not matter then.
    /// </summary>
    public int AttributeNone { get; init; }
    public int AttributeSun { get; init; }
    public int AttributeStar { get; init; }
    public int AttributeMoon { get; init; }
    public int LiveId { get; init; }
    /// <summary>
    /// Read only when LiveId is set: 0 takes in all stages of that live, so LiveId 7 with StageId 2
    /// covers stage 2 of live 7 and nothing else.
    /// </summary>
    public int StageId { get; init; }
    public int StartDate { get; init; }
    public int EndDate { get; init; }
    public string Description { get; init; } = "";

    public bool IsInForce(long now) => StartDate <= now && now < EndDate;

    /// <summary>A live of its own, one stage of it, or every live of some attributes.</summary>
    public bool Covers(LiveMaster live, int stageId) => LiveId == 0
        ? live.Attribute switch
        {
            EAttribute.None => AttributeNone,
            EAttribute.Sun => AttributeSun,
            EAttribute.Star => AttributeStar,
            EAttribute.Moon => AttributeMoon,
            _ => 0,
        } == 1
        : LiveId == live.Id && (StageId == 0 || StageId == stageId);
}
