/*
 * Holds painted scenes as pairs of drawing routines in a dictionary keyed by name. Building the
 * dictionary paints nothing: an entry stores its constructor routine, its Front routine and a few
 * colours, and strokes are made when a routine is run with a pen and a random source. Within a
 * routine later calls paint over earlier ones, so the usual order is sky, light, distant shapes,
 * then near ones. Sweets, candles and flames come from the private helpers below, which draw with
 * the pen they are given and keep no state. Random draws are consumed in call order, so adding or
 * moving one changes what follows it.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Visions;

/// <summary>Cherries, sweets, fire and petals on the river.</summary>
public static class LarnVisions
{
    /// <summary>
    /// Built once, when the class is first used. The indexer form of the initializer means a
    /// repeated key silently replaces the earlier entry instead of throwing. An entry that leaves
    /// out a property such as From keeps whatever Vision gives it.
    /// </summary>
    public static readonly Dictionary<string, Vision> All = new()
    {
        ["CherryFanfare"] = new((pen, random) =>
        {
            pen.Air(0x7FCBF7, 0xC7ECFF, 0xFFF3F2, 0xFFD9E2);
            pen.Rays(560, -40, 22, Palette.White.Fade(0.55f));
            pen.Cloud(120, 420, 1.7f, Palette.White.Fade(0.9f));
            pen.Cloud(560, 520, 1.4f, Palette.White.Fade(0.85f));
            pen.Branch(random, new(-40, 250), new(170, 120), new(430, 60), 1.25f, 0xFFB3CC, 0xFFD3E0, 0xF98FB4);
            pen.Branch(random, new(690, 420), new(560, 250), new(470, 150), 1, 0xFFC0D4, 0xFFE0EA, 0xF98FB4);
        })
        {
            Front = (pen, random) =>
            {
                pen.Petals(random, 46, 15, 0xFF9CBE, 0xFFC4D8);
                pen.Near(() => pen.Branch(random, new(-60, 860), new(60, 780), new(200, 850), 1.5f, 0xFFB3CC, 0xFFD3E0));
            },
            Rim = new(0xFFFFF6E0), Air = new(0xFFFFF8FA),
        },
        ["CherryStage"] = new((pen, random) =>
        {
            pen.Air(0x3B1A5E, 0xA33A84, 0xFF7FA8, 0xFFC9A6);
            pen.Spots(0.3f, 0xFFC4DC, 0xFFE3B0, 0xFFC4DC, 0xFFB0E0);
            // An SKColor takes its top byte as alpha, so the constants given to it have eight
            // digits starting with FF. A six-digit value here would be fully transparent; those go
            // through Light.Rgb instead.
            pen.Glow(320, 310, 400, new SKColor(0xFFFFF0F4).Fade(0.9f));
            pen.Halo(Attribute.Sun, 320, 320, 268, Palette.White);
            // Nine flowers stand 40 degrees apart on a circle of radius 290, a little lower than
            // the halo's centre. The first angle is -0.9 radians, which puts flower 0 near (500,
            // 103), at the upper right because y grows downwards.
            for (var i = 0; i < 9; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9 - 0.9f);
                // Colours alternate by parity, but nine is odd, so flowers 8 and 0 are neighbours
                // of the same colour. The u suffix is needed: without it the conditional would be
                // an int, which does not convert to uint by itself.
                pen.Flower(320 + cos * 290, 330 + sin * 290, 66, Light.Rgb(i % 2 == 0 ? 0xFF9CC0u : 0xFFD0E0u), i);
            }
            pen.Crowd(random, 690, 0xFF6F9F, 0xFFA6C9, 0xFFE3A8);
        })
        {
            Front = (pen, random) =>
            {
                pen.Petals(random, 70, 17, 0xFF8FB4, 0xFFD0E0, 0xFFFFFF);
                pen.Near(() => pen.Petals(random, 9, 58, 0xFF8FB4, 0xFFB8D0), 7);
                pen.Glints(random, 10, 26, new(0xFFFFE0B0));
            },
            Rim = new(0xFFFFE9C4), Air = new(0xFFFFF2F4),
        },
        ["FirstSpot"] = new((pen, random) =>
        {
            pen.Air(0x0C1440, 0x16296E, 0x2C4FA8, 0x16215A);
            pen.Beam(470, -40, 300, 930, 40, 560, new SKColor(0xFFCDEBFF).Fade(0.75f));
            pen.Beam(470, -40, 300, 930, 20, 300, Palette.White.Fade(0.75f));
            pen.Glow(470, -20, 150, Palette.White);
            // Width and height are drawn separately, so the specks are ovals of varying shape
            // rather than round dots. They follow the beams so that they show on top of the light.
            for (var i = 0; i < 90; i++)
                pen.Fill(Pen.Oval(random.Between(130, 520), random.Between(0, 820), random.Between(1, 3.4f), random.Between(1, 3.4f)),
                    Palette.White.Fade(0.6f));
            pen.Floor(760, 0x101A4C, 0x3F66C0, 0x8FD0FF);
        })
        {
            Front = (pen, random) => pen.Near(() => pen.Crowd(random, 840, 0x5FD4FF, 0x9BE9FF, 0xFFFFFF), 3),
            Rim = new(0xFFE6F6FF), Air = new(0xFFE9F0FF),
        },
        ["SweetEncore"] = new((pen, random) =>
        {
            pen.Air(0x6FB4F2, 0xA8DBFB, 0xFFE6F0, 0xFFB9CF);
            pen.Rays(320, 320, 24, Palette.White.Fade(0.6f));
            pen.Halo(Attribute.Star, 320, 320, 274, Palette.White);
            // The macarons are painted before the cream, so the long drip on the left runs over
            // the one at (70, 190). The cast gives the bare list its type, which foreach cannot
            // infer.
            foreach (var (x, y, r, color) in ((float, float, float, uint)[])[(70, 190, 58, 0xFF9DBB), (580, 250, 64, 0xBFA6F5),
                (40, 560, 70, 0x9FE5D6), (600, 600, 58, 0xFFD98A)])
                Macaron(pen, x, y, r, color);
            // Cream that melts from above.
            pen.Cel("M-20,-20 H660 V70 C640,150 600,150 590,90 C570,50 540,60 530,120 C520,190 470,190 466,110 C450,50 400,60 392,90 C380,130 "
                + "340,130 334,86 "
                + "C320,50 270,50 262,110 C256,180 206,180 202,104 C190,50 150,56 142,130 C134,220 74,220 70,120 C50,60 20,70 -20,110 Z",
                    Tone.Of(new(0xFF8A4E3E)), 0, 10);
            // These two pale streaks lie within the two longest drips, so they must follow the
            // cream and move with it if its outline changes.
            pen.Stroke("M90,40 C98,90 94,140 102,166 M490,40 C496,80 490,120 496,146", new SKColor(0xFFE9B8A0).Fade(0.8f), 9);
        })
        {
            Front = (pen, random) =>
            {
                // The two large berries sit at the bottom and the two small ones higher up.
                // Strawberry picks the tilt from x, so only position and size are listed.
                foreach (var (x, y, size) in ((float, float, float)[])[(66, 800, 2.9f), (560, 820, 3.3f), (590, 440, 1.5f),
                    (36, 400, 1.3f)]) Strawberry(pen, x, y, size);
                pen.Confetti(random, 40, 0xFF8FB4, 0xFFF0A8, 0x9FE5D6, 0xFFFFFF);
                pen.Glints(random, 14, 30, new(0xFFFFF0C0));
            },
            Rim = new(0xFFFFF6DA), Air = new(0xFFFFF8F6),
        },
        ["CandleRhythm"] = new((pen, random) =>
        {
            pen.Air(0x2A1038, 0x6E1F48, 0xC9503C, 0x541830);
            pen.Glow(320, 380, 460, new SKColor(0xFFFFB45A).Fade(0.75f));
            // The list order is the paint order: the small candles with high feet come first and
            // the larger ones with lower feet later, so that where two overlap the nearer one
            // covers the farther.
            foreach (var (x, foot, size) in ((float, float, float)[])[(60, 420, 0.7f), (150, 380, 0.55f), (500, 390, 0.6f), (590, 440, 0.8f),
                (20, 600, 1.1f), (620, 620, 1.15f),
                (110, 640, 1), (540, 660, 1)])
                Candle(pen, x, foot, size);
            pen.Bokeh(random, 26, new(0, 60, 640, 700), 34, 0xFFC46A, 0xFF8F5A);
        })
        {
            Front = (pen, random) => pen.Sparks(random, 26, 4, 0xFFB347, 0xFFE08A), Rim = new(0xFFFFC46A), Air = new(0xFFFFEEDC), From = -1,
        },
        ["CrimsonFlames"] = new((pen, random) =>
        {
            pen.Air(0x1E0A2A, 0x6A1230, 0xD8332E, 0xFF8A3C);
            pen.Spots(0.3f, 0xFF6A4A, 0xFFB45A, 0xFF5C6E);
            // Rows go from back to front with feet at 700, 800 and 900, and each row is 50 shorter
            // than the one behind, so the rear flames stay visible. The step of 50 to 82 is drawn
            // anew after each flame, which gives 9 to 15 flames in a row. The glow and halo come
            // afterwards and lie over the fire.
            for (var row = 0; row < 3; row++)
                for (var x = -30f; x < 680; x += random.Between(50, 82))
                    Flame(pen, x, 700 + row * 100, random.Between(190, 420) - row * 50, row);
            pen.Glow(320, 320, 330, new SKColor(0xFFFFD98A).Fade(0.75f));
            pen.Halo(Attribute.Sun, 320, 320, 262, new(0xFFFFE3A0));
        })
        {
            Front = (pen, random) =>
            {
                pen.Sparks(random, 60, 5, 0xFF7A3C, 0xFFC44A, 0xFFF0A0);
                pen.Near(() => { foreach (var x in (float[])[20, 610]) Flame(pen, x, 930, 300, 1); }, 6);
            },
            Rim = new(0xFFFFB050), Air = new(0xFFFFEAE0),
        },
        ["WaterSoprano"] = new((pen, random) =>
        {
            pen.Air(0x1E1C5C, 0x5A4FB0, 0xC09BE6, 0xF6C8E6);
            pen.Stars(random, 90, 420);
            pen.Moon(450, 200, 130);
            pen.Hill(random, 470, 14, 0x5D4FA6, 0x3A3486);
            pen.Water(random, 510, 450, 0xFFF6D8, 0x8F7BD8, 0x4F4AA8, 0x2C2F7C);
            // Lilies grow with y, from 32 at 560 to 66 at 730, which makes the water seem to
            // recede. A new one should keep to that relation.
            foreach (var (x, y, size) in ((float, float, float)[])[(90, 560, 32), (560, 580, 36), (40, 690, 58), (590, 730, 66)]) pen.Lily(x, y,
                size, 0xF7B4DC);
            pen.Ripples(320, 770, 300, Palette.White);
        })
        {
            Front = (pen, random) =>
            {
                pen.Near(() => { pen.Lily(90, 860, 100, 0xFFC4E4); pen.Lily(600, 880, 90, 0xE3B4FF); }, 3);
                pen.Glints(random, 16, 18, new(0xFFFFF0D0));
            },
            Rim = new(0xFFFFF3D0), Air = new(0xFFF1EAFF),
        },
        ["PetalRiver"] = new((pen, random) =>
        {
            pen.Air(0x17123F, 0x43247E, 0x9A4FA6, 0xF08AB4);
            pen.Stars(random, 120, 400);
            pen.Moon(190, 190, 150, 0xFFEFD0);
            pen.Branch(random, new(700, 30), new(500, 90), new(300, 30), 1.3f, 0xFFA6C6, 0xFFD0E2, 0xE77FB0);
            pen.Hill(random, 500, 20, 0x4A2A7A, 0x2E1C5C);
            pen.Water(random, 540, 190, 0xFFD9EC, 0xB765B0, 0x6B3F9A, 0x2E2468);
            // A red bridge over the river.
            foreach (var (y, width) in ((float, float)[])[(0, 16), (-46, 9)])
                pen.Stroke($"M-20,{600 + y} C180,{500 + y} 460,{500 + y} 660,{600 + y}", Light.Rgb(y == 0 ? 0xB8303Cu : 0xE0485Au), width);
            // Posts stand every 64 units and must follow the deck. The deck's curve has its
            // control points 100 above its ends, so it rises three quarters of that, 75, and the
            // sine copies this arch. At i = 5 the sine is 1 and bow is 525, the deck's height at x
            // = 320; the post then runs from 529 to 471, just past the rail at 479. Changing the
            // curve means changing the 75 too.
            for (var i = 0; i <= 10; i++)
            {
                var (x, bow) = (i * 64f, 600 - 75 * MathF.Sin(MathF.PI * (i + 0.4f) / 10.8f));
                pen.Stroke($"M{x},{bow + 4} V{bow - 54}", Light.Rgb(0xD23C4C), 8);
                if (i % 2 == 1) pen.Lantern(x, bow - 72, 0.7f, 0xFFB85A);
            }
        })
        {
            Front = (pen, random) =>
            {
                pen.Petals(random, 90, 16, 0xFFA6C6, 0xFFD9E8, 0xFFFFFF);
                pen.Near(() => pen.Petals(random, 12, 54, 0xFF9CC0, 0xFFC4DC), 6);
                pen.Glints(random, 18, 26, new(0xFFFFD9F0));
            },
            Rim = new(0xFFFFE0C0), Air = new(0xFFF6E6FF), From = -1,
        },
    };

    private static void Macaron(Pen pen, float x, float y, float radius, uint color)
    {
        var tone = Tone.Of(Light.Rgb(color));
        // Turns about the macaron's own centre, so its position stays put. Those right of 320 tilt
        // by 18 degrees, the rest, including one at exactly 320, by -18.
        pen.With(SKMatrix.CreateRotationDegrees(x - 320 > 0 ? 18 : -18, x, y), () =>
        {
            // The order makes the sandwich: lower shell, cream, then upper shell. The shells meet
            // at y - 2; the cream spans y - 12 to y + 10, and the upper shell hides its top 10
            // units, leaving a band of 12. That thickness is fixed, while the shells scale with
            // the radius.
            pen.Cel(Pen.Rounded(new(x - radius, y - 2, x + radius, y + radius * 0.62f), radius * 0.4f), tone, 6, 8);
            pen.Cel(Pen.Rounded(new(x - radius * 0.94f, y - 12, x + radius * 0.94f, y + 10), 11), Tone.Of(Palette.Cream), 0, 4);
            pen.Cel(Pen.Rounded(new(x - radius, y - radius * 0.66f, x + radius, y - 2), radius * 0.5f), tone, 6, 8);
            pen.Taper(Palette.White.Fade(0.8f), 8, x - radius * 0.6f, y - radius * 0.3f, x - radius * 0.3f, y - radius * 0.52f, x + radius * 0.1f,
                y - radius * 0.55f);
        });
    }

    private static void Strawberry(Pen pen, float x, float y, float size) =>
        pen.With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateRotationDegrees(x < 320 ? -16 : 20)).PreConcat(SKMatrix.CreateScale(size,
            size)), () =>
    {
        // The shape is drawn around the origin, about 69 units tall at size 1. PreConcat makes the
        // scale act first, then the tilt, then the move, so x and y stay the berry's place
        // whatever its size. The leaves come after the body and seeds to cover the top edge.
        pen.Cel("M0,34 C-26,18 -34,-8 -20,-20 C-8,-27 8,-27 20,-20 C34,-8 26,18 0,34 Z", Tone.Of(new(0xFFF0425A)), 6, 6);
        foreach (var (sx, sy) in ((float, float)[])[(-14, -6), (0, -10), (14, -6), (-8, 6), (8, 6), (0, 18)]) pen.Fill(Pen.Oval(sx, sy, 1.8f, 2.6f),
            new SKColor(0xFFFFE9A8));
        pen.Cel("M-18,-20 L-8,-34 L0,-24 L9,-35 L18,-20 C8,-12 -8,-12 -18,-20 Z", Tone.Of(new(0xFF63BE78)), 0, 4);
        pen.Fill(Pen.Oval(-14, -13, 4, 6), Palette.White.Fade(0.8f));
    });

    private static void Candle(Pen pen, float x, float foot, float size)
    {
        // Everything is measured upwards from foot, with the glow first so that it stays behind
        // the wax. For foot 380 and size 0.55 the body starts at 319.5 and the flame spans 275.5
        // to 318.4. The body also reaches 60 below foot, and that part does not scale.
        pen.Glow(x, foot - 150 * size, 150 * size, new SKColor(0xFFFFC46A).Fade(0.8f));
        pen.Cel(Pen.Rounded(new(x - 24 * size, foot - 110 * size, x + 24 * size, foot + 60), 7), Tone.Of(new(0xFFFFEBD2)), 9 * size, 0);
        pen.Fill(Pen.Svg($"M{x},{foot - 190 * size} C{x + 22 * size},{foot - 150 * size} {x + 16 * size},{foot - 116 * size} "
            + $"{x},{foot - 112 * size} C{x - 16 * size},{foot - 116 * size} {x - 22 * size},{foot - 150 * size} {x},{foot - 190 * size} Z"),
            Pen.Down(foot - 190 * size, foot - 112 * size, new(0xFFFF9A3C), new(0xFFFFF6CC)));
    }

    private static void Flame(Pen pen, float x, float foot, float height, int row)
    {
        (uint Tip, uint Root)[] colors = [(0xC22A3A, 0xFF5A2E), (0xFF5A2E, 0xFFA63C), (0xFF9A3C, 0xFFE98A)];
        // The row picks the first colour pair and so the number of tongues: row 0 paints three,
        // row 1 two and row 2 one, which makes nearer rows brighter. Row must be 0 to 2; a larger
        // one paints nothing and a negative one falls outside the array.
        for (var i = row; i < 3; i++)
        {
            // Each further tongue loses 27 percent of the full height and 16 of half-width but
            // keeps the same foot, so it nests inside the last. A height of 300 in row 0 gives
            // 300, 219 and 138, with half-widths 62, 46 and 30.
            var (h, w) = (height * (1 - (i - row) * 0.27f), 62f - (i - row) * 16);
            var tongue = Pen.Svg($"M{x - w},{foot} C{x - w * 1.3f},{foot - h * 0.4f} {x - w * 0.1f},{foot - h * 0.5f} "
                + $"{x + w * 0.2f},{foot - h} C{x + w * 0.3f},{foot - h * 0.62f} {x + w * 1.3f},{foot - h * 0.4f} {x + w},{foot} Z");
            pen.Fill(tongue, Pen.Down(foot - h, foot, Light.Rgb(colors[i].Tip).Fade(0.85f), Light.Rgb(colors[i].Root).Fade(0.95f)));
        }
    }
}
