using System.Text;
using Larn.Game.Data;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Files;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Net;

/// <summary>
/// The game's downloads: finds a thing's file by its kind and id, and fetches it when this machine has none or another version.
/// </summary>
public sealed class GameDownloads
{
    private static readonly TimeSpan Short = TimeSpan.FromSeconds(100), Long = TimeSpan.FromSeconds(180);

    private readonly Downloader downloader;
    private readonly FileVersions versions = new();

    /// <summary>Files that were looked at in this run, by their paths.</summary>
    private readonly Dictionary<string, ResourceMaster> whole = [];

    public GameDownloads(Downloader downloader)
    {
        this.downloader = downloader;
        versions.Load();
    }

    private static string Address => Servers.Resources + "/resource";

    /// <summary>The path of the local file, at once if it is there already.</summary>
    /// <param name="progress">Goes from 0 to 1.</param>
    public async Task<string> Get(EResourceType kind, int id, IProgress<float>? progress = null)
    {
        var resource = Tables.ResourceMaster.Search(kind, id) ?? throw new FileNotFoundException($"The server names no file for {kind} {id}.");
        var isUseless = downloader.GetCachePath(NameOf(resource)) is { } here && !await IsWhole(here, resource);
        var path = await downloader.Fetch(Address, NameOf(resource), resource.Version, LimitOf(kind), ignoreCache: isUseless, progress);
        if (!await IsWhole(path, resource)) throw new HttpRequestException($"{resource.Filename} did not arrive whole.");
        if (IsOutdated(resource))
        {
            versions.Set(resource);
            versions.Save();
        }
        return path;
    }

    /// <summary>For a file that could not be used: fetches it once more when it isn't what it was. False when nothing is wrong with it.</summary>
    public async Task<bool> Repair(string path)
    {
        if (!whole.Remove(path, out var resource) || File.Exists(path) && await IsWhole(path, resource)) return false;
        await Get(resource.ResourceType, resource.SubId);
        return true;
    }

    /// <summary>A picture that comes as a file of its own: a banner, jacket or background.</summary>
    public async Task<Picture> GetPicture(EResourceType kind, int id)
    {
        var path = await Get(kind, id);
        return await Stage.Current.InBackground(() => Picture.Decode(File.ReadAllBytes(path), $"{kind} {id}"));
    }

    /// <summary>The newest version is here.</summary>
    public bool Has(EResourceType kind, int id) =>
        Tables.ResourceMaster.Search(kind, id) is { } resource && !IsOutdated(resource) && downloader.GetCachePath(NameOf(resource)) != null;

    /// <summary>Bytes that it takes to fetch, or to keep.</summary>
    public static int SizeOf(EResourceType kind, int id) => Tables.ResourceMaster.Search(kind, id)?.Size ?? 0;

    /// <summary>Bytes of all that lies here, pictures included.</summary>
    public Task<long> Measure() => Stage.Current.InBackground(downloader.Measure);

    /// <summary>The file is forgotten first, so that what is left of one in use is never taken for whole.</summary>
    public void Drop(EResourceType kind, int id)
    {
        if (Tables.ResourceMaster.Search(kind, id) is not { } resource) return;
        versions.Forget(resource);
        versions.Save();
        if (downloader.GetCachePath(NameOf(resource)) is { } path) Delete(path);
    }

    /// <summary>Everything downloaded, tables included; the server hands it out again.</summary>
    public void Clear()
    {
        versions.CachedResourceVersions.Clear();
        versions.Save();
        foreach (var folder in (string[])[Folders.Downloads, Folders.Masters])
            foreach (var file in Directory.GetFiles(folder)) Delete(file);
    }

    private void Delete(string path)
    {
        whole.Remove(path);
        SafeFile.Discard(path);
    }

    /// <summary>A file that belongs to the picture library, by its name on the server.</summary>
    public Task<string> GetBundleFile(string name, bool ignoreCache) => downloader.Fetch(Address, "/" + name, null, Long, ignoreCache);

    /// <summary>The switches that the server can turn, fetched anew each time.</summary>
    public async Task<string> GetRemoteAppConfig() =>
        File.ReadAllText(await downloader.Fetch(Address, "/Config/remote_app_config.dat", null, Short, ignoreCache: true));

    /// <summary>The rows of a master table, with the hash of the file that they came in.</summary>
    public async Task<(IMasterData[] Rows, string Hash)> GetMaster(MasterTable table, string file, int version, string key)
    {
        var path = await downloader.Fetch(Address, "/mst/" + file, version, Short, ignoreCache: true);
        return await Stage.Current.InBackground(() =>
        {
            var text = File.ReadAllText(path);
            return (table.Read(Encoding.UTF8.GetBytes(TextCipher.DecryptEcb(text, key))), GetMasterHash(text));
        });
    }

    /// <summary>As the master list states it.</summary>
    public static string GetMasterHash(string text) => Caches.GetKey(text);

    private bool IsOutdated(ResourceMaster resource) =>
        versions.Find(resource.ResourceType, resource.SubId)?.Version != resource.Version;

    /// <summary>Looked at once a run, before the file is first used.</summary>
    private async Task<bool> IsWhole(string path, ResourceMaster resource)
    {
        if (whole.GetValueOrDefault(path) == resource) return true;
        if (await Stage.Current.InBackground(() => FileVersion.Of(path) != resource.Version)) return false;
        whole[path] = resource;
        return true;
    }

    private static string NameOf(ResourceMaster resource)
    {
        // Charts have one name in common and a folder for each live.
        var folder = resource.ResourceType == EResourceType.LiveData ? $"/{resource.SubId:D8}" : "";
        return $"{Tables.PathMaster.Search(resource.PathId)?.PathValue}{folder}/{resource.Filename}";
    }

    private static TimeSpan LimitOf(EResourceType type) => type switch
    {
        EResourceType.GachaMovie or EResourceType.RewardMovie or EResourceType.RewardImage or EResourceType.FocusMovie or EResourceType.OtherMovie
            or EResourceType.Jacket or EResourceType.LiveData or EResourceType.LiveBg or EResourceType.PreviewSound or EResourceType.Voice => Long,
        _ => Short,
    };
}
