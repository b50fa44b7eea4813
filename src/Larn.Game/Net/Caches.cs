using System.Security.Cryptography;
using System.Text;
using Larn.Platform.Files;

namespace Larn.Game.Net;

/// <summary>
/// Downloaded files. Each is named by a hash, so that no name from outside becomes a path, and expires at its time of last change.
/// </summary>
public sealed class Caches
{
    private const string Unfinished = ".new";

    private readonly string folder;

    public Caches(string folder)
    {
        // One spelling of each path, whatever separators it came with.
        this.folder = Path.GetFullPath(folder);
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.EnumerateFiles(folder, "*" + Unfinished)) SafeFile.Discard(file);
    }

    public static string GetKey(string name) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(name)));

    public string? GetPath(string name, bool ignoreExpire)
    {
        var file = new FileInfo(PathOf(name));
        return file.Exists && (ignoreExpire || file.LastWriteTimeUtc >= DateTime.UtcNow) ? file.FullName : null;
    }

    /// <summary>Bytes of all that has arrived.</summary>
    public long Measure() => new DirectoryInfo(folder).EnumerateFiles()
        .Where(static file => !file.Name.EndsWith(Unfinished, StringComparison.Ordinal)).Sum(static file => file.Length);

    /// <summary>The file is there only once it is whole.</summary>
    public async Task<string> Add(string name, TimeSpan lifetime, Func<Stream, Task> write)
    {
        var path = PathOf(name);
        var unfinished = $"{path}.{Guid.NewGuid():N}{Unfinished}";
        try
        {
            await using (var file = new FileStream(unfinished, FileMode.CreateNew, FileAccess.Write))
            {
                await write(file);
                file.Flush(flushToDisk: true);
            }
            File.SetLastWriteTimeUtc(unfinished, DateTime.UtcNow + lifetime);
            Replacement.Move(unfinished, path);
            return path;
        }
        finally
        {
            SafeFile.Discard(unfinished);
        }
    }

    private string PathOf(string name) => Path.Combine(folder, GetKey(name));
}
