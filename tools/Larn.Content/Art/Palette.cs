/*
 * Supplies fixed opaque colours and derives others from them. Mix and Times work channel by
 * channel and keep the alpha of their first colour, while Fade changes nothing but alpha.
 */
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>The colours of the house style.</summary>
public static class Palette
{
    public static readonly SKColor Night = new(0xFF1B1638), Plum = new(0xFF3A2A6B), Cream = new(0xFFFFF7F2), White = new(0xFFFFFFFF),
        Ink = new(0xFF2C2350), Violet = new(0xFF6A48B8), Mist = new(0xFF8C84AD), Rose = new(0xFFFF5C8A), Gold = new(0xFFF5B82E);

    /// <summary>
    /// Larn repeats the value of Rose; to keep the two equal, change both.
    /// </summary>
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

    /// <summary>
    /// Expects t from 0 to 1: channels of 100 and 200 give 125 at 0.25. Fractions are cut off.
    /// </summary>
    public static SKColor Mix(this SKColor a, SKColor b, float t) => new(
        (byte)(a.Red + (b.Red - a.Red) * t), (byte)(a.Green + (b.Green - a.Green) * t), (byte)(a.Blue + (b.Blue - a.Blue) * t), a.Alpha);

    public static SKColor Times(this SKColor a, SKColor b) => new(
        (byte)(a.Red * b.Red / 255), (byte)(a.Green * b.Green / 255), (byte)(a.Blue * b.Blue / 255), a.Alpha);

    /// <summary>
    /// Replaces the old alpha instead of multiplying it; 0.5 gives 127.
    /// </summary>
    public static SKColor Fade(this SKColor c, float alpha) => c.WithAlpha((byte)(255 * alpha));
}
