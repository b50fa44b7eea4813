/*
 * Describes an exceed material by name, price and text, as a plain row without rules of its own.
 */
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record ExceedMaterialMaster : IMasterData
{
    [JsonPropertyName("exceed_material_id")]
    public int Id { get; init; }
    public string ExceedMaterialName { get; init; } = "";
    public int Price { get; init; }
    public string Description { get; init; } = "";
}
