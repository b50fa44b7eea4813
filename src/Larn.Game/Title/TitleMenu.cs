/*
 * Fills the title's menu with two columns of buttons for version, id, inquiry, website, account
 * move and clearing of stored data. The move is there only while AccountMove offers it, so Update
 * compares that with what was last drawn and rebuilds all the buttons on a change. Clearing asks
 * first, then drops what was downloaded and resets the table versions.
 */
using Larn.Game.Core.Resources;
using Larn.Game.Data;
using Larn.Game.Data.Records;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Title;

/// <summary>Help for players who can't get into the game, or want to know whose game this is.</summary>
public sealed class TitleMenu : DialogContent
{
    private const float EntryWidth = 232, EntryHeight = 64;

    /// <summary>
    /// What the buttons on show were built for. ShowEntries sets it on each build, so Update
    /// rebuilds once per change and not every frame.
    /// </summary>
    private bool offersMove;

    public TitleMenu() : base("TitleMenuDialog")
    {
        // Room for three rows of two, which the six entries with the move just fill. It is set
        // before ShowEntries, which reads Width.
        Size = new(2 * EntryWidth + Skin.Gap, 3 * EntryHeight + 2 * Skin.Gap);
        ShowEntries();
    }

    /// <summary>The server may tell only now what it offers.</summary>
    protected override void Update()
    {
        if (offersMove != AccountMove.IsOffered) ShowEntries();
    }

    private void ShowEntries()
    {
        // The old buttons go first, or a rebuild would lay new ones over them.
        DestroyChildren();
        offersMove = AccountMove.IsOffered;
        (Icon Icon, string Text, Action Open)[] entries =
        [
            (Icon.Star, "TitleMenuVersion", static () => Tell("VersionNews", "Version", ClientVersion.Text)),
            (Icon.Card, "TitleMenuId", static () => Tell("VersionID", "Id", Account.PublicUserId is { Length: > 0 } id ? id : Texts["NoAccount"])),
            (Icon.News, "TitleMenuInquiry", static () => WebPage.Visit(InquiryUrl())),
            (Icon.Home, "TitleMenuSite", static () => WebPage.Visit(Servers.Web + WebViewPathOfficial)),
            .. offersMove ? ((Icon, string, Action)[])[(Icon.Arrow, "TitleMenuMove", AskToTakeOver)] : [],
            (Icon.Gear, "TitleMenuClear", AskToClear),
        ];
        for (var i = 0; i < entries.Length; i++)
        {
            var (icon, text, open) = entries[i];
            // A last entry alone in its row takes the full width: of five, entry 4 does; of six,
            // none.
            var width = i % 2 == 0 && i == entries.Length - 1 ? Width : EntryWidth;
            Add(new Button(Texts[text], ButtonKind.Secondary, icon) { Clicked = open })
                .At(i % 2 * (EntryWidth + Skin.Gap), i / 2 * (EntryHeight + Skin.Gap), width, EntryHeight);
        }
    }

    /// <summary>Tells the helpers who asks, as far as that is known.</summary>
    internal static string InquiryUrl()
    {
        (string Key, string Value)[] about =
            [("user_id", Account.PublicUserId), ("user_name", Memory.Of<ProfileMemory>().Name), ("application_version", ClientVersion.Text)];
        // Empty values are dropped along with their keys, and the rest are escaped so that a name
        // such as "A&B" becomes A%26B and can't split the query.
        var known = about.Where(static part => part.Value != "").Select(static part => $"{part.Key}={Uri.EscapeDataString(part.Value)}");
        return $"{Servers.Web}{WebViewPathInquiry}?{string.Join('&', known)}";
    }

    private static void Tell(string textId, string tag, string value) => _ = Dialogs.Tell(textId, new TextReplacer().Add(tag, value));

    private static async void AskToTakeOver()
    {
        if (await Dialogs.Ask("TakeOverExecuteConfirm")) await Dialogs.Show(TakeOverDialog.Bring());
    }

    /// <summary>All that the server hands out again.</summary>
    private static async void AskToClear()
    {
        if (!await Dialogs.Ask("CacheClear", spends: true)) return;
        Downloads.Clear();
        // Version 0 makes the tables count as not up to date. Memory.Save below keeps that beyond
        // the end of the program.
        Memory.Of<TableMemory>().ListVersion = 0;
        Network.SetInitializeMasterVersion(0);
        Memory.Save();
        Pictures.UnloadGroup(EResourceGroup.Common);
        await Dialogs.Tell("CacheClearEnd");
    }
}
