/*
 * Loads pages from a local test server into a WebView and follows a link in them. The link to try
 * travels in the query of the first address, and Page writes it back as the href, so one handler
 * serves all cases. Replies arrive in real time and not by the game's clock, so the tests wait
 * with Until, which runs frames until a condition holds.
 */
using System.Diagnostics;
using System.Text;
using Larn.Game.Tests.Net;
using Larn.Game.Ui.Dialog;
using Larn.Platform.Views;

namespace Larn.Game.Tests.Ui.Dialog;

public sealed class WebViewTests : IDisposable
{
    private readonly TestGame stage = new();
    private readonly TestServer server = new() { Answer = static (path, _, _) => Task.FromResult(Page(path)) };
    private readonly WebView web;

    public WebViewTests()
    {
        // The view needs the planes of the game, which the field initializer has made by now.
        web = Planes.Scene.Add(new WebView { Size = new(600, 400) });
    }

    public void Dispose()
    {
        stage.Dispose();
        server.Dispose();
    }

    /// <summary>Pages of one server follow each other; what leads elsewhere is asked about, and what is no page does nothing.</summary>
    [Theory]
    [InlineData("/b", "second")]
    [InlineData("https://example.org/", "ask")]
    [InlineData("file:///etc/passwd", "first")]
    [InlineData("javascript:x()", "first")]
    [InlineData("/missing", "ページを読み込めませんでした")]
    public void LinksLeadWhereTheyMay(string link, string expected)
    {
        web.LoadUrl($"{server.Address}/a?{link}");
        Until(() => Shows("first"));
        // The label only carries the text; its parent is the node to tap.
        stage.Tap(web.All<Label>().Single(static label => label.Text == "link").Parent!);
        Until(() => expected == "ask" ? Dialogs.IsOpen : Shows(expected));
        // Also checks the other cases: a link that stays on the server or does nothing must not
        // ask.
        Assert.Equal(expected == "ask", Dialogs.IsOpen);
    }

    private bool Shows(string text) => web.All<Label>().Any(label => label.Text == text);

    private static byte[]? Page(string path)
    {
        // The prefix "/a?" has three characters, so "/a?/b" yields a link to "/b". An unknown path
        // gives null, from which the view makes its error text.
        var html = path.StartsWith("/a?", StringComparison.Ordinal) ? $"<p>first</p><a href='{path[3..]}'>link</a>" : path == "/b" ? "second" : null;
        return html == null ? null : TestServer.Reply(Encoding.UTF8.GetBytes(html));
    }

    private void Until(Func<bool> isSo)
    {
        var begun = Stopwatch.GetTimestamp();
        while (!isSo())
        {
            // Measured in real time, because a reply that never comes would otherwise keep the
            // loop going for ever.
            if (Stopwatch.GetElapsedTime(begun).TotalSeconds > 30) throw new TimeoutException("It never came to this.");
            stage.Frames(1);
            Thread.Yield();
        }
    }
}
