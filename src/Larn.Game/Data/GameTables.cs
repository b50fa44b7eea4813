using System.Collections.Concurrent;
using Larn.Platform.Files;
using Larn.Protocol.Definitions;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Data;

/// <summary>Every table of the game. Those built in are there from the start, the masters once an update has fetched them.</summary>
public sealed partial class GameTables : GameDataManager<EGameDataType>, IMasters
{
    private readonly Dictionary<Type, MasterData> masters =
        MasterCatalogue.Tables.ToDictionary(table => table.RecordType, table => table.CreateData());

    /// <param name="builtIn">What ships with the program.</param>
    public GameTables(GameFolders folders, AssetFolder builtIn)
    {
        Add(EGameDataType.SystemText, new CsvSource(SystemText, builtIn, "Common/system_text"));
        Add(EGameDataType.CryptKey, new CsvSource(CryptKey, builtIn, "Common/system_data"));
        foreach (var table in MasterCatalogue.Tables) Add(table.Type, new MasterSource(table, masters[table.RecordType], folders));
        LarnDefines.Defines = DefineMaster;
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

    public override bool Load(EGameDataType key)
    {
        var loaded = base.Load(key);
        if (key == EGameDataType.RESOURCE) IndexResources();
        return loaded;
    }

    /// <summary>Keeps the rows that the server has sent; a table in use shows them at once. On any thread.</summary>
    public void SaveMaster(EGameDataType key, IMasterData[] rows)
    {
        (Find(key) as MasterSource)?.Save(rows);
        if (key == EGameDataType.RESOURCE) IndexResources();
    }

    public bool HasMasterFile(EGameDataType key) => Find(key) is MasterSource { HasFile: true };

    public void UnloadAll()
    {
        foreach (var type in Enum.GetValues<EGameDataType>()) Unload(type);
    }

    private void IndexResources() => ResourceMasterKeyDictionary = ResourceMaster.Masters
        .DistinctBy(resource => (resource.ResourceType, resource.SubId))
        .ToDictionary(resource => (resource.ResourceType, resource.SubId), resource => resource.Id);
}
