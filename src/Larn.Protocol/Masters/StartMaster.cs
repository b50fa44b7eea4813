/*
 * Lists the goods of a new player as parcels; without goods_data the list is empty.
 */
using System.Text.Json.Serialization;
using Larn.Protocol.Goods;

namespace Larn.Protocol.Masters;

/// <summary>What a new player has.</summary>
public sealed record StartMaster : IMasterData
{
    [JsonPropertyName("start_id")]
    public int Id { get; init; }
    public Parcel[] GoodsData { get; init; } = [];
}
