/*
 * Turns a kind and an id into a local file. The public getters wrap the private Fetch, which looks
 * up the master entry, compares its version with the recorded one, lets the Downloader find or
 * fetch the file, and records the new version afterwards. Pictures, charts and adventures are then
 * read from that path; the other kinds yield the path itself. Bundle files, the remote config and
 * master tables are asked for by name and bypass the version records. The Exist and CachePath
 * methods only look at what is here and start no download.
 */
using System.Text;
using Larn.Game.Data;
using Larn.Game.Data.Player;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Masters;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Net;

/// <summary>
/// The game's downloads: finds a thing's file by its kind and id, fetches it when this machine has none or another version,
/// and yields it, or its path, once.
/// </summary>
/// <param name="find">The entry of a thing in the resource master.</param>
/// <param name="pathOf">The text of a path in the path master.</param>
/// <param name="saveVersions">Keeps the changed versions.</param>
public sealed class LarnDownloader(
    Downloader downloader,
    Func<EResourceType, int, ResourceMaster?> find,
    Func<int, string?> pathOf,
    ResourceVersionData versions,
    Action saveVersions)
{
    /// <summary>
    /// Limits for a whole transfer, from the request to the last byte, not for a pause within it.
    /// The Downloader throws a TimeoutException when one runs out.
    /// </summary>
    private static readonly TimeSpan Short = TimeSpan.FromSeconds(100), Long = TimeSpan.FromSeconds(180);

    /// <summary>
    /// Search is bound to the ResourceMaster object that is there when Instance is first made, and
    /// the version data is likewise taken once. The path master, in contrast, is looked up again at
    /// each call.
    /// </summary>
    public static LarnDownloader Instance { get; } = new(
        new Downloader(new Caches(FileUtility.ContentsFolder), FullDiskDialog.Show),
        LarnGameDataManager.Instance.ResourceMaster.Search,
        static path => LarnGameDataManager.Instance.PathMaster.Search(path)?.PathValue,
        LarnPlayData.Instance.ResourceVersionData,
        static () => LarnSaveData.SaveResourceVersionData());

    /// <summary>
    /// The numbers serve as ids in the resource master: Multiple is 2 and Loop is 3, so reordering
    /// the members would fetch other movies.
    /// </summary>
    public enum eGachaMovieType { Single = 1, Multiple, Loop }

    /// <summary>
    /// Only the front of an address. The Downloader appends the file's name directly, so that name
    /// has to bring its own leading slash.
    /// </summary>
    public static string GetPath() => NetworkConfiguration.ResourceServerHost + "/resource";

    /// <param name="kind">One of the banner kinds.</param>
    public Observable<Picture> GetBanner(EResourceType kind, int id, bool ignoreCache = false, IProgress<float>? progress = null) =>
        GetPicture(kind, id, ignoreCache, progress);

    public Observable<Picture> GetJacket(int id, bool ignoreCache = false, IProgress<float>? progress = null) =>
        GetPicture(EResourceType.Jacket, id, ignoreCache, progress);

    public Observable<Picture> GetBackground(int id, bool ignoreCache = false, IProgress<float>? progress = null) =>
        GetPicture(EResourceType.CommonBackground, id, ignoreCache, progress);

    public Observable<Picture> GetLoginBonusBackground(int id, bool ignoreCache = false, IProgress<float>? progress = null) =>
        GetPicture(EResourceType.SequentialLoginBonusBackground, id, ignoreCache, progress);

    public Observable<Picture> GetGirlImage(int girlId, bool ignoreCache = false, IProgress<float>? progress = null) =>
        GetPicture(EResourceType.RequestGirl, girlId, ignoreCache, progress);

    public Observable<string> GetGachaMovie(eGachaMovieType movie, bool ignoreCache = false, IProgress<float>? progress = null) =>
        GetFile(EResourceType.GachaMovie, (int)movie, ignoreCache, progress);

    public Observable<string> GetRewardMovie(int rewardId, bool ignoreCache = false, IProgress<float>? progress = null) =>
        GetFile(EResourceType.RewardMovie, rewardId, ignoreCache, progress);

    public Observable<string> GetRewardImage(int rewardId, bool ignoreCache = false, IProgress<float>? progress = null) =>
        GetFile(EResourceType.RewardImage, rewardId, ignoreCache, progress);

    public Observable<string> GetFocusMovie(int focusId, bool ignoreCache = false, IProgress<float>? progress = null) =>
        GetFile(EResourceType.FocusMovie, focusId, ignoreCache, progress);

    public Observable<string> GetOtherMovie(int otherId, bool ignoreCache = false, IProgress<float>? progress = null) =>
        GetFile(EResourceType.OtherMovie, otherId, ignoreCache, progress);

    public Observable<string> GetLiveBgData(int liveBgId, bool ignoreCache = false, IProgress<float>? progress = null) =>
        GetFile(EResourceType.LiveBg, liveBgId, ignoreCache, progress);

    public Observable<string> GetPreviewSoundData(int previewId, bool ignoreCache = false, IProgress<float>? progress = null) =>
        GetFile(EResourceType.PreviewSound, previewId, ignoreCache, progress);

    public Observable<string> GetVoiceSoundData(int girlId, bool ignoreCache = false, IProgress<float>? progress = null) =>
        GetFile(EResourceType.Voice, girlId, ignoreCache, progress);

    /// <summary>
    /// Yields the bytes of the chart, not its path.
    /// </summary>
    public Observable<byte[]> GetLiveDataNotes(int liveId, bool ignoreCache = false, IProgress<float>? progress = null) =>
        Kept.Of(async () => File.ReadAllBytes(await Fetch(EResourceType.LiveData, liveId, ignoreCache, progress)));

    /// <summary>
    /// The string is the text of the file, while the other getters of this type yield a path.
    /// </summary>
    public Observable<string> GetAdventure(int adventureId, bool ignoreCache = false, IProgress<float>? progress = null) =>
        Kept.Of(async () => File.ReadAllText(await Fetch(EResourceType.Adventure, adventureId, ignoreCache, progress)));

    /// <summary>
    /// True only when the master names the file, its recorded version is the master's, and it lies
    /// on the disk. An older copy gives false here, though its cache path can still be had.
    /// </summary>
    public bool GachaMovieExist(eGachaMovieType movie) => Exists(EResourceType.GachaMovie, (int)movie);
    public bool RewardMovieExist(int rewardId) => Exists(EResourceType.RewardMovie, rewardId);
    public bool RewardImageExist(int rewardId) => Exists(EResourceType.RewardImage, rewardId);
    public bool FocusMovieExist(int focusId) => Exists(EResourceType.FocusMovie, focusId);
    public bool OtherMovieExist(int otherId) => Exists(EResourceType.OtherMovie, otherId);
    public bool LiveDataNotesExist(int liveId) => Exists(EResourceType.LiveData, liveId);
    public bool LiveBgDataExist(int liveBgId) => Exists(EResourceType.LiveBg, liveBgId);
    public bool PreviewSoundDataExist(int previewId) => Exists(EResourceType.PreviewSound, previewId);
    public bool VoiceSoundDataExist(int girlId) => Exists(EResourceType.Voice, girlId);

    // The file as it is here, even if the server has a newer one.
    public string? GetRewardMovieCachePath(int rewardId) => CachePath(EResourceType.RewardMovie, rewardId);
    public string? GetRewardImageCachePath(int rewardId) => CachePath(EResourceType.RewardImage, rewardId);
    public string? GetFocusMovieCachePath(int focusId) => CachePath(EResourceType.FocusMovie, focusId);
    public string? GetOtherMovieCachePath(int otherId) => CachePath(EResourceType.OtherMovie, otherId);
    public string? GetLiveDataNotesCachePath(int liveId) => CachePath(EResourceType.LiveData, liveId);
    public string? GetLiveBgDataCachePath(int liveBgId) => CachePath(EResourceType.LiveBg, liveBgId);
    /// <summary>
    /// A path on this machine like the others, despite the name; null when the master has no entry
    /// or the file isn't here.
    /// </summary>
    public string? GetPreviewSoundDataUrl(int previewId) => CachePath(EResourceType.PreviewSound, previewId);

    /// <summary>A file that belongs to the resource manager, by its name on the server.</summary>
    public Task<string> GetBundleFile(string name, bool ignoreCache) => downloader.Fetch(GetPath(), "/" + name, null, Long, ignoreCache);

    /// <summary>The switches that the server can turn, fetched anew each time.</summary>
    public Observable<string> GetRemoteAppConfigDat(IProgress<float>? progress = null) => Kept.Of(async () =>
        File.ReadAllText(await downloader.Fetch(GetPath(), "/Config/remote_app_config.dat", null, Short, ignoreCache: true, progress)));

    /// <summary>The rows of a master table, with the hash of the file that they came in.</summary>
    public Observable<(IMasterData[] Rows, string Hash)> GetMaster(
        MasterTable table,
        string file,
        int version,
        string key,
        bool ignoreCache = true,
        IProgress<float>? progress = null) => Kept.Of(async () =>
    {
        // The cache goes by name and the version only enters the address. With ignoreCache false,
        // a table of an older version that lies here would be returned as it is.
        var path = await downloader.Fetch(GetPath(), "/mst/" + file, version, Short, ignoreCache, progress);
        return await Stage.Current.InBackground(() =>
        {
            var text = File.ReadAllText(path);
            // The hash is taken of the text as it arrived, still enciphered, and not of the rows.
            // Hashing after deciphering would give another value than the one to compare with.
            return (table.Read(Encoding.UTF8.GetBytes(TextCipher.DecryptEcb(text, key))), GetMasterHash(text));
        });
    });

    /// <summary>As the master list states it.</summary>
    public static string GetMasterHash(string text) => Caches.GetKey(text);

    private Observable<string> GetFile(EResourceType type, int id, bool ignoreCache, IProgress<float>? progress) =>
        Kept.Of(() => Fetch(type, id, ignoreCache, progress));

    /// <summary>
    /// Reading and decoding run in the background once the path is known. Decode also gets the kind
    /// and id as a label, such as "Jacket 12".
    /// </summary>
    private Observable<Picture> GetPicture(EResourceType type, int id, bool ignoreCache, IProgress<float>? progress) => Kept.Of(async () =>
    {
        var path = await Fetch(type, id, ignoreCache, progress);
        return await Stage.Current.InBackground(() => Picture.Decode(File.ReadAllBytes(path), $"{type} {id}"));
    });

    private async Task<string> Fetch(EResourceType type, int id, bool ignoreCache, IProgress<float>? progress)
    {
        var resource = find(type, id) ?? throw new FileNotFoundException($"The server names no file for {type} {id}.");
        // Asked before the fetch, since the answer decides both whether the cache may be used and
        // whether a version has to be recorded.
        var isOutdated = IsOutdated(resource);
        // The cached file's name says nothing of its version, so an outdated one has to be passed
        // over explicitly. A file that is up to date by the records but missing from the disk is
        // fetched all the same.
        var path = await downloader.Fetch(GetPath(), NameOf(resource), resource.Version, LimitOf(type), ignoreCache || isOutdated, progress);
        if (isOutdated)
        {
            // Reached only when the fetch succeeded. After a failure the old record stays, so the
            // next call finds the file outdated again and retries. Recording earlier would let an
            // old copy pass for the new version.
            versions.UpdateVersion(resource);
            saveVersions();
        }
        return path;
    }

    /// <summary>
    /// Any difference counts, not only a higher number: with 3 recorded and 2 in the master, the
    /// file is fetched again. A file without a record is outdated too.
    /// </summary>
    private bool IsOutdated(ResourceMaster resource) =>
        versions.Find(resource.ResourceType, resource.SubId)?.Version != resource.Version;

    private bool Exists(EResourceType type, int id) =>
        find(type, id) is { } resource && !IsOutdated(resource) && downloader.GetCachePath(NameOf(resource)) != null;

    /// <summary>
    /// Goes by the name alone and compares no versions, so the file may be older than the master's
    /// entry.
    /// </summary>
    private string? CachePath(EResourceType type, int id) => find(type, id) is { } resource ? downloader.GetCachePath(NameOf(resource)) : null;

    /// <summary>
    /// The result is both the end of the address and the name that the cache hashes, so two
    /// resources with the same name would share one file on the disk.
    /// </summary>
    private string NameOf(ResourceMaster resource)
    {
        // Charts have one name in common and a folder for each live.
        var folder = resource.ResourceType == EResourceType.LiveData ? $"/{resource.SubId:D8}" : "";
        // A chart with sub id 42 gets the folder "/00000042" between path and file name. A path
        // that the path master doesn't know adds nothing.
        return $"{pathOf(resource.PathId)}{folder}/{resource.Filename}";
    }

    /// <summary>
    /// A kind that isn't listed gets 100 seconds, as banners, adventures and common backgrounds do;
    /// a new kind with big files has to be added to the list to get 180.
    /// </summary>
    private static TimeSpan LimitOf(EResourceType type) => type switch
    {
        EResourceType.GachaMovie or EResourceType.RewardMovie or EResourceType.RewardImage or EResourceType.FocusMovie or EResourceType.OtherMovie
            or EResourceType.Jacket or EResourceType.LiveData or EResourceType.LiveBg or EResourceType.PreviewSound or EResourceType.Voice => Long,
        _ => Short,
    };
}
