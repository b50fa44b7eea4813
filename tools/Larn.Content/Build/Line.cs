using System.Text.RegularExpressions;

namespace Larn.Content.Build;

/// <summary>A line of a text: its first word says what it is about.</summary>
public sealed partial record Line(Word First, Word Rest)
{
    public string Name => First.Text;
    public Word[] Words { get; } = Rest.Split(' ');

    /// <summary>The lines that hold more than a comment.</summary>
    public static IEnumerable<Line> ReadAll(string path) =>
        from line in File.ReadLines(path).Index()
        let text = Comment().Replace(line.Item, "").Replace('\t', ' ').Trim()
        where text != ""
        let name = text.Split(' ')[0]
        let first = new Word(name, path, line.Index + 1, name)
        select new Line(first, first with { Text = text[name.Length..].Trim() });

    /// <summary>For whoever finds no meaning in it.</summary>
    public ContentException Mistake() => First.Mistake($"nobody can read \"{Name} {Rest.Text}\"");

    [GeneratedRegex(@"(^|\s)//.*")]
    private static partial Regex Comment();
}
