using System.Text.Json;
using System.Text.Json.Nodes;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Tables;

/// <summary>All master tables of a folder, checked as a whole.</summary>
public sealed class TableSet
{
    private sealed record Table(MasterTable Master, string File, TableReader Reader, List<JsonObject> Rows)
    {
        public string Key { get; } = CellReader.ShapeOf(Master.RecordType).Properties[0].Name;
    }

    private readonly Problems problems;
    private readonly Dictionary<EGameDataType, Table> tables = [];

    /// <param name="begun">Records that other files have begun, by table and key; their rows add the rest.</param>
    public TableSet(string folder, Problems problems, IReadOnlyDictionary<EGameDataType, Dictionary<string, JsonObject>>? begun = null)
    {
        this.problems = problems;
        foreach (var master in MasterCatalogue.Tables)
        {
            var file = $"{Path.GetFileName(folder)}/{master.FileName}.csv";
            var reader = new TableReader(file, master.RecordType, problems);
            tables[master.Type] = new(master, file, reader, reader.Read(Path.Combine(folder, master.FileName + ".csv"), begun?.GetValueOrDefault(master.Type)));
        }
        Check();
    }

    public IEnumerable<(MasterTable Table, byte[] Json)> Write() =>
        from table in tables.Values select (table.Master, table.Master.Write(table.Master.Read(JsonSerializer.SerializeToUtf8Bytes(table.Rows))));

    private void Check()
    {
        var ids = tables.ToDictionary(table => table.Key, table => IdsOf(table.Value));
        var files = tables[EGameDataType.RESOURCE].Rows.Select(row => ((EResourceType)(int)row["resource_type"]!, (int)row["sub_id"]!)).ToHashSet();
        foreach (var table in tables.Values)
        {
            foreach (var (place, record) in table.Rows.SelectMany(row => Records("", row)))
            {
                foreach (var (column, target, id) in References.OfRecord(record))
                {
                    if (id > 0 && !ids[target].Contains(id)) Report(table, record, place + column, $"{tables[target].File} has no {id}");
                }
                foreach (var (column, type, id) in References.FilesOf(record))
                {
                    if (id > 0 && files.Count > 0 && !files.Contains((type, id))) Report(table, record, place + column, $"{tables[EGameDataType.RESOURCE].File} has no {type} {id}");
                }
            }
        }
    }

    private HashSet<int> IdsOf(Table table)
    {
        var ids = new HashSet<int>();
        foreach (var row in table.Rows)
        {
            if (!ids.Add((int)row[table.Key]!)) Report(table, row, table.Key, $"{row[table.Key]} is there twice");
        }
        return ids;
    }

    private void Report(Table table, JsonObject record, string column, string message) => problems.Add(table.File, table.Reader.LineOf(record), column, message);

    /// <summary>A record and all records in its lists.</summary>
    private static IEnumerable<(string Place, JsonObject Record)> Records(string place, JsonObject record) =>
    [
        (place, record),
        .. from cell in record where cell.Value is JsonArray
           from inner in cell.Value.AsArray()
           from found in Records($"{place}{cell.Key}.", inner!.AsObject())
           select found,
    ];
}
