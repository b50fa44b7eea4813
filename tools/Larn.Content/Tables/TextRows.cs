using System.Text;

namespace Larn.Content.Tables;

/// <summary>Texts by id. The client's have title, body, buttons and subtitle beside each other.</summary>
public static class TextRows
{
    /// <summary>Lines as the client reads them: id, column, text. Its reader knows no double quote inside a text.</summary>
    public static string Write(string path, Problems problems)
    {
        var lines = CsvFile.Read(path, problems);
        var written = new StringBuilder();
        var ids = new HashSet<string>();
        foreach (var line in lines[1..])
        {
            if (!ids.Add(line.Cells[0])) problems.Add(path, line.Number, "id", $"{line.Cells[0]} is there twice");
            for (var column = 0; column < line.Cells.Length - 1; column++)
            {
                var text = line.Cells[column + 1];
                if (text.Contains('"')) problems.Add(path, line.Number, lines[0].Cells[column + 1], "a text has no double quotes");
                if (text != "") written.Append($"\"{line.Cells[0]}\",{column},\"{text}\"\n");
            }
        }
        return written.ToString();
    }

    /// <summary>What the server says, by text id.</summary>
    public static SortedDictionary<string, string> ReadServer(string path, Problems problems)
    {
        var texts = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var line in CsvFile.Read(path, problems)[1..])
        {
            if (!texts.TryAdd(line.Cells[0], line.Cells[1].Replace("\\n", "\n")))
                problems.Add(path, line.Number, "id", $"{line.Cells[0]} is there twice");
        }
        return texts;
    }
}
