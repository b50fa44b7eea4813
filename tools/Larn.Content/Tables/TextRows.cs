using System.Text;

namespace Larn.Content.Tables;

/// <summary>The client's texts: one line a text id, its title, body, buttons and subtitle beside each other.</summary>
public static class TextRows
{
    /// <summary>Lines as the client reads them: id, column, text. Its reader knows no double quote inside a text.</summary>
    public static string Write(string path, Problems problems)
    {
        var lines = CsvFile.Read(path);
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
}
