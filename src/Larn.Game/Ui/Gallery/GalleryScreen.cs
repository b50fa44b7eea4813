/*
 * Sets the dialogs panel and the tab strip at the left and the chosen tab's page at the right, and
 * keeps the app's bars in step with that page.
 */
using Larn.Game.Title;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Kit;
using Larn.Platform;

namespace Larn.Game.Ui.Gallery;

/// <summary>The dialogs beside a page of other widgets.</summary>
internal sealed class GalleryScreen : Screen
{
    private readonly Header header = new("ウィジェット", TitleScene.Open);
    private readonly TabPages tabs;
    private readonly Node bars;

    public GalleryScreen(Action goDeeper)
    {
        // Kept in a field as well as in the tabs, so that ShowLogic can find its tab and ShowBars
        // can ask whether it is the open page.
        bars = new BarsPage(goDeeper);
        tabs = new(
            ("部品", new ControlsPage()), ("リスト", new ListsPage()), ("カード", new CardsPage()),
            ("編成", new LargeCardsPage()), ("バー", bars), ("バナー", new BannersPage()));
        Content =
        [
            header,
            new DialogsPanel().At(24, 88, 568, 476),
            tabs.At(24, 580, 568, 48),
            .. tabs.TabContentsPairs.Select(static pair => pair.contentBody!.At(608, 24, 648, 672)),
        ];
        tabs.Chosen += _ => ShowBars();
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        // Whoever comes by the bar finds it again.
        if (BottomBar.Active) tabs.OnClickEvent(tabs.TabContentsPairs.Single(pair => pair.contentBody == bars));
        // Needed even after the tab click above, which is skipped while the bottom bar is
        // inactive.
        ShowBars();
    }

    private void ShowBars()
    {
        // The header gives way to the top bar on the bars page, and comes back on the others.
        header.Active = !bars.Active;
        if (bars.Active) BottomBar.Show();
        else BottomBar.Hide();
        if (bars.Active) TopBar.ShowUI(StatusBar.EStatusBarKind.StatusUI);
        else TopBar.Hide();
    }
}
