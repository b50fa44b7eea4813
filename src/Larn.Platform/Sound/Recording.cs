using NVorbis;

namespace Larn.Platform.Sound;

/// <summary>One sound. A worker decodes it whole, some hundred times faster than it plays, so playing may follow close behind.</summary>
public sealed class Recording
{
    private readonly byte[] file;
    private readonly OggHeader header;
    private short[] samples = [];
    private int ready;
    private int begun;

    public Recording(byte[] file)
    {
        this.file = file;
        header = OggHeader.Read(file);
        Length = (int)((long)header.Samples * Mixer.Rate / header.Rate);
    }

    /// <summary>In frames of the mixer, each a left and a right sample.</summary>
    public int Length { get; }
    public double Seconds => (double)Length / Mixer.Rate;
    public bool Loops => header.Loops;

    internal bool IsDamaged { get; private set; }

    /// <summary>How many frames are decoded; these never change again.</summary>
    internal int Ready => Volatile.Read(ref ready);
    internal ReadOnlySpan<short> Samples => samples;

    /// <summary>Starts the decoding, once.</summary>
    public void Load()
    {
        if (Volatile.Read(ref begun) == 0) Task.Run(Decode);
    }

    internal void Decode()
    {
        if (Interlocked.Exchange(ref begun, 1) == 1) return;
        try
        {
            samples = new short[2 * Length];
            using var reader = new VorbisReader(new MemoryStream(file));
            Fill(reader);
            Volatile.Write(ref ready, Length);
        }
        catch (Exception error)
        {
            Log.Warn($"A sound is damaged: {error.Message}");
            IsDamaged = true;
        }
    }

    private void Fill(VorbisReader reader)
    {
        var channels = reader.Channels;
        var right = Math.Min(1, channels - 1);
        var step = (double)reader.SampleRate / Mixer.Rate;
        // The last frame of a chunk stays in front of the next one, for values that lie between the two.
        var buffer = new float[channels * 4097];
        var (done, first) = (0, -1L);
        for (int read; (read = reader.ReadSamples(buffer, channels, buffer.Length - channels)) > 0;)
        {
            var frames = read / channels;
            for (; done < Length; done++)
            {
                var place = done * step - first;
                var at = (int)place;
                if (at > frames || (at == frames && place > at)) break;
                samples[2 * done] = Between(at * channels, (float)(place - at));
                samples[2 * done + 1] = Between(at * channels + right, (float)(place - at));
            }
            Array.Copy(buffer, frames * channels, buffer, 0, channels);
            first += frames;
            Volatile.Write(ref ready, done);
        }

        short Between(int at, float part)
        {
            var value = part == 0 ? buffer[at] : buffer[at] + part * (buffer[at + channels] - buffer[at]);
            return (short)(Math.Clamp(value, -1, 1) * short.MaxValue);
        }
    }
}
