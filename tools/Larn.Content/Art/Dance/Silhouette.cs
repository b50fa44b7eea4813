using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>Dancers before the light: one dark shape with a bright rim.</summary>
public static class Silhouette
{
    /// <summary>For a layer that holds nothing but the dancers.</summary>
    public static SKPaint Paint(Mood mood, float zoom)
    {
        var rim = 5 * zoom;
        var edge = Flat(Light.Rgb(mood.Beams[0]).Mix(Palette.White, 0.55f));
        // What is left of a blurred shape where it is nearly opaque. The light stands high, so the rim is wider there.
        var body = Flat(Light.Rgb(mood.Ground), SKImageFilter.CreateOffset(0, rim * 0.5f, SKImageFilter.CreateBlur(rim, rim)), 6, -4.7f);
        return new() { ImageFilter = SKImageFilter.CreateMerge([SKImageFilter.CreateBlur(rim * 2, rim * 2, edge), edge, body]) };
    }

    /// <summary>The shape in one colour, its opacity times the gain and raised by the rest.</summary>
    private static SKImageFilter Flat(SKColor color, SKImageFilter? shape = null, float gain = 1, float raise = 0) =>
        SKImageFilter.CreateColorFilter(SKColorFilter.CreateColorMatrix(
        [
            0, 0, 0, 0, color.Red / 255f,
            0, 0, 0, 0, color.Green / 255f,
            0, 0, 0, 0, color.Blue / 255f,
            0, 0, 0, gain, raise,
        ]), shape);
}
