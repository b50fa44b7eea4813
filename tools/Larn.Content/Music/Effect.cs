namespace Larn.Content.Music;

/// <summary>A short sound of the interface or the play, read from one line of the effects file.</summary>
public sealed record Effect(string Name, double Loudness, double Room, double Loop, List<Note> Notes)
{
    public static List<Effect> ReadAll(string path) => [.. Score.Lines(path).Select(line => Read(line.Words[0], line.Text))];

    private static Effect Read(string name, string text)
    {
        var colon = text.IndexOf(':');
        var head = text[..colon].Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var notes = text[(colon + 1)..].Split(';').Select(ReadNote).ToList();
        return new Effect(name, Score.Number(head[0]), Option("room"), Option("loop"), notes);

        double Option(string option) => Array.IndexOf(head, option) is > 0 and var at ? Score.Number(head[at + 1]) : 0;
    }

    private static Note ReadNote(string text)                    // INSTRUMENT PITCH[>PITCH] START LENGTH LEVEL
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var pitches = words[1].Split('>').Select(Pitches.Parse).ToArray();
        return new Note(words[0], Score.Number(words[2]), Score.Number(words[3]), pitches[0], Score.Number(words[4]), pitches.Length > 1 ? pitches[1]
            : 0);
    }
}
