/*
 * Keeps one path text under its path_id, so that other rows can refer to it by number.
 */
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record PathMaster : IMasterData
{
    [JsonPropertyName("path_id")]
    public int Id { get; init; }
    public string PathValue { get; init; } = "";
}
