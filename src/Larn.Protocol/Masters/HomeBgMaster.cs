using System.Text.Json.Serialization;

namespace Larn.Protocol.Masters;

public sealed record HomeBgMaster : IMasterData
{
    [JsonPropertyName("home_bg_id")]
    public int Id { get; init; }
    public string HomeBgName { get; init; } = "";
    public int ResourceId { get; init; }
    public int StartDate { get; init; }
    public int EndDate { get; init; }

    public bool IsInForce(long now) => StartDate <= now && now < EndDate;
}
