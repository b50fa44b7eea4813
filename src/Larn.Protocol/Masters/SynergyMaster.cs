/*
 * Describes one synergy: its condition, the girls it lists and its effects. SynergyRules.EarnedBy
 * does the judging.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record SynergyMaster : IMasterData
{
    [JsonPropertyName("synergy_id")]
    public int Id { get; init; }
    public string SynergyName { get; init; } = "";
    public ESynergyWorkTerms WorkTerms { get; init; }
    /// <summary>
    /// The count to reach: with the terms Free and a value of 3, three different listed girls must
    /// be among the deck's first members.
    /// </summary>
    public int WorkValue { get; init; }
    public GirlDataDetail[] GirlData { get; init; } = [];
    public string Description { get; init; } = "";
    public ProcDataDetail[] ProcData { get; init; } = [];
}
