using System.Globalization;

namespace Larn.Content.Tables;

/// <summary>One record of a table, for makers of pictures and sounds who need only a few of its cells.</summary>
public sealed record Row(int Id, IReadOnlyDictionary<string, string> Cells)
{
    public string this[string column] => Cells[column];
}

public static class Rows
{
    public static IEnumerable<Row> Read(string path)
    {
        var lines = CsvFile.Read(path);
        return from line in lines[1..]
               where line.Cells[0] != ""
               select new Row(int.Parse(line.Cells[0], CultureInfo.InvariantCulture), lines[0].Cells.Zip(line.Cells).ToDictionary());
    }
}
