using System.Text;

namespace Larn.Server.Pages;

/// <summary>The pages that the game shows inside its dialogs, in the few tags that its page view knows.</summary>
internal static class WebPages
{
    private const string Folder = "Pages/Texts";

    private static readonly string[] Names =
        ["legal", "transaction", "settlement", "help", "faq", "license", "privacy", "contact", "about", "update"];

    /// <param name="isCommon">Where the players' data lies, and whether it can move, decides which of some lines hold.</param>
    public static void Map(WebApplication web, bool isCommon)
    {
        foreach (var name in Names) web.MapGet($"/webview/{name}/", () => Page(name));
        web.MapGet("/webview/news/", (int? category) => Page(category switch { 2 => "news-update", 3 => "news-faults", _ => "news" }));
        web.MapGet("/webview/event/detail.php", (string? about) => Page(about == "Request" ? "event-votes" : "event"));

        IResult Page(string name) => Results.Text(string.Join('\n', Lines(name + ".html").Where(Holds)), "text/html", Encoding.UTF8);

        bool Holds(string line) => !line.StartsWith(isCommon ? "<!--local-->" : "<!--common-->", StringComparison.Ordinal);
    }

    public static string[] Lines(string file) => File.ReadAllLines(Path.Combine(AppContext.BaseDirectory, Folder, file));
}
