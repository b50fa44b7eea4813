/*
 * Holds night and flower scenes in a dictionary keyed by name, each with a main routine, a Front
 * routine and colours that are plain data. Nothing is drawn until a caller runs a routine with a
 * pen and a random source. A routine lays its sky first through the extension methods in Skies and
 * then builds towards the viewer, so the order of calls decides what hides what. Many scenes are
 * arranged around x = 320 and keep their weight at the sides or in a ring. Film is the one private
 * helper and draws the strips of the lantern scene.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Visions;

/// <summary>Twilight, flowers of the night and old theatres.</summary>
public static class LusorVisions
{
    public static readonly Dictionary<string, Vision> All = new()
    {
        ["PurplePromise"] = new((pen, random) =>
        {
            pen.Air(0x1E1858, 0x4A36A0, 0xA868C8, 0xFFB4C0);
            pen.Stars(random, 90, 500);
            pen.Moon(470, 330, 120, 0xFFE6D8);
            pen.Bokeh(random, 26, new(0, 260, 640, 900), 50, 0xE3C4FF, 0xFFFFFF);
            // Seventeen clusters hang at x from -16 to 656, evenly about 320. The number passed
            // after -20 is 190 in the middle and about 395 at both ends, before the random part,
            // so the row forms an arch. Abs is required, since Pow of a negative base with
            // exponent 1.3 gives NaN.
            for (var i = 0; i < 17; i++)
            {
                var x = i * 42f - 16;
                pen.Cluster(random, x, -20, 190 + 200 * MathF.Pow(MathF.Abs(x - 320) / 330, 1.3f) + random.Between(-30, 50), 30, 0x8A5FD8, 0xE9D4FF);
            }
        })
        {
            Front = (pen, random) => pen.Petals(random, 34, 13, 0xC9A6FF, 0xF0E0FF), Rim = new(0xFFFFE0E6), Air = new(0xFFF3E6FF),
        },
        ["Cathedral"] = new((pen, random) =>
        {
            pen.Air(0x160C38, 0x38206E, 0x6F3F9E, 0x2A1654);
            foreach (var x in (float[])[30, 610]) pen.Cel(Pen.Rounded(new(x - 36, -20, x + 36, 920), 6), Tone.Of(Light.Rgb(0x5A3F8F)), 14, 0);
            pen.RoseWindow(320, 300, 300, 0xC98BFF, 0x6F8FFF, 0xFF8FC8, 0xFFD98A, 0x8FE0E0);
            // The beams start at the window's centre and must follow it to lie over the glass.
            // Their far ends run from 40 to 616 in steps of 96. Four colours serve seven beams, so
            // the last three repeat the first three; the clouds drawn next cover the feet.
            for (var i = 0; i < 7; i++) pen.Beam(320, 300, 40 + i * 96, 930, 60, 110, Light.Rgb(((uint[])[0xC98BFF, 0xFF8FC8, 0xFFD98A,
                0x8FB8FF])[i % 4]).Fade(0.3f));
            pen.Clouds(random, 760, 0xC9A0F0, 0x5A3A9A, 0.9f, 0.85f);
        })
        {
            Front = (pen, random) =>
            {
                pen.Feathers(random, 20, 48);
                pen.Glints(random, 14, 24, new(0xFFE9C8FF));
            },
            Rim = new(0xFFF3D6FF), Air = new(0xFFEEE0FF),
        },
        ["FirstStar"] = new((pen, random) =>
        {
            pen.Air(0x0E1248, 0x2A3FA0, 0x6F7FE0, 0xC4B4F6);
            pen.Stars(random, 200, 800, 8);
            // Rays, glow and sparkle share the centre (320, 250) and have to be moved together.
            // The drapes come last so that they hang in front of the light.
            pen.Rays(320, 250, 16, new SKColor(0xFFE0ECFF).Fade(0.55f));
            pen.Glow(320, 250, 300, Palette.White.Fade(0.85f));
            pen.Sparkle(320, 250, 330, Palette.White.Fade(0.85f));
            pen.Drapes(0x5A3FB8, 140);
        })
        {
            Front = (pen, random) => pen.Glints(random, 18, 22, new(0xFFD0D8FF)), Rim = new(0xFFEAF0FF), Air = new(0xFFEDEBFF),
        },
        ["Midnight"] = new((pen, random) =>
        {
            pen.Air(0x0C0A34, 0x2A1A74, 0x6A35B8, 0x1A1048);
            pen.Stars(random, 120, 600, 9);
            // The bursts are placed near the sides and before the clock, so the dial covers any
            // sparks that reach into it. The crowd follows and stands in front of both.
            foreach (var (x, y, r, rgb) in ((float, float, float, uint)[])[(70, 130, 110, 0xFF8FD8), (590, 120, 120, 0x8FD8FF),
                (40, 520, 100, 0xFFD98A), (610, 540, 110, 0xC98BFF)])
                pen.Firework(x, y, r, rgb);
            pen.Clock(320, 310, 264, 0xFFE9B8, 0xC9963C);
            pen.Crowd(random, 720, 0xC98BFF, 0x8FB8FF, 0xFFFFFF);
        })
        {
            Front = (pen, random) =>
            {
                pen.Confetti(random, 64, 0xFFD36B, 0xC98BFF, 0xFFFFFF, 0x8FD8FF);
                pen.Sparks(random, 24, 4, 0xFFE08A, 0xE9C4FF);
                pen.Glints(random, 14, 32, new(0xFFE6D0FF));
            },
            Rim = new(0xFFFFE6B0), Air = new(0xFFECE6FF),
        },
        ["Violets"] = new((pen, random) =>
        {
            pen.Air(0xFFC4B0, 0xFFDDD0, 0xE9CCF2, 0xB79AE8);
            pen.Glow(470, 200, 330, new SKColor(0xFFFFF8E0).Fade(0.95f));
            pen.Hill(random, 520, 26, 0xC9B0F0, 0x9A7FD8);
            pen.Flowers(random, 560, 260, 34, 0x8F5FD8, 0xB48AF0, 0x7A4FC8, 0xE0C4FF);
        })
        {
            Front = (pen, random) =>
            {
                pen.Near(() => pen.Flowers(random, 800, 16, 80, 0x9A6AE0, 0xC4A0F6), 4);
                pen.Notes(random, 9, 1.6f, new(0xFFFFFFFF));
                pen.Petals(random, 16, 14, 0xB48AF0, 0xF0E0FF);
            },
            Rim = new(0xFFFFF3D8), Air = new(0xFFFFF6F6),
        },
        ["SingingBouquet"] = new((pen, random) =>
        {
            pen.Air(0xFF8FA0, 0xFFB8A8, 0xFFE0B8, 0xFFC4D8);
            pen.Rays(320, 320, 20, new SKColor(0xFFFFFBE0).Fade(0.75f));
            // The roses form an upright oval, 296 to each side of (320, 350) and 350 up and down,
            // that leaves the middle open. Subtracting 22 centres each 44 by 44 box on its point:
            // for i = 0 the point is (616, 350) and the box starts at (594, 328).
            for (var i = 0; i < 26; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 26);
                pen.Roses(random, SKRect.Create(320 + cos * 296 - 22, 350 + sin * 350 - 22, 44, 44), 2, 58, 0xFF6F9F, 0xE0509A, 0xFFC86A, 0xFFFFFF,
                    0xC98BE0);
            }
        })
        {
            Front = (pen, random) =>
            {
                pen.Near(() => pen.Roses(random, new(0, 850, 640, 920), 9, 76, 0xFF6F9F, 0xE0509A, 0xFFC86A), 3);
                pen.Petals(random, 34, 17, 0xFF8FB4, 0xFFE0A0, 0xFFFFFF);
                pen.Glints(random, 10, 24, new(0xFFFFF0C0));
            },
            Rim = new(0xFFFFF6D0), Air = new(0xFFFFF6F2),
        },
        ["BabysBreath"] = new((pen, random) =>
        {
            pen.Air(0x7A6AA8, 0xB8A4D4, 0xE9D8EA, 0xFFF6F4);
            pen.Moon(170, 190, 110, 0xFFF8EC);
            pen.Bokeh(random, 24, new(0, 0, 640, 900), 50, 0xFFFFFF, 0xE0CCFF);
            for (var i = 0; i < 420; i++)
            {
                // An exponent below 1 pushes values towards 1, so blossoms crowd at the outer
                // sides: a draw of 0.5 becomes about 0.66. That blossom sits some 282 from the
                // middle, with a radius of about 7.3.
                var edge = MathF.Pow(random.NextSingle(), 0.6f);
                // Even turns go right and odd ones left, 210 on each side. The distance is at
                // least 150, so no blossom centre falls between x = 170 and 470.
                var (x, y) = (320 + (i % 2 == 0 ? 1 : -1) * (150 + edge * 200), random.Between(250, 900));
                // The stalk runs down and inwards, to 0.8 of the blossom's distance from the
                // middle. It is stroked before its own blossom, which hides its upper end.
                pen.Stroke($"M{x},{y} L{320 + (x - 320) * 0.8f},{y + 60}", new SKColor(0xFF9AB8A0).Fade(0.5f), 1.5f);
                pen.Fill(Pen.Oval(x, y, 4 + edge * 5, 4 + edge * 5), Palette.White);
                pen.Fill(Pen.Oval(x, y, 2, 2), new SKColor(0xFFE6C8F0));
            }
        })
        {
            Front = (pen, random) =>
            {
                // The keys of a piano along the lower edge.
                pen.With(SKMatrix.CreateRotationDegrees(-7, 320, 850), () =>
                {
                    // Keys repeat every 60 and are 58 wide, which leaves a gap of 2. They start at
                    // -60 and end at 718, past both sides, so that the tilt opens no empty corner.
                    for (var i = -1; i < 12; i++) pen.Cel(Pen.Rounded(new(i * 60, 820, i * 60 + 58, 990), 5), Tone.Of(Palette.White), 5, 0);
                    // Each dark key straddles the gap after white key i, from i * 60 + 42 to i *
                    // 60 + 78, so it must be painted after the white ones. Leaving out 2, 6 and 9
                    // gives the groups of two and three found on a real keyboard.
                    foreach (var i in (int[])[0, 1, 3, 4, 5, 7, 8, 10]) pen.Cel(Pen.Rounded(new(i * 60 + 42, 816, i * 60 + 78, 900), 4),
                        Tone.Of(Light.Rgb(0x3A2F5C)), 5, 4);
                });
                pen.Notes(random, 8, 1.7f, Palette.White);
            },
            Rim = new(0xFFFFF8F0), Air = new(0xFFF6F0FA), From = -1,
        },
        ["MagicLantern"] = new((pen, random) =>
        {
            pen.Air(0x1C0F2E, 0x4A2350, 0x9A5070, 0x2E1838);
            pen.Beam(660, 60, -60, 520, 30, 900, new SKColor(0xFFFFF0C8).Fade(0.75f));
            pen.Fill(Pen.Oval(300, 330, 290, 290), new SKColor(0xFFFFF3D6).Fade(0.85f));
            // Shadows of a merry-go-round turn in the light.
            pen.Inside(Pen.Oval(300, 330, 290, 290), () =>
            {
                // One translucent colour serves the whole silhouette, so it darkens where the
                // poles cross the roof. The outline given to Inside is the same oval as the bright
                // disc, and the two must change together.
                var shade = Light.Rgb(0xB87A8A).Fade(0.6f);
                pen.Fill(Pen.Svg("M300,40 L520,150 H80 Z M90,150 H510 V172 H90 Z"), shade);
                for (var i = 0; i < 5; i++)
                {
                    // Five poles stand 94 apart from 112 to 488, centred on the disc at 300 rather
                    // than on 320. The stars on them alternate between 260 and 320, like figures
                    // that rise and fall.
                    pen.Stroke($"M{112 + i * 94},170 V620", shade, 5);
                    pen.Fill(Pen.Star(112 + i * 94, 260 + i % 2 * 60, 30), shade);
                }
            });
            pen.Halo(Attribute.Moon, 300, 330, 290, new(0xFFFFE9C8));
            for (var i = 0; i < 2; i++) Film(pen, 730 + i * 90, i);
        })
        {
            Front = (pen, random) =>
            {
                pen.Glints(random, 22, 24, new(0xFFFFE0B8));
                pen.Petals(random, 22, 17, 0xE8B8C8, 0xFFF0E0);
                pen.Notes(random, 6, 1.6f, new(0xFFFFF0D0));
            },
            Rim = new(0xFFFFEBC0), Air = new(0xFFF8E8EE),
        },
    };

    private static void Film(Pen pen, float y, int turn)
    {
        // Eight points from x = -40 to 688 carry a wave 34 high at an even width of 34, so both
        // ends lie beyond the sides. The turn shifts the wave by 2 radians, which keeps the two
        // strips from running parallel.
        var strip = new Stem([.. Enumerable.Range(0, 8).Select(i => (-40 + i * 104f, y + 34 * MathF.Sin(i * 1.1f + turn * 2), 34f))]);
        pen.Fill(strip.Band(), Light.Rgb(0x2A1A34));
        // Twelve pictures divide the strip's length, each trimmed by 0.008 at both ends so that
        // the dark base shows between them. The mix cycles through 0, 0.4 and 0.8.
        for (var i = 0; i < 12; i++) pen.Fill(strip.Band(i / 12f + 0.008f, (i + 1) / 12f - 0.008f, -0.6f, 0.6f),
            Light.Rgb(0xF0C8A8).Mix(Light.Rgb(0xB87AB8), i % 3 * 0.4f));
        // There are 46 holes along each edge, each ending halfway through its step. They cover
        // 0.75 to 0.95 of the half-width, clear of the pictures, which stop at 0.6.
        for (var i = 0; i < 46; i++)
            foreach (var side in (float[])[-0.95f, 0.75f]) pen.Fill(strip.Band(i / 46f + 0.004f, (i + 0.5f) / 46f, side, side + 0.2f), Palette.Cream);
    }
}
