using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

/// <summary>A player of our invention, who lends a card when few real ones are there.</summary>
public sealed record CompanionMaster : IMasterData
{
    [JsonPropertyName("companion_id")]
    public int Id { get; init; }
    public string Nickname { get; init; } = "";
    public string Introduction { get; init; } = "";
}
