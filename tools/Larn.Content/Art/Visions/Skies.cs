/*
 * Adds sky effects to Pen as extension methods, from plain gradients to clouds and fireworks,
 * which the scene routines call as their lowest layers. Each method paints straight away over what
 * is already there and keeps no state between calls. Those with scattered shapes take the caller's
 * random source and advance it, so their count and order affect the draws that follow. Inside a
 * method the soft glow or fill comes first and the sharp detail last.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Visions;

/// <summary>What is high above: light, stars, clouds.</summary>
public static class Skies
{
    /// <summary>Fills the card from top to bottom.</summary>
    public static void Air(this Pen pen, params uint[] colors) =>
        pen.Fill(Pen.Rounded(Vision.Area, 0), Pen.Down(0, Vision.Height, [.. colors.Select(Light.Rgb)]));

    /// <summary>Beams that fan out from a point and fade away from it.</summary>
    public static void Rays(this Pen pen, float x, float y, int count, SKColor color, float turn = 0, float length = 1000)
    {
        // One gradient centred on the origin serves all the beams, and it reaches full
        // transparency at length, where the triangles have their outer corners. The ends therefore
        // fade out instead of showing a cut.
        var fade = SKShader.CreateRadialGradient(new(x, y), length, [color, color.Fade(0)], SKShaderTileMode.Clamp);
        for (var i = 0; i < count; i++)
        {
            // A beam fills 52 or 28 percent of its step in turn, so gaps always remain. With a
            // count of 22 the step is about 16.4 degrees and the beams are about 8.5 and 4.6 wide.
            var (a, width) = (turn + MathF.Tau * i / count, MathF.Tau / count * (i % 2 == 0 ? 0.52f : 0.28f));
            pen.Fill(Pen.Polygon(new(x, y), At(a), At(a + width)), fade);
        }

        SKPoint At(float angle) => new(x + length * MathF.Cos(angle), y + length * MathF.Sin(angle));
    }

    public static void Moon(this Pen pen, float x, float y, float radius, uint color = 0xFFF6D8)
    {
        var light = Light.Rgb(color);
        pen.Glow(x, y, radius * 2.4f, light.Fade(0.55f));
        var disc = Pen.Oval(x, y, radius, radius);
        pen.Fill(disc, Pen.Down(y - radius, y + radius, light.Mix(Palette.White, 0.6f), light));
        pen.Inside(disc, () =>
        {
            // Offsets and sizes are fractions of the radius, so the spots scale with the moon, and
            // none reaches beyond about 0.74 of it. At radius 130 the first lies 52 left and 39
            // above the centre.
            foreach (var (dx, dy, r) in ((float, float, float)[])[(-0.4f, -0.3f, 0.24f), (0.25f, -0.5f, 0.13f), (0.42f, 0.1f, 0.3f),
                (-0.2f, 0.42f, 0.2f),
                (-0.62f, 0.2f, 0.1f)])
                pen.Fill(Pen.Oval(x + dx * radius, y + dy * radius, r * radius, r * radius * 0.92f), light.Times(new(0xFFE3CFEA)).Fade(0.55f));
        });
    }

    public static void Stars(this Pen pen, Random random, int count, float bottom, float largest = 7)
    {
        for (var i = 0; i < count; i++)
        {
            // The fifth power keeps most stars tiny: a draw of 0.5 adds only 0.03 of largest. With
            // the default of 7 about a quarter reach 2.6 and become sparkles; with a largest of
            // 1.7 or less none do.
            var (x, y, size) = (random.Between(0, Vision.Width), random.Between(0, bottom), 0.9f + MathF.Pow(random.NextSingle(), 5) * largest);
            if (size < 2.6f) pen.Fill(Pen.Oval(x, y, size * 0.7f, size * 0.7f), Palette.White.Fade(random.Between(0.4f, 1)));
            else pen.Sparkle(x, y, size * 1.6f, Palette.White.Fade(0.95f));
        }
    }

    /// <summary>Falling stars with tails that come from the upper right.</summary>
    public static void Meteors(this Pen pen, Random random, int count, SKColor color, float size = 1)
    {
        for (var i = 0; i < count; i++)
        {
            var (x, y, length) = (random.Between(-60, Vision.Width), random.Between(20, 620), random.Between(110, 300) * size);
            // The point (x, y) is the head, and the tail ends up and to the right: a length of 200
            // puts its tip 160 across and 140 up. The gradient uses the same end point and must
            // change with it.
            var tail = Pen.Polygon(new(x - 2 * size, y - 2 * size), new(x + length * 0.8f, y - length * 0.7f), new(x + 3 * size, y + 3 * size));
            pen.Fill(tail, SKShader.CreateLinearGradient(new(x, y), new(x + length * 0.8f, y - length * 0.7f), [Palette.White, color.Fade(0)],
                SKShaderTileMode.Clamp));
            pen.Glow(x, y, 20 * size, color.Fade(0.8f));
            pen.Fill(Pen.Star(x, y, 10 * size, 5, 0.5f), Palette.White);
        }
    }

    /// <summary>A bank of billowing clouds whose tops are lit.</summary>
    public static void Clouds(this Pen pen, Random random, float top, uint lit, uint shade, float size = 1, float alpha = 1)
    {
        // The first element is the solid base down to 900, and the later Skip(1) relies on that
        // position.
        var puffs = new List<SKPath> { Pen.Polygon(new(-20, top + 60 * size), new(660, top + 60 * size), new(660, 900), new(-20, 900)) };
        // The step is scaled by size, so size must be above zero or x would never reach the end.
        for (var x = -30f; x < 690; x += random.Between(36, 74) * size)
        {
            var radius = random.Between(40, 88) * size;
            puffs.Add(Pen.Oval(x, top + random.Between(20, 70) * size, radius, radius * 0.82f));
        }
        // Joining the shapes first lets a translucent bank have one even tone; filled singly, the
        // overlaps would show.
        using var bank = puffs.Aggregate((all, puff) => all.Op(puff, SKPathOp.Union));
        pen.Fill(bank, Pen.Down(top - 40 * size, top + 230 * size, Light.Rgb(lit).Fade(alpha), Light.Rgb(shade).Fade(alpha)));
        pen.Inside(bank, () =>
        {
            // Each puff is shaded by its own copy moved right and down, which leaves its upper
            // left edge bright. Where copies overlap the shade deepens.
            foreach (var puff in puffs.Skip(1))
                pen.Fill(Pen.Moved(puff, 10 * size, 20 * size), Light.Rgb(shade).Fade(0.16f * alpha));
        });
    }

    public static void Aurora(this Pen pen, Random random, float top, params uint[] colors)
    {
        foreach (var (i, rgb) in colors.Index())
        {
            // The phase is drawn once per colour, so all strips of a curtain share one wave. Each
            // curtain hangs 64 lower than the last.
            var (color, phase, y) = (Light.Rgb(rgb), random.Between(0, 6), top + i * 64);
            for (var x = -10f; x < 650; x += 5)
            {
                var foot = y + 120 + 70 * MathF.Sin(x / 110 + phase) + 26 * MathF.Sin(x / 41 + phase * 2);
                var height = 210 + 80 * MathF.Sin(x / 63 + phase * 3);
                // Strips are 6 wide but only 5 apart, so they overlap and leave no seams. The top
                // is shifted 12 to the right, which slants the whole curtain.
                var veil = Pen.Polygon(new(x, foot), new(x + 6, foot), new(x + 18, foot - height), new(x + 12, foot - height));
                pen.Fill(veil, Pen.Down(foot - height, foot, color.Fade(0), color.Fade(0.3f + 0.18f * MathF.Sin(x / 23 + phase)),
                    color.Mix(Palette.White, 0.5f).Fade(0.6f)));
            }
        }
    }

    public static void Firework(this Pen pen, float x, float y, float radius, uint rgb)
    {
        var color = Light.Rgb(rgb);
        pen.Glow(x, y, radius * 1.25f, color.Fade(0.35f));
        for (var ring = 0; ring < 3; ring++)
        {
            // The rings reach 0.45, 0.725 and 1 times the radius with 12, 18 and 24 sparks.
            var (reach, count) = (radius * (0.45f + 0.275f * ring), 12 + ring * 6);
            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * (i + ring * 0.5f) / count);
                // The sag grows with the square of the reach: 4 units at 100, 1 at 50. Only the
                // trail's end gets it, so the trail bends downwards.
                var (ex, ey) = (x + cos * reach, y + sin * reach + reach * reach * 0.0004f);
                pen.Taper(color.Mix(Palette.White, 0.5f - ring * 0.2f).Fade(0.95f), 3.4f, x + cos * reach * 0.5f, y + sin * reach * 0.5f,
                    x + cos * reach * 0.8f,
                    y + sin * reach * 0.8f, ex, ey);
                pen.Fill(Pen.Oval(ex, ey, 3.2f, 3.2f), Palette.White);
            }
        }
    }

    /// <summary>Lights far out of focus.</summary>
    public static void Bokeh(this Pen pen, Random random, int count, SKRect area, float largest, params uint[] colors)
    {
        for (var i = 0; i < count; i++)
        {
            // The area limits the centres only, so a disc may extend past it by its radius.
            var (x, y, radius) = (random.Between(area.Left, area.Right), random.Between(area.Top, area.Bottom), largest * random.Between(0.25f, 1));
            // At least one colour is needed whenever count is above zero, since an empty array has
            // no element to pick.
            var color = Light.Rgb(colors[random.Next(colors.Length)]);
            pen.Fill(Pen.Oval(x, y, radius, radius), color.Fade(random.Between(0.12f, 0.34f)));
            pen.Stroke(Pen.Oval(x, y, radius, radius), color.Mix(Palette.White, 0.5f).Fade(0.35f), 1.6f);
        }
    }
}
