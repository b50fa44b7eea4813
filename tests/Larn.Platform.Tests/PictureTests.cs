/*
 * Decodes pictures whole and cut short. The whole one comes first, so a failure is due to the cut
 * alone.
 */
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Platform.Tests;

public class PictureTests
{
    [Theory]
    [InlineData(SKEncodedImageFormat.Png)]
    [InlineData(SKEncodedImageFormat.Webp)]
    public void HalfAPictureIsNone(SKEncodedImageFormat format)
    {
        using var drawing = new SKBitmap(64, 64);
        drawing.Erase(SKColors.Coral);
        var data = SKImage.FromBitmap(drawing).Encode(format, 100).ToArray();
        Assert.Equal(64, Picture.Decode(data).Image.Width);
        // The cuts leave nothing, a bare beginning, and data that breaks off among the pixels.
        foreach (var length in (int[])[0, 20, data.Length / 2, data.Length * 3 / 4])
            Assert.Throws<InvalidDataException>(() => Picture.Decode(data[..length]));
    }
}
