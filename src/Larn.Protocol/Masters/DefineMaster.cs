/*
 * Holds one tuning value as text; DefineRules turns it into a number.
 */
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record DefineMaster : IMasterData
{
    [JsonPropertyName("define_id")]
    public int Id { get; init; }
    public string DefineValue { get; init; } = "";
}
