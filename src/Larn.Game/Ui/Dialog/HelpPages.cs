using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Title;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Dialog;

/// <summary>Help pages. The player can close them once the last has come into view.</summary>
public sealed class HelpPages : DialogContent
{
    private const float PageWidth = 800, PageHeight = 450;

    private bool isRead;

    public HelpPages(IReadOnlyList<Picture> pages) : base("Tutorial_InformationDialog")
    {
        Priority = EPriority.First;
        CanClose = false;
        Size = new(PageWidth, PageHeight + 102);
        var place = new Label("", Skin.Strong.In(Skin.Mist));
        var carousel = new PictureCarousel(PageWidth, PageHeight) { MovementType = ScrollEnds.Clamped, AutoScrollSecond = 0 };
        var button = new Button(Texts["Next"])
        {
            Clicked = () =>
            {
                if (isRead) Answer(EAnswer.None);
                else carousel.GoToNextPage();
            },
        };
        carousel.Turned += page =>
        {
            place.Text = $"{page + 1}/{pages.Count}";
            isRead |= page == pages.Count - 1;
            if (isRead) button.Text = Texts["Close"];
            if (ActiveInTree) CanClose = isRead;
        };
        Content = [carousel.At(0, 0), place.At(4, PageHeight + 38, 80, 64), button.At((PageWidth - 280) / 2, PageHeight + 38, 280, 64)];
        carousel.SetPictures(pages);
    }

    /// <summary>The way back leads past what was read; a cross would only stand beside the button.</summary>
    protected internal override void OnShow() => CanClose = isRead;

    /// <summary>
    /// Explains a part of the game to a player who comes there for the first time. Ends when that is done, or at once when
    /// there is nothing to explain; help that can't be had is offered again next time.
    /// </summary>
    public static async Task Explain(EHelpPages kind)
    {
        if (Memory.Of<HelpMemory>().Seen.Contains((int)kind)) return;
        try
        {
            var pages = await Pictures.GetHelp(kind).Blocking();
            if (kind != EHelpPages.InGameTutorial) Remember(kind);
            await Dialogs.Show(new HelpPages(pages.SpriteList));
        }
        catch (Exception error)
        {
            Log.Warn($"There is no help for {kind}: {error.Message}");
            if (kind == EHelpPages.InGameTutorial) await LeaveForTitle();
        }
    }

    private static void Remember(EHelpPages kind)
    {
        Memory.Of<HelpMemory>().Seen.Add((int)kind);
        Memory.Save();
    }

    /// <summary>Nobody should play their first live without knowing how.</summary>
    private static async Task LeaveForTitle()
    {
        await Dialogs.Tell("DownloadMissTitle");
        TitleScene.Open();
    }
}
