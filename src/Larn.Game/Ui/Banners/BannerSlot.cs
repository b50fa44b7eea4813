/*
 * Shows the picture of one banner and acts on a tap. SetBannerData stores the banner, clears the
 * slot and starts Load, which awaits the download and hands the result to SetImage; a tap runs
 * Open, which chooses by the banner's type where to go. The slot can get another banner while a
 * download runs, so data decides whether a picture that arrives is still wanted.
 */
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using R3;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Banners;

/// <summary>One slot of the carousel: the picture of the banner that it was given last, and what a tap on it does.</summary>
public sealed class BannerSlot : Pressable
{
    private readonly Func<EResourceType, int, Task<Picture>> download;
    private readonly Image view = new();
    private readonly BannerBalloon balloon = new();
    private readonly BusyDots missing = new() { Active = false };
    private BannerData? data;

    public BannerSlot(Func<EResourceType, int, Task<Picture>> download)
    {
        this.download = download;
        Content = [view.Fill(), balloon.Around(18, 54), missing];
        Clicked = Open;
        Own(Disposable.Create(() => SetImage(null)));
    }

    public void SetBannerData(BannerData banner)
    {
        balloon.Text = BannerBalloon.TextOf(banner);
        // The same banner again keeps its picture, or the download under way.
        if (banner == data) return;
        data = banner;
        Interactive = true;
        missing.Active = false;
        SetImage(null);
        Load(banner);
    }

    private async void Load(BannerData banner)
    {
        Picture? picture = null;
        // A failed download leaves the picture null, which shows the dots below instead of ending
        // in an exception.
        try { picture = await download(banner.BannerMasterType, banner.PictureId); }
        catch (Exception error) { Log.Info($"A banner has no picture: {error.Message}"); }
        // If B was set while A was loading, A's picture finds B in data and is dropped; nobody
        // else holds it, so its image is freed here.
        if (banner != data || IsDestroyed)
        {
            picture?.Image.Dispose();
            return;
        }
        missing.Active = picture == null;
        SetImage(picture);
    }

    private void SetImage(Picture? picture)
    {
        // The slot owns its picture, so the old image goes before the new one takes its place.
        view.Picture?.Image.Dispose();
        view.Picture = picture;
        if (picture == null) return;
        view.Alpha = 0;
        view.FadeTo(1, Skin.InSeconds);
    }

    private void Open()
    {
        if (data is not { Words: var words }) return;
        switch (data.Master.BannerType)
        {
            case EBannerType.Webview: _ = WebPage.Open(words[0], ""); break;
            case EBannerType.Internal: DeafenWhile(BannerPlaces.Open(words)); break;
            case EBannerType.External: WebPage.Visit(words[0]); break;
        }
    }

    /// <summary>What was opened may have ended already: then the slot hears again at once.</summary>
    private async void DeafenWhile(Task opened)
    {
        Interactive = false;
        // Runs on failure as well, so that the slot doesn't stay deaf.
        try { await opened; }
        finally { Interactive = true; }
    }

    protected override void ShowPress(float depth, SKColor shade) => view.Tint = shade;
}
