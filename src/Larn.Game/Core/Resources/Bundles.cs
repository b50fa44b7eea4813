using System.IO.Compression;
using System.Security.Cryptography;
using Larn.Game.Net;
using Larn.Platform;
using Larn.Platform.Drawing;

namespace Larn.Game.Core.Resources;

/// <summary>
/// Pictures that the resource server hands out in bundles: zip archives, read in memory. Each comes over the line once, and
/// again when the server's list says that it has changed.
/// </summary>
internal sealed class Bundles(GameDownloads downloader)
{
    private readonly Dictionary<string, Task<byte[]>> opening = [];
    private Dictionary<string, string> hashes = [];

    public async Task LoadCatalogue()
    {
        var list = File.ReadLines(await downloader.GetBundleFile("bundles.txt", ignoreCache: true));
        hashes = list.Select(line => line.Split(' ')).Where(parts => parts.Length == 2).ToDictionary(parts => parts[0], parts => parts[1]);
    }

    /// <summary>A picture, or an atlas if the bundle has a map beside it.</summary>
    public async Task<object> Load(string bundle, string asset)
    {
        var hash = hashes.GetValueOrDefault(bundle) ?? throw new FileNotFoundException($"The server has no bundle {bundle}.");
        if (!opening.TryGetValue(bundle, out var file)) opening[bundle] = file = Open(bundle, hash);
        try
        {
            var data = await file;
            return await Stage.Current.InBackground(() => Read(data, asset));
        }
        finally
        {
            opening.Remove(bundle);
        }
    }

    private async Task<byte[]> Open(string bundle, string hash)
    {
        var kept = await Fetch(ignoreCache: false);
        var isCurrent = await Stage.Current.InBackground(
            () => Convert.ToHexStringLower(SHA256.HashData(kept)).StartsWith(hash, StringComparison.Ordinal));
        return isCurrent ? kept : await Fetch(ignoreCache: true);

        async Task<byte[]> Fetch(bool ignoreCache)
        {
            var path = await downloader.GetBundleFile(bundle, ignoreCache);
            return await Stage.Current.InBackground(() => File.ReadAllBytes(path));
        }
    }

    private static object Read(byte[] bundle, string asset)
    {
        using var archive = new ZipArchive(new MemoryStream(bundle));
        var image = Extract(asset + ".webp") ?? Extract(asset + ".png") ?? throw new FileNotFoundException($"The bundle has no {asset}.");
        return Extract(asset + ".json") is { } map ? Atlas.Read(image, map) : Picture.Decode(image, asset);

        byte[]? Extract(string name) => archive.Extract(name, bundle.Length);
    }
}
