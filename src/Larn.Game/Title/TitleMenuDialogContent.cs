/*
 * Fills a menu with five buttons in two columns: version, user id, inquiry, website and clearing
 * of stored data. The constructor lays them out once. Tell and AskToClear put their dialogs into
 * the GlobalMenuController, while Visit asks before it opens the browser. Only a yes to AskToClear
 * leads to Clear, which empties the cache, resets the versions and reports the end.
 */
using Larn.Game.Core.Resources;
using Larn.Game.Data;
using Larn.Game.Data.Player;
using Larn.Game.Net;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialogs;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Title;

/// <summary>Help for players who can't get into the game, or want to know whose game this is.</summary>
public sealed class TitleMenuDialogContent : RichDialogContent
{
    private const float EntryWidth = 232, EntryHeight = 64;

    private static LarnPlayData Play => LarnPlayData.Instance;

    public TitleMenuDialogContent()
    {
        (Icon Icon, string Text, Action Open)[] entries =
        [
            (Icon.Star, "バージョン", static () => Tell("VersionNews", "Version", ClientVersion.Text)),
            (Icon.Card, "ユーザーID", static () => Tell("VersionID", "Id", Play.NetworkData.PublicUserId is { Length: > 0 } id ? id : "データが存在しません")),
            (Icon.News, "お問い合わせ", static () => Visit(InquiryUrl())),
            (Icon.Home, "公式サイト", static () => Visit(NetworkConfiguration.WebViewServerHost + WebViewPathOfficial)),
            (Icon.Gear, "データの消去", AskToClear),
        ];
        // Must come before the loop, since the last button takes its width from Width.
        Size = new(2 * EntryWidth + Skin.Gap, 3 * EntryHeight + 2 * Skin.Gap);
        for (var i = 0; i < entries.Length; i++)
        {
            var (icon, text, open) = entries[i];
            // Entry 4, the last of five, has an even index and so no neighbour; it spans both
            // columns. With a sixth entry each would have the normal width.
            var width = i % 2 == 0 && i == entries.Length - 1 ? Width : EntryWidth;
            Add(new Button(text, ButtonKind.Secondary, icon) { Clicked = open }).At(i % 2 * (EntryWidth + Skin.Gap), i / 2 * (EntryHeight + Skin.Gap), width, EntryHeight);
        }
    }

    /// <summary>Tells the helpers who asks, as far as that is known.</summary>
    internal static string InquiryUrl()
    {
        (string Key, string Value)[] about =
            [("user_id", Play.NetworkData.PublicUserId), ("user_name", Play.UserData.SavingUserData.UserName), ("application_version", ClientVersion.Text)];
        // A part without a value is left out whole, so a player without an id sends no empty
        // user_id. Escaping keeps signs such as & in a name from ending the value early.
        var known = about.Where(static part => part.Value != "").Select(static part => $"{part.Key}={Uri.EscapeDataString(part.Value)}");
        return $"{NetworkConfiguration.WebViewServerHost}{WebViewPathInquiry}?{string.Join('&', known)}";
    }

    /// <summary>
    /// The address is opened only from the callback, so nothing leaves the game before the dialog
    /// calls it.
    /// </summary>
    private static void Visit(string address) => BrowseUtility.ShowCheckBrowserDialog(() => Stage.Browser.Open(address));

    private static void Tell(string textId, string tag, string value)
    {
        var dialog = TextDialogBuilder.Create(textId);
        (dialog.BodyTextReplacer, dialog.IsShowCloseButton) = (new TextReplacer().Add(tag, value), false);
        GlobalMenuController.Instance.Add(dialog);
    }

    private static void AskToClear()
    {
        var dialog = TextDialogBuilder.Create("CacheClear", buttonSet: EButtonSet.YesNo);
        dialog.IsShowCloseButton = false;
        // Adding the dialog doesn't wait for an answer, so the work hangs on the yes button; any
        // other way out leaves the data as they are.
        dialog.CreateEvent = static view => view.OnClickYesAsObservable.Subscribe(static _ => Clear());
        GlobalMenuController.Instance.Add(dialog);
    }

    /// <summary>All that the server hands out again.</summary>
    private static void Clear()
    {
        LarnSaveData.DeleteAllCache();
        // With version 0 stored, the login's comparison with the server's version differs for any
        // other number and leads to the download. SaveOptionalData below has to follow this line
        // to keep it.
        Play.UserData.SavingUserData.MasterListVersion = 0;
        LarnNetworkManager.Instance.SetInitializeMasterVersion(0);
        LarnSaveData.SaveOptionalData();
        // Clears the record of resource versions in memory, then saves it, so that the stored one
        // doesn't still list files that are gone.
        Play.ResourceVersionData.Clear();
        LarnSaveData.SaveResourceVersionData();
        LarnResourceManager.Instance.UnloadGroup(eResGroup.Common);
        OutGameDialogUtility.ShowYesOnlyDialog("CacheClearEnd");
    }
}
