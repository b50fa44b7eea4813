/*
 * Holds a center effect: whom it targets, under which terms, and its HP and GP values.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record CenterEffectMaster : IMasterData
{
    /// <summary>
    /// Without this name the naming policy would look for the key id.
    /// </summary>
    [JsonPropertyName("center_effect_id")]
    public int Id { get; init; }
    public TargetAttributeDataDetail[] TargetAttributeData { get; init; } = [];
    public TargetLineageDataDetail[] TargetLineageData { get; init; } = [];
    public ECenterEffectWorkTerms WorkTerms { get; init; }
    public int WorkValue { get; init; }
    public int Hp { get; init; }
    public int Gp { get; init; }
    public string Description { get; init; } = "";
}
