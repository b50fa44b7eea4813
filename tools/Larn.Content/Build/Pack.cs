using System.IO.Compression;
using SkiaSharp;

namespace Larn.Content.Build;

public static class Pack
{
    /// <summary>Entries carry a fixed date, so that the same content always gives the same bytes.</summary>
    private static readonly DateTimeOffset Date = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static byte[] Zip(IEnumerable<(string Name, byte[] Data)> entries)
    {
        using var stream = new MemoryStream();
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (name, data) in entries)
            {
                var entry = zip.CreateEntry(name, CompressionLevel.NoCompression);
                entry.LastWriteTime = Date;
                using var content = entry.Open();
                content.Write(data);
            }
        }
        return stream.ToArray();
    }

    /// <summary>A third of a PNG's size, and the eye finds no difference. For pictures that come over the line in great number.</summary>
    public static byte[] Webp(SKImage picture)
    {
        using var pixels = picture.PeekPixels();
        using var data = pixels.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 90))
            ?? throw new InvalidOperationException("The picture cannot be written.");
        return data.ToArray();
    }

    public static byte[] Png(SKImage picture)
    {
        using var pixels = picture.PeekPixels();
        using var data = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Up,
            5)) ?? throw new InvalidOperationException("The picture cannot be written.");
        return data.ToArray();
    }
}
