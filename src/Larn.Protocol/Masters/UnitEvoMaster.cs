/*
 * Tells what a card's evolution takes, a price and numbers of materials, and which card it leads
 * to.
 */
using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record UnitEvoMaster : IMasterData
{
    /// <summary>
    /// The card before the evolution is the key, so each card has at most one evolution in the
    /// table.
    /// </summary>
    [JsonPropertyName("unit_id")]
    public int Id { get; init; }
    public int EvoUnitId { get; init; }
    public int Price { get; init; }
    public EvoMaterialDataDetail[] EvoMaterialData { get; init; } = [];

    public sealed record EvoMaterialDataDetail
    {
        public int EvoMaterialId { get; init; }
        public int EvoMaterialNum { get; init; }
    }
}
