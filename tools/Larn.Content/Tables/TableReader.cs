/*
 * Builds JSON records from the lines of a CSV file. Read splits the column names at their dots and
 * drops unknown columns, then hands each line to Fill, which sets plain cells through Set and goes
 * down into lists through FillList, which calls Fill again. Mistakes are added to the shared
 * Problems and reading goes on, so the records can be trusted to be complete only if nothing was
 * added.
 */
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;

namespace Larn.Content.Tables;

/// <summary>
/// Reads the rows of one table. A column <c>stage_data.level</c> belongs to the records of a list; a row without a key continues
/// the record above it with further ones.
/// </summary>
public sealed class TableReader(string file, Type recordType, Problems problems)
{
    private sealed record Column(int Index, string[] Path);

    /// <summary>
    /// Keyed by the object itself, so records with equal cells keep lines of their own. LineOf
    /// gives 0 for a record that no line has started.
    /// </summary>
    private readonly Dictionary<JsonObject, int> lines = new(ReferenceEqualityComparer.Instance);

    /// <summary>The line on which a record, or a record in a list of it, starts.</summary>
    public int LineOf(JsonObject record) => lines.GetValueOrDefault(record);

    /// <summary>
    /// Records in begun are completed in place, not copied. Without a file they are returned as
    /// they are.
    /// </summary>
    public List<JsonObject> Read(IReadOnlyDictionary<string, JsonObject>? begun = null)
    {
        var records = new List<JsonObject>();
        if (!File.Exists(file)) return [.. begun?.Values ?? []];
        var all = CsvFile.Read(file, problems);
        // The index is taken before unknown columns are dropped, so it still fits the cells of a
        // line. Fill relies on this filter: its First would throw for an unknown name.
        var columns = all[0].Cells.Select((name, i) => new Column(i, name.Split('.'))).Where(IsKnown).ToArray();
        foreach (var line in all[1..])
        {
            if (line.Cells[0] != "") records.Add(Begin(line, begun?.GetValueOrDefault(line.Cells[0])));
            if (records.Count > 0) Fill(records[^1], recordType, columns, 0, line);
        }
        if (begun != null) CheckBegun(begun, all);
        return records;
    }

    /// <summary>What one file begins and another completes stands in both.</summary>
    private void CheckBegun(IReadOnlyDictionary<string, JsonObject> begun, CsvLine[] all)
    {
        foreach (var line in all[1..].Where(line => line.Cells[0] != "" && !begun.ContainsKey(line.Cells[0])))
            problems.Add(file, line.Number, all[0].Cells[0], $"content/members has no {line.Cells[0]}");
        // A missing row has no line to point to, so the last line of the file is named.
        foreach (var key in begun.Keys.Except(all.Select(line => line.Cells[0])))
            problems.Add(file, all[^1].Number, all[0].Cells[0], $"{key} of content/members has no row here");
    }

    private bool IsKnown(Column column)
    {
        var type = recordType;
        foreach (var name in column.Path)
        {
            // The type is null once the path goes on behind something that is no array, since
            // GetElementType then gives null.
            var property = type == null ? null : CellReader.ShapeOf(type).Properties.FirstOrDefault(property => property.Name == name);
            if (property == null)
            {
                problems.Add(file, 1, string.Join('.', column.Path), "the table has no such column");
                return false;
            }
            type = property.PropertyType.GetElementType();
        }
        return true;
    }

    private JsonObject Begin(CsvLine line, JsonObject? begun = null)
    {
        var record = begun ?? [];
        lines[record] = line.Number;
        return record;
    }

    private void Fill(JsonObject record, Type type, Column[] columns, int depth, CsvLine line)
    {
        // Empty cells are left out, so their columns are absent from the record. The rest is
        // grouped by the name at this depth: stage_data.level and stage_data.stage_id are one
        // group at depth 0.
        foreach (var group in columns.Where(column => line.Cells[column.Index] != "").GroupBy(column => column.Path[depth]))
        {
            var name = string.Join('.', group.First().Path[..(depth + 1)]);
            var property = CellReader.ShapeOf(type).Properties.First(property => property.Name == group.Key);
            if (group.Any(column => column.Path.Length == depth + 1)) Set(record, property, name, line, group.First());
            else FillList(record, property, [.. group], depth + 1, line);
        }
    }

    private void Set(JsonObject record, JsonPropertyInfo property, string name, CsvLine line, Column column)
    {
        try
        {
            var value = CellReader.Read(property, line.Cells[column.Index]);
            // The first value stays. This catches a cell repeated in a continuing row and one that
            // begun already holds.
            if (!record.TryAdd(property.Name, value)) problems.Add(file, line.Number, name, "the record has this already");
            foreach (var inner in value as JsonArray ?? []) lines[(JsonObject)inner!] = line.Number;
        }
        catch (Exception wrong) when (wrong is FormatException or OverflowException)
        {
            problems.Add(file, line.Number, name, wrong.Message);
        }
    }

    /// <summary>A cell in a column of the list itself starts a new record there; cells further in belong to its last one.</summary>
    private void FillList(JsonObject record, JsonPropertyInfo property, Column[] columns, int depth, CsvLine line)
    {
        var list = record[property.Name] as JsonArray;
        if (list == null) record[property.Name] = list = [];
        // With columns a.b and a.c.d, a line that fills a.b starts a new record in a. One that
        // fills only a.c.d keeps the last record of a and starts a new one in its list c.
        if (list.Count == 0 || columns.Any(column => column.Path.Length == depth + 1)) list.Add(Begin(line));
        Fill((JsonObject)list[^1]!, property.PropertyType.GetElementType()!, columns, depth, line);
    }
}
