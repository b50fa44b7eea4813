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

    /// <summary>The hours of the day for which it is made; both 0 for all of them.</summary>
    public int FromHour { get; init; }
    public int UntilHour { get; init; }

    public bool IsInForce(long now) => StartDate <= now && now < EndDate && DayHours.Contain(FromHour, UntilHour, now);
}
