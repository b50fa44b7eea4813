using System.Net.NetworkInformation;
using Larn.Game.Net;

namespace Larn.Game.Ui.Dialogs;

public static class WebViewUtility
{
    /// <summary>There is no network at all; a server on this machine needs none.</summary>
    public static bool IsDisableNetwork() => !NetworkInterface.GetIsNetworkAvailable() && !new Uri(NetworkConfiguration.WebViewServerHost).IsLoopback;

    /// <summary>Opens a page in a dialog, or tells that there is no connection.</summary>
    /// <param name="path">On the web server, such as those that the game's definitions name.</param>
    public static void ShowPage(string path, string title)
    {
        if (IsDisableNetwork())
        {
            ShowSignalError();
            return;
        }
        var content = new WebViewDialogContentBase();
        var builder = RichDialogBuilder.Create("WebViewDialog");
        (builder.TitleText, builder.ContentObject) = (title, content);
        builder.CreateEvent += _ => content.ShowWebView(path);
        GlobalMenuController.Instance.Add(builder);
    }

    public static void ShowSignalError(Action? ok = null) => OutGameDialogUtility.ShowYesOnlyDialog("SignalError", ok);
}
