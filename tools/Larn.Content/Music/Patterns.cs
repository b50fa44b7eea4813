namespace Larn.Content.Music;

/// <summary>Rhythm patterns shared by all scores: one row of steps for each drum of a kit, or a single row for the rest.</summary>
public sealed class Patterns
{
    private readonly Dictionary<string, List<(string Drum, string Steps)>> rows = [];

    public static Patterns Read(string path)
    {
        var patterns = new Patterns();
        List<(string, string)> steps = [];
        foreach (var (words, rest) in Score.Lines(path))
        {
            if (words[0] == "pattern") patterns.rows[words[1]] = steps = words.Length > 2 ? [("", string.Concat(words[2..]))] : [];
            else steps.Add((words[0], rest.Replace(" ", "")));
        }
        return patterns;
    }

    public List<(string Drum, string Steps)> this[string name] =>
        rows.TryGetValue(name, out var found) ? found : throw new FormatException($"Unknown pattern '{name}'");
}
