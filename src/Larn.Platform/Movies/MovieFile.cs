/*
 * Parses a movie held in memory and decodes its pictures on demand. The constructor reads header,
 * frame table, picture table and sound range in file order; a failed check throws
 * InvalidDataException, so the lookups afterwards can index without checking again. Playback goes
 * from a time to a frame with FrameAt, to a picture with PictureOf, and to an image with Decode.
 */
using SkiaSharp;

namespace Larn.Platform.Movies;

/// <summary>Compressed pictures, the order in which they are shown, and a sound track. Frames may share a picture.</summary>
internal sealed class MovieFile
{
    /// <summary>
    /// A picture entry is an 8-byte offset and a 4-byte length, as ReadPart reads them.
    /// </summary>
    private const int Version = 1, LargestSide = 4096, PictureEntry = 12;

    private readonly byte[] file;
    private readonly SKSizeI? size;
    private readonly (int Offset, int Length)[] pictures;
    private readonly int[] frames;
    private readonly SKImageInfo format;
    private readonly (int Numerator, int Denominator) rate;

    /// <param name="size">In which pictures are wanted; null for their own.</param>
    public MovieFile(byte[] file, SKSizeI? size = null)
    {
        (this.file, this.size) = (file, size);
        using var reader = new BinaryReader(new MemoryStream(file));
        Require(reader.ReadBytes(4).AsSpan().SequenceEqual("LMOV"u8) && reader.ReadInt32() == Version);
        format = new(reader.ReadInt32(), reader.ReadInt32());
        Require(format.Width is > 0 and <= LargestSide && format.Height is > 0 and <= LargestSide);
        rate = (reader.ReadInt32(), reader.ReadInt32());
        Require(rate is { Numerator: > 0, Denominator: > 0 });

        // Both counts are checked against the file's length before anything is allocated for them.
        frames = new int[Count(reader.ReadInt32(), sizeof(int))];
        pictures = new (int, int)[Count(reader.ReadInt32(), PictureEntry)];
        for (var i = 0; i < pictures.Length; i++) pictures[i] = ReadPart(reader);
        for (var i = 0; i < frames.Length; i++)
        {
            frames[i] = reader.ReadInt32();
            Require(frames[i] >= 0 && frames[i] < pictures.Length);
        }
        var (offset, length) = ReadPart(reader);
        // A length of 0 means no sound track and leaves Sound null.
        if (length > 0) Sound = file.AsSpan(offset, length).ToArray();
    }

    public int FrameCount => frames.Length;

    /// <summary>One picture all the time.</summary>
    public bool IsStill => frames.AsSpan().IndexOfAnyExcept(frames[0]) < 0;

    /// <summary>
    /// The start of the frame after the last, which is the end of the last one.
    /// </summary>
    public double Seconds => TimeOf(FrameCount);

    /// <summary>Ogg Vorbis, or null.</summary>
    public byte[]? Sound { get; }

    /// <summary>
    /// The rate is frames per second as a fraction: at 30000/1001, frame 30 begins at 30 * 1001 /
    /// 30000 = 1.001 s.
    /// </summary>
    public double TimeOf(int frame) => (double)frame * rate.Denominator / rate.Numerator;

    /// <summary>A frame begins exactly at its time, whatever the rounding.</summary>
    public int FrameAt(double seconds) => (int)Math.Clamp(seconds * rate.Numerator / rate.Denominator + 1e-6, 0, FrameCount - 1);

    /// <summary>Frames count on when the movie repeats.</summary>
    public int PictureOf(long frame) => frames[frame % frames.Length];

    /// <summary>
    /// Takes an index into the pictures, not a frame number. The caller owns the image and disposes
    /// it.
    /// </summary>
    public SKImage Decode(int picture)
    {
        var (offset, length) = pictures[picture];
        using var source = SKData.CreateCopy(file.AsSpan(offset, length));
        using var codec = SKCodec.Create(source);
        // The codec is null when the data is no known picture format. The size must match because
        // the pixel buffer is laid out from the header's.
        Require(codec != null && codec.Info.Size == format.Size);
        // What is known to be opaque can be copied to the screen without blending.
        var own = format.WithAlphaType(codec!.Info.AlphaType == SKAlphaType.Opaque ? SKAlphaType.Opaque : SKAlphaType.Premul);
        using var pixels = SKData.Create(own.BytesSize);
        // A picture that decodes only in part counts as damaged too.
        Require(codec.GetPixels(own, pixels.Data) == SKCodecResult.Success);
        var image = SKImage.FromPixels(own, pixels, own.RowBytes);
        return size == null || size == own.Size ? image : Scale(image, own.WithSize(size.Value));
    }

    private static SKImage Scale(SKImage image, SKImageInfo to)
    {
        // Takes over the image it is given and disposes it once the scaled pixels are written.
        using (image)
        using (var pixels = SKData.Create(to.BytesSize))
        {
            image.ScalePixels(new SKPixmap(to, pixels.Data), new SKSamplingOptions(SKFilterMode.Linear));
            return SKImage.FromPixels(to, pixels, to.RowBytes);
        }
    }

    private int Count(int count, int entrySize)
    {
        // Dividing avoids the overflow that count * entrySize could have: 1200 bytes hold at most
        // 100 entries of 12. Zero is refused, since IsStill reads frames[0] and PictureOf divides
        // by the number of frames.
        Require(count > 0 && count <= file.Length / entrySize);
        return count;
    }

    private (int Offset, int Length) ReadPart(BinaryReader reader)
    {
        var (offset, length) = (reader.ReadInt64(), reader.ReadInt32());
        // The length is checked first and then subtracted, so a huge offset cannot overflow a sum.
        // What passes is at most the file's length, so the cast to int loses nothing.
        Require(length >= 0 && offset >= 0 && offset <= file.Length - length);
        return ((int)offset, length);
    }

    private static void Require(bool isSound)
    {
        if (!isSound) throw new InvalidDataException("The movie is damaged.");
    }
}
