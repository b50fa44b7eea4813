using Larn.Game.Ui.Lists;
using Larn.Platform.Drawing;
using Larn.Protocol.Masters;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Banners;

/// <summary>What is new and worth a tap. Without a banner it hides.</summary>
public class BannerCarousel() : Carousel<BannerSlot>(UsualWidth, UsualHeight)
{
    public const float UsualWidth = 496, UsualHeight = 240;

    private IReadOnlyList<BannerData> banners = [];

    /// <summary>Where the pictures come from, by their kind and the banner's id.</summary>
    public Func<EResourceType, int, Task<Picture>> Load { get; init; } = static (kind, id) => Downloads.GetPicture(kind, id);

    public void Initialize(IEnumerable<IBannerMaster> masters) => Initialize(masters.Select(static master => new BannerData(master)));

    /// <summary>Shows those whose time it is: those of events first, then by priority.</summary>
    public void Initialize(IEnumerable<BannerData> all)
    {
        var now = Clock.Now;
        banners = [.. all.Where(banner => banner.IsShown(now))
            .OrderByDescending(static banner => banner.BannerMasterType)
            .ThenBy(static banner => banner.Master.Priority).ThenBy(static banner => banner.Master.Id)
            // An event has a picture of its own and needs no second way in.
            .DistinctBy(static banner => banner.Words[0] == BannerValueEvent ? "" : $"{banner.BannerMasterType} {banner.Master.Id}")];
        Active = banners.Count > 0;
        Show(banners.Count);
    }

    protected override BannerSlot CreatePage() => new(Load);
    protected override void FillPage(BannerSlot page, int index) => page.SetBannerData(banners[index]);
}
