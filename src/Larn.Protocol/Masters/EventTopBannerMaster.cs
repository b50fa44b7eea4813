/*
 * Describes a banner with its span, its priority and what a tap does; BannerRules picks those
 * shown at a moment and sorts them by Priority, then by Id.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record EventTopBannerMaster : IBannerMaster
{
    [JsonPropertyName("banner_id")]
    public int Id { get; init; }
    public EBannerType BannerType { get; init; }
    public string BannerValue { get; init; } = "";
    public int StartDate { get; init; }
    public int EndDate { get; init; }
    public int Priority { get; init; }
}
