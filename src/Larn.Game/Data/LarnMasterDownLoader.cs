using Larn.Game.Data.Player;
using Larn.Game.Net;
using Larn.Platform;
using Larn.Platform.Streams;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using R3;

namespace Larn.Game.Data;

/// <summary>Brings the master tables on this machine up to those of the server.</summary>
public sealed class LarnMasterDownLoader(LarnNetworkManager network, LarnDownloader downloader, LarnGameDataManager tables)
{
    private static SavingUserData Saved => LarnPlayData.Instance.UserData.SavingUserData;

    /// <summary>
    /// Ends when every table has been fetched and kept that is new, changed or missing here. After a failure the tables
    /// that did arrive stay, and the next update starts from the same list as this one.
    /// </summary>
    /// <param name="progress">Goes from 0 to 1.</param>
    public static Observable<Unit> LoadMasterData(IProgress<float>? progress = null) =>
        new LarnMasterDownLoader(LarnNetworkManager.Instance, LarnDownloader.Instance, LarnGameDataManager.Instance).Update(progress);

    public Observable<Unit> Update(IProgress<float>? progress) => Kept.Of(async () =>
    {
        var list = await network.GetMstlist(new()).FirstAsync();
        var outdated = MasterCatalogue.Tables
            .Join(list.mstlist, table => table.Type.ToString(), entry => entry.name, (table, entry) => (Table: table, Entry: entry), StringComparer.OrdinalIgnoreCase)
            .Where(master => IsOutdated(master.Table, master.Entry)).ToList();
        var done = 0;
        await Task.WhenAll(outdated.Select(async master =>
        {
            await Fetch(master.Table, master.Entry);
            progress?.Report(++done / (float)outdated.Count);
        }));
        progress?.Report(1);

        network.SetInitializeMasterVersion(list.mstlist_version);
        (Saved.MasterVersion, Saved.MasterListVersion) = (list.mstlist, list.mstlist_version);
        LarnSaveData.SaveOptionalData();
        return Unit.Default;
    });

    private bool IsOutdated(MasterTable table, MstlistDetail entry) =>
        !tables.HasMasterFile(table.Type) || Array.Find(Saved.MasterVersion, saved => saved.name == entry.name) is not { } saved || saved.version < entry.version;

    private async Task Fetch(MasterTable table, MstlistDetail entry)
    {
        var key = tables.CryptKey.Search(table.KeyName) ?? throw new InvalidOperationException($"No cipher key for {table.KeyName}.");
        var (rows, hash) = await downloader.GetMaster(table, entry.file, entry.version, key).FirstAsync();
        if (hash != entry.hash) SimpleApiUtility.WarningHash(LarnPlayData.Instance.NetworkData.UserId, entry.file, entry.version, entry.hash, hash);
        await Stage.Current.InBackground(() => tables.SaveMaster(table.Type, rows));
    }
}
