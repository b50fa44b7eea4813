using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>
/// The round shape of a head or a body on which flat drawings lie. When it turns, what lies in its middle moves furthest and its
/// far half gets narrower. Angles are in degrees; positive ones turn to the right of the picture, and up.
/// </summary>
public static class Relief
{
    public static Func<SKPoint, SKPoint> Face(float turn, float nod)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        var (rise, high) = MathF.SinCos(nod * MathF.PI / 180);
        return p =>
        {
            var depth = 74 * Bulge(p.X / 97) * (1 - 0.42f * Math.Min(1, MathF.Pow((p.Y - 170) / 125, 2)));
            return new(p.X * cos + depth * sin, 170 + (p.Y - 170) * high - depth * rise);
        };
    }

    /// <summary>The hair behind the head goes the other way.</summary>
    public static Func<SKPoint, SKPoint> Nape(float turn, float nod)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        var rise = MathF.Sin(nod * MathF.PI / 180);
        return p => new(p.X * (0.35f + 0.65f * cos) - 22 * sin, p.Y + 26 * rise);
    }

    public static Func<SKPoint, SKPoint> Body(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        return p =>
        {
            var width = WidthAt(p.Y);
            return new(p.X * cos + 0.52f * width * Bulge(p.X / width) * sin, p.Y);
        };
    }

    private static float Bulge(float across) => MathF.Max(0, 1 - across * across);

    /// <summary>Half the width of neck, shoulders, waist and skirt.</summary>
    private static float WidthAt(float y) => y switch
    {
        < 296 => 20,
        < 336 => 20 + (y - 296) * 1.4f,
        < 470 => 76 - (y - 336) * 0.2f,
        _ => 49 + (y - 470) * 0.6f,
    };
}
