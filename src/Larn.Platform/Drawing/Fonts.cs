/*
 * Opens both font files of a folder, where one that yields no typeface ends in an exception, and
 * makes sized fonts from them.
 */
using SkiaSharp;

namespace Larn.Platform.Drawing;

/// <summary>The one typeface, in the two weights that the look uses.</summary>
public sealed record Fonts(SKTypeface Bold, SKTypeface Medium)
{
    public static Fonts Load(string folder) => new(Open(folder, "Mplus1-Bold.otf"), Open(folder, "Mplus1-Medium.otf"));

    private static SKTypeface Open(string folder, string file) =>
        SKTypeface.FromFile(Path.Combine(folder, file)) ?? throw new FileNotFoundException("No font of this name.", Path.Combine(folder, file));

    /// <summary>
    /// Makes a new font at each call, which the caller disposes, as TextLayout does.
    /// </summary>
    public SKFont Make(float size, bool bold) =>
        new(bold ? Bold : Medium, size) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };
}
