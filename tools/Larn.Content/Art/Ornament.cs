/*
 * Draws small decorations from shapes written in fixed units. Bow has its own paths, while Emblem
 * takes the outline from Sign at the native radius of 11 and lets the canvas enlarge it. Sign
 * builds a new path on each call, which a caller can also draw in its own way, as Photo does.
 */
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>Bows and the emblems of the groups, on clothes and elsewhere.</summary>
public static class Ornament
{
    public static void Bow(Pen pen, float x, float y, float size, Tone tone, float turn = 0)
    {
        // The bow is scaled first, then turned, then moved, so it turns about its own knot and not
        // about the canvas origin.
        var matrix = SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateRotationDegrees(turn)).PreConcat(SKMatrix.CreateScale(size, size));
        pen.With(matrix, () =>
        {
            pen.BothSides(() =>
            {
                pen.Cel("M2,4 C12,16 16,30 15,46 L24,38 L33,42 C30,24 20,10 6,0 Z", tone, 4, 3);
                pen.Cel("M0,0 C12,-18 30,-24 42,-18 C48,-6 47,8 40,17 C26,19 12,12 0,0 Z", tone, 4, 5);
                pen.Taper(tone.Line, 2.4f, 6, -1, 18, -6, 28, -6);
            });
            // Drawn last, so that the knot covers the place where the mirrored loops meet.
            pen.Cel("M-8,-8 C-3,-11 3,-11 8,-8 C11,-3 11,4 8,9 C3,12 -3,12 -8,9 C-11,4 -11,-3 -8,-8 Z", tone, 3, 3);
        });
    }

    /// <summary>The group's sign: heart, leaf, spark, crown or gem.</summary>
    public static void Emblem(Pen pen, Group group, float x, float y, float radius)
    {
        using var path = Sign(group, 0, 0, 11);
        // Sizing through the canvas scales the lines too: at radius 22 the 1.6 stroke comes out
        // 3.2 wide.
        pen.With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateScale(radius / 11, radius / 11)), () =>
        {
            pen.Cel(path, Tone.Of(Palette.Of(group)), 2, 2);
            pen.Stroke(path, Palette.White.Fade(0.9f), 1.6f);
        });
    }

    /// <summary>The outline of a group's emblem.</summary>
    public static SKPath Sign(Group group, float x, float y, float radius)
    {
        var path = group switch
        {
            Group.Larn => Pen.Svg("M0,9 C-14,-1 -10,-11 -4,-9 C-1,-8 0,-5 0,-4 C0,-5 1,-8 4,-9 C10,-11 14,-1 0,9 Z"),
            Group.Pavon => Pen.Svg("M0,-11 C10,-4 10,5 0,10 C-10,5 -10,-4 0,-11 Z"),
            Group.Tirel => Pen.Star(0, 0, 12, 4, 0.42f),
            Group.Govan => Pen.Svg("M-9,7 L-11,-6 L-4,-1 L0,-10 L4,-1 L11,-6 L9,7 Z"),
            _ => Pen.Svg("M-6,-8 H6 L11,-2 L0,10 L-11,-2 Z"),
        };
        // The scale has to act before the move, or x and y would be multiplied by radius / 11 as
        // well.
        path.Transform(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateScale(radius / 11, radius / 11)));
        return path;
    }
}
