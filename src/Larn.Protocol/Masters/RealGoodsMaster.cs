/*
 * Describes one of the real goods by name, type and text, as plain data searched by real_goods_id.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record RealGoodsMaster : IMasterData
{
    [JsonPropertyName("real_goods_id")]
    public int Id { get; init; }
    public string RealGoodsName { get; init; } = "";
    public ERealGoodsType RealGoodsType { get; init; }
    public string Description { get; init; } = "";
}
