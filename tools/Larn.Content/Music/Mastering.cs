/*
 * Brings a finished mix to its final tone and loudness, changing the sound in place. Master cuts
 * both ends of the spectrum, balances the octaves, widens the sides, then scales and limits.
 * Scale, Gain and Limit also serve callers that need only a level change or a ceiling.
 */
namespace Larn.Content.Music;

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
        // Neighbouring bands overlap and each round goes only part of the way, so the octaves are
        // measured anew every time.
        for (var round = 0; round < 3; round++) Balance(sound);
        Effects.Widen(sound, 0.8);
        // Limiting takes away some loudness, which the second round measures and makes up. Limit
        // comes last so that the ceiling holds.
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
            // A band 6 dB under the curve is raised by 3 dB; one 10 dB under would get 5 and is
            // held to 4.
            var decibel = Math.Clamp((Loudness.PopCurve[band] - bands[band]) * 0.5, -4, 4);
            // The square root of the gain. Used in the q as well, it makes a boost and a cut of
            // the same size mirror each other.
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
        // The average starts as if 132 gains of 1 had gone before.
        var (gains, window, average, held) = (new double[sound.Length + ahead], new Queue<(int At, double Gain)>(), 1.0 * ahead, 1.0);
        var smallest = new LinkedList<(int At, double Gain)>();
        var release = 1 - Math.Exp(-1 / (0.06 * Sound.Rate));
        for (var i = 0; i < gains.Length; i++)
        {
            var peak = i < sound.Length ? Math.Max(Math.Abs(sound.Left[i]), Math.Abs(sound.Right[i])) : 0;
            var wanted = peak > ceiling ? ceiling / peak : 1;
            while (smallest.Last is { } last && last.Value.Gain >= wanted) smallest.RemoveLast();
            // Gains in the list rise from first to last, so the first is the smallest of the
            // latest 132 samples.
            smallest.AddLast((i, wanted));
            if (smallest.First!.Value.At <= i - ahead) smallest.RemoveFirst();
            var least = smallest.First!.Value.Gain;
            // Drops at once, but recovers gradually with a time constant of 60 ms.
            held = Math.Min(least, held + (1 - held) * release);
            window.Enqueue((i, held));
            average += held - (window.Count > ahead ? window.Dequeue().Gain : 1);
            gains[i] = average / ahead;
        }
        for (var i = 0; i < sound.Length; i++)
        {
            // This average covers the held gains from i to i + 131, each at most what sample i
            // wants. A peak of 1.68 under a ceiling of 0.84 thus gets 0.5 or less.
            var gain = gains[i + ahead - 1];
            sound.Left[i] = (float)(sound.Left[i] * gain);
            sound.Right[i] = (float)(sound.Right[i] * gain);
        }
    }
}
