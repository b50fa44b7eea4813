/*
 * Holds the backdrops by name, each with a painter for what is behind and a Front painter for what
 * flies before, plus its colours. Building the table only stores the lambdas; nothing is painted
 * until one is called with a pen and a random source. Inside a painter the order of calls is the
 * order of depth: the sky comes first and later things cover it. Shared effects come as extension
 * methods on Pen, while the fruit slices, balloons, ears of grain and gates are drawn by the
 * private helpers at the end. Many scenes are built around (320, 320) or (320, 330), near the
 * middle of the oval that Flying keeps free.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Visions;

/// <summary>Fruit, harvest, festivals and dance floors.</summary>
public static class GovanVisions
{
    /// <summary>
    /// Names are matched with exact case. Plain six-digit colours are uints that pass through
    /// Light.Rgb, while those given as SKColor need the leading FF, since without it their alpha
    /// would be zero.
    /// </summary>
    public static readonly Dictionary<string, Vision> All = new()
    {
        ["Citrus"] = new((pen, random) =>
        {
            pen.Air(0xFFC62E, 0xFFDB5A, 0xFFF3A8, 0xB8F0D0);
            pen.Rays(320, 320, 20, Palette.White.Fade(0.6f));
            // The x of a slice also serves as its turn in degrees. As the segments repeat after 40
            // degrees, 70 acts as a turn of 30 and 570 as one of 10.
            foreach (var (x, y, r, rgb) in ((float, float, float, uint)[])[(70, 150, 110, 0xFF9A2E), (570, 230, 124, 0xFFD02E),
                (40, 480, 88, 0xA6D83C), (610, 560, 100, 0xFF8A3C),
                (330, 60, 80, 0xFFD02E)])
                Slice(pen, x, y, r, Light.Rgb(rgb), x);
            // The wave starts and ends 20 outside the picture, so no side edge shows, and it
            // covers the lower parts of the slices painted before it.
            pen.Fill(Pen.Svg("M-20,700 C60,600 130,760 220,690 C300,620 380,770 470,690 C540,630 600,720 660,660 V900 H-20 Z"), Pen.Down(640, 900,
                new(0xFFFFF6C0), new(0xFFFFB83C)));
        })
        {
            Front = (pen, random) =>
            {
                pen.Bubbles(random, 34, 26, new(0xFFFFE070));
                pen.Leaves(random, 8, 30, 0x6FC060, 0xA6E07F);
            },
            Rim = new(0xFFFFFFD0), Air = new(0xFFFFFBEA),
        },
        ["GoldenSummer"] = new((pen, random) =>
        {
            pen.Air(0x2A1A5C, 0x8A2F7A, 0xFF6A5A, 0xFFC05A);
            foreach (var (x, y, r, rgb) in ((float, float, float, uint)[])[(120, 170, 150, 0xFFD34A), (520, 130, 170, 0xFF7FB0),
                (330, 60, 110, 0x7FE0FF), (600, 380, 110, 0xFFE98A),
                (40, 420, 110, 0xFF9A5C)])
                pen.Firework(x, y, r, rgb);
            // The path of light is centred on x = 320, in line with the halo above it.
            pen.Water(random, 620, 320, 0xFFE9A0, 0xE0607A, 0x8A3F8F, 0x2F2468);
            pen.Halo(Attribute.Sun, 320, 330, 262, new(0xFFFFF0B0));
        })
        {
            Front = (pen, random) =>
            {
                pen.Sparks(random, 50, 4, 0xFFD34A, 0xFF9ACB, 0xFFFFFF);
                pen.Lanterns(random, 7, 44, 0xFF8A4A, 0xFFB84A);
                pen.Glints(random, 16, 28, new(0xFFFFE08A));
            },
            Rim = new(0xFFFFD98A), Air = new(0xFFFFEEE6),
        },
        ["AmberGroove"] = new((pen, random) =>
        {
            pen.Air(0x3A1A10, 0x8A4A1A, 0xE0952E, 0xFFD98A);
            // Two records, the second cut off by the left edge. Each is built from the disc up,
            // and the label has to come last.
            foreach (var (x, y, r) in ((float, float, float)[])[(470, 300, 330), (20, 720, 230)])
            {
                pen.Fill(Pen.Oval(x, y, r, r), Light.Rgb(0x2A1420).Fade(0.82f));
                // Thirteen grooves from 0.4 to 0.94 of the radius: for r = 330 they run from 132
                // to about 310, outside the label, which ends at about 112.
                for (var i = 0; i < 13; i++) pen.Stroke(Pen.Oval(x, y, r * (0.4f + i * 0.045f), r * (0.4f + i * 0.045f)),
                    new SKColor(0xFFFFC46A).Fade(0.35f), 2);
                // The two wedges of shine mirror each other through the centre. Their outer
                // corners lie just within the disc (0.98 and 0.18 give a distance of about 0.996),
                // and the label hides the point where they meet.
                pen.Fill(Pen.Polygon(new(x, y), new(x + r * 0.98f, y - r * 0.18f), new(x + r * 0.94f, y - r * 0.34f)), Palette.White.Fade(0.22f));
                pen.Fill(Pen.Polygon(new(x, y), new(x - r * 0.98f, y + r * 0.18f), new(x - r * 0.94f, y + r * 0.34f)), Palette.White.Fade(0.22f));
                pen.Fill(Pen.Oval(x, y, r * 0.34f, r * 0.34f), Pen.Down(y - r * 0.3f, y + r * 0.3f, new(0xFFFFB83C), new(0xFFE0642E)));
            }
            pen.Bokeh(random, 24, new(0, 0, 640, 900), 44, 0xFFC46A, 0xFFF0B0);
        })
        {
            Front = (pen, random) => pen.Notes(random, 14, 1.9f, new(0xFFFFE9B0)), Rim = new(0xFFFFC860), Air = new(0xFFFFF0DC),
        },
        ["MirrorBall"] = new((pen, random) =>
        {
            pen.Air(0x140A34, 0x43157A, 0xA03AA6, 0x2A1054);
            pen.Spots(0.32f, 0xFF7FD0, 0xFFD36B, 0x7FC8FF, 0xC98BFF);
            // Flecks of light on the wall. They come before the ball and the floor, so that both
            // cover the flecks that fall behind them.
            for (var i = 0; i < 90; i++)
            {
                var (x, y) = (random.Between(0, 640), random.Between(60, 760));
                // Flecks lean outwards with their distance from the middle: 32 degrees one way at
                // the left edge, 32 the other way at the right.
                pen.With(SKMatrix.CreateRotationDegrees((x - 320) * 0.1f, x, y), () =>
                    pen.Fill(Pen.Rounded(new(x - 7, y - 5, x + 7, y + 5), 2), Light.Rgb(((uint[])[0xFF9AE0, 0xFFE08A, 0x9AE0FF,
                        0xFFFFFF])[i % 4]).Fade(random.Between(0.3f, 0.9f))));
            }
            pen.MirrorBall(500, 150, 112, random, 0xFF9AE0, 0xFFE08A, 0x9AE0FF, 0xC9A6FF);
            pen.Floor(740, 0x1E0C44, 0x7A2F9A, 0xFF7FD0, 0xFFD36B, 0x7FC8FF);
        })
        {
            Front = (pen, random) =>
            {
                pen.Confetti(random, 54, 0xFFD36B, 0xFF9AE0, 0x9AE0FF, 0xFFFFFF);
                pen.Glints(random, 14, 30, new(0xFFFFC8F0));
            },
            Rim = new(0xFFFFD0F4), Air = new(0xFFF6E6FF),
        },
        ["GoldenField"] = new((pen, random) =>
        {
            pen.Air(0x7FC0F0, 0xC9E9F6, 0xFFF3C0, 0xFFDD7A);
            pen.Glow(130, 190, 320, new SKColor(0xFFFFFBD0).Fade(0.95f));
            pen.Cloud(480, 160, 1.8f, Palette.White.Fade(0.9f));
            foreach (var (x, foot, size) in ((float, float, float)[])[(60, 560, 2.2f), (250, 520, 1.3f), (430, 520, 1.4f),
                (600, 560, 2.3f)]) pen.Tree(random, x, foot, size, 0xF2B42E, 0xFFE27A);
            // Painted after the trees, so the ground covers what reaches below its ridge.
            pen.Hill(random, 550, 12, 0xFFE08A, 0xE8A83C);
            // The farthest of three layers of leaves. Those in Front are larger, 24 and then 70
            // with a blur, and it is this growth that gives depth.
            pen.Leaves(random, 80, 14, 0xF5B82E, 0xFFE070);
        })
        {
            Front = (pen, random) =>
            {
                pen.Leaves(random, 36, 24, 0xF5B82E, 0xFFD95A, 0xFFF0A0);
                pen.Near(() => pen.Leaves(random, 9, 70, 0xF5B82E, 0xFFD95A), 6);
            },
            Rim = new(0xFFFFFBD0), Air = new(0xFFFFF8E6), From = -1,
        },
        ["HarvestHill"] = new((pen, random) =>
        {
            pen.Air(0x3F8FE0, 0x9FD8F6, 0xFFF0C4, 0xFFCF7A);
            pen.Rays(320, 330, 24, new SKColor(0xFFFFF6C0).Fade(0.7f));
            // Each entry is x, y, scale and colour of the hull. The balloons precede the halo and
            // the hills, which may cover them.
            foreach (var (x, y, size, rgb) in ((float, float, float, uint)[])[(100, 190, 1.15f, 0xFF6F5C), (550, 150, 1.4f, 0xF5A82E),
                (590, 430, 0.7f, 0x5FB8A0), (40, 440, 0.65f, 0x8F7BE0)])
                AirBalloon(pen, x, y, size, rgb);
            pen.Halo(Attribute.Sun, 320, 330, 268, new(0xFFFFFBE0));
            // The far hill has to come first: its ridge lies around 600 and that of the near one
            // around 690, so the near one covers its lower part.
            pen.Hill(random, 600, 30, 0xFFD95A, 0xE0902E);
            pen.Hill(random, 690, 24, 0xF5B83C, 0xB8602E);
            // Tips end up between 610 and 840. Feet may lie below 900, where the picture cuts them
            // off.
            for (var i = 0; i < 110; i++) Ear(pen, random.Between(-10, 650), random.Between(760, 930), random.Between(90, 150));
        })
        {
            Front = (pen, random) =>
            {
                pen.Confetti(random, 44, 0xFF6F5C, 0xFFFFFF, 0xFFE070, 0x7FD8B8);
                // Blurred ears twice as tall as the largest behind, with tips at 660. They stand
                // at the sides only and leave the middle open.
                pen.Near(() => { foreach (var x in (float[])[-10, 40, 90, 560, 610, 650]) Ear(pen, x, 960, 300); }, 5);
                pen.Glints(random, 12, 26, new(0xFFFFF0A0));
            },
            Rim = new(0xFFFFF3B0), Air = new(0xFFFFF6E6),
        },
        ["ToriiNight"] = new((pen, random) =>
        {
            pen.Air(0x16103E, 0x43237A, 0xB04F8A, 0xFF9A6A);
            pen.Stars(random, 70, 360);
            pen.Moon(500, 170, 90, 0xFFEFC8);
            // With each step the foot rises by 66 and the size falls by 0.36, from 880 and 1.75 to
            // 682 and 0.67. The index is also the depth that tints the gate.
            for (var i = 0; i < 4; i++) Torii(pen, 320, 880 - i * 66, 1.75f - i * 0.36f, i);
            // Two mirrored rows run inwards, from x = 20 and 620 at y = 330 to x = 176 and 464 at
            // y = 486. The u suffix makes the chosen colour a uint; as plain ints the two would
            // not convert.
            foreach (var side in (int[])[-1, 1])
                for (var i = 0; i < 4; i++) pen.Lantern(320 + side * (300 - i * 52), 330 + i * 70 - i * i * 6, 1.7f - i * 0.34f,
                    i % 2 == 0 ? 0xFF6F5Cu : 0xFFB84Au);
        })
        {
            Front = (pen, random) =>
            {
                pen.Glints(random, 16, 18, new(0xFFFFD08A));
                pen.Petals(random, 16, 18, 0xFFB8D0, 0xFF8FB4);
            },
            Rim = new(0xFFFFC88A), Air = new(0xFFF8E8F6), From = -1,
        },
        ["ThousandLanterns"] = new((pen, random) =>
        {
            pen.Air(0x120E38, 0x3A1F6E, 0x8F3F7E, 0xFF8F5C);
            pen.Stars(random, 110, 420, 7);
            // Must come before the water, which hides the parts of lanterns below 700.
            pen.Lanterns(random, 60, 62, 0xFF8A3C, 0xFFB04A, 0xFF7A5A);
            pen.Glow(320, 320, 320, new SKColor(0xFFFFD9A0).Fade(0.6f));
            pen.Halo(Attribute.Moon, 320, 320, 264, new(0xFFFFE9C0));
            pen.Water(random, 700, 320, 0xFFD08A, 0xB0506A, 0x5A2F7A, 0x1E1650);
        })
        {
            Front = (pen, random) =>
            {
                // At size 110 the free oval reaches its cap of 1.7, so these large lanterns keep
                // farther from the middle than those behind.
                pen.Near(() => pen.Lanterns(random, 6, 110, 0xFF9A4A, 0xFFB85A), 5);
                pen.Sparks(random, 40, 3.4f, 0xFFC46A, 0xFFF0B0);
            },
            Rim = new(0xFFFFC070), Air = new(0xFFFBE9EE),
        },
    };

    /// <summary>
    /// Paints peel, white pith and nine segments over each other; turn is in degrees.
    /// </summary>
    private static void Slice(Pen pen, float x, float y, float radius, SKColor color, float turn)
    {
        pen.Cel(Pen.Oval(x, y, radius, radius), Tone.Of(color), 6, 8);
        pen.Fill(Pen.Oval(x, y, radius * 0.88f, radius * 0.88f), color.Mix(Palette.White, 0.82f));
        // Nine steps of 40 degrees close the circle. At 0.6 of the radius a segment is about 0.21
        // wide to either side, where its share of the circle allows about 0.22, so a thin white
        // wall stays between neighbours.
        for (var i = 0; i < 9; i++)
            pen.With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateRotationDegrees(turn + i * 40)), () =>
            {
                var part = Pen.Svg($"M0,{-radius * 0.12f} C{radius * 0.3f},{-radius * 0.5f} {radius * 0.26f},{-radius * 0.8f} "
                    + $"0,{-radius * 0.82f} C{-radius * 0.26f},{-radius * 0.8f} {-radius * 0.3f},{-radius * 0.5f} 0,{-radius * 0.12f} Z");
                // Set before the turn, in the segment's own units, so the full colour lies at the
                // outer end of each one.
                pen.Fill(part, Pen.Down(-radius * 0.8f, 0, color, color.Mix(Palette.White, 0.45f)));
                pen.Taper(Palette.White.Fade(0.7f), radius * 0.05f, -radius * 0.09f, -radius * 0.66f, -radius * 0.1f, -radius * 0.5f,
                    -radius * 0.04f, -radius * 0.34f);
            });
    }

    /// <summary>
    /// Drawn around the origin and then scaled, so line widths grow with the balloon.
    /// </summary>
    private static void AirBalloon(Pen pen, float x, float y, float size, uint rgb) =>
        pen.With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateScale(size, size)), () =>
    {
        var tone = Tone.Of(Light.Rgb(rgb));
        // The ropes come first, because hull and basket each cover the last two units of their
        // ends.
        pen.Stroke("M-26,74 L-13,112 M26,74 L13,112", Light.Rgb(0x8A5A4A), 2.6f);
        var hull = Pen.Svg("M0,-78 C58,-78 78,-30 68,10 C60,42 34,62 26,76 H-26 C-34,62 -60,42 -68,10 C-78,-30 -58,-78 0,-78 Z");
        pen.Cel(hull, tone, 9, 0);
        // The stripes run from -80 to 78, past both ends of the hull, and the clip trims them to
        // its outline.
        pen.Inside(hull, () =>
        {
            foreach (var across in (float[])[-0.66f, 0, 0.66f])
                pen.Fill(new Stem((across * 10, -80, 2), (across * 76, -10, 15), (across * 28, 78, 7)).Band(), Palette.White.Fade(0.8f));
        });
        pen.Cel(Pen.Rounded(new(-15, 110, 15, 132), 4), Tone.Of(Light.Rgb(0xC98A5B)), 4, 3);
    });

    /// <summary>
    /// Uses no random numbers: the lean follows from x, so an ear at the same place bends the same
    /// way. With x = 5 and height 100 it is about 16 to the right.
    /// </summary>
    private static void Ear(Pen pen, float x, float foot, float height)
    {
        var lean = MathF.Sin(x * 0.3f) * height * 0.16f;
        pen.Taper(Light.Rgb(0xE8A83C), 5, x, foot, x, foot - height * 0.6f, x + lean, foot - height);
        // Six pairs of grains from 0.7 to 0.975 of the height. Their share of the lean grows from
        // 0.62 to 0.97, so they follow the bent tip.
        for (var i = 0; i < 6; i++)
            foreach (var side in (int[])[-1, 1])
                pen.Fill(Pen.Oval(x + lean * (0.62f + i * 0.07f) + side * height * 0.035f, foot - height * (0.7f + i * 0.055f), height * 0.03f,
                    height * 0.048f), Light.Rgb(i % 2 == 0 ? 0xFFE07Au : 0xFFD05Au));
    }

    /// <summary>
    /// The origin is at the foot and y is negative upwards, so a gate keeps its stand on the ground
    /// at any size.
    /// </summary>
    private static void Torii(Pen pen, float x, float foot, float size, int depth) =>
        pen.With(SKMatrix.CreateTranslation(x, foot).PreConcat(SKMatrix.CreateScale(size, size)), () =>
    {
        // Each step of depth mixes in another fifth of violet: 0.6 at depth 3. A depth above 5
        // would go past the full mix.
        var red = Tone.Of(Light.Rgb(0xE0443C).Mix(Light.Rgb(0x8A3F7A), depth * 0.2f));
        // Only the right post is written out. The posts come before the beams, which cover their
        // upper ends.
        pen.BothSides(() => pen.Cel("M118,-310 H140 L150,0 H122 Z", red, 6, 0));
        pen.Cel("M-170,-300 H170 V-282 H-170 Z", red, 0, 5);
        pen.Cel("M-206,-372 C-120,-348 120,-348 206,-372 L198,-338 C120,-324 -120,-324 -198,-338 Z", Tone.Of(Light.Rgb(0x3A2450)), 0, 5);
        pen.Cel("M-190,-338 C-110,-324 110,-324 190,-338 L186,-322 C110,-310 -110,-310 -186,-322 Z", red, 0, 4);
    });
}
