using SkiaSharp;

namespace Larn.Platform.Drawing;

/// <summary>A part of an image, in pixels; one unit is one pixel at its natural size.</summary>
public sealed record Picture(SKImage Image, SKRect Part, string Name = "")
{
    public Picture(SKImage image, string name = "") : this(image, SKRect.Create(image.Width, image.Height), name) { }

    public static Picture Decode(byte[] data, string name = "") =>
        new((SKImage.FromEncodedData(data) ?? throw new InvalidDataException($"{name} is no picture.")).ToRasterImage(true), name);
}
