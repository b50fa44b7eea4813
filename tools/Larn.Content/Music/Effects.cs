/*
 * Sound effects that work sample by sample on whole sounds. The cuts and Widen change the sound
 * they are given, while Echo and Reverb read a send and add their answer to other sounds. Echo
 * also feeds the room sound, so it has to run before a Reverb that takes that room as its send.
 */
namespace Larn.Content.Music;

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
        // Half the difference is added to one side and taken from the other, so the sum of both
        // sides stays the same.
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
            // The slot still holds what was stored one delay ago, so it must be read before it is
            // overwritten.
            var (l, r) = (left[at], right[at]);
            // Input enters the left line only, and the right line is fed from the left. A click
            // therefore answers left after one delay, right after two, and left again after three,
            // scaled by the feedback.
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
        // Gain for one trip through a line. A line lasting a tenth of the fall time gets 10^-0.3,
        // about 0.5, and ten trips make 0.001, which is -60 dB.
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
                // Taking a quarter of the sum from each of eight outputs mixes the lines without
                // changing their energy: a lone 1 becomes 0.75 and seven times -0.25, whose
                // squares again add up to 1. Only the falls and the dulling make the sound die
                // away, so the quarter belongs to the count of eight.
                lines[k][at[k]] = outs[k] - sum / 4 + (k % 2 == 0 ? lowCutLeft.High : lowCutRight.High);
                if (++at[k] == lengths[k]) at[k] = 0;
            }
            dry.Left[i] += (float)((outs[0] - outs[2] + outs[4] - outs[6]) * 0.55);
            dry.Right[i] += (float)((outs[1] - outs[3] + outs[5] - outs[7]) * 0.55);
        }
    }
}
