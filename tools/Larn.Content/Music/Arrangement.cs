/*
 * Turns a score into timed notes, all within the constructor. For each section it records the
 * first bar, lets AddTune write the melody, then calls AddBar once per bar for the accompaniment.
 * The melody goes into Tune and, through the section's lead parts, into Notes; patterns go into
 * Notes alone. TimeOf places both on the same swung clock. Bars have to be added in song order,
 * because the chord voicing is carried from one to the next, also across sections.
 */
using System.Text.RegularExpressions;
using Larn.Content.Build;

namespace Larn.Content.Music;

/// <summary>A score turned into notes: what the synthesiser plays and what the charts are made from.</summary>
public sealed partial class Arrangement
{
    private readonly Patterns patterns;
    /// <summary>
    /// The chord that Lead measures the next one against: a C major triad at first, then whatever
    /// the latest chord became.
    /// </summary>
    private int[] voicing = [60, 64, 67];

    public Score Score { get; }
    /// <summary>
    /// Grouped by section, tune before accompaniment, so not sorted by time.
    /// </summary>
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
        // The 1e-9 makes a beat of 2.9999999999 count as 3, and Max keeps the remainder from going
        // below zero.
        var (whole, part) = (Math.Floor(beat + 1e-9), Math.Max(0, beat - Math.Floor(beat + 1e-9)));
        // The first half of a beat is stretched or squeezed to last Swing of it, the second half
        // gets the rest. With a swing of 0.6 the middle of a beat falls at 0.6; with 0.5 nothing
        // moves.
        part = part < 0.5 ? part * 2 * Score.Swing : Score.Swing + (part - 0.5) * 2 * (1 - Score.Swing);
        return (bar * Score.Beats + whole + part) * 60 / Score.Bpm;
    }

    private static Chord[] ChordsOf(Section section, int index) => section.Chords[index].Split(' ') is [_, ..] names
        ? [.. names.Select(name => name.To(text => Chord.Parse(text, section.Shift)))]
        : throw section.Chords[index].Mistake("a bar has no chord");

    /// <summary>
    /// Chords share the bar evenly: of two, the second begins at place 0.5. Place 1 would still
    /// give the last.
    /// </summary>
    private static Chord ChordAt(Chord[] chords, double place) => chords[Math.Min(chords.Length - 1, (int)(place * chords.Length + 1e-9))];

    private void AddTune(Section section, int firstBar)
    {
        // The note that is still sounding. It lives outside the loop over bars, so a "-" at the
        // start of a bar lengthens a note from the bar before.
        TuneNote? open = null;
        for (var i = 0; i < section.Tune.Count; i++)
        {
            // Reads the chords of the same bar, so a tune may be shorter than its section's chords
            // but not longer.
            var chords = ChordsOf(section, i);
            var steps = section.Tune[i].Split(' ');
            for (var k = 0; k < steps.Length; k++)
            {
                var place = (double)k / steps.Length;
                var end = TimeOf(firstBar + i, (k + 1.0) / steps.Length);
                // After a rest or at the start of a section there is nothing to lengthen, and the
                // "-" passes as silence.
                if (steps[k].Text == "-") { if (open != null) open = open with { Length = end - open.Time }; continue; }
                Close();
                if (steps[k].Text == ".") continue;
                var time = TimeOf(firstBar + i, place);
                open = new TuneNote(time, end - time, steps[k].To(PitchOf) + section.Shift, firstBar + i, place, ChordAt(chords, place));
            }
        }
        // The last note ends with its section; a "-" opening the next one can't reach it.
        Close();

        void Close()
        {
            // Notes are handed out only here, as their length isn't known until the next note, a
            // rest or the end of the section.
            if (open == null) return;
            Tune.Add(open);
            foreach (var part in section.Lead)
            {
                // "third" is no instrument of its own: the choir sings it, on a chord note under
                // the tune.
                if (part.Instrument == "third") Notes.Add(new Note("choir", open.Time, open.Length, Below(open), part.Level * section.Force));
                else Notes.Add(new Note(part.Instrument, open.Time, open.Length, open.Pitch, part.Level * section.Force));
            }
            open = null;
        }
    }

    private int PitchOf(string step)
    {
        // Guarantees a digit from 1 to 7 right after the optional accidental, which the indexing
        // below relies on.
        if (!Step().IsMatch(step)) throw new FormatException($"\"{step}\" is no step of the scale");
        var accidental = step[0] == '#' ? 1 : step[0] == 'b' ? -1 : 0;
        var degree = step[accidental == 0 ? 0 : 1] - '1';
        // In C major with key 60, "#4'" is 60 + 5 + 1 + 12 = 78.
        return Score.Key + Score.Scale[degree] + accidental + 12 * (step.Count(c => c == '\'') - step.Count(c => c == ','));
    }

    [GeneratedRegex("^[#b]?[1-7][',]*$")]
    private static partial Regex Step();

    /// <summary>The second voice: the nearest chord note at least a third below the tune.</summary>
    private static int Below(TuneNote note)
    {
        // Over a chord with tones 0, 4 and 7, a tune note of 60 starts at 57 and walks down to 55.
        // The tones must lie within 0 to 11 to be found.
        var pitch = note.Pitch - 3;
        while (!note.Chord.Tones.Contains(pitch % 12)) pitch--;
        return pitch;
    }

    private void AddBar(Section section, int bar, int index)
    {
        var chords = ChordsOf(section, index);
        // ToArray runs Lead once for each chord and in order, which matters because every call
        // replaces the shared voicing.
        var voicings = chords.Select(chord => voicing = Lead(chord, voicing)).ToArray();
        foreach (var part in section.Parts)
        {
            // A pattern named a/b plays b in every fourth bar, as a fill.
            var names = part.Pattern.Split('/').Select(name => patterns.Of(part, name)).ToArray();
            foreach (var (drum, steps) in names.Length > 1 && index % 4 == 3 ? names[1] : names[0])
            {
                // Crashes sound only in the first of every eight bars, counted from the start of
                // the section.
                if (drum == "crash" && index % 8 != 0) continue;
                for (var k = 0; k < steps.Length; k++)
                {
                    if (steps[k] is '.' or '-') continue;
                    var place = (double)k / steps.Length;
                    // Each "-" that follows lengthens the hit by a step, up to the end of the bar
                    // at most.
                    var last = k + 1;
                    while (last < steps.Length && steps[last] == '-') last++;
                    var time = TimeOf(bar, place);
                    var length = TimeOf(bar, (double)last / steps.Length) - time;
                    var level = section.Force * part.Level * (steps[k] == 'o' ? 0.5 : steps[k] == 'X' ? 1.25 : 1);
                    if (drum != "") { Notes.Add(new Note(drum, time, length, 60, level)); continue; }
                    // The chord at the start of the hit counts, even if it rings on into the next.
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
            // The root lands between 31 and 42: a bass of 0 gives 31 + 5 = 36.
            var root = lowest + (chord.Bass - lowest % 12 + 12) % 12;
            if (step is '1' or 'x' or 'o' or 'X') return [root];
            if (step == '8') return [root + 12];
            // 3, 5 and 7 pick the second, third and fourth tone; a 7 on a triad falls back to its
            // last.
            var tone = chord.Tones[Math.Min(chord.Tones.Length - 1, (step - '1') / 2)];
            return [root + (tone - root % 12 + 12) % 12];
        }
        if (!char.IsDigit(step)) return voicing;                 // x o X: the whole chord
        var rank = step - '1';                                   // 1 to 9: its notes from the lowest up, through the octaves
        // On 60 64 67 a 5 has rank 4, so it is 64 an octave up, 76; a bell plays 88.
        return [voicing[rank % voicing.Length] + 12 * (rank / voicing.Length) + (instrument == "bell" ? 12 : 0)];
    }

    /// <summary>The inversion of the chord that moves least from the one before and stays around the middle.</summary>
    private static int[] Lead(Chord chord, int[] before)
    {
        var best = before;
        var bestCost = double.MaxValue;
        // Twelve neighbouring pitches, so each tone of the chord gets one turn as the lowest note.
        for (var low = 53; low < 65; low++)
        {
            if (!chord.Tones.Contains(low % 12)) continue;
            int[] voicing = [.. chord.Tones.Select(tone => low + (tone - low % 12 + 12) % 12).Order()];
            // Sums each note's distance to the nearest old one, plus 0.6 for each semitone the
            // average is off 63. From 60 64 67 to the same chord, staying costs 0.4 and 55 60 64
            // costs 7.
            var cost = voicing.Sum(pitch => before.Min(old => Math.Abs(old - pitch))) + Math.Abs(voicing.Average() - 63) * 0.6;
            if (cost < bestCost) (best, bestCost) = (voicing, cost);
        }
        return best;
    }
}

/// <summary>One sounding note. Pitch is a MIDI number; To is the pitch a sliding effect ends on.</summary>
public sealed record Note(string Instrument, double Time, double Length, double Pitch, double Gain, double To = 0);

/// <summary>One note of the tune with what the chart and the harmony check need to know about it.</summary>
public sealed record TuneNote(double Time, double Length, int Pitch, int Bar, double Place, Chord Chord);
