/*
 * Pairs a title's name with title_id, the number that TitleStructure also carries.
 */
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record TitleMaster : IMasterData
{
    [JsonPropertyName("title_id")]
    public int Id { get; init; }
    public string TitleName { get; init; } = "";
}
