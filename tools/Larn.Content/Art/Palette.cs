using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>The colours of the house style.</summary>
public static class Palette
{
    public static readonly SKColor Night = new(0xFF1B1638), Plum = new(0xFF3A2A6B), Cream = new(0xFFFFF7F2), White = new(0xFFFFFFFF),
        Ink = new(0xFF2C2350), Violet = new(0xFF6A48B8), Mist = new(0xFF8C84AD), Rose = new(0xFFFF5C8A), Gold = new(0xFFF5B82E);

    public static SKColor Of(Group group) => group switch
    {
        Group.Larn => new(0xFFFF5C8A),
        Group.Pavon => new(0xFF17B897),
        Group.Tirel => new(0xFF3D7BFF),
        Group.Govan => new(0xFFF2A516),
        _ => new(0xFFA45CE0),
    };

    public static SKColor Of(Attribute attribute) => attribute switch
    {
        Attribute.Sun => new(0xFFFF8A3D),
        Attribute.Star => new(0xFF2FB8E6),
        _ => new(0xFF9B6BFF),
    };

    public static SKColor Mix(this SKColor a, SKColor b, float t) => new(
        (byte)(a.Red + (b.Red - a.Red) * t), (byte)(a.Green + (b.Green - a.Green) * t), (byte)(a.Blue + (b.Blue - a.Blue) * t), a.Alpha);

    public static SKColor Times(this SKColor a, SKColor b) => new(
        (byte)(a.Red * b.Red / 255), (byte)(a.Green * b.Green / 255), (byte)(a.Blue * b.Blue / 255), a.Alpha);

    public static SKColor Fade(this SKColor c, float alpha) => c.WithAlpha((byte)(255 * alpha));
}

/// <summary>A colour with the shade, light and line that belong to it in cel shading.</summary>
public readonly record struct Tone(SKColor Base, SKColor Shade, SKColor Light, SKColor Line)
{
    public static Tone Of(SKColor c) => new(
        c, c.Times(new(0xFFD2B4DC)), c.Mix(Palette.White, 0.5f), c.Times(new(0xFF8F5F92)).Mix(Palette.Ink, 0.3f));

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
