/*
 * Follows the words of a banner to a place in the game: the first word picks the destination, the
 * second may carry a number for it. Scene changes give back a finished task, while a dialog, the
 * news or a shop gives back its own, so the caller knows how long to wait.
 */
using Larn.Game.Core;
using Larn.Game.Events;
using Larn.Game.Home;
using Larn.Game.MusicSelect;
using Larn.Game.Shop.Boosts;
using Larn.Platform;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Banners;

/// <summary>Where banners lead inside the game.</summary>
internal static class BannerPlaces
{
    /// <returns>Ends when the banner may be tapped again.</returns>
    public static Task Open(string[] words)
    {
        // A second word that is missing or no number gives 1: "x@7" yields 7, "x@b" yields 1.
        var wanted = words.Length > 1 && int.TryParse(words[1], out var number) ? number : 1;
        switch (words[0])
        {
            case BannerValueGacha: SceneCatalogue.Open(ESceneType.Gacha, wanted); break;
            // Tested before the plain live case, which would take these words too.
            case BannerValueLive when words.Contains(BannerValueEvent): MusicSelectScene.OpenEvent(); break;
            case BannerValueLive: SceneCatalogue.Open(ESceneType.MusicSelect); break;
            case BannerValueEvent when CurrentEvent.GetNowEventMaster_Display() == null: return Dialogs.Tell("EventNoOpen");
            case BannerValueEvent: SceneCatalogue.Open(ESceneType.Event); break;
            case BannerValueNews: return OpenNews((EInformationTab)wanted);
            case BannerValueShop: return TopBar.BuyDiamonds();
            case BannerValueBoost: return BoostShop.Open();
            default: Log.Warn($"A banner leads to \"{words[0]}\", where there is nothing."); break;
        }
        return Task.CompletedTask;
    }

    private static Task OpenNews(EInformationTab tab)
    {
        // A number outside the enum would name no tab.
        if (!Enum.IsDefined(tab)) tab = EInformationTab.Information;
        return HomeScene.ShowNews(tab);
    }
}
