using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

/// <summary>A banner that leads somewhere; each place that shows some has a table of its own.</summary>
public abstract record BannerMaster : IBannerMaster
{
    [JsonPropertyName("banner_id")]
    public int Id { get; init; }
    public EBannerType BannerType { get; init; }
    public string BannerValue { get; init; } = "";
    public int StartDate { get; init; }
    public int EndDate { get; init; }
    public int Priority { get; init; }
}

public sealed record HomeBannerMaster : BannerMaster;

public sealed record ShopBannerMaster : BannerMaster;

public sealed record EventTopBannerMaster : BannerMaster;

public sealed record EventBannerMaster : BannerMaster
{
    public int ResourceSubId { get; init; }
}
