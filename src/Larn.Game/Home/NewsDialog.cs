/*
 * Shows web pages of news under a row of tabs. Open is the way in, as the constructor is private:
 * offline it shows a message in place of the dialog. Both the first page and each chosen tab go
 * through Load, which puts the tab's number into the address.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Home;

/// <summary>The news of the game on three pages.</summary>
internal sealed class NewsDialog : DialogContent
{
    private const float PageWidth = 880, TabsWidth = 560;

    /// <summary>
    /// The order here is that of the tabs on screen, and Chosen gives back an index into it.
    /// </summary>
    private static readonly (EInformationTab Tab, string Text)[] Pages =
        [(EInformationTab.Information, "NewsInformation"), (EInformationTab.Update, "NewsUpdate"), (EInformationTab.Defeat, "NewsDefeat")];

    private readonly WebView web = new();

    private NewsDialog(EInformationTab tab) : base("InformationDialog")
    {
        Size = new(PageWidth, 480);
        var tabs = new Tabs(Pages.Select(static page => Texts[page.Text])) { Selected = Array.FindIndex(Pages, page => page.Tab == tab) };
        Content = [tabs.At((PageWidth - TabsWidth) / 2, 0, TabsWidth, 48), web.Fill(top: 48 + Skin.Gap)];
        // This is added after Selected has been set, so the first page is asked for by the Load
        // below.
        tabs.Chosen += index => Load(Pages[index].Tab);
        Load(tab);
    }

    /// <summary>Ends when the player has closed them, or has read that there is no connection.</summary>
    public static Task Open(EInformationTab tab) => WebPage.IsOffline ? Dialogs.Tell("SignalError") : Dialogs.Show(new NewsDialog(tab));

    private void Load(EInformationTab tab) => web.LoadUrl($"{Servers.Web}{WebViewPathNews}?category={(int)tab}");
}
