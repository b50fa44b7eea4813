using Larn.Game.Net;
using Larn.Platform;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;

namespace Larn.Game.Data;

/// <summary>Brings the master tables on this machine up to those of the server.</summary>
public static class TableUpdate
{
    private static TableMemory Saved => Memory.Of<TableMemory>();

    /// <summary>
    /// Ends when every table has been fetched and kept that is new, changed or missing here. After a failure the tables
    /// that did arrive stay, and the next update starts from the same list as this one.
    /// </summary>
    /// <param name="progress">Goes from 0 to 1.</param>
    public static async Task Run(IProgress<float>? progress = null)
    {
        var list = await Network.Send(new GetMstlistRequest());
        var outdated = MasterCatalogue.Tables
            .Join(
                list.mstlist, table => table.Type.ToString(), entry => entry.name,
                (table, entry) => (Table: table, Entry: entry), StringComparer.OrdinalIgnoreCase)
            .Where(master => IsOutdated(master.Table, master.Entry)).ToList();
        var done = 0;
        await Task.WhenAll(outdated.Select(async master =>
        {
            await Fetch(master.Table, master.Entry);
            progress?.Report(++done / (float)outdated.Count);
        }));
        progress?.Report(1);

        Network.SetInitializeMasterVersion(list.mstlist_version);
        Saved.List = list.mstlist;
        Saved.ListVersion = list.mstlist_version;
        Memory.Save();
    }

    private static bool IsOutdated(MasterTable table, MstlistDetail entry) =>
        !Tables.HasMasterFile(table.Type)
            || Array.Find(Saved.List, saved => saved.name == entry.name) is not { } saved || saved.version < entry.version;

    private static async Task Fetch(MasterTable table, MstlistDetail entry)
    {
        var tables = Tables;
        var key = tables.CryptKey.Search(table.KeyName) ?? throw new InvalidOperationException($"No cipher key for {table.KeyName}.");
        var (rows, hash) = await Downloads.GetMaster(table, entry.file, entry.version, key);
        if (hash != entry.hash) HostList.WarnOfHash(Account.UserId, entry, hash);
        await Stage.Current.InBackground(() => tables.SaveMaster(table.Type, rows));
    }
}
