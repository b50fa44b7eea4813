using Larn.Content.Build;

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

    /// <summary>The name of an instrument that songs can have.</summary>
    public static string Instrument(Word name)
    {
        name.In(Channels);
        return name.Text;
    }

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
            if (Choir.IsSung(group.Key)) Choir.Sing(track, notes, group.Key == "voice" ? 4 : 3);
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
