/*
 * Cuts stickers and looks at the outermost pixels on all four sides, where a thing too large for
 * its picture would show as more than a faint shadow. Corners are looked at twice, which does no
 * harm.
 */
using Larn.Content.Art.Icons;
using SkiaSharp;

namespace Larn.Content.Tests.Art;

public class StickerTests
{
    [Theory]
    [InlineData("Ribbon", 256)]
    [InlineData("GlowStick", 256)]
    [InlineData("HeartTicket", 128)]
    [InlineData("Heart", 128)]
    public void NothingOfAStickerIsCutOff(string thing, int size)
    {
        using var picture = SKBitmap.FromImage(Sticker.Cut(Named.Of(thing), size));

        var edge = Enumerable.Range(0, size).SelectMany(i =>
            (SKColor[])[picture.GetPixel(i, 0), picture.GetPixel(i, size - 1), picture.GetPixel(0, i), picture.GetPixel(size - 1, i)]);

        // The last of the shadow may run out there.
        Assert.All(edge, pixel => Assert.InRange(pixel.Alpha, 0, 24));
    }
}
