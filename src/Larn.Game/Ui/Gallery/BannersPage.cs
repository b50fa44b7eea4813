/*
 * Shows two banner carousels with made-up masters, one with the default movement and no arrows,
 * the other clamped at its ends. Both are placed in the page first and then filled by Initialize.
 */
using Larn.Game.Ui.Banners;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Gallery;

/// <summary>An endless row of banners as on the home screen, and one with ends.</summary>
internal sealed class BannersPage : Node
{
    public BannersPage()
    {
        var endless = new BannerCarousel { ArrowVisible = false };
        var bounded = new BannerCarousel { MovementType = ScrollEnds.Clamped };
        Content =
        [
            new Label("ひとりでにめくれる", Skin.OnPicture(22)).Around(76, 24),
            endless.At(76, 48),
            new Label("端で止まる", Skin.OnPicture(22)).Around(76, 360),
            bounded.At(76, 384),
        ];
        // Masters of different types share one row. Their ids count per type, as the event banner
        // and the first home banner are both 1, so an id alone doesn't tell banners apart.
        endless.Initialize(
        [
            new EventBannerMaster { Id = 1, BannerType = EBannerType.Internal, BannerValue = BannerValueEvent },
            new HomeBannerMaster { Id = 1, BannerType = EBannerType.Internal, BannerValue = "gacha@201@b", EndDate = 1_830_254_400 },
            new HomeBannerMaster { Id = 2, BannerType = EBannerType.Internal, BannerValue = BannerValueEvent },
            new HomeBannerMaster { Id = 3, BannerType = EBannerType.Webview, BannerValue = WebViewPathNews },
        ]);
        // The gacha banners carry nothing but an id; type and value keep their defaults.
        bounded.Initialize(
        [
            new ShopBannerMaster { Id = 1, BannerType = EBannerType.External, BannerValue = "https://example.org/" },
            new GachaTopBannerMaster { Id = 1 },
            new GachaTopBannerMaster { Id = 2 },
        ]);
    }
}
