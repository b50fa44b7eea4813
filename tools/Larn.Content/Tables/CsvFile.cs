using System.Text;

namespace Larn.Content.Tables;

/// <summary>A line of a table and its number in the file.</summary>
public sealed record CsvLine(int Number, string[] Cells);

public static class CsvFile
{
    /// <summary>
    /// The lines that hold anything, without those that lack a cell or have one too many. A cell with a comma stands in double quotes; a
    /// double quote in it is written twice.
    /// </summary>
    public static CsvLine[] Read(string path, Problems problems)
    {
        var lines = File.ReadLines(path).Select((line, i) => new CsvLine(i + 1, Split(line))).Where(line => line.Cells.Any(cell => cell != ""))
            .DefaultIfEmpty(new(1, [""])).ToArray();
        foreach (var column in lines[0].Cells.GroupBy(column => column).Where(same => same.Count() > 1))
            problems.Add(path, 1, column.Key, "the column is there twice");
        var wrong = Array.FindAll(lines, line => line.Cells.Length != lines[0].Cells.Length);
        foreach (var line in wrong) problems.Add(path, line.Number, "*", $"{line.Cells.Length} cells for {lines[0].Cells.Length} columns");
        return [.. lines.Except(wrong)];
    }

    private static string[] Split(string line)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        var quoted = false;
        for (var i = 0; i < line.Length; i++)
        {
            if (quoted && line[i] == '"' && i + 1 < line.Length && line[i + 1] == '"') cell.Append(line[++i]);
            else if (line[i] == '"') quoted = !quoted;
            else if (line[i] != ',' || quoted) cell.Append(line[i]);
            else
            {
                cells.Add(cell.ToString().Trim());
                cell.Clear();
            }
        }
        return [.. cells, cell.ToString().Trim()];
    }
}
