using System.Collections.Concurrent;
using Larn.Platform.Files;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Data;

/// <summary>
/// Every table of the game. Those built in are there from the start, the masters once an update has fetched them. A table's
/// object stays the same for good; loading only changes its rows, so whoever holds it sees them.
/// </summary>
public sealed partial class GameTables : IMasters
{
    private readonly Dictionary<EGameDataType, GameDataSource> sources = [];
    private readonly Dictionary<Type, MasterData> masters =
        MasterCatalogue.Tables.ToDictionary(table => table.RecordType, table => table.CreateData());

    /// <param name="builtIn">What ships with the program.</param>
    public GameTables(GameFolders folders, AssetFolder builtIn)
    {
        sources[EGameDataType.SystemText] = new CsvSource(SystemText, builtIn, "Common/system_text");
        sources[EGameDataType.CryptKey] = new CsvSource(CryptKey, builtIn, "Common/system_data");
        foreach (var table in MasterCatalogue.Tables) sources[table.Type] = new MasterSource(table, masters[table.RecordType], folders);
        Load(EGameDataType.SystemText);
        Load(EGameDataType.CryptKey);
    }

    public TextTable SystemText { get; } = new();
    public CryptKeyTable CryptKey { get; } = new();

    /// <summary>Resource ids by role and by the id of the thing within it.</summary>
    public IReadOnlyDictionary<(EResourceType Type, int SubId), int> ResourceMasterKeyDictionary { get; private set; }
        = new Dictionary<(EResourceType, int), int>();

    /// <summary>False when a file is missing or damaged; the tables that could be read are loaded all the same.</summary>
    public bool LoadMasterData()
    {
        var failed = 0;
        // One table after the other, since some are far larger than others.
        Parallel.ForEach(Partitioner.Create(MasterCatalogue.Tables, EnumerablePartitionerOptions.NoBuffering), table =>
        {
            if (!Load(table.Type)) Interlocked.Increment(ref failed);
        });
        return failed == 0;
    }

    /// <summary>Replaces the rows by those of the source. False, and an empty table, when there is no source or it cannot be read.</summary>
    public bool Load(EGameDataType key)
    {
        var source = sources.GetValueOrDefault(key);
        source?.Clear();
        var loaded = source?.Load() == true;
        if (key == EGameDataType.RESOURCE) IndexResources();
        return loaded;
    }

    /// <summary>Keeps the rows that the server has sent; a table in use shows them at once. On any thread.</summary>
    public void SaveMaster(EGameDataType key, IMasterData[] rows)
    {
        (sources.GetValueOrDefault(key) as MasterSource)?.Save(rows);
        if (key == EGameDataType.RESOURCE) IndexResources();
    }

    public bool HasMasterFile(EGameDataType key) => sources.GetValueOrDefault(key) is MasterSource { HasFile: true };

    private void IndexResources() => ResourceMasterKeyDictionary = ResourceMaster.Masters
        .DistinctBy(resource => (resource.ResourceType, resource.SubId))
        .ToDictionary(resource => (resource.ResourceType, resource.SubId), resource => resource.Id);
}
