/*
 * Collects what one section of a score plays, one line at a time through Read. Copy starts a
 * section from another with lists of its own, so lines read later change only one of the two.
 * Chords and tune lines pile up, but the first of each kind clears what was inherited; an
 * instrument line replaces the earlier one for that instrument.
 */
using Larn.Content.Build;

namespace Larn.Content.Music;

/// <summary>An instrument line of a section: what plays, which pattern, how loud.</summary>
public sealed record Part(string Instrument, Word Pattern, double Level);

public sealed class Section
{
    /// <summary>The kinds of lines it has itself: the first one replaces what was inherited.</summary>
    private readonly HashSet<string> own = [];

    public string Name = "";
    public int Shift;
    public double Energy = 1;                                    // how busy the chart is, and how loud the playing
    public List<Word> Chords = [];
    public List<Word> Tune = [];
    public List<Part> Parts = [];
    public List<(string Instrument, double Level)> Lead = [];

    /// <summary>
    /// Grows faster than Energy above 1 and shrinks faster below it: 0.25 gives 0.125.
    /// </summary>
    public double Force => Math.Pow(Energy, 1.5);

    /// <summary>
    /// The copy's own set starts empty, which is what lets its first chords or tune line replace
    /// the inherited bars. Shifts add up over copies of copies.
    /// </summary>
    public Section Copy(string name, int up = 0) => new()
    {
        Name = name, Shift = Shift + up, Energy = Energy, Chords = [.. Chords], Tune = [.. Tune], Parts = [.. Parts], Lead = [.. Lead],
    };

    public void Read(Line line)
    {
        switch (line.Name, line.Words)
        {
            case ("energy", [var energy]): Energy = energy.Within(0.1, 3); break;
            case ("chords", _): Append(Chords, line); break;
            case ("tune", _): Append(Tune, line); break;
            // Replaces the whole lead. An odd number of words ends in a chunk of one, which
            // ReadLead refuses.
            case ("lead", _): Lead = [.. line.Words.Chunk(2).Select(ReadLead)]; break;
            // The guard itself removes the part; if there was none, the next case takes "off" for
            // a pattern.
            case (_, [{ Text: "off" }]) when Parts.RemoveAll(part => part.Instrument == line.Name) > 0: break;
            case (_, [var pattern]): Play(line.First, pattern, 1); break;
            case (_, [var pattern, var level]): Play(line.First, pattern, level.Number); break;
            default: throw line.Mistake();
        }
    }

    private void Append(List<Word> bars, Line line)
    {
        if (own.Add(line.Name)) bars.Clear();
        bars.AddRange(line.Rest.Split('|'));
    }

    private void Play(Word instrument, Word pattern, double level)
    {
        var name = instrument.Text == "drums" ? "drums" : Mixer.Instrument(instrument);
        Parts.RemoveAll(part => part.Instrument == name);
        Parts.Add(new(name, pattern, level));
    }

    private static (string, double) ReadLead(Word[] part) =>     // lead INSTRUMENT LEVEL INSTRUMENT LEVEL ... ("third" doubles below)
        part is [var instrument, var level]
            ? (instrument.Text == "third" ? "third" : Mixer.Instrument(instrument), level.Number)
            : throw part[0].Mistake($"how loud is \"{part[0].Text}\"?");
}
