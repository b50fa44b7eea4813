using SkiaSharp;

namespace Larn.Content.Movies;

/// <summary>
/// Writes a movie: compressed pictures, a table that names the picture of every frame, and a sound track. A loop of a few
/// seconds so fills a whole song without being stored again.
/// </summary>
/// <param name="quality">Of the pictures, from 0 to 100.</param>
/// <param name="rate">Frames a second; the usual rate without it.</param>
public sealed class MovieWriter(int width, int height, int quality = 80, (int Numerator, int Denominator)? rate = null)
{
    public const int RateNumerator = 30000, RateDenominator = 1001;
    private const int Version = 1;

    private readonly List<byte[]> pictures = [];
    private readonly List<int> frames = [];

    public int Width => width;
    public int Height => height;

    public static int FramesIn(double seconds) => (int)Math.Ceiling(seconds * RateNumerator / RateDenominator);

    public static double TimeOf(int frame) => frame * (double)RateDenominator / RateNumerator;

    /// <summary>Several pictures may be encoded at once; they are added in their order.</summary>
    public byte[] Encode(SKImage picture)
    {
        if (picture.Width != width || picture.Height != height)
            throw new ArgumentException($"A picture of {picture.Width} x {picture.Height} in a movie of {width} x {height}.");
        using var data = picture.Encode(SKEncodedImageFormat.Jpeg, quality);
        return data.ToArray();
    }

    /// <returns>The number by which frames show the picture.</returns>
    public int AddPicture(byte[] picture)
    {
        pictures.Add(picture);
        return pictures.Count - 1;
    }

    public void AddFrame(int picture) => frames.Add(picture);

    public byte[] ToBytes(byte[]? sound = null)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write("LMOV"u8);
        var (numerator, denominator) = rate ?? (RateNumerator, RateDenominator);
        foreach (var number in (int[])[Version, width, height, numerator, denominator, frames.Count, pictures.Count]) writer.Write(number);

        var offset = stream.Position + pictures.Count * (sizeof(long) + sizeof(int)) + frames.Count * sizeof(int) + sizeof(long) + sizeof(int);
        foreach (var picture in pictures)
        {
            writer.Write(offset);
            writer.Write(picture.Length);
            offset += picture.Length;
        }
        foreach (var frame in frames) writer.Write(frame);
        writer.Write(sound == null ? 0 : offset);
        writer.Write(sound?.Length ?? 0);

        foreach (var picture in pictures) writer.Write(picture);
        if (sound != null) writer.Write(sound);
        return stream.ToArray();
    }
}
