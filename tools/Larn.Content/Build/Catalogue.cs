using System.Security.Cryptography;

namespace Larn.Content.Build;

/// <summary>The list of all bundles on the resource server: one a line, its name and a hash by which clients know a new version.</summary>
public static class Catalogue
{
    /// <summary>Folders of <c>host/resource</c> whose files are bundles.</summary>
    private static readonly string[] Folders = ["card", "girl", "event", "how_to_play", "icon"];

    public static void Write(string content)
    {
        var root = Path.Combine(content, "host", "resource");
        var bundles = Folders.Select(folder => Path.Combine(root, folder)).Where(Directory.Exists)
            .SelectMany(folder => Directory.GetFiles(folder, "*", SearchOption.AllDirectories)).Order(StringComparer.Ordinal).ToArray();
        var lines = bundles.AsParallel().AsOrdered()
            .Select(path =>
            {
                var hash = Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(path)));
                return $"{Path.GetRelativePath(root, path).Replace('\\', '/')} {hash[..16]}";
            });
        new StepOutput(content).Write("host/resource/bundles.txt", stream =>
        {
            using var writer = new StreamWriter(stream) { NewLine = "\n" };
            foreach (var line in lines) writer.WriteLine(line);
        });
    }
}
