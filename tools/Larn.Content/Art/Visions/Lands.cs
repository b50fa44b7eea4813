/*
 * Paints the pieces of a landscape as extension methods on Pen, in a space 640 wide and 900 high.
 * Hill and Water fill down to the lower edge, so they cover what was painted there before; the
 * others add single things or scatter many. Flowers and Branch both draw their blossoms with
 * Flower. The methods keep no state, but those that take a random source advance it, so the order
 * of calls matters for a repeatable picture.
 */
using Larn.Content.Art.Costumes;
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Visions;

/// <summary>Hills, water and what grows there.</summary>
public static class Lands
{
    public static void Hill(this Pen pen, Random random, float top, float swing, uint lit, uint shade)
    {
        // Shifts only the broad wave; the small one is the same for all hills. Together they move
        // the ridge by at most 1.3 times swing.
        var phase = random.Between(0, 6);
        // 34 points, 20 apart, from x = -10 to 650. The two corners added below close the shape
        // outside the picture.
        SKPoint[] ridge = [.. Enumerable.Range(0, 34).Select(i => new SKPoint(i * 20 - 10,
            top + swing * MathF.Sin(i * 0.17f + phase) + swing * 0.3f * MathF.Sin(i * 0.5f)))];
        pen.Fill(Pen.Polygon([.. ridge, new(660, 900), new(-20, 900)]), Pen.Down(top - swing, MathF.Min(900, top + 280), Light.Rgb(lit),
            Light.Rgb(shade)));
    }

    /// <summary>Water up to the lower edge, with a path of light towards the viewer.</summary>
    public static void Water(this Pen pen, Random random, float top, float shineX, uint shine, params uint[] colors)
    {
        pen.Fill(Pen.Rounded(new(0, top, 640, 900), 0), Pen.Down(top, 900, [.. colors.Select(Light.Rgb)]));
        for (var i = 0; i < 130; i++)
        {
            // The power of 1.5 crowds the strokes near the far shore, where they are also shorter
            // and thinner.
            var depth = MathF.Pow(random.NextSingle(), 1.5f);
            // Every second stroke belongs to the path of light. With top 620 a depth of 0.5 lies
            // at y = 754.
            var (y, isPath) = (top + 4 + depth * (880 - top), i % 2 == 0);
            // The path widens towards the viewer, from 26 to 156 on either side of shineX.
            var x = isPath ? shineX + random.Between(-1, 1) * (26 + depth * 130) : random.Between(0, 640);
            var length = random.Between(8, 26) * (1 + depth * 2.6f);
            pen.Taper(Light.Rgb(shine).Fade(isPath ? 0.8f : 0.3f), 2 + depth * 4, x - length, y, x, y + 1, x + length, y);
        }
    }

    /// <summary>Rings on still water.</summary>
    public static void Ripples(this Pen pen, float x, float y, float size, SKColor color)
    {
        // Four rings, flattened to 0.3 of their width. Outwards they fade from 0.78 to 0.27 and
        // thin from 2.8 to 1.6.
        for (var i = 1; i <= 4; i++) pen.Stroke(Pen.Oval(x, y, size * i * 0.25f, size * i * 0.075f), color.Fade(0.95f - i * 0.17f), 3.2f - i * 0.4f);
    }

    /// <summary>Trunks and crowns of a wood, one behind the other.</summary>
    public static void Wood(this Pen pen, Random random, float foot, float height, uint color, int count = 9)
    {
        var tone = Light.Rgb(color);
        for (var i = 0; i < count; i++)
        {
            // Each tree stays within its own strip, between 0.1 and 0.9 of it, so trunks spread
            // over the width and never share a place.
            var (x, h) = ((i + random.Between(0.1f, 0.9f)) * 640 / count, height * random.Between(0.75f, 1.1f));
            pen.Fill(new Stem((x, foot, 15), (x + 4, foot - h * 0.5f, 9), (x - 3, foot - h, 3)).Band(), tone);
            // Ten tiers from the ground up, the lowest the widest: 100 to either side at a height
            // of 420, and 10 at the top. The width follows the common height, not the tree's own.
            for (var k = 0; k < 10; k++)
            {
                var (y, w) = (foot - h * (0.06f + k * 0.1f), (10 - k) * 10f * height / 420);
                var d = w * 0.4f;
                // A tier peaks 0.2 of the tree's height above its base, twice the step between
                // tiers, so they overlap without gaps.
                pen.Fill(Pen.Svg($"M{x - w},{y + d} C{x - w * 0.5f},{y} {x - w * 0.3f},{y - h * 0.08f} {x},{y - h * 0.2f} "
                    + $"C{x + w * 0.3f},{y - h * 0.08f} "
                    + $"{x + w * 0.5f},{y} {x + w},{y + d} C{x + w * 0.4f},{y + d * 1.5f} {x - w * 0.4f},{y + d * 1.5f} {x - w},{y + d} Z"), tone);
            }
        }
    }

    /// <summary>A meadow whose flowers get larger towards the viewer.</summary>
    public static void Flowers(this Pen pen, Random random, float top, int count, float size, params uint[] colors)
    {
        for (var i = 0; i < count; i++)
        {
            // Rises with i, so near flowers are painted last and cover far ones. The cast matters:
            // whole-number division would give 0 throughout.
            var depth = i / (float)count;
            // Halfway through, at depth 0.5, a flower lies about 0.41 of the way down and has 0.37
            // of the full size.
            var (x, y, r) = (random.Between(-10, 650), top + MathF.Pow(depth, 1.3f) * (900 - top), size * (0.16f + depth * depth * 0.84f));
            pen.Stroke($"M{x},{y} q{r * 0.3f},{r} 0,{r * 2.4f}", Light.Rgb(0x4E9A6C).Fade(0.8f), r * 0.16f);
            pen.Flower(x, y, r, Light.Rgb(colors[random.Next(colors.Length)]));
        }
    }

    /// <summary>Five petals around a golden heart.</summary>
    public static void Flower(this Pen pen, float x, float y, float radius, SKColor color, float turn = 0)
    {
        // Here turn is in radians. Petals sit at 0.55 of the radius and are 0.47 large, so
        // neighbours overlap, and the heart goes on last to cover the middle.
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + i * MathF.Tau / 5);
            pen.Fill(Pen.Oval(x + cos * radius * 0.55f, y + sin * radius * 0.55f, radius * 0.47f, radius * 0.47f), color.Mix(Palette.White,
                i % 2 * 0.16f));
        }
        pen.Fill(Pen.Oval(x, y, radius * 0.24f, radius * 0.24f), Palette.Gold.Mix(Palette.White, 0.3f));
    }

    /// <summary>A branch in full bloom, from its foot to its tip.</summary>
    public static void Branch(this Pen pen, Random random, SKPoint from, SKPoint over, SKPoint to, float size, params uint[] colors)
    {
        var wood = new Stem((from.X, from.Y, 15 * size), (over.X, over.Y, 9 * size), (to.X, to.Y, 2 * size));
        pen.Fill(wood.Band(), Light.Rgb(0x6E4456));
        // Size sets the number of blossoms as well as their scale: 35 at 0.5, 70 at 1.
        for (var i = 0; i < 70 * size; i++)
        {
            // The square root draws blossoms towards the tip; half of them lie beyond 0.71 of the
            // way.
            var at = wood.Point(MathF.Sqrt(random.NextSingle()), random.Between(-1, 1), 34 * size);
            pen.Flower(at.X, at.Y, random.Between(10, 21) * size, Light.Rgb(colors[random.Next(colors.Length)]), random.Between(0, 6));
        }
    }

    /// <summary>A hanging cluster of small blossoms.</summary>
    public static void Cluster(this Pen pen, Random random, float x, float top, float length, float width, uint dark, uint pale)
    {
        // About one blossom for every 2.2 of length, from the top down.
        for (var i = 0; i < length / 2.2f; i++)
        {
            var down = i / (length / 2.2f);
            // Starts at 0.35 of the width, is widest with 0.8 at a fifth of the way down, and then
            // narrows to a point.
            var spread = width * (1 - down) * (0.35f + 0.65f * MathF.Min(1, down * 5));
            // Blossoms shrink towards the tip, and the pale colour may take over fully there, but
            // only up to 0.4 at the top.
            pen.Fill(Pen.Oval(x + random.Between(-spread, spread), top + down * length, 5.5f + 4 * (1 - down), 4.6f + 3.4f * (1 - down)),
                Light.Rgb(dark).Mix(Light.Rgb(pale), random.NextSingle() * (0.4f + 0.6f * down)).Fade(0.95f));
        }
    }

    /// <summary>A water lily on its leaves.</summary>
    public static void Lily(this Pen pen, float x, float y, float size, uint color)
    {
        pen.Fill(Pen.Oval(x - size * 0.5f, y + size * 0.34f, size * 1.25f, size * 0.36f), Light.Rgb(0x2F8F7A).Fade(0.95f));
        pen.Fill(Pen.Oval(x + size * 0.8f, y + size * 0.46f, size * 0.8f, size * 0.24f), Light.Rgb(0x4FB08F).Fade(0.95f));
        var tone = Tone.Of(Light.Rgb(color));
        // Pairs go from the outermost inwards and the upright petal comes last, so the inner ones
        // lie on top. Angles are in degrees around a root just below the centre.
        foreach (var (angle, length) in ((float, float)[])[(-74, 0.9f), (74, 0.9f), (-46, 1), (46, 1), (-22, 1.1f), (22, 1.1f), (0, 1.12f)])
            pen.With(SKMatrix.CreateTranslation(x, y + size * 0.3f).PreConcat(SKMatrix.CreateRotationDegrees(angle)), () =>
            {
                var petal = Pen.Svg($"M0,0 C{-size * 0.36f},{-size * 0.3f} {-size * 0.24f},{-size * length * 0.8f} 0,{-size * length} "
                    + $"C{size * 0.24f},{-size * length * 0.8f} {size * 0.36f},{-size * 0.3f} 0,0 Z");
                pen.Outline(petal, tone.Line.Fade(0.6f), 1.2f);
                pen.Fill(petal, Pen.Down(-size * length, 0, Palette.White, tone.Base));
            });
        pen.Glow(x, y - size * 0.1f, size * 0.5f, Light.Rgb(0xFFF0A8).Fade(0.8f));
    }

    /// <summary>Roses of a bouquet that fills an area.</summary>
    public static void Roses(this Pen pen, Random random, SKRect area, int count, float size, params uint[] colors)
    {
        // The area bounds the centres only, so roses at its edge reach past it. Later ones cover
        // earlier ones.
        for (var i = 0; i < count; i++)
        {
            var (x, y, r) = (random.Between(area.Left, area.Right), random.Between(area.Top, area.Bottom), size * random.Between(0.6f, 1.1f));
            // The leaf comes first and sticks out to the lower right, up to 1.5 radii from the
            // centre; the rose then covers its inner end.
            pen.Fill(Pen.Oval(x + r * 0.7f, y + r * 0.4f, r * 0.8f, r * 0.36f), Light.Rgb(0x4F9A74));
            Rose.Draw(pen, x, y, r, Tone.Of(Light.Rgb(colors[random.Next(colors.Length)])));
        }
    }
}
