using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Data.Player;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Ui.Dialogs;

/// <summary>Help pages. The player can close them once the last has come into view.</summary>
public sealed class HowToPlayDialogPresenter : RichDialogContent
{
    private const float PageWidth = 800, PageHeight = 450;

    private HowToPlayDialogPresenter(IReadOnlyList<Picture> pages)
    {
        Size = new(PageWidth, PageHeight + 102);
        var place = new Label("", Skin.Strong.In(Skin.Mist));
        var carousel = new PictureCarousel(PageWidth, PageHeight) { MovementType = ScrollEnds.Clamped, AutoScrollSecond = 0 };
        var isRead = false;
        var button = new Button("次へ")
        {
            Clicked = () =>
            {
                if (isRead) GlobalMenuController.Instance.PopDialog();
                else carousel.GoToNextPage();
            },
        };
        carousel.Turned += page =>
        {
            place.Text = $"{page + 1}/{pages.Count}";
            isRead |= page == pages.Count - 1;
            if (isRead) button.Text = "閉じる";
        };
        Content = [carousel.At(0, 0), place.At(4, PageHeight + 38, 80, 64), button.At((PageWidth - 280) / 2, PageHeight + 38, 280, 64)];
        carousel.SetPictures(pages);
    }

    private static SavingUserData Saved => LarnPlayData.Instance.UserData.SavingUserData;

    /// <summary>
    /// Explains a part of the game to a player who comes there for the first time. Ends when that is done, or at once when
    /// there is nothing to explain; help that can't be had is offered again next time.
    /// </summary>
    public static Observable<Unit> CreateHowToPlayDialog(eHowToPlayAssetBundle type) => Kept.Of(async () =>
    {
        if (Saved.TransFirstInfo.Contains((int)type)) return Unit.Default;
        try
        {
            var pages = await LarnResourceManager.Instance.LoadHowToPlayAssetBundle(type, eResGroup.Common).ShowLoading().GuardAllInput().FirstAsync();
            if (type != eHowToPlayAssetBundle.InGameTutorial) Remember(type);
            return await Show(pages).FirstAsync();
        }
        catch (Exception error)
        {
            Log.Warn($"There is no help for {type}: {error.Message}");
            return type == eHowToPlayAssetBundle.InGameTutorial ? await LeaveForTitle().FirstAsync() : Unit.Default;
        }
    });

    /// <summary>Ends when the player has closed the pages.</summary>
    public static Observable<Unit> Show(Atlas pages)
    {
        var closed = new Kept<Unit>();
        var builder = RichDialogBuilder.Create("Tutorial_InformationDialog", GlobalMenuController.EPriority.First);
        (builder.ContentObject, builder.IsShowCloseButton) = (new HowToPlayDialogPresenter(pages.SpriteList), false);
        builder.CreateEvent = dialog => dialog.OnHidedEveryTimesAsObservable.Subscribe(_ => closed.Set(Unit.Default));
        GlobalMenuController.Instance.Add(builder);
        return closed;
    }

    private static void Remember(eHowToPlayAssetBundle type)
    {
        Saved.TransFirstInfo.Add((int)type);
        LarnSaveData.SaveOptionalData();
    }

    /// <summary>Nobody should play their first live without knowing how.</summary>
    private static Kept<Unit> LeaveForTitle()
    {
        var answered = new Kept<Unit>();
        OutGameDialogUtility.ShowYesOnlyDialog("DownloadMissTitle", () =>
        {
            SceneManager.Instance.ChangeScene(ESceneType.Title);
            answered.Set(Unit.Default);
        });
        return answered;
    }
}
