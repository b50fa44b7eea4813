/*
 * Holds a table of named scenes, each a Vision whose Behind and Front painters run only when a
 * card is painted, with the colours of its light beside them. Visions merges this table with
 * others and looks scenes up by name. Inside a painter the order of calls is the order of layers,
 * so far things come first and grounds are laid over the feet of what stands on them. The private
 * methods at the end draw the shapes that the scenes place and repeat.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Visions;

/// <summary>Rain, ice, wind and waves.</summary>
public static class TirelVisions
{
    /// <summary>
    /// A name used twice in this initializer would quietly replace the earlier scene, whereas a
    /// name that also occurs in another table makes the merged dictionary in Visions throw.
    /// </summary>
    public static readonly Dictionary<string, Vision> All = new()
    {
        ["IceRain"] = new((pen, random) =>
        {
            pen.Air(0x2A3A6E, 0x5670A8, 0x93A9D8, 0xC9D2F2);
            pen.Town(random, 330, 480, 700, 0x4A5F98, 0xFFE3A0, 0.28f);
            // The floor begins at 690, ten units above the town's foot at 700, and so must come
            // after it to hide the cut edge.
            pen.Floor(690, 0x32437C, 0x8FA3D6, 0xFFE3A0, 0xB9D4FF, 0xFFE3A0);
            pen.Bokeh(random, 22, new(0, 380, 640, 760), 40, 0xFFE3A0, 0x9FC8FF, 0xC9A6FF);
            Rain(pen, random, 130, 90);
            for (var i = 0; i < 8; i++) pen.Ripples(random.Between(0, 640), random.Between(720, 880), random.Between(50, 120),
                Palette.White.Fade(0.8f));
        })
        {
            // Rain in front is sparser and longer than behind, 46 streaks of up to 170 against 130
            // of up to 90, which gives depth.
            Front = (pen, random) => Rain(pen, random, 46, 170), Rim = new(0xFFD6E9FF), Air = new(0xFFE3EAFA), From = -1,
        },
        ["Aurora"] = new((pen, random) =>
        {
            pen.Air(0x060B30, 0x10255F, 0x1E5C8A, 0x0F2A5A);
            pen.Stars(random, 170, 620, 8);
            pen.Aurora(random, 60, 0x5FF0C8, 0x4FB8FF, 0xB07FFF, 0x5FF0C8);
            pen.Glow(320, 320, 260, new SKColor(0xFFD8FFF6).Fade(0.45f));
            pen.Hill(random, 650, 46, 0xB9DCF6, 0x3F6FB0);
            pen.Hill(random, 740, 26, 0xE9F6FF, 0x6F9FD8);
        })
        {
            Front = (pen, random) =>
            {
                pen.Snowfall(random, 70, 6);
                pen.Glints(random, 16, 28, new(0xFF9FFFE6));
                pen.Near(() => pen.Snowfall(random, 16, 26), 5);
            },
            Rim = new(0xFF9FFFE0), Air = new(0xFFDCEBFF),
        },
        ["TailWind"] = new((pen, random) =>
        {
            pen.Air(0x1E8FE6, 0x5FC4F6, 0xC0F0FB, 0xFFFFFF);
            pen.Clouds(random, 560, 0xFFFFFF, 0x9FD8F5, 1.3f);
            // Bands lie at 130, 300, 470 and 640 and get thinner downwards, from 26 to 17. The u
            // suffixes keep the choice of colour a uint; as an int it would not convert.
            for (var i = 0; i < 4; i++) pen.Silk(130 + i * 170, 60, 26 - i * 3, Light.Rgb(i % 2 == 0 ? 0xFFFFFFu : 0x7FE0F0u).Fade(0.55f), i * 1.3f);
            // Five birds, each one closed path: along the top from the left wing tip through (x,
            // y) to the right tip, then back underneath. Offsets are multiplied by size, so 1.3
            // gives a span of 114.
            foreach (var (x, y, size) in ((float, float, float)[])[(90, 150, 1.3f), (180, 90, 0.9f), (560, 200, 1.5f), (520, 110, 0.8f),
                (60, 380, 1)])
                pen.Fill(Pen.Svg($"M{x - 44 * size},{y - 14 * size} C{x - 26 * size},{y - 26 * size} {x - 8 * size},{y - 14 * size} {x},{y} "
                    + $"C{x + 8 * size},{y - 14 * size} {x + 26 * size},{y - 26 * size} {x + 44 * size},{y - 14 * size} "
                        + $"C{x + 24 * size},{y - 12 * size} {x + 10 * size},{y - 2 * size} {x},{y + 9 * size} "
                            + $"C{x - 10 * size},{y - 2 * size} {x - 24 * size},{y - 12 * size} {x - 44 * size},{y - 14 * size} Z"),
                    Palette.White);
        })
        {
            Front = (pen, random) =>
            {
                pen.Feathers(random, 16, 44);
                pen.Bubbles(random, 14, 22, new(0xFF7FD8FF));
            },
            Rim = new(0xFFFFFFE6),
        },
        ["GreatWave"] = new((pen, random) =>
        {
            pen.Air(0x0B1C5A, 0x1E4FA8, 0x3F9FDC, 0x9FE6F0);
            pen.Stars(random, 140, 560, 10);
            pen.Moon(470, 170, 104, 0xFFF6D0);
            pen.Halo(Attribute.Star, 320, 330, 272, Palette.White.Fade(0.9f));
            Wave(pen, random, -190, 400, 1.2f, 0x3F8FE0, 0x124A9A);
            // The second wave is mirrored about x = 320 and breaks the other way. Its own x of
            // -200 is applied before the mirroring, so its body covers -80 to 886 on the card.
            pen.With(SKMatrix.CreateScale(-1, 1, 320, 0), () => Wave(pen, random, -200, 560, 1.15f, 0x5FB8F0, 0x1C5FB8));
        })
        {
            Front = (pen, random) =>
            {
                // With top at 900, the body's highest point is at 860, so only the crest and its
                // foam rise into the picture.
                pen.Near(() => Wave(pen, random, -150, 900, 1, 0x6FC4F0, 0x2F7FD0), 2);
                pen.Bubbles(random, 34, 20, new(0xFFBFF3FF));
                pen.Glints(random, 18, 30, new(0xFFD0F3FF));
            },
            Rim = new(0xFFE6FBFF), Air = new(0xFFE6F1FF),
        },
        ["SnowDome"] = new((pen, random) =>
        {
            pen.Air(0x6F8FE0, 0x9FC4F6, 0xD8ECFF, 0xFFFFFF);
            pen.Town(random, 420, 520, 660, 0x7F9FE0, 0xFFE9A8, 0.5f);
            pen.Wood(random, 700, 260, 0x5F8FC4, 8);
            pen.Hill(random, 650, 22, 0xFFFFFF, 0xC4D9F8);
            pen.Snowfall(random, 120, 8);
            // She stands inside the glass.
            var glass = Pen.Oval(320, 400, 390, 470);
            // The oval is wider than the card, from -70 to 710, and crosses the side edges at
            // about y = 131 and 669. What shows is an arc in each upper corner and the curve at
            // the bottom, which ends at 870.
            pen.Stroke(glass, Palette.White.Fade(0.9f), 9);
            pen.Stroke(glass, Palette.White.Fade(0.25f), 44);
        })
        {
            Front = (pen, random) =>
            {
                // These highlights belong to Front so that the glass also passes before the
                // member; the stronger one is at the upper left, the side that From names.
                pen.Taper(Palette.White.Fade(0.75f), 26, 26, 420, 40, 210, 170, 70);
                pen.Taper(Palette.White.Fade(0.6f), 14, 600, 560, 592, 660, 540, 750);
                pen.Snowfall(random, 60, 11);
            },
            Rim = Palette.White, Air = new(0xFFF2F7FF), From = -1,
        },
        ["SilverPrima"] = new((pen, random) =>
        {
            pen.Air(0x26398A, 0x5F7FD8, 0xB4C8F8, 0xF3F7FF);
            pen.Rays(320, 260, 22, Palette.White.Fade(0.4f));
            // Listed from the farthest depth, 3, to the nearest, 0, so that near crystals cover
            // far ones. Each is set on both sides, leaning outwards by 9 degrees in front and 3 at
            // the back. Their feet at 750 are hidden by the floor, which starts at 720 and is
            // painted later.
            foreach (var (depth, x, height) in ((int, float, float)[])[(3, 190, 250), (2, 128, 380), (1, 62, 330), (0, 0, 520)])
                foreach (var side in (int[])[-1, 1])
                    pen.With(SKMatrix.CreateRotationDegrees(side * (9 - depth * 2), side < 0 ? x : 640 - x, 740), () => Crystal(pen,
                        side < 0 ? x : 640 - x, 750, height, depth));
            pen.Halo(Attribute.Star, 320, 320, 266, Palette.White);
            pen.Floor(720, 0xA9BEF0, 0xF0F5FF, 0xFFFFFF, 0xD8C9FF, 0xFFFFFF);
        })
        {
            Front = (pen, random) =>
            {
                // Even flakes fall at the left and odd ones at the right, which keeps 150 to 490
                // free for the member. A turn of 0 to 1 radian is nearly enough for every
                // position, since six arms repeat after 1.05.
                for (var i = 0; i < 14; i++) Flake(pen, i % 2 == 0 ? random.Between(10, 150) : random.Between(490, 630), random.Between(40, 880),
                    random.Between(14, 40), random.Between(0, 1));
                pen.Feathers(random, 12, 46);
                pen.Glints(random, 14, 26, new(0xFFE0E6FF));
            },
            Rim = Palette.White, Air = new(0xFFF0F3FF),
        },
        ["Dappled"] = new((pen, random) =>
        {
            pen.Air(0x2F5F50, 0x5F9A6A, 0xB8D07F, 0xF6F0B0);
            pen.Rays(560, -60, 16, new SKColor(0xFFFFFBC0).Fade(0.75f));
            pen.Leaves(random, 150, 66, 0x3F7F56, 0x5F9F60, 0x8FC070, 0x2F6A50);
            pen.Leaves(random, 90, 34, 0x8FC070, 0xC4E080);
            pen.Bokeh(random, 54, new(0, 0, 640, 900), 44, 0xFFFBC0, 0xD8F09A, 0xFFFFFF);
            // The strings of a harp.
            for (var i = 0; i < 15; i++) pen.Stroke($"M{20 + i * 18},{900} L{150 + i * 36},{-10}", new SKColor(0xFFFFE9A0).Fade(0.6f), 2.6f);
        })
        {
            Front = (pen, random) =>
            {
                pen.Leaves(random, 22, 26, 0x6FB060, 0xC9E07F, 0xF0D870);
                pen.Notes(random, 9, 1.5f, new(0xFFFFF6D0));
            },
            Rim = new(0xFFFFF8C0), Air = new(0xFFF8F8E6),
        },
        ["NightWind"] = new((pen, random) =>
        {
            pen.Air(0x0A0F34, 0x1E2A6E, 0x4F4FA6, 0xB07FC4);
            pen.Stars(random, 120, 420, 8);
            pen.Moon(160, 180, 120, 0xE9F0FF);
            pen.Town(random, 430, 600, 760, 0x2A2F78, 0xFFD98A, 0.5f);
            // The nearer town is darker and lower, and is painted second to cover the foot of the
            // first at 760.
            pen.Town(random, 560, 690, 820, 0x181C54, 0xFFE9A8, 0.42f);
            pen.Bokeh(random, 34, new(0, 650, 640, 900), 38, 0xFFC46A, 0xFF8FB4, 0x8FB8FF);
            for (var i = 0; i < 3; i++) pen.Silk(250 + i * 190, 50, 17, new SKColor(0xFFC9D6FF).Fade(0.4f), i * 2);
            pen.Halo(Attribute.Moon, 320, 320, 268, new(0xFFDDE6FF));
        })
        {
            Front = (pen, random) =>
            {
                pen.Feathers(random, 18, 50);
                pen.Near(() => pen.Feathers(random, 6, 130), 5);
                pen.Glints(random, 20, 26, new(0xFFC4D4FF));
            },
            Rim = new(0xFFE6EEFF), Air = new(0xFFE3E6FF), From = -1,
        },
    };

    /// <summary>
    /// Draws count streaks, each 0.4 to 1 times length. They drift left by a fifth of their fall,
    /// 34 for a fall of 170, so the starting range reaches farther past the right edge than the
    /// left.
    /// </summary>
    private static void Rain(Pen pen, Random random, int count, float length)
    {
        for (var i = 0; i < count; i++)
        {
            var (x, y, l) = (random.Between(-20, 700), random.Between(-60, 880), length * random.Between(0.4f, 1));
            pen.Taper(Palette.White.Fade(random.Between(0.25f, 0.7f)), 2.6f, x, y, x - l * 0.1f, y + l * 0.5f, x - l * 0.2f, y + l);
        }
    }

    /// <summary>A breaking wave with foam on its crest.</summary>
    private static void Wave(Pen pen, Random random, float x, float top, float size, uint lit, uint deep)
    {
        var body = Pen.Svg("M-40,460 V150 C40,40 150,-40 260,-40 C350,-40 410,20 400,96 C394,140 352,150 336,118 C360,100 340,62 300,66 "
            + "C240,72 230,150 300,200 C420,280 600,270 800,250 V460 Z");
        // Scaling happens before moving, so x and top are in card units. With x = -190, top = 400
        // and size 1.2, the crest point (260, -40) lands at (122, 352).
        pen.With(SKMatrix.CreateTranslation(x, top).PreConcat(SKMatrix.CreateScale(size, size)), () =>
        {
            // The fill that follows covers the inner half of this stroke, leaving a white rim 7
            // wide.
            pen.Stroke(body, Palette.White, 14);
            pen.Fill(body, Pen.Down(-40, 400, Light.Rgb(lit), Light.Rgb(deep)));
            pen.Inside(body, () =>
            {
                for (var i = 0; i < 7; i++)
                    pen.Stroke($"M{-60 + i * 26},460 C{-20 + i * 24},{180 + i * 20} {90 + i * 14},{10 + i * 22} {258 - i * 4},{-6 + i * 20}",
                        Palette.White.Fade(0.5f - i * 0.05f), 7);
            });
            // Foam along the crest, with claws that reach out.
            var crest = new Stem((60, 46, 10), (160, -26, 12), (262, -46, 14), (360, -14, 15), (408, 60, 14), (388, 124, 12), (344, 128, 8));
            // Dividing by 59 lets the 60 puffs run from one end of the crest to the other, 0 to 1
            // inclusive.
            for (var i = 0; i < 60; i++)
            {
                var at = crest.Point(i / 59f, random.Between(-1.6f, 1), random.Between(0, 9));
                // Puffs grow along the crest: the factor rises from 0.5 to 1.24, so the last may
                // reach a radius of about 18.
                var r = random.Between(5, 15) * (0.5f + i / 80f);
                pen.Fill(Pen.Oval(at.X, at.Y, r, r), Palette.White);
            }
        });
    }

    /// <summary>
    /// Draws a crystal as two facets that meet in a ridge at x, the left one paler. Greater depth
    /// makes it slimmer and whiter: half width 46 at depth 0, 34 at depth 3.
    /// </summary>
    private static void Crystal(Pen pen, float x, float foot, float height, int depth)
    {
        var (w, color) = (46 - depth * 4f, Light.Rgb(0x7F9AE8).Mix(Palette.White, depth * 0.1f));
        // The shoulders differ, 0.8 of the height here and 0.76 on the right. With foot 750 and
        // height 520 they lie at 334 and about 355, below a tip at 230. The white stroke at the
        // end repeats these numbers and must change with them.
        pen.Fill(Pen.Polygon(new(x - w, foot), new(x - w * 0.8f, foot - height * 0.8f), new(x, foot - height), new(x, foot)),
            color.Mix(Palette.White, 0.45f));
        pen.Fill(Pen.Polygon(new(x, foot), new(x, foot - height), new(x + w * 0.8f, foot - height * 0.76f), new(x + w, foot)), color);
        pen.Stroke($"M{x - w * 0.8f},{foot - height * 0.8f} L{x},{foot - height} L{x + w * 0.8f},{foot - height * 0.76f} M{x},{foot - height} "
            + $"V{foot}", Palette.White.Fade(0.9f), 2);
    }

    /// <summary>
    /// Draws one arm with two barbs six times, 60 degrees apart. The arm is turned about the origin
    /// and then moved to (x, y); turn is in radians. The added 1 keeps small flakes visible: size
    /// 14 gives a stroke of 2.3.
    /// </summary>
    private static void Flake(Pen pen, float x, float y, float size, float turn)
    {
        for (var i = 0; i < 6; i++)
            pen.With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateRotation(turn + i * MathF.Tau / 6)), () =>
                pen.Stroke($"M0,0 V{-size} M{-size * 0.25f},{-size * 0.85f} L0,{-size * 0.6f} L{size * 0.25f},{-size * 0.85f}", Palette.White,
                    size * 0.09f + 1));
    }
}
