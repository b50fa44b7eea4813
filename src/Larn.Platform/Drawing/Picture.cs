using SkiaSharp;

namespace Larn.Platform.Drawing;

/// <summary>A part of an image, in pixels; one unit is one pixel at its natural size.</summary>
public sealed record Picture(SKImage Image, SKRect Part, string Name = "")
{
    public Picture(SKImage image, string name = "") : this(image, SKRect.Create(image.Width, image.Height), name) { }

    /// <exception cref="InvalidDataException">The data are no picture, or not all of one.</exception>
    public static Picture Decode(byte[] data, string name = "")
    {
        using var source = SKData.CreateCopy(data);
        using var codec = SKCodec.Create(source) ?? throw new InvalidDataException($"{name} is no picture.");
        var alpha = codec.Info.AlphaType == SKAlphaType.Opaque ? SKAlphaType.Opaque : SKAlphaType.Premul;
        using var pixels = new SKBitmap(codec.Info.Width, codec.Info.Height, SKImageInfo.PlatformColorType, alpha);
        if (codec.GetPixels(pixels.Info, pixels.GetPixels()) != SKCodecResult.Success) throw new InvalidDataException($"{name} is damaged.");
        pixels.SetImmutable();
        return new(SKImage.FromBitmap(pixels), name);
    }
}
