using System.Net.NetworkInformation;
using Larn.Game.Data;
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
        if (await Dialogs.Ask("OutsideWarning")) await Leave(address);
    }

    /// <summary>Opens the system's browser. Where there is none, the player gets the address to copy or type.</summary>
    /// <param name="typed">Leads there too, and is easier to type.</param>
    internal static async Task Leave(string address, string? typed = null)
    {
        if (Stage.Current.Browser.Open(address)) return;
        typed ??= address;
        if (await Dialogs.Ask("NoBrowser", new TextReplacer().Add("Address", typed))) Stage.Current.TextInput.WriteClipboard(typed);
    }
}
