/*
 * Paints stage and building scenery as extension methods on Pen, in the 640 x 900 units of a
 * Vision. The methods keep no state and do not call one another; each paints over what is already
 * there, so a scene's order of calls runs from back to front. Where a Random is passed in, an
 * added or dropped draw changes whatever is later drawn from the same generator.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Visions;

/// <summary>What people build: stages, windows, lamps, towns.</summary>
public static class Stagework
{
    /// <summary>Spotlights from above that cross behind the singer.</summary>
    public static void Spots(this Pen pen, float alpha, params uint[] colors)
    {
        foreach (var (i, rgb) in colors.Index())
        {
            // Each light hangs in the middle of an equal share of the width: three colours give x
            // = 106.7, 320 and 533.3.
            var x = (i + 0.5f) * 640 / colors.Length;
            var color = Light.Rgb(rgb);
            // The lower end is x mirrored about the centre, which makes the beams cross, then
            // pushed 60 right or left in turn. With three colours the first runs from 106.7 to
            // 593.3, and the middle one, which mirroring alone would leave upright, from 320 to
            // 260.
            pen.Beam(x, -10, 640 - x + (i % 2 == 0 ? 60 : -60), 900, 12, 250, color.Fade(alpha));
            pen.Beam(x, -10, 640 - x + (i % 2 == 0 ? 60 : -60), 760, 5, 90, Palette.White.Fade(alpha * 0.7f));
            pen.Glow(x, 0, 60, color.Mix(Palette.White, 0.5f).Fade(0.9f));
        }
    }

    /// <summary>Light sticks, the nearer the larger.</summary>
    public static void Crowd(this Pen pen, Random random, float top, params uint[] colors)
    {
        for (var i = 0; i < 170; i++)
        {
            // The power crowds the sticks towards the far edge: halfway through, at i = 85, depth
            // is only 0.38. Depth grows with i, so nearer sticks are painted over farther ones.
            var depth = MathF.Pow(i / 170f, 1.4f);
            var (x, y, size, lean) = (random.Between(0, 640), top + depth * (910 - top), 6 + depth * 44, random.Between(-0.35f, 0.35f));
            // At least one colour is needed; an empty list fails here on the index.
            var color = Light.Rgb(colors[random.Next(colors.Length)]);
            // Lean is an angle from upright in radians, and y grows downwards, hence the minus. A
            // stick of size 50 leaning 0.35 has its tip 17 to the right and 47 up.
            var (tx, ty) = (x + MathF.Sin(lean) * size, y - MathF.Cos(lean) * size);
            // The wide faint stroke must come before the bright core. It shows as a glow on near
            // sticks only: 17 against 5.9 wide at size 50, but 2.04 against 1.94 at size 6.
            pen.Stroke($"M{x},{y} L{tx},{ty}", color.Fade(0.18f), size * 0.34f);
            pen.Stroke($"M{x},{y} L{tx},{ty}", color.Mix(Palette.White, 0.35f).Fade(0.95f), 1.4f + size * 0.09f);
        }
    }

    /// <summary>A polished floor in which the lights lie again.</summary>
    public static void Floor(this Pen pen, float top, uint near, uint far, params uint[] lights)
    {
        pen.Fill(Pen.Rounded(new(0, top, 640, 900), 0), Pen.Down(top, 900, Light.Rgb(far), Light.Rgb(near)));
        // The scale squashes heights towards the line y = top, turning round glows into flat
        // pools: a centre at top + 260 lands at top + 78, and a radius of 190 becomes 57 high.
        foreach (var (i, rgb) in lights.Index())
            pen.With(SKMatrix.CreateScale(1, 0.3f, 0, top), () => pen.Glow((i + 0.5f) * 640 / lights.Length, top + 260, 190,
                Light.Rgb(rgb).Fade(0.5f)));
        pen.Stroke($"M0,{top} H640", Palette.White.Fade(0.45f), 2.4f);
    }

    /// <summary>Heavy curtains, drawn back on both sides.</summary>
    public static void Drapes(this Pen pen, uint color, float open = 130)
    {
        var tone = Tone.Of(Light.Rgb(color));
        // Only a left curtain is described below. For side 1 the origin moves to 640 and x is
        // flipped, so x = 200 lands at 440.
        foreach (var side in (int[])[-1, 1])
            pen.With(SKMatrix.CreateTranslation(side < 0 ? 0 : 640, 0).PreConcat(SKMatrix.CreateScale(-side, 1)), () =>
            {
                // With open = 130 the cloth is 200 wide at the top, gathered to 65 at y = 560 and
                // 117 at the foot.
                var cloth = Pen.Svg($"M0,0 H{open + 70} C{open + 60},200 {open + 10},420 {open * 0.5f},560 C{open * 0.7f},700 "
                    + $"{open * 0.8f},800 {open * 0.9f},900 H0 Z");
                pen.Outline(cloth, tone.Line);
                pen.Fill(cloth, SKShader.CreateLinearGradient(new(0, 0), new(open + 70, 0), [tone.Shade, tone.Base], SKShaderTileMode.Clamp));
                pen.Inside(cloth, () =>
                {
                    for (var i = 0; i < 6; i++)
                    {
                        // Folds start evenly across the top, at 20 to 187 for open = 130. Their
                        // factors 0.92, 0.42 and 0.75 follow the cloth's narrowing, though the
                        // last still passes the gathered edge (78 against 65), so they need
                        // Inside.
                        var x = (i + 0.6f) * (open + 70) / 6;
                        pen.Fill(new Stem((x, -10, 5), (x * 0.92f, 300, 9), (x * 0.42f, 560, 4), (x * 0.75f, 920, 11)).Band(), tone.Line.Fade(0.5f));
                        pen.Fill(new Stem((x + 16, -10, 3), (x * 0.92f + 14, 300, 5), (x * 0.42f + 5, 560, 2), (x * 0.75f + 14, 920, 6)).Band(),
                            tone.Light.Fade(0.35f));
                    }
                });
                // The gold tie sits at the gathering and reaches past the cloth, to 81 against 65
                // for open = 130, so it is painted outside the clipped part.
                pen.Cel($"M-8,540 C{open * 0.3f},566 {open * 0.5f},566 {open * 0.62f},552 L{open * 0.62f},572 C{open * 0.5f},588 "
                    + $"{open * 0.3f},588 -8,562 Z",
                    Tone.Of(Palette.Gold), 0, 4);
            });
    }

    /// <summary>A round window of coloured glass.</summary>
    public static void RoseWindow(this Pen pen, float x, float y, float radius, params uint[] colors)
    {
        pen.Glow(x, y, radius * 1.7f, Light.Rgb(colors[0]).Mix(Palette.White, 0.5f).Fade(0.7f));
        pen.Fill(Pen.Oval(x, y, radius * 1.05f, radius * 1.05f), Light.Rgb(0x2A1B4E));
        for (var ring = 3; ring > 0; ring--)
        {
            // For radius 100 the rings span 76.5 to 98.5, 53 to 74 and 29.5 to 49.5, with 18, 12
            // and 6 panes; the dark disc shows through between them.
            var (outer, inner, count) = (radius * (0.25f + ring * 0.245f), radius * (0.06f + ring * 0.235f), 6 * ring);
            for (var i = 0; i < count; i++)
            {
                var pane = Pen.Svg($"M0,{-inner} C{outer * 3.4f / count},{-inner * 1.08f} {outer * 3.9f / count},{-outer} 0,{-outer} "
                    + $"C{-outer * 3.9f / count},{-outer} {-outer * 3.4f / count},{-inner * 1.08f} 0,{-inner} Z");
                var color = Light.Rgb(colors[(i + ring) % colors.Length]);
                // Panes are drawn pointing up from the origin, so they must be turned before they
                // are moved. Because count is 6 * ring, the offset of ring * 0.5 comes to 30
                // degrees in each ring.
                pen.With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateRotationDegrees(360f * (i + ring * 0.5f) / count)), () =>
                {
                    pen.Fill(pane, Pen.Down(-outer, -inner, color.Mix(Palette.White, 0.35f), color));
                    pen.Stroke(pane, Light.Rgb(0xF6DFA0).Fade(0.7f), 1.8f);
                });
            }
        }
        pen.Fill(Pen.Oval(x, y, radius * 0.13f, radius * 0.13f), Palette.White.Fade(0.95f));
        pen.Stroke(Pen.Oval(x, y, radius * 1.03f, radius * 1.03f), Light.Rgb(0xF6DFA0), 5);
    }

    /// <summary>
    /// Tiles a ball with 15 rows of 16 mirrors, each taking two draws from random, then shades it
    /// as a sphere. Needs at least one colour.
    /// </summary>
    public static void MirrorBall(this Pen pen, float x, float y, float radius, Random random, params uint[] colors)
    {
        pen.Stroke($"M{x},{y - radius} V-10", Palette.Mist, 4);
        pen.Rays(x, y, 26, Palette.White.Fade(0.3f), 0.1f);
        var ball = Pen.Oval(x, y, radius, radius);
        pen.Fill(ball, Light.Rgb(0x6E5AA8));
        pen.Inside(ball, () =>
        {
            for (var row = -7; row <= 7; row++)
            {
                // Rows stop at 7/8 of the radius, where half, the ball's half width at that
                // height, is still 0.48.
                var (lat, half) = (row / 8f, MathF.Sqrt(1 - row / 8f * (row / 8f)));
                for (var column = -8; column < 8; column++)
                {
                    // Sixteen steps of 0.196 radians make nearly a half turn, and the sine narrows
                    // tiles towards the edge: 0.195 of the row's half width in the middle, 0.02 at
                    // the rim.
                    var (a, b) = (MathF.Sin(column * 0.196f) * half, MathF.Sin((column + 1) * 0.196f) * half);
                    pen.Fill(Pen.Rounded(new(x + a * radius + 1, y + (lat - 0.06f) * radius, x + b * radius - 1, y + (lat + 0.045f) * radius), 1),
                        Light.Rgb(colors[random.Next(colors.Length)]).Mix(Palette.White, random.NextSingle() * 0.9f));
                }
            }
            pen.Fill(ball, SKShader.CreateRadialGradient(new(x - radius * 0.35f, y - radius * 0.4f), radius * 1.4f,
                [Palette.White.Fade(0.45f), Palette.White.Fade(0), Palette.Night.Fade(0.65f)], SKShaderTileMode.Clamp));
        });
        pen.Sparkle(x - radius * 0.35f, y - radius * 0.4f, radius * 0.5f, Palette.White);
    }

    /// <summary>A great clock face at midnight.</summary>
    public static void Clock(this Pen pen, float x, float y, float radius, uint face, uint rim)
    {
        pen.Glow(x, y, radius * 1.5f, Light.Rgb(face).Fade(0.7f));
        pen.Cel(Pen.Oval(x, y, radius, radius), Tone.Of(Light.Rgb(rim)), 6, 8);
        pen.Fill(Pen.Oval(x, y, radius * 0.9f, radius * 0.9f), Pen.Down(y - radius, y + radius, Palette.White, Light.Rgb(face)));
        // Each mark is drawn at twelve and turned about the centre. The lambda reads the shared
        // loop variable i, so With has to run it before the loop goes on.
        for (var i = 0; i < 60; i++)
            pen.With(SKMatrix.CreateRotationDegrees(i * 6, x, y), () =>
                pen.Stroke($"M{x},{y - radius * 0.85f} v{(i % 5 == 0 ? radius * 0.13f : radius * 0.05f)}",
                Light.Rgb(rim).Mix(Palette.Night, 0.3f), i % 15 == 0 ? 10 : i % 5 == 0 ? 6 : 2.4f));
        pen.Stroke(Pen.Oval(x, y, radius * 0.66f, radius * 0.66f), Light.Rgb(rim).Fade(0.6f), 2.5f);
        // The hands stand 4 degrees before and 3 degrees after twelve, so that both can be seen.
        foreach (var (turn, length, width) in ((float, float, float)[])[(-4, 0.56f, 13), (3, 0.8f, 8)])
            pen.With(SKMatrix.CreateRotationDegrees(turn, x, y), () =>
                pen.Cel(new Stem((x, y + radius * 0.12f, width * 0.4f), (x, y - radius * length * 0.6f, width), (x, y - radius * length, 0)).Band(),
                    Tone.Of(Light.Rgb(0x4A3A80)), 3, 0));
        pen.Cel(Pen.Oval(x, y, 12, 12), Tone.Of(Palette.Gold), 2, 3);
    }

    /// <summary>A town whose windows are lit.</summary>
    public static void Town(this Pen pen, Random random, float highest, float lowest, float foot, uint color, uint lit, float glowing = 0.4f) =>
        pen.Inside(Pen.Rounded(new(0, 0, 640, foot), 0), () => pen.Houses(random, highest, lowest, foot, 70, color, lit, glowing));

    /// <summary>A ring of light with the attribute's sign all around.</summary>
    public static void Halo(this Pen pen, Attribute attribute, float x, float y, float radius, SKColor color)
    {
        foreach (var (r, width) in ((float, float)[])[(1, 10), (0.92f, 2.6f), (1.08f, 2.2f)])
            pen.Stroke(Pen.Oval(x, y, radius * r, radius * r), color.Fade(0.8f), width);
        for (var i = 0; i < 12; i++)
        {
            // Signs start at the right and go clockwise, as y grows downwards: i = 3 is at the
            // bottom.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            pen.Fill(Studio.Sign(attribute, x + radius * cos, y + radius * sin, radius * 0.058f), Palette.White);
        }
    }
}
