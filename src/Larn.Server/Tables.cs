/*
 * Loads the master tables and hands them out by record type. Read fills a dictionary of rows from
 * two folders: the tables shared with clients are decrypted in parallel, the server's own are read
 * as they are. The constructor turns those rows into one MasterData per catalogue entry, and Of,
 * on which the properties and lookups rest, finds them by type.
 */
using System.Collections.Concurrent;
using System.Text;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Masters;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server;

/// <summary>The master tables; those that clients have too are read from the very files that they download.</summary>
public sealed class Tables : IMasters
{
    private readonly Dictionary<Type, MasterData> tables;

    /// <param name="rows">By the type of the record. Tables left out are empty.</param>
    public Tables(IReadOnlyDictionary<Type, IMasterData[]> rows)
    {
        // Goes by the catalogues, not by the rows given, so Of also finds tables without rows. Two
        // entries with the same record type would make ToDictionary throw.
        tables = MasterCatalogue.Tables.Concat(MasterCatalogue.ServerTables).ToDictionary(table => table.RecordType, table =>
        {
            var data = table.CreateData();
            data.Set(rows.GetValueOrDefault(table.RecordType, []));
            return data;
        });
        (Cards, Lives, Girls) = (Of<UnitMaster>(), Of<LiveMaster>(), Of<GirlMaster>());
        Levels = Of<PlayerLevelMaster>();
    }

    public MasterData<UnitMaster> Cards { get; }
    public MasterData<LiveMaster> Lives { get; }
    public MasterData<GirlMaster> Girls { get; }
    public MasterData<PlayerLevelMaster> Levels { get; }

    public static Tables Read(string contentFolder, CryptKeys keys)
    {
        // Concurrent because the parallel loop below writes to it from several threads.
        var rows = new ConcurrentDictionary<Type, IMasterData[]>();
        Parallel.ForEach(MasterCatalogue.Tables, table =>
        {
            var text = File.ReadAllText(Path.Combine(contentFolder, "resource", "mst", table.FileName));
            rows[table.RecordType] = table.Read(Encoding.UTF8.GetBytes(TextCipher.DecryptEcb(text, keys[table.KeyName])));
        });
        foreach (var table in MasterCatalogue.ServerTables)
            rows[table.RecordType] = table.Read(File.ReadAllBytes(Path.Combine(contentFolder, "tables", table.FileName)));
        return new(rows);
    }

    /// <summary>
    /// Throws KeyNotFoundException for a type that is in neither catalogue.
    /// </summary>
    public MasterData<T> Of<T>() where T : class, IMasterData => (MasterData<T>)tables[typeof(T)];

    public int Define(EDefine define, int fallback = 0) => Of<DefineMaster>().GetValue(define, fallback);

    public int LpRecoverySeconds(int now) => Of<CampaignMaster>().LpRecoverySeconds(Of<DefineMaster>(), now);
}
