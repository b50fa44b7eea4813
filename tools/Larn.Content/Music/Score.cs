/*
 * Reads a score file line by line into header values and named sections, then strings the sections
 * together as the order line asks. A line that fits no header form goes to the section begun last,
 * so a section's own lines must stand below its section line. The order is looked up only after
 * the last line and may therefore stand anywhere. A section that is played twice is the same
 * object twice in Sections.
 */
using Larn.Content.Art.Scenes;
using Larn.Content.Build;

namespace Larn.Content.Music;

/// <summary>A score file: header, sections, and the order in which the sections are played.</summary>
public sealed class Score
{
    private static readonly Dictionary<string, int[]> Scales = new() { ["major"] = [0, 2, 4, 5, 7, 9, 11], ["minor"] = [0, 2, 3, 5, 7, 8, 10] };

    public string Title = "";
    public Mood Mood = Mood.Rose;                                // the colours of its stage
    public int Key = Pitches.Parse("C4");
    public double Bpm = 120, Swing = 0.5, Tail = 0.8;
    public int Beats = 4;
    public bool Loop;
    public int[] Scale = Scales["major"];
    public List<Section> Sections = [];

    /// <summary>
    /// Four beats at 120 a minute last 4 * 60 / 120 = 2 seconds.
    /// </summary>
    public double BarSeconds => Beats * 60 / Bpm;
    public int Bars => Sections.Sum(section => section.Chords.Count);
    /// <summary>
    /// A loop is exactly its bars long; only a piece that ends gets the tail.
    /// </summary>
    public double Seconds => Bars * BarSeconds + (Loop ? 0 : Tail);

    public static Score Read(string path)
    {
        var score = new Score();
        var known = new Dictionary<string, Section>();
        Word[] order = [];
        Section? section = null;
        foreach (var line in Line.ReadAll(path))
        {
            switch (line.Name, line.Words)
            {
                case ("title", _): score.Title = line.Rest.Text; break;
                case ("mood", [var mood]): score.Mood = mood.To(Mood.Of); break;
                case ("bpm", [var bpm]): score.Bpm = bpm.Within(40.0, 300); break;
                case ("beats", [var beats]): score.Beats = beats.Within(2, 12); break;
                case ("swing", [var swing]): score.Swing = swing.Within(0.5, 0.8); break;
                case ("tail", [var tail]): score.Tail = tail.Within(0.0, 30); break;
                case ("loop", []): score.Loop = true; break;
                case ("key", [var key, var scale]): (score.Key, score.Scale) = (key.To(Pitches.Parse), scale.In(Scales)); break;
                case ("order", _): order = line.Words; break;
                case ("section", [var name, .. var origin]): known[name.New(known.Keys)] = section = Begin(name, origin); break;
                default: (section ?? throw line.Mistake()).Read(line); break;
            }
        }
        score.Sections = [.. order.Select(Played)];
        return score.Bars > 0 ? score : throw new ContentException(path, 1, "order", "nothing is played");

        // The copy is taken at once: the other section must stand earlier in the file, and lines
        // it might read later do not reach the copy.
        Section Begin(Word name, Word[] origin) => origin switch // section NAME [like OTHER [up SEMITONES]]
        {
            [] => new() { Name = name.Text },
            [{ Text: "like" }, var other] => other.In(known).Copy(name.Text),
            [{ Text: "like" }, var other, { Text: "up" }, var steps] => other.In(known).Copy(name.Text, steps.Whole),
            _ => throw name.Mistake("behind its name a section has nothing, \"like OTHER\" or \"like OTHER up SEMITONES\""),
        };

        // Runs after all lines are read, when the bar counts are final. Chords are required; a
        // tune is either absent or as long as them, so 4 bars of tune over 8 of chords are
        // refused.
        Section Played(Word name)
        {
            var (played, bars) = (name.In(known), name.In(known).Chords.Count);
            return bars > 0 && (played.Tune.Count == 0 || played.Tune.Count == bars)
                ? played : throw name.Mistake($"{name.Text} has {played.Tune.Count} bars of tune over {bars} bars of chords");
        }
    }
}
