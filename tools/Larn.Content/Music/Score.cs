using System.Globalization;
using System.Text.RegularExpressions;

namespace Larn.Content.Music;

/// <summary>A score file: header, sections, and the order in which the sections are played.</summary>
public sealed class Score
{
    public string Id = "", Title = "", Key = "C4", Mood = "Rose";
    public double Bpm = 120, Swing = 0.5, Tail = 0.8;
    public int Beats = 4;
    public bool Loop;
    public int[] Scale = [0, 2, 4, 5, 7, 9, 11];
    public List<Section> Sections = [];

    public double BarSeconds => Beats * 60 / Bpm;
    public int Bars => Sections.Sum(section => section.Chords.Count);
    public double Seconds => Bars * BarSeconds + (Loop ? 0 : Tail);

    public static Score Read(string path)
    {
        var score = new Score { Id = Path.GetFileNameWithoutExtension(path) };
        var known = new Dictionary<string, Section>();
        var fresh = new HashSet<string>();
        string[] order = [];
        Section? section = null;
        foreach (var (words, rest) in Lines(path))
        {
            switch (words[0])
            {
                case "title": score.Title = rest; break;
                case "mood": score.Mood = words[1]; break;       // the colours of its stage
                case "bpm": score.Bpm = Number(words[1]); break;
                case "beats": score.Beats = int.Parse(words[1]); break;
                case "swing": score.Swing = Number(words[1]); break;
                case "tail": score.Tail = Number(words[1]); break;
                case "loop": score.Loop = true; break;
                case "key":
                    score.Key = words[1];
                    if (words[2] == "minor") score.Scale = [0, 2, 3, 5, 7, 8, 10];
                    break;
                case "order": order = words[1..]; break;
                case "section":                                  // section NAME [like OTHER] [up SEMITONES]
                    section = words.Length > 2 && words[2] == "like" ? known[words[3]].Copy(words[1]) : new Section { Name = words[1] };
                    var up = Array.IndexOf(words, "up");
                    if (up > 0) section.Shift += int.Parse(words[up + 1]);
                    known[words[1]] = section;
                    fresh = [];
                    break;
                case "energy": section!.Energy = Number(words[1]); break;
                case "chords": Append(section!.Chords, "chords"); break;
                case "tune": Append(section!.Tune, "tune"); break;
                case "lead": section!.Lead = ReadLead(words); break;
                default:                                         // INSTRUMENT PATTERN [LEVEL], or INSTRUMENT off
                    section!.Parts.RemoveAll(part => part.Instrument == words[0]);
                    if (words[1] != "off") section.Parts.Add(new Part(words[0], words[1], words.Length > 2 ? Number(words[2]) : 1));
                    break;
            }

            void Append(List<string> bars, string kind)
            {
                if (fresh.Add(kind)) bars.Clear();               // the first line replaces what was inherited
                bars.AddRange(rest.Split('|', StringSplitOptions.TrimEntries));
            }
        }
        score.Sections = [.. order.Select(name => known[name])];
        foreach (var played in score.Sections.Where(played => played.Tune.Count != 0 && played.Tune.Count != played.Chords.Count))
            throw new FormatException($"{score.Id}, {played.Name}: {played.Tune.Count} bars of tune over {played.Chords.Count} bars of chords");
        return score;
    }

    /// <summary>The words and the text after the first word of every line that is not empty or a comment.</summary>
    public static IEnumerable<(string[] Words, string Text)> Lines(string path) =>
        from line in File.ReadLines(path)
        let text = Regex.Replace(line, "(^|\\s)//.*", "").Trim()
        where text != ""
        let words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        select (words, text[words[0].Length..].Trim());

    public static double Number(string text) => double.Parse(text, CultureInfo.InvariantCulture);

    private static List<Part> ReadLead(string[] words)           // lead INSTRUMENT LEVEL INSTRUMENT LEVEL ... ("third" doubles below)
    {
        var lead = new List<Part>();
        for (var i = 1; i + 1 < words.Length; i += 2) lead.Add(new Part(words[i], "", Number(words[i + 1])));
        return lead;
    }
}
