using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Protocol.Masters;

public interface IBannerMaster : IMasterData
{
    int StartDate { get; }
    int EndDate { get; }
    int Priority { get; }

    /// <summary>What a tap does; some banners are only looked at.</summary>
    EBannerType BannerType => default;
    string BannerValue => "";
}

public static class BannerRules
{
    /// <summary>A date of 0 leaves that side open.</summary>
    public static bool IsShown(this IBannerMaster banner, long now)
        => banner.StartDate <= now && (banner.EndDate == 0 || now < banner.EndDate);

    public static IEnumerable<T> ShownAt<T>(this IEnumerable<T> banners, long now) where T : IBannerMaster
        => banners.Where(banner => banner.IsShown(now)).OrderBy(banner => banner.Priority).ThenBy(banner => banner.Id);
}
