/*
 * Shows the picture of one banner and acts on a tap. SetBannerData stores the banner, clears the
 * old picture and subscribes to a download that ends in SetImage. A tap runs OnUpedBanner, which
 * chooses by the banner's type between a web page, a place in the game and the browser dialog. The
 * slot is reused, so picture and subscription follow the banner in data.
 */
using Larn.Game.Ui.Dialogs;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using R3;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Banners;

/// <summary>One slot of the carousel: the picture of the banner that it was given last, and what a tap on it does.</summary>
public sealed class BannerPresenter : Pressable
{
    private readonly Func<EResourceType, int, Observable<Picture>> download;
    private readonly Image view = new();
    private readonly BannerBalloon balloon = new();
    private readonly BusyDots missing = new() { Active = false };
    /// <summary>
    /// Taking a new subscription disposes the one before, so a late picture of an earlier banner
    /// can't land here.
    /// </summary>
    private readonly SerialDisposable running = new();
    private BannerData? data;

    public BannerPresenter(Func<EResourceType, int, Observable<Picture>> download)
    {
        this.download = download;
        Content = [view.Fill(), balloon.Around(18, 54), missing];
        Clicked = OnUpedBanner;
        Own(running);
        Own(Disposable.Create(() => SetImage(null)));
    }

    public void SetBannerData(BannerData banner)
    {
        // Set before the comparison, so the text is renewed even when the same banner comes again.
        balloon.Text = BannerBalloon.TextOf(banner);
        if (banner == data) return;
        data = banner;
        // The banner before may have left the slot deaf.
        Interactive = true;
        missing.Active = false;
        SetImage(null);
        running.Disposable = download(banner.BannerMasterType, banner.Master.Id).Subscribe(SetImage, end => missing.Active = end.IsFailure);
    }

    private void SetImage(Picture? picture)
    {
        // The slot owns its picture, so the old image is freed before the reference to it is lost.
        view.Picture?.Image.Dispose();
        view.Picture = picture;
        if (picture == null) return;
        view.Alpha = 0;
        view.FadeTo(1, Skin.InSeconds);
    }

    private void OnUpedBanner()
    {
        if (data is not { Words: var words }) return;
        switch (data.Master.BannerType)
        {
            case EBannerType.Webview: WebViewUtility.ShowPage(words[0], ""); break;
            case EBannerType.Internal: DeafenWhile(BannerPlaces.Open(words)); break;
            case EBannerType.External: BrowseUtility.ShowCheckBrowserDialog(() => Stage.Browser.Open(words[0])); break;
        }
    }

    /// <summary>What was opened may have ended already: then the slot hears again at once.</summary>
    private void DeafenWhile(Observable<Unit> opened)
    {
        Interactive = false;
        opened.Subscribe(static _ => { }, _ => Interactive = true).AddTo(this);
    }

    protected override void ShowPress(float depth, SKColor shade) => view.Tint = shade;
}
