/*
 * Holds the spans in which a type of gacha is marked, and IsShown includes the end itself, one
 * moment longer than GachaMaster.IsOpen does with equal dates.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record GachaNewMaster : IMasterData
{
    [JsonPropertyName("id")]
    public int Id { get; init; }
    public EGachaType GachaType { get; init; }
    public int StartDate { get; init; }
    public int EndDate { get; init; }

    public bool IsShown(long now) => StartDate <= now && now <= EndDate;
}
