/*
 * Holds two float arrays of equal length, one per side, at 44100 samples a second. Instruments add
 * to them in place, and Samples turns seconds into their indices.
 */
using System.Runtime.Intrinsics;

namespace Larn.Content.Music;

/// <summary>A stereo piece of sound.</summary>
public sealed class Sound(int length)
{
    public const int Rate = 44100;
    public readonly float[] Left = new float[length], Right = new float[length];
    public int Length => Left.Length;

    /// <summary>Both sides at one moment.</summary>
    public Vector128<double> this[int i]
    {
        get => Vector128.Create(Left[i], (double)Right[i]);
        set => (Left[i], Right[i]) = ((float)value[0], (float)value[1]);
    }

    /// <summary>
    /// Rounds to the nearest sample: 0.5 seconds are 22050.
    /// </summary>
    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
    }

    /// <summary>
    /// Copies the range, so writing to the part leaves this sound alone.
    /// </summary>
    public Sound Slice(int from, int count)
    {
        var part = new Sound(count);
        Array.Copy(Left, from, part.Left, 0, count);
        Array.Copy(Right, from, part.Right, 0, count);
        return part;
    }
}
