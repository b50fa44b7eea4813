/*
 * Packs ready-made PNGs into one icon container, without decoding or scaling them. Ico writes a
 * table of sizes and offsets first and the pictures after it, while Icns nests named chunks in an
 * outer one. The caller must give sizes that match the pictures, as nothing here compares them.
 */
using System.Buffers.Binary;
using System.Text;

namespace Larn.Content.Build;

/// <summary>One picture in several sizes, each a square PNG.</summary>
public static class IconFile
{
    /// <summary>
    /// A size that is missing here makes Icns throw KeyNotFoundException.
    /// </summary>
    private static readonly Dictionary<int, string> MacNames = new() { [32] = "ic11", [64] = "ic12", [128] = "ic07", [256] = "ic08", [512] = "ic09" };

    /// <summary>For Windows. At most 256 wide.</summary>
    public static byte[] Ico(IReadOnlyList<(int Size, byte[] Png)> pictures)
    {
        using var stream = new MemoryStream();
        using var file = new BinaryWriter(stream);
        const short Icon = 1, Planes = 1, Bits = 32;
        file.Write((short)0);
        file.Write(Icon);
        file.Write((short)pictures.Count);
        // The first picture follows a header of 6 bytes and 16 bytes per entry: with two pictures
        // it starts at 38. Both loops must keep the same order, or offsets point at the wrong
        // picture.
        var place = 6 + 16 * pictures.Count;
        foreach (var (size, png) in pictures)
        {
            // 256 is written as 0.
            file.Write([(byte)size, (byte)size, 0, 0]);
            file.Write(Planes);
            file.Write(Bits);
            file.Write(png.Length);
            file.Write(place);
            place += png.Length;
        }
        foreach (var (_, png) in pictures) file.Write(png);
        return stream.ToArray();
    }

    /// <summary>For macOS, which knows each size by a name.</summary>
    public static byte[] Icns(IReadOnlyList<(int Size, byte[] Png)> pictures) =>
        Chunk("icns", [.. pictures.SelectMany(picture => Chunk(MacNames[picture.Size], picture.Png))]);

    private static byte[] Chunk(string name, byte[] data)
    {
        var length = new byte[4];
        // The length counts the 8 bytes of name and length too: 100 bytes of data give 108.
        BinaryPrimitives.WriteInt32BigEndian(length, 8 + data.Length);
        return [.. Encoding.ASCII.GetBytes(name), .. length, .. data];
    }
}
