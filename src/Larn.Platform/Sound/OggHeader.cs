/*
 * Finds a sound's rate, length and loop mark by searching its bytes, so that Recording knows its
 * length before any decoding.
 */
using System.Buffers.Binary;

namespace Larn.Platform.Sound;

/// <summary>What an Ogg Vorbis file tells without being decoded. A comment "LOOP=1" marks a sound that repeats by itself.</summary>
internal readonly record struct OggHeader(int Rate, int Samples, bool Loops)
{
    private const int MaxMinutes = 20;

    public static OggHeader Read(ReadOnlySpan<byte> file)
    {
        var first = file.IndexOf("\u0001vorbis"u8);
        var last = file.LastIndexOf("OggS"u8);
        if (!file.StartsWith("OggS"u8) || first < 0 || first + 16 > file.Length || last + 14 > file.Length)
            throw new InvalidDataException("This is no Ogg Vorbis file.");

        // Seven bytes of signature, four of version and one of channels come before the rate.
        var rate = BinaryPrimitives.ReadInt32LittleEndian(file[(first + 12)..]);
        // The granule position of the last page counts the samples per channel up to the sound's
        // end.
        var samples = BinaryPrimitives.ReadInt64LittleEndian(file[(last + 6)..]);
        if (rate is < 8000 or > 192000 || samples < 0 || samples > 60L * MaxMinutes * rate)
            throw new InvalidDataException("The length of this sound makes no sense.");

        // The limit above keeps the cast in range: 20 minutes at 192000 are 230,400,000.
        return new(rate, (int)samples, file[..Math.Min(file.Length, 4096)].IndexOf("LOOP=1"u8) >= 0);
    }
}
