using Larn.Game.Net;

namespace Larn.Game.Ui.Dialogs;

/// <summary>A page of the web server in a dialog.</summary>
public class WebViewDialogContentBase : RichDialogContent
{
    private readonly WebViewController web = new();

    public WebViewDialogContentBase()
    {
        Size = new(880, 480);
        Add(web).Fill();
    }

    public void SetTitle(string title) => FindAbove<DialogViewControllerBase>()!.Title = title;

    /// <param name="path">On the web server.</param>
    public void ShowWebView(string path) => web.LoadUrl(NetworkConfiguration.WebViewServerHost + path);
}
