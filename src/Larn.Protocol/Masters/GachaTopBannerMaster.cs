/*
 * Describes a banner by scene, span and priority; it sets no BannerType or BannerValue, so
 * IBannerMaster's defaults answer for both.
 */
using System.Text.Json.Serialization;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public sealed record GachaTopBannerMaster : IBannerMaster
{
    [JsonPropertyName("banner_id")]
    public int Id { get; init; }
    public EGachaDisplayScene GachaDisplayScene { get; init; }
    public int StartDate { get; init; }
    public int EndDate { get; init; }
    public int Priority { get; init; }
}
