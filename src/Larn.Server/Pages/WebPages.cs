using System.Text;

namespace Larn.Server.Pages;

/// <summary>The pages that the game shows inside its dialogs, in the few tags that its page view knows.</summary>
internal static class WebPages
{
    private const string Folder = "Pages/Texts";

    private static readonly string[] Names =
        ["legal", "transaction", "settlement", "help", "faq", "license", "privacy", "contact", "about", "update"];

    public static void Map(WebApplication web)
    {
        foreach (var name in Names) web.MapGet($"/webview/{name}/", () => Page(name));
        web.MapGet("/webview/news/", (int? category) => Page(category switch { 2 => "news-update", 3 => "news-faults", _ => "news" }));
        web.MapGet("/webview/event/detail.php", () => Page("event"));
    }

    private static IResult Page(string name) =>
        Results.Text(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, Folder, name + ".html")), "text/html", Encoding.UTF8);
}
