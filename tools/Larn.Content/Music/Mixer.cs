namespace Larn.Content.Music;

/// <summary>Where an instrument sits: loudness in LUFS before mastering, how much goes to the effects, how far the kick pushes it down.</summary>
public sealed record Channel(double Loudness, double Reverb, double Delay, double Duck, double LowCut);

/// <summary>Plays the notes of an arrangement or effect, balances the instruments by measured loudness, and masters the sum.</summary>
public static class Mixer
{
    private static readonly Dictionary<string, Channel> Channels = new()
    {
        ["voice"] = new(-17.5, 0.20, 0.16, 0.00, 180), ["choir"] = new(-25.0, 0.35, 0.10, 0.10, 220),
        ["kick"] = new(-20.5, 0.00, 0.00, 0.00, 30), ["snare"] = new(-21.5, 0.12, 0.00, 0.00, 120),
        ["clap"] = new(-24.0, 0.16, 0.00, 0.00, 300), ["hat"] = new(-31.0, 0.03, 0.00, 0.00, 3000),
        ["open"] = new(-31.0, 0.05, 0.00, 0.15, 3000), ["shaker"] = new(-33.5, 0.05, 0.00, 0.00, 2500),
        ["tambourine"] = new(-32.0, 0.10, 0.00, 0.00, 2500), ["rim"] = new(-27.0, 0.20, 0.05, 0.00, 300),
        ["tom"] = new(-24.0, 0.15, 0.00, 0.00, 60), ["crash"] = new(-28.0, 0.20, 0.00, 0.10, 800),
        ["riser"] = new(-29.0, 0.20, 0.00, 0.20, 500), ["bass"] = new(-21.0, 0.00, 0.00, 0.55, 32),
        ["saw"] = new(-23.5, 0.18, 0.05, 0.50, 180), ["pad"] = new(-27.0, 0.30, 0.00, 0.55, 160),
        ["strings"] = new(-26.0, 0.32, 0.00, 0.35, 200), ["guitar"] = new(-24.5, 0.06, 0.00, 0.20, 130),
        ["brass"] = new(-24.5, 0.18, 0.04, 0.20, 180), ["pluck"] = new(-25.5, 0.16, 0.28, 0.30, 220),
        ["synth"] = new(-20.5, 0.16, 0.20, 0.10, 220), ["bell"] = new(-27.0, 0.30, 0.25, 0.15, 300),
        ["glock"] = new(-26.5, 0.25, 0.15, 0.00, 400), ["keys"] = new(-22.0, 0.22, 0.04, 0.10, 110),
        ["marimba"] = new(-23.0, 0.18, 0.10, 0.00, 150),
    };

    public static Sound Render(Arrangement song, double loudness)
    {
        const double ringing = 4;                                // what a loop's end still sounds into its next round
        var score = song.Score;
        var body = score.Bars * score.BarSeconds;
        var dry = new Sound(Sound.Samples(score.Loop ? body + ringing : score.Seconds));
        var (room, echo, track) = (new Sound(dry.Length), new Sound(dry.Length), new Sound(dry.Length));
        var duck = Ducking(song, dry.Length);
        foreach (var group in song.Notes.GroupBy(note => note.Instrument))
        {
            var notes = group.OrderBy(note => note.Time).ToList();
            var sampler = new Sampler();
            track.Clear();
            if (Synth.IsSung(group.Key)) Synth.Sing(track, notes, group.Key == "voice" ? 4 : 3);
            else for (var i = 0; i < notes.Count; i++) sampler.Play(track, notes[i], i);
            AddTrack(track, Channels[group.Key], dry, room, echo, duck);
        }
        Effects.Echo(echo, 0.75 * 60 / score.Bpm, 0.38, dry, room);
        Effects.Reverb(room, 1.9, dry);
        if (score.Loop) return MasterLoop(dry, Sound.Samples(body), loudness);
        FadeOut(dry, Math.Min(1.5, score.Tail));
        Mastering.Master(dry, loudness);
        return dry;
    }

    /// <summary>Lays what rings on after the end over the beginning, and masters the round with some of itself before and after.</summary>
    private static Sound MasterLoop(Sound sound, int length, double loudness)
    {
        var margin = Math.Min(length, Sound.Samples(0.5));
        var round = new Sound(length + 2 * margin);
        for (var i = 0; i < sound.Length; i++) round[margin + i % length] += sound[i];
        for (var i = 0; i < margin; i++)
        {
            round[i] = round[i + length];
            round[margin + length + i] = round[margin + i];
        }
        Mastering.Master(round, loudness);
        return round.Slice(margin, length);
    }

    /// <summary>An effect: few notes, a little room, levelled to the given loudness of its loudest moment.</summary>
    public static Sound Render(IReadOnlyList<Note> notes, double loudness, double room, double loop)
    {
        var passes = loop > 0 ? 3 : 1;
        var dry = new Sound(Sound.Samples(loop > 0 ? loop * passes : notes.Max(note => note.Time + note.Length) + 2.5));
        for (var pass = 0; pass < passes; pass++)
            for (var i = 0; i < notes.Count; i++) Synth.Play(dry, notes[i] with { Time = notes[i].Time + pass * loop }, i);
        return Finish(dry, loudness, room, loop);
    }

    /// <summary>A little room, the wanted loudness, and nothing after the last that can be heard; of a loop its second pass.</summary>
    public static Sound Finish(Sound dry, double loudness, double room, double loop = 0)
    {
        if (room > 0)
        {
            var send = new Sound(dry.Length);
            for (var i = 0; i < dry.Length; i++) (send.Left[i], send.Right[i]) = (dry.Left[i] * (float)room, dry.Right[i] * (float)room);
            Effects.Reverb(send, 1.1, dry);
        }
        if (loop > 0) dry = dry.Slice(Sound.Samples(loop), Sound.Samples(loop));
        Mastering.Scale(dry, Mastering.Gain(loudness - Loudness.Loudest(dry)));
        Mastering.Limit(dry, 0.80);
        if (loop > 0) return dry;
        var last = dry.Length - 1;
        while (last > 0 && Math.Abs(dry.Left[last]) + Math.Abs(dry.Right[last]) < 0.0012) last--;
        dry = dry.Slice(0, Math.Min(dry.Length, last + 1));
        FadeOut(dry, Math.Min(0.03, dry.Length / 2.0 / Sound.Rate));
        return dry;
    }

    /// <summary>Part of a song with soft edges, for the song list.</summary>
    public static Sound Excerpt(Sound song, double from, double seconds)
    {
        var part = song.Slice(Sound.Samples(from), Sound.Samples(seconds));
        for (var i = 0; i < 4410; i++) (part.Left[i], part.Right[i]) = (part.Left[i] * i / 4410, part.Right[i] * i / 4410);
        FadeOut(part, 1.5);
        return part;
    }

    /// <summary>How far the music is pushed down at each moment: 1 right after a kick, back to 0 within a third of a second.</summary>
    private static float[] Ducking(Arrangement song, int length)
    {
        var duck = new float[length];
        foreach (var kick in song.Notes.Where(note => note.Instrument == "kick"))
        {
            var start = Sound.Samples(kick.Time);
            for (var i = 0; i < 15000 && start + i < length; i++)
            {
                var value = Math.Min(1, i / 130.0) * Math.Pow(1 - i / 15000.0, 2) * Math.Min(1, kick.Gain);
                duck[start + i] = Math.Max(duck[start + i], (float)value);
            }
        }
        return duck;
    }

    private static void AddTrack(Sound track, Channel channel, Sound dry, Sound room, Sound echo, float[] duck)
    {
        Effects.LowCut(track, channel.LowCut);
        var gain = Mastering.Gain(channel.Loudness - Loudness.Integrated(track));
        for (var i = 0; i < track.Length; i++)
        {
            var level = gain * (1 - channel.Duck * duck[i]);
            var (l, r) = (track.Left[i] * level, track.Right[i] * level);
            dry.Left[i] += (float)l;
            dry.Right[i] += (float)r;
            room.Left[i] += (float)(l * channel.Reverb);
            room.Right[i] += (float)(r * channel.Reverb);
            echo.Left[i] += (float)(l * channel.Delay);
            echo.Right[i] += (float)(r * channel.Delay);
        }
    }

    private static void FadeOut(Sound sound, double seconds)
    {
        var count = Sound.Samples(seconds);
        for (var i = 0; i < count; i++)
        {
            var level = (float)Math.Pow(i / (double)count, 1.5);
            sound.Left[sound.Length - 1 - i] *= level;
            sound.Right[sound.Length - 1 - i] *= level;
        }
    }
}

public static class Effects
{
    public static void LowCut(Sound sound, double hertz)
    {
        var filter = new StereoFilter(hertz, 0.707);
        for (var i = 0; i < sound.Length; i++) { filter.Step(sound[i]); sound[i] = filter.High; }
    }

    public static void HighCut(Sound sound, double hertz)
    {
        var filter = new StereoFilter(hertz, 0.6);
        for (var i = 0; i < sound.Length; i++) { filter.Step(sound[i]); sound[i] = filter.Low; }
    }

    /// <summary>Raises what differs between the sides, above the bass only.</summary>
    public static void Widen(Sound sound, double amount)
    {
        var filter = new Filter(300, 0.6);
        for (var i = 0; i < sound.Length; i++)
        {
            filter.Step((sound.Left[i] - sound.Right[i]) / 2);
            sound.Left[i] += (float)(filter.High * amount);
            sound.Right[i] -= (float)(filter.High * amount);
        }
    }

    /// <summary>A delay that answers on alternating sides, darker each time.</summary>
    public static void Echo(Sound send, double seconds, double feedback, Sound dry, Sound room)
    {
        var length = Sound.Samples(seconds);
        var (left, right) = (new double[length], new double[length]);
        var (dullLeft, dullRight) = (new Filter(3800, 0.7), new Filter(3800, 0.7));
        for (int i = 0, at = 0; i < send.Length; i++, at = at + 1 == length ? 0 : at + 1)
        {
            var (l, r) = (left[at], right[at]);
            dullLeft.Step((send.Left[i] + send.Right[i]) * 0.6 + r * feedback);
            dullRight.Step(l);
            (left[at], right[at]) = (dullLeft.Low, dullRight.Low);
            dry.Left[i] += (float)l;
            dry.Right[i] += (float)r;
            room.Left[i] += (float)(l * 0.2);
            room.Right[i] += (float)(r * 0.2);
        }
    }

    /// <summary>Eight delay lines feeding each other: a bright, medium hall. Seconds is the time to fall by 60 dB.</summary>
    public static void Reverb(Sound send, double seconds, Sound dry)
    {
        int[] lengths = [1327, 1559, 1801, 2053, 2311, 2621, 2957, 3299];
        var lines = lengths.Select(length => new double[length]).ToArray();
        var falls = lengths.Select(length => Math.Pow(10, -3.0 * length / Sound.Rate / seconds)).ToArray();
        var (at, dull, outs) = (new int[8], new double[8], new double[8]);
        var (lowCutLeft, lowCutRight) = (new Filter(250, 0.7), new Filter(250, 0.7));
        const int early = 700;                                   // 16 ms before the room answers
        for (var i = 0; i < send.Length; i++)
        {
            lowCutLeft.Step(i >= early ? send.Left[i - early] : 0);
            lowCutRight.Step(i >= early ? send.Right[i - early] : 0);
            double sum = 0;
            for (var k = 0; k < 8; k++)
            {
                dull[k] += (lines[k][at[k]] - dull[k]) * 0.62 + 1e-20;
                sum += outs[k] = dull[k] * falls[k];
            }
            for (var k = 0; k < 8; k++)
            {
                lines[k][at[k]] = outs[k] - sum / 4 + (k % 2 == 0 ? lowCutLeft.High : lowCutRight.High);
                if (++at[k] == lengths[k]) at[k] = 0;
            }
            dry.Left[i] += (float)((outs[0] - outs[2] + outs[4] - outs[6]) * 0.55);
            dry.Right[i] += (float)((outs[1] - outs[3] + outs[5] - outs[7]) * 0.55);
        }
    }
}

/// <summary>The last steps: tone balance, loudness, peaks.</summary>
public static class Mastering
{
    private const double Ceiling = 0.84;                         // -1.5 dB: room for what the encoder adds

    public static double Gain(double decibel) => Math.Pow(10, decibel / 20);

    public static void Scale(Sound sound, double gain)
    {
        for (var i = 0; i < sound.Length; i++) (sound.Left[i], sound.Right[i]) = ((float)(sound.Left[i] * gain), (float)(sound.Right[i] * gain));
    }

    public static void Master(Sound sound, double loudness)
    {
        Effects.LowCut(sound, 28);
        Effects.HighCut(sound, 15500);
        for (var round = 0; round < 3; round++) Balance(sound);
        Effects.Widen(sound, 0.8);
        for (var round = 0; round < 2; round++)
        {
            Scale(sound, Gain(loudness - Loudness.Integrated(sound)));
            Limit(sound, Ceiling);
        }
    }

    /// <summary>Moves each octave part of the way to the usual curve, by 4 dB at most: corrects the tone, keeps the character.</summary>
    private static void Balance(Sound sound)
    {
        var bands = Loudness.Octaves(sound);
        for (var band = 0; band < bands.Length; band++)
        {
            var decibel = Math.Clamp((Loudness.PopCurve[band] - bands[band]) * 0.5, -4, 4);
            var amount = Gain(decibel / 2);
            var filter = new StereoFilter(Loudness.Centres[band], 0.9 * amount);
            for (var i = 0; i < sound.Length; i++)
            {
                filter.Step(sound[i]);
                sound[i] += filter.Band * (amount * amount - 1);
            }
        }
    }

    /// <summary>A limiter that sees 3 ms ahead, so that it turns down smoothly before a peak.</summary>
    public static void Limit(Sound sound, double ceiling)
    {
        const int ahead = 132;
        var (gains, window, average, held) = (new double[sound.Length + ahead], new Queue<(int At, double Gain)>(), 1.0 * ahead, 1.0);
        var smallest = new LinkedList<(int At, double Gain)>();
        var release = 1 - Math.Exp(-1 / (0.06 * Sound.Rate));
        for (var i = 0; i < gains.Length; i++)
        {
            var peak = i < sound.Length ? Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i])) : 0;
            var wanted = peak > ceiling ? ceiling / peak : 1;
            while (smallest.Last is { } last && last.Value.Gain >= wanted) smallest.RemoveLast();
            smallest.AddLast((i, wanted));
            if (smallest.First!.Value.At <= i - ahead) smallest.RemoveFirst();
            var least = smallest.First!.Value.Gain;
            held = Math.Min(least, held + (1 - held) * release);
            window.Enqueue((i, held));
            average += held - (window.Count > ahead ? window.Dequeue().Gain : 1);
            gains[i] = average / ahead;
        }
        for (var i = 0; i < sound.Length; i++)
        {
            var gain = gains[i + ahead - 1];
            sound.Left[i] = (float)(sound.Left[i] * gain);
            sound.Right[i] = (float)(sound.Right[i] * gain);
        }
    }
}
