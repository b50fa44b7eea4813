using System.Globalization;
using System.Text.RegularExpressions;

namespace Larn.Content.Music;

/// <summary>One sounding note. Pitch is a MIDI number; To is the pitch a sliding effect ends on.</summary>
public sealed record Note(string Instrument, double Time, double Length, double Pitch, double Gain, double To = 0);

/// <summary>One note of the tune with what the chart and the harmony check need to know about it.</summary>
public sealed record TuneNote(double Time, double Length, int Pitch, int Bar, double Place, Chord Chord);

/// <summary>A chord: pitch classes from the root up, and the pitch class of the bass.</summary>
public sealed record Chord(string Name, int[] Tones, int Bass)
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11],
        ["sus4"] = [0, 5, 7], ["7sus4"] = [0, 5, 7, 10], ["add9"] = [0, 4, 7, 2], ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9],
        ["dim"] = [0, 3, 6], ["m7b5"] = [0, 3, 6, 10], ["aug"] = [0, 4, 8],
    };

    public static Chord Parse(string name, int shift)
    {
        var match = Regex.Match(name, "^([A-G][#b]?)([^/]*)(?:/([A-G][#b]?))?$");
        if (!match.Success || !Kinds.TryGetValue(match.Groups[2].Value, out var kind)) throw new FormatException($"Unknown chord '{name}'");
        var root = Pitches.Class(match.Groups[1].Value) + shift;
        var bass = match.Groups[3].Success ? Pitches.Class(match.Groups[3].Value) + shift : root;
        return new Chord(name, [.. kind.Select(step => (root + step + 12) % 12)], (bass + 12) % 12);
    }
}

public static class Pitches
{
    public static int Class(string name) => "C D EF G A B".IndexOf(name[0]) + (name.EndsWith('#') ? 1 : name.EndsWith('b') ? -1 : 0);

    /// <summary>"Bb4" to its MIDI number (C4 = 60).</summary>
    public static int Parse(string name) => Class(name[..^1]) + 12 * (name[^1] - '0' + 1);

    public static double Hertz(double midi) => 440 * Math.Pow(2, (midi - 69) / 12);
}

/// <summary>An instrument line of a section: what plays, which pattern, how loud.</summary>
public sealed record Part(string Instrument, string Pattern, double Level);

public sealed class Section
{
    public string Name = "";
    public int Shift;
    public double Energy = 1;                                    // how busy the chart is, and how loud the playing
    public List<string> Chords = [];
    public List<string> Tune = [];
    public List<Part> Parts = [];
    public List<Part> Lead = [];

    public double Force => Math.Pow(Energy, 1.5);

    public Section Copy(string name) => new()
    {
        Name = name, Shift = Shift, Energy = Energy, Chords = [.. Chords], Tune = [.. Tune], Parts = [.. Parts], Lead = [.. Lead],
    };
}

/// <summary>A score file: header, sections, and the order in which the sections are played.</summary>
public sealed class Score
{
    public string Id = "", Title = "", Key = "C4", Mood = "Rose";
    public double Bpm = 120, Swing = 0.5, Tail = 2.5;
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

/// <summary>A score turned into notes: what the synthesiser plays and what the charts are made from.</summary>
public sealed class Arrangement
{
    private readonly Patterns patterns;
    private int[] voicing = [60, 64, 67];

    public Score Score { get; }
    public List<Note> Notes { get; } = [];
    public List<TuneNote> Tune { get; } = [];
    public List<(Section Section, int FirstBar)> Sections { get; } = [];

    public Arrangement(Score score, Patterns patterns)
    {
        (Score, this.patterns) = (score, patterns);
        var bar = 0;
        foreach (var section in score.Sections)
        {
            Sections.Add((section, bar));
            AddTune(section, bar);
            for (var i = 0; i < section.Chords.Count; i++) AddBar(section, bar + i, i);
            bar += section.Chords.Count;
        }
    }

    /// <summary>Seconds of a place in a bar (0 to 1), with the swing of the song applied inside each beat.</summary>
    public double TimeOf(int bar, double place)
    {
        var beat = place * Score.Beats;
        var (whole, part) = (Math.Floor(beat + 1e-9), Math.Max(0, beat - Math.Floor(beat + 1e-9)));
        part = part < 0.5 ? part * 2 * Score.Swing : Score.Swing + (part - 0.5) * 2 * (1 - Score.Swing);
        return (bar * Score.Beats + whole + part) * 60 / Score.Bpm;
    }

    private static Chord[] ChordsOf(Section section, int index) =>
        [.. section.Chords[index].Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => Chord.Parse(name, section.Shift))];

    private static Chord ChordAt(Chord[] chords, double place) => chords[Math.Min(chords.Length - 1, (int)(place * chords.Length + 1e-9))];

    private void AddTune(Section section, int firstBar)
    {
        TuneNote? open = null;
        for (var i = 0; i < section.Tune.Count; i++)
        {
            var chords = ChordsOf(section, i);
            var steps = Regex.Matches(section.Tune[i], "[#b]?[1-7][',]*|-|\\.");
            for (var k = 0; k < steps.Count; k++)
            {
                var place = (double)k / steps.Count;
                var end = TimeOf(firstBar + i, (k + 1.0) / steps.Count);
                if (steps[k].Value == "-") { if (open != null) open = open with { Length = end - open.Time }; continue; }
                Close();
                if (steps[k].Value == ".") continue;
                var time = TimeOf(firstBar + i, place);
                open = new TuneNote(time, end - time, PitchOf(steps[k].Value) + section.Shift, firstBar + i, place, ChordAt(chords, place));
            }
        }
        Close();

        void Close()
        {
            if (open == null) return;
            Tune.Add(open);
            foreach (var part in section.Lead)
            {
                if (part.Instrument == "third") Notes.Add(new Note("choir", open.Time, open.Length, Below(open), part.Level * section.Force));
                else Notes.Add(new Note(part.Instrument, open.Time, open.Length, open.Pitch, part.Level * section.Force));
            }
            open = null;
        }
    }

    private int PitchOf(string step)
    {
        var accidental = step[0] == '#' ? 1 : step[0] == 'b' ? -1 : 0;
        var degree = step[accidental == 0 ? 0 : 1] - '1';
        return Pitches.Parse(Score.Key) + Score.Scale[degree] + accidental + 12 * (step.Count(c => c == '\'') - step.Count(c => c == ','));
    }

    /// <summary>The second voice: the nearest chord note at least a third below the tune.</summary>
    private static int Below(TuneNote note)
    {
        var pitch = note.Pitch - 3;
        while (!note.Chord.Tones.Contains(pitch % 12)) pitch--;
        return pitch;
    }

    private void AddBar(Section section, int bar, int index)
    {
        var chords = ChordsOf(section, index);
        var voicings = chords.Select(chord => voicing = Lead(chord, voicing)).ToArray();
        foreach (var part in section.Parts)
        {
            // A pattern named a/b plays b in every fourth bar, as a fill.
            var names = part.Pattern.Split('/');
            foreach (var (drum, steps) in patterns[names.Length > 1 && index % 4 == 3 ? names[1] : names[0]])
            {
                if (drum == "crash" && index % 8 != 0) continue;
                for (var k = 0; k < steps.Length; k++)
                {
                    if (steps[k] is '.' or '-') continue;
                    var place = (double)k / steps.Length;
                    var last = k + 1;
                    while (last < steps.Length && steps[last] == '-') last++;
                    var time = TimeOf(bar, place);
                    var length = TimeOf(bar, (double)last / steps.Length) - time;
                    var level = section.Force * part.Level * (steps[k] == 'o' ? 0.5 : steps[k] == 'X' ? 1.25 : 1);
                    if (drum != "") { Notes.Add(new Note(drum, time, length, 60, level)); continue; }
                    var chord = Math.Min(chords.Length - 1, (int)(place * chords.Length + 1e-9));
                    foreach (var pitch in PitchesOf(part.Instrument, steps[k], chords[chord], voicings[chord]))
                        Notes.Add(new Note(part.Instrument, time, length, pitch, level));
                }
            }
        }
    }

    private static IEnumerable<int> PitchesOf(string instrument, char step, Chord chord, int[] voicing)
    {
        if (instrument == "bass")                                // 1 bass note, 8 its octave, 3 5 7 the notes of the chord
        {
            const int lowest = 31;                               // G1
            var root = lowest + (chord.Bass - lowest % 12 + 12) % 12;
            if (step is '1' or 'x' or 'o' or 'X') return [root];
            if (step == '8') return [root + 12];
            var tone = chord.Tones[Math.Min(chord.Tones.Length - 1, (step - '1') / 2)];
            return [root + (tone - root % 12 + 12) % 12];
        }
        if (!char.IsDigit(step)) return voicing;                 // x o X: the whole chord
        var rank = step - '1';                                   // 1 to 9: its notes from the lowest up, through the octaves
        return [voicing[rank % voicing.Length] + 12 * (rank / voicing.Length) + (instrument == "bell" ? 12 : 0)];
    }

    /// <summary>The inversion of the chord that moves least from the one before and stays around the middle.</summary>
    private static int[] Lead(Chord chord, int[] before)
    {
        var best = before;
        var bestCost = double.MaxValue;
        for (var low = 53; low < 65; low++)
        {
            if (!chord.Tones.Contains(low % 12)) continue;
            int[] voicing = [.. chord.Tones.Select(tone => low + (tone - low % 12 + 12) % 12).Order()];
            var cost = voicing.Sum(pitch => before.Min(old => Math.Abs(old - pitch))) + Math.Abs(voicing.Average() - 63) * 0.6;
            if (cost < bestCost) (best, bestCost) = (voicing, cost);
        }
        return best;
    }
}
