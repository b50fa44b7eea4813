/*
 * Pairs a popup's name with popup_id, the number that Search takes.
 */
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record PopupMaster : IMasterData
{
    [JsonPropertyName("popup_id")]
    public int Id { get; init; }
    public string PopupName { get; init; } = "";
}
