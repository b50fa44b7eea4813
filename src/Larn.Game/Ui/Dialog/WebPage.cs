using System.Net.NetworkInformation;
using Larn.Platform;

namespace Larn.Game.Ui.Dialog;

/// <summary>A page of the game's web server in a dialog.</summary>
public sealed class WebPage : DialogContent
{
    private WebPage(string path, string title) : base("WebViewDialog")
    {
        var web = new WebView();
        Size = new(880, 480);
        Title = title;
        Add(web).Fill();
        web.LoadUrl(Servers.Web + path);
    }

    /// <summary>There is no network at all; a server on this machine needs none.</summary>
    internal static bool IsOffline => !NetworkInterface.GetIsNetworkAvailable() && !new Uri(Servers.Web).IsLoopback;

    /// <summary>Opens a page, or tells that there is no connection. Ends when the player has closed it.</summary>
    /// <param name="path">On the web server, such as those that the game's definitions name.</param>
    public static Task Open(string path, string title) => IsOffline ? Dialogs.Tell("SignalError") : Dialogs.Show(new WebPage(path, title));

    /// <summary>Sends the player to the system's browser, but asks first.</summary>
    public static async void Visit(string address)
    {
        if (await Dialogs.Ask("OutsideWarning")) Stage.Current.Browser.Open(address);
    }
}
