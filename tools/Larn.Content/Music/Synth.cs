/*
 * Computes every instrument sample by sample and adds it to the sound, so that notes may overlap.
 * Play looks the name up among the sawtooth patches, then the chimes; what is left goes to
 * PlayHit, which throws on a name it does not know. Each player converts the note's times to
 * samples, cuts its work at the sound's end and runs its own oscillators and envelopes. No state
 * outlives a note, and all randomness comes from one generator seeded per note, so the order of
 * the draws is part of the result.
 */
using System.Runtime.Intrinsics;

namespace Larn.Content.Music;

/// <summary>The sound of a subtractive instrument. Times in seconds, filter in hertz, detune in cents.</summary>
public sealed record Patch(int Voices, double Detune, double Width, double Attack, double Decay, double Sustain, double Release,
    double Cutoff, double Bright, double FilterDecay, double Q = 0.8, double Square = 0, double Sub = 0, double Drive = 0);

/// <summary>The sound of a two-operator frequency-modulation instrument with a second, quieter pair for the strike.</summary>
public sealed record Chime(double Ratio, double Index, double IndexDecay, double Decay, double Strike, double StrikeDecay, double Release);

/// <summary>All instruments. Each adds one note to the sound; the noise of a note depends only on its place, so loops repeat exactly.</summary>
public static class Synth
{
    /// <summary>
    /// Values follow the order of Patch, and those left out take its defaults: "pad" ends with Q,
    /// so it has no square, sub or drive.
    /// </summary>
    private static readonly Dictionary<string, Patch> Patches = new()
    {
        ["bass"] = new(2, 5, 0.0, 0.003, 0.5, 0.75, 0.03, 260, 1700, 0.16, 1.0, 0.4, 0.7, 1.6),
        ["saw"] = new(7, 15, 0.9, 0.006, 0.8, 0.75, 0.16, 2600, 3800, 0.35),
        ["pad"] = new(5, 11, 1.0, 0.30, 1.0, 0.85, 0.60, 1100, 500, 1.5, 0.7),
        ["pluck"] = new(3, 8, 0.6, 0.001, 0.28, 0.0, 0.12, 700, 6500, 0.07, 1.1, 0.3),
        ["synth"] = new(3, 9, 0.4, 0.003, 0.6, 0.7, 0.09, 2400, 4200, 0.18, 1.2, 0.5),
        ["guitar"] = new(4, 7, 0.9, 0.002, 1.6, 0.55, 0.05, 1900, 1800, 0.30, 0.9, 0.2, 0, 5),
        ["brass"] = new(4, 9, 0.6, 0.018, 0.5, 0.7, 0.08, 900, 3600, 0.20, 0.9),
        ["strings"] = new(6, 13, 1.0, 0.09, 1.0, 0.9, 0.35, 2300, 900, 0.6, 0.7),
    };

    private static readonly Dictionary<string, Chime> Chimes = new()
    {
        ["bell"] = new(3.0, 1.3, 0.30, 1.1, 0.20, 0.10, 0.5),
        ["keys"] = new(1.0, 1.4, 0.50, 1.2, 0.30, 0.05, 0.16),
        ["glock"] = new(4.0, 0.7, 0.10, 0.55, 0.30, 0.04, 0.4),
        ["marimba"] = new(4.0, 0.8, 0.03, 0.28, 0.20, 0.02, 0.1),
    };


    public static void Play(Sound sound, Note note, int seed)
    {
        var random = new Random(seed);
        if (Patches.TryGetValue(note.Instrument, out var patch)) PlaySaws(sound, note, patch, random);
        else if (Chimes.TryGetValue(note.Instrument, out var chime)) PlayChime(sound, note, chime, random);
        else PlayHit(sound, note, random);
    }

    /// <summary>
    /// The caller keeps the phase, in cycles from 0 up to 1, and step is hertz / Rate. One
    /// subtraction wraps it, so step must stay below 1. A phase of 0.25 gives -0.5.
    /// </summary>
    internal static double Saw(ref double phase, double step)
    {
        phase += step;
        if (phase >= 1) phase -= 1;
        return 2 * phase - 1 - Blep(phase, step);
    }

    /// <summary>Rounds off the corner of a jump so that it does not alias.</summary>
    private static double Blep(double phase, double step)
    {
        // Only the sample on either side of the jump is bent. At phase 0 this returns -1 and just
        // below 1 nearly +1, so the corrected saw passes through 0 from both sides.
        if (phase < step) { var t = phase / step; return t + t - t * t - 1; }
        if (phase > 1 - step) { var t = (phase - 1) / step; return t * t + t + t + 1; }
        return 0;
    }

    private static void PlaySaws(Sound sound, Note note, Patch patch, Random random)
    {
        var (start, held) = (Sound.Samples(note.Time), Sound.Samples(note.Length));
        // The release runs for four times its length, where the level is down to e^-10 of what it
        // was. A note behind the sound's end gets a negative total and no loop.
        var total = Math.Min(held + Sound.Samples(patch.Release * 4), sound.Length - start);
        var phases = new double[patch.Voices];
        var steps = new double[patch.Voices];
        var (left, right) = (new double[patch.Voices], new double[patch.Voices]);
        var hertz = Pitches.Hertz(note.Pitch);
        for (var v = 0; v < patch.Voices; v++)
        {
            // Spreads the voices evenly from -1 to 1, three of them at -1, 0 and 1; a single voice
            // would divide by zero.
            var spread = patch.Voices == 1 ? 0 : 2.0 * v / (patch.Voices - 1) - 1;
            // Random starting phases keep the voices from beginning in step with each other.
            phases[v] = random.NextDouble();
            steps[v] = hertz * Math.Pow(2, spread * patch.Detune / 1200) / Sound.Rate;
            // Odd voices are mirrored, so that place does not simply follow detune: five voices
            // stand at -1, 0.5, 0, -0.5 and 1 times Width. The roots below keep left² + right² at
            // 1 wherever a voice stands.
            var pan = (v % 2 == 0 ? spread : -spread) * patch.Width;
            left[v] = Math.Sqrt((1 - pan) / 2);
            right[v] = Math.Sqrt((1 + pan) / 2);
        }
        var filter = new StereoFilter(patch.Cutoff, patch.Q);
        // Detuned voices add up in power rather than amplitude, hence the root.
        var gain = note.Gain / Math.Sqrt(patch.Voices);
        var (level, subPhase, glide) = (0.0, 0.0, 1.0);
        // A linear rise per sample; the floor of 1 lets a zero attack reach full level in one
        // sample.
        var attack = 1 / Math.Max(1, patch.Attack * Sound.Rate);
        // After Decay seconds e^-3, about 5%, of the distance to the sustain level is left.
        var decay = 1 - Math.Exp(-3 / (patch.Decay * Sound.Rate));
        var release = Math.Exp(-2.5 / (patch.Release * Sound.Rate));
        var (rising, follow) = (true, note.Pitch / 60);
        for (var i = 0; i < total; i++)
        {
            // Filter and glide are renewed only every 32 samples, about 0.7 ms, which spares most
            // of the costly functions.
            if (i % 32 == 0)
            {
                // Starts at Cutoff + Bright and sinks towards Cutoff: the bass goes from 1960 to
                // 260 Hz at pitch 60, where follow is 1.
                var cutoff = (patch.Cutoff + patch.Bright * Math.Exp(-i / (patch.FilterDecay * Sound.Rate))) * follow;
                filter.Tune(cutoff, patch.Q);
                // A To of 0 means no slide. Otherwise the pitch moves evenly in semitones, arrives
                // when the note is let go and stays there through the release.
                if (note.To > 0) glide = Math.Pow(2, (note.To - note.Pitch) / 12 * Math.Min(1, i / (double)held));
            }
            // Tested first, so a note shorter than its attack is released from the level it has
            // reached.
            if (i >= held) level *= release;
            else if (rising) { level += attack; if (level >= 1) (level, rising) = (1, false); }
            else level += (patch.Sustain - level) * decay;
            double l = 0, r = 0;
            for (var v = 0; v < phases.Length; v++)
            {
                var wave = Saw(ref phases[v], steps[v] * glide);
                if (patch.Square > 0)                            // a second saw half a turn away makes it hollow
                {
                    // The same half turn must wrap as well, and this saw's jump needs its own
                    // rounding.
                    var other = phases[v] + 0.5 >= 1 ? phases[v] - 0.5 : phases[v] + 0.5;
                    wave -= patch.Square * (2 * other - 1 - Blep(other, steps[v] * glide));
                }
                l += wave * left[v];
                r += wave * right[v];
            }
            filter.Step(Vector128.Create(l, r));
            (l, r) = (filter.Low[0], filter.Low[1]);
            // Comes after the filter but before the envelope, so the distortion stays the same
            // while the note fades.
            if (patch.Drive > 0) (l, r) = (Math.Tanh(l * patch.Drive), Math.Tanh(r * patch.Drive));
            if (patch.Sub > 0)
            {
                // The sine runs at the note's own pitch and follows its glide. Added behind filter
                // and drive, it is touched by neither and sits in the middle.
                subPhase += hertz * glide / Sound.Rate;
                var sub = patch.Sub * Math.Sin(2 * Math.PI * subPhase);
                l += sub;
                r += sub;
            }
            sound.Left[start + i] += (float)(l * level * gain);
            sound.Right[start + i] += (float)(r * level * gain);
        }
    }

    /// <summary>
    /// Phase modulation: one sine bends the phase of another, and the index says how far. The index
    /// falls on its own, so the tone starts bright and turns purer while it rings.
    /// </summary>
    private static void PlayChime(Sound sound, Note note, Chime chime, Random random)
    {
        var (start, held) = (Sound.Samples(note.Time), Sound.Samples(note.Length));
        // Halves with every 24 semitones: 1 at pitch 72, 2 at 48 and below, 0.5 at 96 and above.
        var stretch = Math.Clamp(Math.Pow(2, (72 - note.Pitch) / 24), 0.5, 2);      // low notes ring longer
        var total = Math.Min(held + Sound.Samples(chime.Release * 3), sound.Length - start);
        // Depends on the pitch alone, so a repeated note keeps its place between the sides.
        var pan = 0.35 * Math.Sin(note.Pitch * 2.4);
        var (left, right) = (note.Gain * Math.Sqrt((1 - pan) / 2), note.Gain * Math.Sqrt((1 + pan) / 2));
        var step = 2 * Math.PI * Pitches.Hertz(note.Pitch) / Sound.Rate;
        var (phase, level) = (random.NextDouble() * 0.1, 1.0);
        // e^-2.3 is about a tenth, so each of these four falls leaves a tenth after its time.
        var fall = Math.Exp(-2.3 / (chime.Decay * stretch * Sound.Rate));
        var release = Math.Exp(-2.3 / (chime.Release * Sound.Rate));
        var (index, indexFall) = (chime.Index, Math.Exp(-2.3 / (chime.IndexDecay * Sound.Rate)));
        var (strike, strikeFall) = (chime.Strike, Math.Exp(-2.3 / (chime.StrikeDecay * Sound.Rate)));
        // Keeps the strike at or below 15000 Hz, under half the sample rate; the limit takes over
        // for notes above about 2113 Hz.
        var strikeRatio = Math.Min(7.1, 15000 / Pitches.Hertz(note.Pitch));
        for (var i = 0; i < total; i++)
        {
            phase += note.To > 0 ? step * Math.Pow(2, (note.To - note.Pitch) / 12 * Math.Min(1, i / (double)held)) : step;
            // A chime has no sustain: it fades from the first sample, and faster once the note is
            // let go.
            level *= i >= held ? release * fall : fall;
            index *= indexFall;
            strike *= strikeFall;
            var wave = Math.Sin(phase + index * Math.Sin(phase * chime.Ratio)) + strike * Math.Sin(phase * strikeRatio);
            // Fades in over 30 samples, as the random phase may start the wave away from zero.
            wave *= level * Math.Min(1, i / 30.0);
            sound.Left[start + i] += (float)(wave * left);
            sound.Right[start + i] += (float)(wave * right);
        }
    }

    /// <summary>Drums and noises: a falling tone, filtered noise, or both.</summary>
    private static void PlayHit(Sound sound, Note note, Random random)
    {
        var body = note.Pitch - 60;                              // effects may tune a drum; scores play it as it is
        // Drums ring for their own decay whatever the note's length; only riser, wind and sine
        // last as long as the note. Riser also ignores the pitch.
        switch (note.Instrument)
        {
            case "kick":
                Tone(48, 190, 0.030, 0.16, 1.0, 1.8);
                Noise(5000, 0.7, 0.004, 0.35, 0);
                break;
            case "snare":
                Tone(185, 330, 0.012, 0.07, 0.55, 1.2);
                Noise(3600, 0.5, 0.075, 0.9, 0.3);
                break;
            case "clap":
                // Three short bursts within 23 ms sound like several hands; the longer noise after
                // them starts together with the third.
                foreach (var (delay, level) in new[] { (0.0, 0.9), (0.011, 0.7), (0.023, 0.8) }) Noise(1500, 0.9, 0.006, level, 0.4, delay);
                Noise(1700, 0.8, 0.070, 0.7, 0.8, 0.023);
                break;
            case "hat": Noise(7800, 0.9, 0.016, 1, 0.25); break;
            case "open": Noise(7600, 0.7, 0.095, 1, 0.35); break;
            case "shaker": Noise(7200, 1.2, 0.022, 1, 0.5, 0, 0.006); break;
            case "tambourine": Noise(8600, 2.5, 0.040, 1, 0.6); Noise(6100, 6, 0.060, 0.5, 0.6); break;
            case "rim": Tone(1650, 1900, 0.004, 0.014, 0.8, 1); Noise(2600, 1, 0.006, 0.5, 0); break;
            case "tom": Tone(105, 175, 0.050, 0.15, 1, 1.3); Noise(900, 0.7, 0.015, 0.3, 0.3); break;
            case "crash": Noise(7600, 0.45, 0.60, 0.8, 0.9); Noise(4300, 1.5, 0.25, 0.4, 0.9); break;
            case "riser": Sweep(note.Length, 600, 9000, true); break;
            case "wind": Sweep(note.Length, Pitches.Hertz(note.Pitch), Pitches.Hertz(note.To > 0 ? note.To : note.Pitch), false); break;
            case "sine": Sine(); break;
            default: throw new FormatException($"Unknown instrument '{note.Instrument}'");
        }

        // The pitch drops from one frequency to another while the tone fades: the kick starts at
        // 190 Hz, passes about 100 after 0.03 seconds and settles at 48. Drive pushes the sine
        // into tanh, which flattens its peaks.
        void Tone(double hertz, double from, double fall, double decay, double level, double drive)
        {
            var (start, phase, scale) = (Sound.Samples(note.Time), 0.0, Math.Pow(2, body / 12));
            var total = Math.Min(Sound.Samples(decay * 6), sound.Length - start);
            for (var i = 0; i < total; i++)
            {
                var t = i / (double)Sound.Rate;
                // Adding up the phase keeps the wave unbroken while its frequency changes.
                phase += (hertz + (from - hertz) * Math.Exp(-t / fall)) * scale / Sound.Rate;
                var wave = Math.Tanh(Math.Sin(2 * Math.PI * phase) * drive) * Math.Exp(-t / decay) * Math.Min(1, i / 20.0) * level * note.Gain;
                sound.Left[start + i] += (float)wave;
                sound.Right[start + i] += (float)wave;
            }
        }

        // Makes stereo from two independent noises, one for the middle and one for the difference
        // between the sides. A width of 0 gives both sides the same signal.
        void Noise(double hertz, double q, double decay, double level, double width, double delay = 0, double attack = 0.0003)
        {
            var start = Sound.Samples(note.Time + delay);
            // After seven decays e^-7, less than a thousandth, is left, so the cut is not heard as
            // a click.
            var total = Math.Min(Sound.Samples(decay * 7 + attack), sound.Length - start);
            var scale = Math.Pow(2, body / 12);
            var (middle, side) = (new Filter(hertz * scale, q), new Filter(hertz * scale * 1.07, q));
            for (var i = 0; i < total; i++)
            {
                var t = i / (double)Sound.Rate;
                var shape = Math.Min(1, t / attack) * Math.Exp(-t / decay) * level * note.Gain;
                middle.Step(random.NextDouble() * 2 - 1);
                // Drawn even at width 0; skipping it would change the middle noise as well, since
                // both share the generator.
                side.Step(random.NextDouble() * 2 - 1);
                // The high output keeps the air above the band, which a plain band-pass would lose.
                var (m, s) = (middle.Band + 0.12 * middle.High, (side.Band + 0.12 * side.High) * width);
                // The side signal enters with opposite signs and cancels when left and right are
                // summed.
                sound.Left[start + i] += (float)((m + s) * shape);
                sound.Right[start + i] += (float)((m - s) * shape);
            }
        }

        // Noise through a moving band, with separate noise and a band 5% higher on the right.
        void Sweep(double seconds, double from, double to, bool rising)
        {
            var start = Sound.Samples(note.Time);
            var total = Math.Min(Sound.Samples(seconds), sound.Length - start);
            var (left, right) = (new Filter(from, 1.2), new Filter(from, 1.2));
            for (var i = 0; i < total; i++)
            {
                // Measured against the cut total, so a sweep shortened by the sound's end still
                // runs through its whole shape.
                var x = i / (double)total;
                // Equal times give equal intervals: halfway from 600 to 9000 the band is at about
                // 2324 Hz. Both ends must be above zero.
                if (i % 32 == 0) { left.Tune(from * Math.Pow(to / from, x), 1.2); right.Tune(from * Math.Pow(to / from, x) * 1.05, 1.2); }
                // A riser swells with x² and shuts in its last sixtieth. Wind peaks after a
                // quarter of its time; x stays below 1, so the sine is never negative under the
                // power.
                var shape = (rising ? x * x * Math.Min(1, (1 - x) * 60) : Math.Pow(Math.Sin(Math.PI * Math.Sqrt(x)), 1.5)) * note.Gain;
                left.Step(random.NextDouble() * 2 - 1);
                right.Step(random.NextDouble() * 2 - 1);
                sound.Left[start + i] += (float)(left.Band * shape);
                sound.Right[start + i] += (float)(right.Band * shape);
            }
        }

        void Sine()                                              // a pure tone that may slide
        {
            var (start, phase) = (Sound.Samples(note.Time), 0.0);
            var total = Math.Min(Sound.Samples(note.Length), sound.Length - start);
            for (var i = 0; i < total; i++)
            {
                var x = i / (double)total;
                // Slides evenly in semitones, not in hertz, over the whole note.
                phase += Pitches.Hertz(note.To > 0 ? note.Pitch + (note.To - note.Pitch) * x : note.Pitch) / Sound.Rate;
                // Fades in over 60 samples and reaches about zero at the end, so no release has to
                // follow.
                var wave = Math.Sin(2 * Math.PI * phase) * Math.Min(1, i / 60.0) * Math.Pow(1 - x, 1.5) * note.Gain;
                sound.Left[start + i] += (float)wave;
                sound.Right[start + i] += (float)wave;
            }
        }
    }
}
