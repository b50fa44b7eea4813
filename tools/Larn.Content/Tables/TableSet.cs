/*
 * Holds the rows of every master table, checks them against each other and turns them into the
 * bytes that are written out. The constructor reads all tables first and runs Check only if no
 * problem is known by then, as references need complete tables. Mistakes go into the Problems
 * passed in and are not thrown here, so the caller has to look there before using Write. Write
 * lays out events and campaigns by the calendar, if there is one, and passes the rows through
 * their record type.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Tables;

/// <summary>All master tables of a folder, checked as a whole.</summary>
public sealed class TableSet
{
    /// <summary>
    /// The reader is kept with the rows because it alone knows on which line each record started,
    /// which Report needs.
    /// </summary>
    private sealed record Table(MasterTable Master, string File, TableReader Reader, List<JsonObject> Rows)
    {
        /// <summary>Records that are kept under one of their other columns have that first.</summary>
        public string Key { get; } = CellReader.ShapeOf(Master.RecordType).Properties is var columns
            && columns.FirstOrDefault(static column => column.AttributeProvider is MemberInfo { Name: nameof(IMasterData.Id) }) is { } id
            ? id.Name : CellReader.ShapeOf(Master.RecordType).Properties[0].Name;
    }

    private readonly Problems problems;
    private readonly Dictionary<EGameDataType, Table> tables = [];

    /// <param name="begun">Records that other files have begun, by table and key; their rows add the rest.</param>
    public TableSet(string folder, Problems problems, IReadOnlyDictionary<EGameDataType, Dictionary<string, JsonObject>>? begun = null)
    {
        this.problems = problems;
        foreach (var master in MasterCatalogue.Tables.Concat(MasterCatalogue.ServerTables))
        {
            var file = Path.Combine(folder, master.FileName + ".csv");
            var reader = new TableReader(file, master.RecordType, problems);
            // Tables of the server are read in the same loop, so they are checked and written like
            // the others.
            tables[master.Type] = new(master, file, reader, reader.Read(begun?.GetValueOrDefault(master.Type)));
        }
        // What a record refers to can only be looked up where all could be read.
        if (!problems.Any) Check();
    }

    /// <param name="calendar">Left out, the events come once, as they are written.</param>
    public IEnumerable<(MasterTable Table, byte[] Json)> Write(EventCalendar? calendar = null)
    {
        // The order of rows in the event table is the order in which the calendar lets events take
        // turns.
        int[] events = [.. tables[EGameDataType.EVENT].Rows.Select(static row => (int)row["id"]!)];
        // An event and its banner name the event by their own key, other tables by event_id.
        // Without a calendar both layouts give null and the rows are used as written. The query is
        // lazy, so the work is done while the caller goes through it, and again each time. The
        // calendar changes copies, which leaves the rows here as they were.
        return from table in tables.Values
               let key = table.Master.Type is EGameDataType.EVENT or EGameDataType.EVENT_BANNER ? table.Key : "event_id"
               let isCampaign = table.Master.Type is EGameDataType.CAMPAIGN or EGameDataType.LIVE_CAMPAIGN
               let rows = (isCampaign ? calendar?.LayOutCampaigns(table.Rows) : calendar?.LayOut(table.Rows, events, key)) ?? table.Rows
               select (table.Master, table.Master.Write(table.Master.Read(JsonSerializer.SerializeToUtf8Bytes(rows))));
    }

    private void Check()
    {
        // IdsOf also reports ids that occur twice, so this step is a check as well.
        var ids = tables.ToDictionary(table => table.Key, table => IdsOf(table.Value));
        var lives = tables[EGameDataType.LIVE];
        // Holding 0 from the start makes a stage without a number, which counts as 0, fail the Add
        // below and be reported.
        var stages = new HashSet<int> { 0 };
        foreach (var stage in lives.Rows.SelectMany(live => live["stage_data"]?.AsArray() ?? []).Select(stage => stage!.AsObject()))
        {
            if (!stages.Add((int?)stage["stage_id"] ?? 0)) Report(lives, stage, "stage_data.stage_id", "every stage needs a number of its own");
        }
        CheckLevels();
        var files = tables[EGameDataType.RESOURCE].Rows.ToLookup(row => (EResourceType)(int)row["resource_type"]!, row => (int)row["sub_id"]!);
        foreach (var table in tables.Values)
        {
            foreach (var row in table.Rows)
            {
                if (References.OwnFiles.TryGetValue(table.Master.Type, out var role)) CheckFile(table, row, table.Key, role, (int)row[table.Key]!);
                // The place is the path of lists down to the record, such as "stage_data.", so
                // that a report names the column as the file's header does.
                foreach (var (place, record) in Records("", row)) CheckRecord(table, place, record);
            }
        }

        void CheckRecord(Table table, string place, JsonObject record)
        {
            foreach (var (column, target, id) in References.OfRecord(record))
            {
                if (id > 0 && !ids[target].Contains(id))
                    Report(table, record, place + column, $"{Path.GetFileName(tables[target].File)} has no {id}");
            }
            // Stages have no table of their own but stand in the lists of the lives, so References
            // can't name one and they are looked up here.
            if (record["stage_id"] is { } stage && (int)stage > 0 && !stages.Contains((int)stage))
                Report(table, record, place + "stage_id", $"live.csv has no {stage}");
            foreach (var (column, role, id) in References.FilesOf(record))
            {
                if (id > 0) CheckFile(table, record, place + column, role, id);
            }
        }

        // Tables read by themselves, without what the build makes, have no files at all.
        void CheckFile(Table table, JsonObject record, string column, EResourceType role, int id)
        {
            if (files.Count > 0 && !files[role].Contains(id)) Report(table, record, column, $"no file is made for {role} {id}");
        }
    }

    /// <summary>A card grows to the end of its rarity's curve: short of it an evolved one could not begin where it ended.</summary>
    private void CheckLevels()
    {
        // The last entry of level_data counts as the end of the curve. If it is level 40, a card
        // with max_level 40 passes, and 39 or 41 is reported. A rarity without a curve has no
        // ends, so its cards are reported too, with level 0 in the message.
        var ends = tables[EGameDataType.UNIT_LEVEL].Rows.ToLookup(row => (int)row["rarity"]!, row => (int)row["level_data"]!.AsArray()[^1]!["level"]!);
        var cards = tables[EGameDataType.UNIT];
        foreach (var card in cards.Rows.Where(static card => card.ContainsKey("max_level")))
        {
            var rarity = (int?)card["rarity"] ?? 0;
            if (!ends[rarity].Contains((int)card["max_level"]!))
                Report(cards, card, "max_level", $"in unit_level.csv {(ERarity)rarity} ends with level {ends[rarity].FirstOrDefault()}");
        }
    }

    /// <summary>
    /// Every row must have its key, as the cast throws on a missing one. Of two rows with the same
    /// id the later is reported.
    /// </summary>
    private HashSet<int> IdsOf(Table table)
    {
        var ids = new HashSet<int>();
        foreach (var row in table.Rows)
        {
            if (!ids.Add((int)row[table.Key]!)) Report(table, row, table.Key, $"{row[table.Key]} is there twice");
        }
        return ids;
    }

    /// <summary>
    /// The line is 0 for a record that the table's reader did not start, such as one begun
    /// elsewhere for a table without a file.
    /// </summary>
    private void Report(Table table, JsonObject record, string column, string message) =>
        problems.Add(table.File, table.Reader.LineOf(record), column, message);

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
