/*
 * Builds a tiny movie of two pictures, three frames and three bytes of sound, then reads its
 * header back in order to check that the offsets and lengths there lead to the right bytes.
 */
using Larn.Content.Art;
using Larn.Content.Movies;
using SkiaSharp;

namespace Larn.Content.Tests.Movies;

public class MovieWriterTests
{
    [Fact]
    public void TheTablesLeadToEveryPictureAndTheSound()
    {
        byte[] sound = [1, 2, 3];
        var writer = new MovieWriter(32, 16);
        foreach (var color in (SKColor[])[SKColors.Red, SKColors.Blue])
        {
            using var picture = Studio.Render(32, 16, canvas => canvas.Clear(color));
            writer.AddFrame(writer.AddPicture(writer.Encode(picture)));
        }
        // Shows picture 0 a second time, so that three frames share two pictures.
        writer.AddFrame(0);
        var file = writer.ToBytes(sound);

        using var reader = new BinaryReader(new MemoryStream(file));
        Assert.Equal("LMOV", new string(reader.ReadChars(4)));
        Assert.Equal([1, 32, 16, 30000, 1001, 3, 2], Enumerable.Range(0, 7).Select(_ => reader.ReadInt32()));
        // ToArray reads both entries now; left lazy, they would move the stream later, and again
        // at each use.
        var places = Enumerable.Range(0, 2).Select(_ => (Offset: reader.ReadInt64(), Length: reader.ReadInt32())).ToArray();
        Assert.Equal([0, 1, 0], Enumerable.Range(0, 3).Select(_ => reader.ReadInt32()));
        var (soundOffset, soundLength) = (reader.ReadInt64(), reader.ReadInt32());

        // The tables take 4 + 28 + 24 + 12 + 12 = 80 bytes, and the first picture has to begin
        // right behind them.
        Assert.Equal(reader.BaseStream.Position, places[0].Offset);
        Assert.Equal(sound, file.AsSpan((int)soundOffset, soundLength).ToArray());
        Assert.Equal(file.Length, soundOffset + soundLength);
        using var blue = SKBitmap.Decode(file.AsSpan((int)places[1].Offset, places[1].Length));
        Assert.True(blue.GetPixel(16, 8) is { Blue: > 240, Red: < 15 });
    }
}
