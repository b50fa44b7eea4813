using Larn.Content.Build;

namespace Larn.Content.Music;

/// <summary>Rhythm patterns shared by all scores: one row of steps for each drum of a kit, or a single row for the rest.</summary>
public sealed class Patterns
{
    private readonly Dictionary<string, List<(string Drum, string Steps)>> rows = [];

    public static Patterns Read(string path)
    {
        var patterns = new Patterns();
        List<(string, string)> kit = [];
        foreach (var line in Line.ReadAll(path))
        {
            switch (line.Name, line.Words)
            {
                case ("pattern", [var name]): patterns.rows[name.New(patterns.rows.Keys)] = kit = []; break;
                case ("pattern", [var name, .. var steps]): patterns.rows[name.New(patterns.rows.Keys)] = [("", Steps(steps))]; break;
                default: kit.Add((Mixer.Instrument(line.First), Steps(line.Words))); break;
            }
        }
        return patterns;
    }

    private static string Steps(Word[] words) => string.Concat(words.Select(word =>
        word.Text.All("xXo123456789-.".Contains) ? word.Text : throw word.Mistake($"\"{word.Text}\" are no steps")));

    /// <summary>Drums play a kit, all others a single row.</summary>
    public List<(string Drum, string Steps)> Of(Part part, Word name)
    {
        var isKit = name.In(rows) is not [{ Drum: "" }];
        return isKit == (part.Instrument == "drums") ? name.In(rows) : throw name.Mistake($"{part.Instrument} cannot play \"{name.Text}\"");
    }
}
