namespace Larn.Content.Music;

/// <summary>Plays notes from samples: a note that returns is synthesised once in a few variations and then only mixed in.</summary>
public sealed class Sampler
{
    private const int Variations = 3;
    private const double LongestTail = 4.5;

    private readonly Dictionary<(Note, int), Sound> samples = [];

    /// <summary>The number is the note's place in its part; it decides the variation, so that loops repeat exactly.</summary>
    public void Play(Sound sound, Note note, int number)
    {
        var plain = note with { Time = 0, Gain = 1, Length = Math.Round(note.Length, 3) };
        var key = (plain, number % Variations);
        if (!samples.TryGetValue(key, out var sample)) samples[key] = sample = Record(plain, key.Item2);
        var (start, gain) = (Sound.Samples(note.Time), (float)note.Gain);
        var count = Math.Min(sample.Length, sound.Length - start);
        if (count <= 0) return;
        Mix(sample.Left, sound.Left);
        Mix(sample.Right, sound.Right);

        void Mix(float[] from, float[] to)
        {
            for (var i = 0; i < count; i++) to[start + i] += from[i] * gain;
        }
    }

    private static Sound Record(Note note, int seed)
    {
        var sound = new Sound(Sound.Samples(note.Length + LongestTail));
        Synth.Play(sound, note, seed);
        var last = sound.Length;
        while (last > 0 && Math.Abs(sound.Left[last - 1]) + Math.Abs(sound.Right[last - 1]) < 1e-5) last--;
        return sound.Slice(0, last);
    }
}
