using System.Runtime.Intrinsics;

namespace Larn.Content.Music;

/// <summary>Measurements used for mixing and for the check.</summary>
public static class Loudness
{
    public static readonly double[] Centres = [63, 125, 250, 500, 1000, 2000, 4000, 8000, 14000];

    /// <summary>Octave levels of a typical modern pop record in decibels, their mean removed.</summary>
    public static readonly double[] PopCurve = Centre([0, 0, -1.5, -3, -5, -7.5, -10.5, -14, -20]);

    /// <summary>Integrated loudness in LUFS (ITU-R BS.1770: weighted, gated 400 ms blocks).</summary>
    public static double Integrated(Sound sound)
    {
        var blocks = Blocks(sound, Sound.Rate / 10, 4);
        var loud = blocks.Where(power => Lufs(power) > -70).ToList();
        if (loud.Count == 0) return -70;
        var gate = Lufs(loud.Average()) - 10;
        return Lufs(loud.Where(power => Lufs(power) > gate).Average());
    }

    /// <summary>The loudest 100 ms, for short effects.</summary>
    public static double Loudest(Sound sound) => Lufs(Blocks(sound, Sound.Rate / 50, 5).Max());

    private static double Lufs(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    /// <summary>Mean weighted power of overlapping blocks, each of so many steps.</summary>
    private static List<double> Blocks(Sound sound, int step, int steps)
    {
        var powers = new double[sound.Length / step + 1];
        var (shelf, cut) = (new StereoFilter(1681.97, 0.7072), new StereoFilter(38.135, 0.5003));
        for (var i = 0; i < sound.Length; i++)
        {
            shelf.Step(sound[i]);
            cut.Step(shelf.Low + 1.2587 * shelf.Band + 1.5849 * shelf.High);
            powers[i / step] += Vector128.Dot(cut.High, cut.High) / step;
        }
        if (powers.Length <= steps) return [powers.Sum() / steps];
        return [.. Enumerable.Range(0, powers.Length - steps).Select(i => powers.Skip(i).Take(steps).Average())];
    }

    /// <summary>Level of each octave in decibels, the mean of all octaves removed.</summary>
    public static double[] Octaves(Sound sound)
    {
        var levels = new double[Centres.Length];
        var (from, to) = (sound.Length / 3, Math.Min(sound.Length, sound.Length / 3 + Sound.Samples(24)));   // the middle speaks for the whole
        for (var band = 0; band < levels.Length; band++)
        {
            // Two steps each way: 24 dB an octave outside the band.
            var (low, low2) = (new Filter(Centres[band] / 1.414, 0.707), new Filter(Centres[band] / 1.414, 0.707));
            var (high, high2) = (new Filter(Centres[band] * 1.414, 0.707), new Filter(Centres[band] * 1.414, 0.707));
            double power = 0;
            for (var i = from; i < to; i++)
            {
                low.Step(sound.Left[i] + sound.Right[i]);
                low2.Step(low.High);
                high.Step(low2.High);
                high2.Step(high.Low);
                power += high2.Low * high2.Low;
            }
            levels[band] = 10 * Math.Log10(power / (to - from) + 1e-12);
        }
        return Centre(levels);
    }

    private static double[] Centre(double[] levels) => [.. levels.Select(level => level - levels.Average())];
}
