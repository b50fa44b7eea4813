using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>A colour with the shade, light and line that belong to it in cel shading.</summary>
public readonly record struct Tone(SKColor Base, SKColor Shade, SKColor Light, SKColor Line)
{
    /// <summary>Shades are violet, but those of yellow things turn to orange: violet would make them grey.</summary>
    public static Tone Of(SKColor c)
    {
        var yellow = Math.Clamp((Math.Min(c.Red, c.Green) - c.Blue) / 90f, 0, 1);
        var shade = new SKColor(0xFFD2B4DC).Mix(new(0xFFEEBCA0), yellow);
        return new(c, c.Times(shade), c.Mix(Palette.White, 0.5f), c.Times(new(0xFF8F5F92)).Mix(Palette.Ink, 0.3f));
    }

    /// <summary>Hair shines in a brighter version of its own colour instead of white, and warm hair has warm shades.</summary>
    public static Tone Hair(SKColor c)
    {
        var top = 255f / Math.Max(c.Red, Math.Max(c.Green, c.Blue));
        var bright = new SKColor((byte)(c.Red * top), (byte)(c.Green * top), (byte)(c.Blue * top));
        var shade = new SKColor(0xFFD6BEE6).Mix(new(0xFFEEBDA8), Math.Clamp((c.Red - c.Blue) / 110f, 0, 1));
        return Of(c) with { Shade = c.Times(shade), Light = c.Mix(bright.Mix(Palette.White, 0.45f), 0.62f) };
    }

    public static Tone Skin(SKColor c) => new(
        c, c.Times(new(0xFFF6C6C0)), c.Mix(Palette.White, 0.5f), c.Times(new(0xFFB5675F)));
}
