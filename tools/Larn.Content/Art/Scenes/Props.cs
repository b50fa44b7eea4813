/*
 * Draws the furnishings that scenes share, from plain blocks and ground to houses, trees,
 * lanterns, flags and floor boards, as extension methods on Pen. Shapes are painted back to front,
 * so within a method a later fill hides an earlier one. Coordinates are stage units with y growing
 * downwards, and a foot is the y on which a thing stands. Houses and Tree take their variety from
 * the caller's Random and leave it advanced, so a call added or moved changes what is drawn after
 * it with the same generator.
 */
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>What places are furnished with.</summary>
public static class Props
{
    /// <summary>A filled area from top to bottom of the stage's width.</summary>
    public static void Ground(this Pen pen, float top, float bottom, params uint[] colors) =>
        pen.Fill(Pen.Rounded(new(-20, top, 1300, bottom), 0), Pen.Down(top, bottom, [.. colors.Select(Light.Rgb)]));

    /// <summary>
    /// Takes a corner and a size, not four edges: 310, 160, 660, 290 covers x 310 to 970 and y 160
    /// to 450.
    /// </summary>
    public static void Block(this Pen pen, float x, float y, float width, float height, uint color, float radius = 4) =>
        pen.Fill(Pen.Rounded(SKRect.Create(x, y, width, height), radius), Light.Rgb(color));

    public static void Cloud(this Pen pen, float x, float y, float size, SKColor color)
    {
        SKPath[] puffs =
        [
            Pen.Oval(x - 52 * size, y + 8 * size, 44 * size, 26 * size), Pen.Oval(x - 12 * size, y - 12 * size, 46 * size, 36 * size),
            Pen.Oval(x + 38 * size, y, 44 * size, 28 * size), Pen.Oval(x + 72 * size, y + 14 * size, 28 * size, 18 * size),
        ];
        // The puffs are joined before the fill, so a translucent colour does not grow denser where
        // they overlap.
        pen.Fill(puffs.Aggregate((all, puff) => all.Op(puff, SKPathOp.Union)), color);
    }

    /// <summary>A row of houses with lit windows, standing on the given height.</summary>
    public static void Houses(this Pen pen, Random random, float highest, float lowest, float foot, float width, uint color, uint lit,
        float glowing = 0.33f)
    {
        // Starts left of the stage and goes on until past its right edge, so no gap shows at
        // either side.
        for (var x = -20f; x < 1300;)
        {
            // As y grows downwards, the highest roof is the smaller number.
            var (top, w) = (random.Between(highest, lowest), random.Between(width * 0.7f, width * 1.25f));
            pen.Block(x, top, w, foot - top, color, 3);
            // Windows repeat every 17 units down and 15 across, clear of the walls: a house 46
            // wide has columns at 9 and 24. A dark window takes a random number too, so another
            // share of glowing ones leaves the outlines of the houses as they were.
            for (var row = top + 12; row < foot - 20; row += 17)
                for (var column = x + 9; column < x + w - 10; column += 15)
                    if (random.NextSingle() < glowing) pen.Fill(Pen.Rounded(SKRect.Create(column, row, 6, 9), 1), Light.Rgb(lit).Fade(0.85f));
            x += w + random.Between(0, 10);
        }
    }

    /// <summary>A tree made of many dabs of leaves or blossoms; the second colour lies on its lit side.</summary>
    public static void Tree(this Pen pen, Random random, float x, float foot, float size, uint color, uint lit, uint trunk = 0x7E5560)
    {
        var wood = Tone.Of(Light.Rgb(trunk));
        var stem = new Stem((x, foot + 4, 12 * size), (x - 3 * size, foot - 60 * size, 8 * size), (x + 3 * size, foot - 150 * size, 5 * size));
        pen.Fill(stem.Band(), wood.Base);
        pen.Fill(stem.Band(0, 1, 0.1f, 1), wood.Shade);
        foreach (var (tx, ty) in ((float, float)[])[(-58, -160), (54, -176), (-26, -216)])
            pen.Taper(wood.Base, 9 * size, x, foot - 60 * size, x + tx * 0.5f * size, foot + ty * 0.8f * size, x + tx * size, foot + ty * size);
        var (dark, bright) = (Tone.Of(Light.Rgb(color)).Shade, Light.Rgb(lit));
        // Four passes go from shade to light. The crown's left edge stays at 94 * size from the
        // trunk, as the shift to the left equals the loss in width, while the lower edge rises by
        // 17 * size a pass. So the dark dabs stay visible at the right and below.
        for (var pass = 0; pass < 4; pass++)
            for (var i = 0; i < 64; i++)
            {
                // The square root spreads the dabs evenly over the oval; a plain random reach
                // would crowd them in the middle.
                var (angle, reach) = (random.Between(0, MathF.Tau), MathF.Sqrt(random.NextSingle()));
                var (px, py) = (x + (94 - pass * 9) * size * reach * MathF.Cos(angle) - pass * 9 * size,
                    foot - (176 + pass * 9) * size + (70 - pass * 8) * size * reach * MathF.Sin(angle));
                var r = random.Between(11, 22) * size * (1 - pass * 0.16f);
                pen.Fill(Pen.Oval(px, py, r, r * 0.82f), pass switch { 0 => dark, 1 => Light.Rgb(color), 2 => Light.Rgb(color).Mix(bright, 0.5f), _ =>
                    bright.Fade(0.9f) });
            }
    }

    /// <summary>A paper lantern that glows.</summary>
    public static void Lantern(this Pen pen, float x, float y, float size, uint color)
    {
        pen.Glow(x, y, 62 * size, Light.Rgb(color).Mix(Palette.White, 0.4f).Fade(0.55f));
        // Painted before the paper, which is 42 * size high against 52 here, so 5 * size stays
        // visible above and below as caps.
        pen.Block(x - 9 * size, y - 26 * size, 18 * size, 52 * size, 0x3A2450, 3);
        pen.Fill(Pen.Oval(x, y, 22 * size, 21 * size), Pen.Down(y - 21 * size, y + 21 * size, Light.Rgb(color).Mix(Palette.White, 0.55f),
            Light.Rgb(color)));
        // The outer ribs are 2 * size shorter at each end, which keeps them within the oval.
        for (var i = -1; i <= 1; i++)
            pen.Stroke($"M{x - (21 - Math.Abs(i) * 2) * size},{y + i * 9 * size} H{x + (21 - Math.Abs(i) * 2) * size}", Palette.White.Fade(0.35f),
                1.6f * size);
    }

    /// <summary>A garland of flags between two points.</summary>
    public static void Flags(this Pen pen, float x0, float y0, float x1, float y1, float sag, params uint[] colors)
    {
        var cord = new Stem((x0, y0, 1.2f), ((x0 + x1) / 2, (y0 + y1) / 2 + sag, 1.2f), (x1, y1, 1.2f));
        // One flag for each full 46 units of horizontal distance: 500 units give 10. Below 46
        // there is just the cord. As soon as there is a flag, at least one colour is needed, since
        // the colours repeat by remainder.
        var count = (int)(MathF.Abs(x1 - x0) / 46);
        for (var i = 0; i < count; i++)
        {
            var (a, b) = (cord.Point((i + 0.12f) / count), cord.Point((i + 0.88f) / count));
            pen.Fill(Pen.Polygon(a, b, new((a.X + b.X) / 2, (a.Y + b.Y) / 2 + 40)), Light.Rgb(colors[i % colors.Length]));
        }
        // The cord comes last and covers the upper edges of the flags.
        pen.Fill(cord.Band(), Palette.White.Fade(0.9f));
    }

    /// <summary>Floor boards that run towards the middle of the horizon.</summary>
    public static void Boards(this Pen pen, float top, SKColor color, float spread = 2.5f)
    {
        // 27 lines, 84 units apart at the top and 84 * spread at 720: with the default spread, the
        // first one right of the middle runs from 724 to 850.
        for (var i = -13; i <= 13; i++) pen.Stroke($"M{640 + i * 84},{top} L{640 + i * 84 * spread},720", color, 2);
    }
}
