/*
 * Shows two banner rows one above the other, filled with sample masters of several kinds and
 * target types. Both get their pictures through Read, which turns a resource kind and an id into a
 * PNG in the content folder, so each banner shown needs a file of that name.
 */
using Larn.Game.Ui.Banners;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using Larn.Protocol;
using Larn.Protocol.Masters;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui;

/// <summary>The gallery's banners: an endless row as on the home screen, and one with ends. Their pictures come straight from the built content.</summary>
internal sealed class GalleryBanners : Node
{
    public GalleryBanners()
    {
        var endless = new BannerListPresenter { Pictures = Read, ArrowVisible = false };
        // Differs from the row above in its clamped ends, and leaves the arrows at their default.
        var bounded = new BannerListPresenter { Pictures = Read, MovementType = ScrollEnds.Clamped };
        Content =
        [
            new Label("ひとりでにめくれる", Skin.OnPicture(22)).Around(76, 24),
            endless.At(76, 48),
            new Label("端で止まる", Skin.OnPicture(22)).Around(76, 360),
            bounded.At(76, 384),
        ];
        endless.Initialize(
        [
            new EventBannerMaster { Id = 1, BannerType = EBannerType.Internal, BannerValue = BannerValueEvent },
            new HomeBannerMaster { Id = 1, BannerType = EBannerType.Internal, BannerValue = "gacha@201@b", EndDate = 1_830_254_400 },
            new HomeBannerMaster { Id = 2, BannerType = EBannerType.Internal, BannerValue = BannerValueEvent },
            new HomeBannerMaster { Id = 3, BannerType = EBannerType.Webview, BannerValue = WebViewPathNews },
        ]);
        // The last two entries carry only an id; their type and value stay at the defaults.
        bounded.Initialize(
        [
            new ShopBannerMaster { Id = 1, BannerType = EBannerType.External, BannerValue = "https://example.org/" },
            new GachaTopBannerMaster { Id = 1 },
            new GachaTopBannerMaster { Id = 2 },
        ]);
    }

    /// <summary>
    /// The file is read and decoded in background work, which keeps both off the caller; a missing
    /// file makes that work throw.
    /// </summary>
    private static Observable<Picture> Read(EResourceType kind, int id) => Kept.Of(() => Stage.Current.InBackground(() =>
    {
        // Kind and id make the file name: HomeBanner with id 2 reads home_2.png. Kinds not named
        // here fall to gacha_top.
        var name = kind switch { EResourceType.HomeBanner => "home", EResourceType.EventBanner => "event", EResourceType.ShopBanner => "shop", _ => "gacha_top" };
        return Picture.Decode(File.ReadAllBytes(Path.Combine(ContentFolder.Host, "resource", "banner", $"{name}_{id}.png")));
    }));
}
