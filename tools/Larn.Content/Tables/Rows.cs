using Larn.Content.Build;

namespace Larn.Content.Tables;

/// <summary>One record of a table, for makers of pictures and sounds who need only a few of its cells.</summary>
public sealed record Row(Word Key, IReadOnlyDictionary<string, Word> Cells)
{
    public int Id => Key.Whole;

    public Word this[string column] => Cells.GetValueOrDefault(column) ?? throw new ContentException(Key.File, 1, column, "the column is missing");
}

public static class Rows
{
    /// <summary>The rows of a table in which each has a number of its own.</summary>
    public static IReadOnlyList<Row> Read(string path)
    {
        var rows = ReadAll(path);
        foreach (var twice in rows.GroupBy(row => row.Id).Select(same => same.ElementAtOrDefault(1)).OfType<Row>())
            throw twice.Key.Mistake($"{twice.Id} is there twice");
        return rows;
    }

    public static IReadOnlyList<Row> ReadAll(string path)
    {
        var problems = new Problems();
        var lines = CsvFile.Read(path, problems);
        problems.ThrowIfAny();
        return
        [
            .. from line in lines[1..]
               where line.Cells[0] != ""
               let cells = lines[0].Cells.Zip(line.Cells, (column, text) => new Word(text, path, line.Number, column)).ToArray()
               select new Row(cells[0], cells.ToDictionary(cell => cell.Column)),
        ];
    }
}
