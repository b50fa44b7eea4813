using Larn.Game.Core;
using Larn.Game.Events;
using Larn.Game.Gacha;
using Larn.Game.Title;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialogs;
using Larn.Platform;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Banners;

/// <summary>Where banners lead inside the game.</summary>
internal static class BannerPlaces
{
    private static SceneManager Scenes => SceneManager.Instance;

    /// <returns>Ends when the banner may be tapped again.</returns>
    public static Observable<Unit> Open(string[] words)
    {
        var wanted = words.Length > 1 && int.TryParse(words[1], out var number) ? number : 1;
        switch (words[0])
        {
            case BannerValueGacha: Scenes.ChangeScene(ESceneType.Gacha, new GachaSceneContext { GachaId = wanted }); break;
            case BannerValueLive: Scenes.ChangeScene(ESceneType.MusicSelect); break;
            case BannerValueEvent: OpenEvent(); break;
            case BannerValueNews: return OpenNews((EInformationTab)wanted);
            case BannerValueShop when TopUIPresenter.Instance.ShowProductList is { } sell: return sell();
            case BannerValueBoost: return OutGameDialogUtility.ShowBoostList().Where(static isHeld => !isHeld).Select(static _ =>
            {
                Scenes.ChangeScene(ESceneType.Home);
                return Unit.Default;
            });
            default: Log.Warn($"A banner leads to \"{words[0]}\", where there is nothing."); break;
        }
        return Observable.Empty<Unit>();
    }

    private static void OpenEvent()
    {
        if (EventMasterController.GetNowEventMaster_Display() is { } master)
        {
            Scenes.ChangeScene(ESceneType.Event, new EventSceneContext(master, null));
            return;
        }
        var message = TextDialogBuilder.Create("EventNoOpen");
        message.IsShowCloseButton = false;
        GlobalMenuController.Instance.Add(message);
    }

    private static Observable<Unit> OpenNews(EInformationTab tab)
    {
        if (!Enum.IsDefined(tab)) tab = EInformationTab.Information;
        if (Scenes.CurrentSceneType != ESceneType.Home)
        {
            Scenes.ChangeScene(ESceneType.Home, new HomeSceneContext { IsShowInformation = true, InformationTabType = tab });
            return Observable.Empty<Unit>();
        }
        WebViewUtility.ShowPage($"{WebViewPathNews}?category={(int)tab}", "お知らせ");
        // Once is enough: the home screen has a button of its own for the news.
        return Observable.Never<Unit>();
    }
}
