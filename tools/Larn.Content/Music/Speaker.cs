/*
 * Sings a phrase by sending a sawtooth mixed with breath noise through four band filters, one per
 * formant, and adding filtered noise for the consonants. Say walks through the syllables sample by
 * sample; mouth shape, pitch and loudness carry over from one to the next and only drift towards
 * their targets, which joins the syllables without steps. The seed fixes the noise, so the same
 * phrase and seed give the same samples.
 */
namespace Larn.Content.Music;

/// <summary>A voice that speaks in open, singing syllables. Pitch is a MIDI number; Size raises the formants, as in a smaller singer.</summary>
public sealed record Speaker(double Pitch, double Size, double SyllableSeconds, double Breath)
{
    private const int Formants = 4;

    /// <summary>Four formants in hertz and the levels of the upper three.</summary>
    private static readonly Dictionary<char, double[]> Vowels = new()
    {
        ['a'] = [850, 1300, 2900, 3900, 0.75, 0.40, 0.20], ['i'] = [340, 2450, 3150, 3900, 0.45, 0.42, 0.22],
        ['u'] = [390, 1300, 2650, 3800, 0.42, 0.28, 0.14], ['e'] = [540, 2050, 2850, 3900, 0.58, 0.42, 0.20],
        ['o'] = [520, 900, 2750, 3800, 0.65, 0.26, 0.14], ['n'] = [280, 1150, 2400, 3600, 0.14, 0.10, 0.05],
    };

    /// <summary>The noise at the start of a consonant: colour in hertz, seconds, level; and the silence before it.</summary>
    private static (double Hertz, double Seconds, double Level, double Gap) Noise(string onset) => onset switch
    {
        "s" => (6800, 0.085, 0.40, 0), "sh" => (3900, 0.085, 0.45, 0), "ts" => (6800, 0.060, 0.45, 0.03), "ch" => (4200, 0.060, 0.5, 0.03),
        "j" => (3900, 0.045, 0.30, 0.01), "t" => (4300, 0.016, 0.6, 0.04), "k" => (2300, 0.022, 0.55, 0.04), "p" => (1200, 0.012, 0.5, 0.04),
        "h" => (1700, 0.060, 0.22, 0), "g" => (1900, 0.012, 0.25, 0.015), "d" => (3600, 0.010, 0.25, 0.015), "b" => (900, 0.010, 0.25, 0.015),
        _ => (0, 0, 0, 0),
    };

    /// <summary>The shape of the mouth that the vowel is reached from.</summary>
    private static char From(string onset, char vowel) => onset switch { "y" or "j" or "ch" or "sh" => 'i', "w" => 'u', "m" or "n" => 'n', _ =>
        vowel };

    public Sound Say(Phrase phrase, int seed)
    {
        var sound = new Sound(Sound.Samples(phrase.Syllables.Sum(syllable => syllable.Length) * SyllableSeconds + 0.35));
        // The vowel is cloned because now is changed with each sample and the table is shared.
        var (random, filters, now) = (new Random(seed), new Filter[Formants], (double[])Vowels['a'].Clone());
        var (phase, pitch, level, lit, at) = (0.0, Pitch + 2, 0.0, 0.0, 0);
        // The added silent syllable lasts 0.3 seconds, in which the voice fades with the mouth and
        // pitch left as they were.
        foreach (var syllable in phrase.Syllables.Append(new Syllable("", ' ', 0, 0.3 / SyllableSeconds)))
        {
            var noise = Noise(syllable.Onset);
            // The voice sets in at 70% of the noise and overlaps its end: after "s" at 0.0595
            // seconds.
            var (count, voicedFrom) = (Sound.Samples(syllable.Length * SyllableSeconds), Sound.Samples(noise.Gap + noise.Seconds * 0.7));
            // Onsets without noise have 0 hertz; the floor of 100 keeps the filter's frequency
            // positive.
            var hiss = new Filter(Math.Max(noise.Hertz, 100) * Math.Sqrt(Size), 1.1);
            var silent = syllable.Vowel == ' ';
            if (!silent) Vowels[From(syllable.Onset, syllable.Vowel)].CopyTo(now, 0);
            var mouth = silent ? now : Vowels[syllable.Vowel];
            // Each count is rounded by itself, so their sum may differ from the sound's length;
            // the second test guards the end.
            for (var i = 0; i < count && at < sound.Length; i++, at++)
            {
                var age = i / (double)Sound.Rate;
                // Moves formants and levels alike, covering about 63% of the way in 1 / 0.0011 =
                // 909 samples, some 21 ms.
                for (var f = 0; f < now.Length; f++) now[f] += (mouth[f] - now[f]) * 0.0011;
                if (i % 48 == 0)
                    for (var f = 0; f < Formants; f++) filters[f].Tune(now[f] * Size, f == 0 ? 4.5 : 8);

                // Spoken melody: each syllable starts on its step and sinks a little.
                var wanted = Pitch + syllable.Step - 1.4 * age / SyllableSeconds;
                if (!silent) pitch += (wanted - pitch) * 0.0022;
                // A vowel stays fully open for the first 60% of its syllable, then closes to 0.9.
                var open = silent || i < voicedFrom ? 0 : syllable.Onset == "r" && age < 0.022 ? 0.25 : syllable.Vowel == 'n' ? 0.55
                    : Math.Min(1, 1.15 - 0.25 * i / count);
                // Opens with a time constant of about 4 ms and closes with one of about 10 ms.
                level += (open - level) * (open > level ? 0.006 : 0.0022);

                var breath = random.NextDouble() * 2 - 1;
                var source = Synth.Saw(ref phase, Pitches.Hertz(pitch + 0.12 * Math.Sin(at * 0.00078)) / Sound.Rate) + Breath * breath;
                double wave = 0;
                for (var f = 0; f < Formants; f++)
                {
                    filters[f].Step(source);
                    // Neighbouring formants get opposite signs. The first has level 1; the others
                    // find theirs behind the four frequencies, at now[4] to now[6].
                    wave += (f % 2 == 0 ? 1 : -1) * (f == 0 ? 1 : now[3 + f]) * filters[f].Band;
                }
                // Follows the loudness of the wave; dividing by it below evens out the vowels, and
                // the 0.04 there keeps near silence from being blown up.
                lit += (Math.Abs(wave) - lit) * 0.0008;
                hiss.Step(breath);
                var since = age - noise.Gap;
                // Rises within 2.5 ms after the gap and is faded out at 1.4 times the noise's
                // length.
                var rush = since < 0 || since > noise.Seconds * 1.4 ? 0
                    : Math.Min(1, since * 400) * Math.Min(1, (noise.Seconds * 1.4 - since) * 120) * noise.Level;
                var output = (float)(wave / (0.04 + lit) * 0.22 * level + hiss.Band * rush * 0.5);
                (sound.Left[at], sound.Right[at]) = (output, output);
            }
        }
        return Mixer.Finish(sound, -18, 0.10);
    }
}
