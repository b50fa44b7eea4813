/*
 * Describes one mix material as plain data, with its attribute, experience, price and possession
 * limit.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record MixMaterialMaster : IMasterData
{
    /// <summary>
    /// The snake-case policy would look for "id", so the file's longer key has to be named here.
    /// </summary>
    [JsonPropertyName("mix_material_id")]
    public int Id { get; init; }
    public string MixMaterialName { get; init; } = "";
    public EAttribute Attribute { get; init; }
    public int MaxPossession { get; init; }
    public int Exp { get; init; }
    public int Price { get; init; }
    public string Description { get; init; } = "";
}
