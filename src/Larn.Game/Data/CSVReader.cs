namespace Larn.Game.Data;

/// <summary>Rows of cells with commas between them. Quotes keep a comma inside a cell; there is no header, no comment and no trimming.</summary>
public sealed class CSVReader(string text)
{
    private readonly StringReader reader = new(text);

    public bool Peek() => reader.Peek() >= 0;

    /// <summary>The cells of the next line; null when it is empty.</summary>
    public CValue[]? ReadLine() =>
        reader.ReadLine() is { Length: > 0 } line ? [.. ExtractColumns(line).Select(CValue.Read)] : null;

    /// <summary>A comma at the end adds no cell, and a quote that never closes loses the cell it is in.</summary>
    public static string[] ExtractColumns(string line)
    {
        var columns = new List<string>();
        var start = 0;
        var isQuoted = false;
        for (var i = 0; i < line.Length; i++)
        {
            if (line[i] == '"') isQuoted = !isQuoted;
            if (line[i] != ',' || isQuoted) continue;
            columns.Add(line[start..i]);
            start = i + 1;
        }
        if (start < line.Length && !isQuoted) columns.Add(line[start..]);
        return [.. columns];
    }
}
