/*
 * Synthesises a wordless choir and mixes it into a sound that may already hold other music. Sing
 * places the singers across the stereo field and runs SingOne for each, which goes through the
 * song sample by sample. There a sawtooth with some breath passes through four formant filters, is
 * evened out in loudness and shaped by the level of the current note. The notes must be sorted by
 * time and there must be at least one, as the line only moves forward through them.
 */
namespace Larn.Content.Music;

/// <summary>Singers without words.</summary>
public static class Choir
{
    public static bool IsSung(string instrument) => instrument is "voice" or "choir";

    private static readonly double[][] Vowels =                  // three formants (hertz) and their levels: a e o i u
    [
        [850, 1250, 2900, 1, 0.75, 0.50], [560, 1950, 2900, 1, 0.60, 0.52], [520, 920, 2850, 1, 0.65, 0.38],
        [400, 2250, 3050, 1, 0.52, 0.52], [420, 1050, 2750, 1, 0.50, 0.36],
    ];
    /// <summary>
    /// Rows of Vowels, chosen by the index of the note, so all singers change vowel together; after
    /// twelve notes the order repeats.
    /// </summary>
    private static readonly int[] VowelOrder = [0, 2, 0, 1, 0, 4, 1, 0, 3, 0, 2, 1];

    /// <summary>A small group singing open vowels in unison: one continuous line for each singer, gliding from note to note.</summary>
    public static void Sing(Sound sound, IReadOnlyList<Note> notes, int singers)
    {
        for (var singer = 0; singer < singers; singer++)
        {
            // Three singers stand at -0.55, 0 and 0.55. One alone stands in the middle, which also
            // avoids dividing by zero.
            var pan = singers == 1 ? 0 : (2.0 * singer / (singers - 1) - 1) * 0.55;
            SingOne(sound, notes, singer, Math.Sqrt((1 - pan) / 2), Math.Sqrt((1 + pan) / 2));
        }
    }

    private static void SingOne(Sound sound, IReadOnlyList<Note> notes, int singer, double left, double right)
    {
        // A fixed seed for each singer, so the same notes give the same breath noise every time.
        var random = new Random(singer + 7);
        var size = 1 + 0.035 * (singer % 3 - 1);                 // a different throat for each singer
        // Detuning is in cents (-6, 0 or 6), and each singer comes in 2 ms after the one before.
        var (detune, vibratoRate, late) = ((singer % 3 - 1) * 6, 5.3 + 0.23 * singer, singer * 2 / 1000.0);
        var formants = new Filter[4];
        for (var f = 0; f < 4; f++) formants[f] = new Filter(1000, 5);
        // A copy, because the glide between vowels changes it in place and the table is shared.
        var now = (double[])Vowels[0].Clone();
        var (phase, level, pitch, loudness, index) = (0.0, 0.0, notes[0].Pitch, 0.1, 0);
        var air = new Filter(5200, 0.8);
        for (var i = Sound.Samples(notes[0].Time); i < sound.Length; i++)
        {
            var time = i / (double)Sound.Rate - late;
            while (index + 1 < notes.Count && time >= notes[index + 1].Time) index++;
            var note = notes[index];
            var (age, remaining) = (time - note.Time, note.Time + note.Length - time);
            // More than 0.3 seconds after a note the singer falls silent, then starts 1.5
            // semitones under the next one to slide up into it.
            if (remaining < -0.3) { if (index + 1 == notes.Count) break; level = 0; pitch = notes[index + 1].Pitch - 1.5; continue; }
            var vowel = Vowels[VowelOrder[index % VowelOrder.Length]];
            if (i % 32 == 0)
            {
                // The glide advances once in 32 samples, so changing that interval also changes
                // its speed.
                for (var f = 0; f < 6; f++) now[f] += (vowel[f] - now[f]) * 0.03;
                var hertz = Pitches.Hertz(pitch);
                formants[0].Tune(Math.Max(now[0] * size, hertz * 1.04), 4.5);   // a singer opens the mouth on high notes
                formants[1].Tune(Math.Max(now[1] * size, hertz * 1.9), 6);
                formants[2].Tune(now[2] * size, 7);
                formants[3].Tune(3900 * size, 6);
            }
            // Covers about two thirds of the way to the new pitch in 625 samples.
            pitch += (note.Pitch - pitch) * 0.0016;
            // Open at once, close a little before the next note as a soft consonant would.
            var target = remaining < 0.04 ? (remaining < 0 ? 0 : 0.06) : 0.85 + 0.15 * Math.Exp(-age * 6);
            level += (target - level) * (target > level ? 0.0045 : 0.0026);
            // Sets in 0.22 seconds into a note and is full a third of a second later, so short
            // notes stay straight.
            var vibrato = 0.28 * Math.Clamp((age - 0.22) * 3, 0, 1) * Math.Sin(2 * Math.PI * vibratoRate * time + singer);
            var breath = random.NextDouble() * 2 - 1;
            var source = Synth.Saw(ref phase, Pitches.Hertz(pitch + vibrato + detune / 100.0) / Sound.Rate) + 0.05 * breath;
            double wave = 0;
            for (var f = 0; f < 4; f++)
            {
                formants[f].Step(source);
                // The table has levels for three formants; the fourth is fixed.
                var amount = f < 3 ? now[3 + f] : 0.30;
                wave += (f % 2 == 0 ? amount : -amount) * formants[f].Band;
            }
            air.Step(breath);
            wave += 0.012 * air.Band + 0.05 * source;
            loudness += (Math.Abs(wave) - loudness) * 0.0006;    // keeps the vowels equally loud
            // The 0.06 keeps the divisor away from zero when the voice is nearly silent.
            var output = wave / (0.06 + loudness) * 0.3 * level * note.Gain;
            sound.Left[i] += (float)(output * left);
            sound.Right[i] += (float)(output * right);
        }
    }
}
