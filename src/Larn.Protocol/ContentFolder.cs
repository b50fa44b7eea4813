namespace Larn.Protocol;

/// <summary>Where the built content lies: <c>app</c> ships with the program, <c>host</c> is what the local server hands out.</summary>
public static class ContentFolder
{
    public static string App => Path.Combine(Root, "app");
    public static string Host => Path.Combine(Root, "host");

    private static readonly string Root = Find();

    /// <summary>Beside the published program, or in the checkout that the program was built in.</summary>
    private static string Find()
    {
        var published = Path.Combine(AppContext.BaseDirectory, "content");
        if (Directory.Exists(Path.Combine(published, "app"))) return published;
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var built = Path.Combine(folder.FullName, "artifacts", "content");
            if (Directory.Exists(built)) return built;
        }
        throw new DirectoryNotFoundException($"No built content beside {AppContext.BaseDirectory} or above it; build the solution first.");
    }
}
