using System.Text.Json.Serialization;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

/// <summary>A sheet of rewards, one a day. A normal one begins again at its end; one in sequence is given once.</summary>
public sealed record LoginBonusMaster : IMasterData
{
    [JsonPropertyName("login_bonus_id")]
    public int Id { get; init; }
    public string LoginBonusName { get; init; } = "";
    public ELoginBonusType LoginBonusType { get; init; }
    public int StartDate { get; init; }
    public int EndDate { get; init; }
    public int Priority { get; init; }
    public int ResourceSubId { get; init; }
    public Parcel[] RewardData { get; init; } = [];

    public bool IsInForce(long now) => StartDate <= now && now < EndDate;
}
