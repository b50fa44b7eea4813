/*
 * Builds a movie file in memory, with tables first and data after them. Make draws every picture
 * number from 0 to the highest one used, so frames may share a picture. The local function Part
 * writes a table entry and moves the shared offset on, so the entries must be written in the order
 * of the data.
 */
using SkiaSharp;

namespace Larn.Platform.Tests.Movies;

/// <summary>Makes movies whose pictures are of one colour each: the red part tells their number.</summary>
public static class TestMovie
{
    public const int Width = 8, Height = 4, RedStep = 20;

    /// <summary>Ten frames a second; the numbers name the picture of each frame.</summary>
    public static byte[] Make(int[] frames, byte[]? sound = null, int pictureHeight = Height)
    {
        var pictures = Enumerable.Range(0, frames.Max() + 1).Select(number => Picture(number, pictureHeight)).ToArray();
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("LMOV"u8);
        foreach (var value in (int[])[1, Width, Height, 10, 1, frames.Length, pictures.Length]) writer.Write(value);
        // The data begins after 32 bytes of header (4 letters and 7 numbers), 12 for each entry
        // and 4 for each frame: 2 pictures and 3 frames give 32 + 24 + 12 + 12 = 80.
        var offset = 32L + 12 * pictures.Length + 4 * frames.Length + 12;
        foreach (var picture in pictures) Part(picture);
        foreach (var frame in frames) writer.Write(frame);
        Part(sound ?? []);
        foreach (var picture in pictures) writer.Write(picture);
        writer.Write(sound ?? []);
        return file.ToArray();

        void Part(byte[] data)
        {
            writer.Write(offset);
            writer.Write(data.Length);
            offset += data.Length;
        }
    }

    private static byte[] Picture(int number, int height)
    {
        using var bitmap = new SKBitmap(Width, height);
        bitmap.Erase(new SKColor((byte)(number * RedStep), 0, 0));
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
