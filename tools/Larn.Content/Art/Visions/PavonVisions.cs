/*
 * Holds scenes of woods, water and bright skies in a dictionary keyed by name, with a main routine
 * and a Front routine for each entry. The entries are only stored here; a caller starts a routine
 * with a pen and a random source. Each main routine begins with the sky from Skies and then adds
 * layers from far to near, so moving a call changes what it hides. Balloon and Bells draw the
 * larger single shapes; they take their place and size as arguments and use no randomness, so they
 * leave later random draws untouched.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Visions;

/// <summary>Woods, ponds and open skies.</summary>
public static class PavonVisions
{
    public static readonly Dictionary<string, Vision> All = new()
    {
        ["JadeDrops"] = new((pen, random) =>
        {
            pen.Air(0x0F3A4A, 0x1F7A74, 0x6FC9A0, 0xCFF3D0);
            pen.Rays(130, -60, 18, new SKColor(0xFFE6FFE0).Fade(0.5f));
            // The higher, lighter trees come before the darker ones, and the water after both, so
            // that it covers whatever reaches below its edge. The ripples follow because they lie
            // on the surface.
            pen.Wood(random, 630, 460, 0x2F8C7C, 8);
            pen.Wood(random, 640, 330, 0x1B6460, 9);
            pen.Water(random, 600, 200, 0xE9FFF0, 0x5FC2A4, 0x2A8C86, 0x0F4A58);
            foreach (var (x, y, size) in ((float, float, float)[])[(120, 680, 170), (520, 720, 210), (300, 830, 300)]) pen.Ripples(x, y, size,
                Palette.White);
        })
        {
            Front = (pen, random) =>
            {
                pen.Bubbles(random, 26, 26, new(0xFF6FE0C0));
                pen.Leaves(random, 12, 26, 0x3FA08A, 0x8FD8A0);
            },
            Rim = new(0xFFEFFFE0), Air = new(0xFFEAF8F0), From = -1,
        },
        ["MoonForest"] = new((pen, random) =>
        {
            pen.Air(0x0B1238, 0x1C2F6A, 0x2F7F8C, 0x123048);
            pen.Stars(random, 130, 460);
            pen.Moon(320, 300, 236, 0xF6F3D0);
            pen.Wood(random, 760, 560, 0x173F5E, 9);
            pen.Wood(random, 900, 620, 0x0C2440, 5);
            pen.Glow(320, 760, 340, new SKColor(0xFF8FF0D0).Fade(0.4f));
        })
        {
            Front = (pen, random) =>
            {
                pen.Glints(random, 30, 17, new(0xFFD8FF9A));
                pen.Near(() => pen.Leaves(random, 12, 56, 0x1F5F6A, 0x3F9A80), 6);
                pen.Silk(800, 34, 18, new SKColor(0xFFB9A6FF).Fade(0.5f));
            },
            Rim = new(0xFFF6F3D0), Air = new(0xFFE0ECFF),
        },
        ["YoungLeaves"] = new((pen, random) =>
        {
            pen.Air(0xBDEB7F, 0xE9F9A8, 0xFFF9D0, 0xA6DC7F);
            pen.Rays(80, -30, 20, Palette.White.Fade(0.75f));
            pen.Bokeh(random, 40, new(0, 0, 640, 900), 62, 0xFFFFFF, 0xE3FF9A, 0x8FD860);
            // The leaf is drawn from its base at the origin straight down, so subtracting 90 makes
            // turn the direction it points in: 0 is right, 90 is down. The one at (660, 260) has
            // 170 and so points left and slightly down, into the picture. The rotation acts before
            // the move, which keeps the base at x and y.
            foreach (var (x, y, turn) in ((float, float, float)[])[(0, 80, 40), (120, 10, 70), (300, -30, 95), (470, 0, 120), (620, 70, 150),
                (660, 260, 170), (-20, 300, 10)])
                pen.With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateRotationDegrees(turn - 90)), () =>
                {
                    pen.Cel("M0,0 C60,20 74,90 0,170 C-74,90 -60,20 0,0 Z", Tone.Of(new(0xFF8ED65A)), 8, 0);
                    // The pale vein runs from 10 to 154 on a leaf 170 long, so it ends short of
                    // both tips.
                    pen.Taper(new SKColor(0xFFE3FFB0), 5, 0, 10, 2, 80, 0, 154);
                });
        })
        {
            Front = (pen, random) => pen.Leaves(random, 26, 24, 0x7CCB5A, 0xBFEE80, 0xE9F9A8), Rim = new(0xFFFFFBD0), Air = new(0xFFFFFFEE),
                From = -1,
        },
        ["BlueEncore"] = new((pen, random) =>
        {
            pen.Air(0x1278DC, 0x3FB0F5, 0xA9E6FF, 0xF2FCFF);
            pen.Rays(320, 300, 28, Palette.White.Fade(0.5f));
            // The two cloud banks enclose the halo and flags: the one at 470 lies behind them and
            // the one at 640 in front. The balloons come last and float before everything.
            pen.Clouds(random, 470, 0xFFFFFF, 0xA8D6F5, 1.1f);
            pen.Halo(Attribute.Sun, 320, 310, 270, Palette.White);
            pen.Flags(-20, 60, 660, 20, 70, 0xFF5C8A, 0xFFD34A, 0x35C48D, 0xFFFFFF);
            pen.Clouds(random, 640, 0xFFFFFF, 0xC4E6FA, 1.2f);
            foreach (var (x, y, color) in ((float, float, uint)[])[(60, 470, 0xFF7FA6), (590, 420, 0xFFD34A), (110, 330, 0x7FE0B0),
                (560, 250, 0xC9A6FF)]) Balloon(pen, x, y, color);
        })
        {
            // This entry sets no Air property, so Vision's own value stays in force; the pen.Air
            // call above is a separate thing that paints the sky.
            Front = (pen, random) =>
            {
                pen.Confetti(random, 80, 0xFF6F9F, 0xFFE070, 0x5FE0A8, 0xFFFFFF, 0x8FD8FF);
                pen.Near(() => pen.Confetti(random, 8, 0xFF8FB4, 0xFFE98A), 4);
                pen.Glints(random, 9, 28, Palette.White);
            },
            Rim = new(0xFFFFFBE0),
        },
        ["LilyBells"] = new((pen, random) =>
        {
            pen.Air(0x2C5FA8, 0x6FB0D8, 0xBFE9DC, 0xF3FBE0);
            pen.Glow(420, 240, 330, new SKColor(0xFFFFFCE0).Fade(0.9f));
            pen.Bokeh(random, 26, new(0, 200, 640, 900), 46, 0xFFFFFF, 0xB8F0D0);
            // A stalk on the left has a positive lean and one on the right a negative lean, so
            // both bend towards the middle. Two of the feet lie beyond the sides, at -30 and 670.
            foreach (var (x, lean, height) in ((float, float, float)[])[(40, 190, 660), (-30, 120, 460), (600, -170, 600),
                (670, -120, 420)]) Bells(pen, x, lean, height);
        })
        {
            Front = (pen, random) => pen.Glints(random, 22, 20, new(0xFFE0FFF0)), Rim = new(0xFFFFFFE6), Air = new(0xFFF2FAFF),
        },
        ["StarForest"] = new((pen, random) =>
        {
            pen.Air(0x0A1A4E, 0x1F4FA0, 0x3FA6B8, 0xA8F0C8);
            pen.Stars(random, 160, 560, 9);
            pen.Meteors(random, 16, new(0xFFFFF0A8), 1.2f);
            pen.Glow(320, 320, 330, new SKColor(0xFFEFFFD8).Fade(0.65f));
            pen.Halo(Attribute.Star, 320, 320, 270, new(0xFFFFFBD0));
            pen.Wood(random, 800, 430, 0x1D5F86, 9);
            pen.Wood(random, 920, 470, 0x12405E, 6);
        })
        {
            Front = (pen, random) =>
            {
                for (var i = 0; i < 12; i++)
                {
                    // Even turns place a star in the left 140 units and odd ones in the right 140,
                    // which keeps the centre free of them. One radius sets both the star and its
                    // halo of 1.8 times that size.
                    var (x, y, r) = (i % 2 == 0 ? random.Between(0, 140) : random.Between(500, 640), random.Between(60, 880), random.Between(12, 34));
                    pen.Glow(x, y, r * 1.8f, new SKColor(0xFFFFE88A).Fade(0.6f));
                    pen.Soft(Pen.Star(x, y, r, 5, 0.55f, i), new(0xFFFFF0A8), 4);
                }
                pen.Glints(random, 22, 22, new(0xFFC8FFE6));
            },
            Rim = new(0xFFFFF6B8), Air = new(0xFFE9F4FF),
        },
        ["LotusCarnival"] = new((pen, random) =>
        {
            pen.Air(0xFF9A8A, 0xFFC49A, 0xFFEBC0, 0xFFD0C0);
            pen.Glow(320, 350, 360, new SKColor(0xFFFFFBD8).Fade(0.95f));
            pen.Fill(Pen.Oval(320, 350, 220, 220), new SKColor(0xFFFFF3B8).Fade(0.8f));
            pen.Flags(-20, 70, 660, 110, 60, 0xFF6F8F, 0xFFB93C, 0x3FC0A0, 0x8F7BE8);
            pen.Flags(-20, 170, 660, 60, 80, 0x3FC0A0, 0xFF6F8F, 0xFFFFFF);
            pen.Water(random, 560, 320, 0xFFFBE0, 0xFFB8A0, 0xE08FA8, 0x7F7FC0);
            foreach (var (x, y, size) in ((float, float, float)[])[(110, 600, 50), (540, 610, 56), (30, 730, 84), (610, 760, 90)]) pen.Lily(x, y,
                size, 0xFF8FB4);
        })
        {
            Front = (pen, random) =>
            {
                pen.Petals(random, 26, 20, 0xFF9CBE, 0xFFE0D0);
                pen.Glints(random, 10, 20, new(0xFFFFF0C0));
            },
            Rim = new(0xFFFFF0B0), Air = new(0xFFFFF3EA),
        },
        ["SunCore"] = new((pen, random) =>
        {
            pen.Air(0xFF5A2E, 0xFF8F2E, 0xFFC23C, 0xFFEA8A);
            pen.Rays(320, 320, 20, new SKColor(0xFFFFF6B0).Fade(0.9f));
            // Rings must go from large to small, since each one covers the middle of the last and
            // leaves a jagged rim. Radii are 400, 348, 296 and 244 with 20, 24, 28 and 32 points,
            // and the slight turn keeps the teeth from lining up.
            for (var ring = 0; ring < 4; ring++)
                pen.Fill(Pen.Star(320, 320, 400 - ring * 52, 20 + ring * 4, 0.86f, ring * 0.1f),
                    Light.Rgb(ring % 2 == 0 ? 0xFFB02Eu : 0xFFDC5Au).Fade(0.75f));
            // At radius 214 the disc leaves the edge of the last ring, 244, in sight. Its gradient
            // runs from 100 to 540, just beyond the disc's own 106 to 534.
            pen.Fill(Pen.Oval(320, 320, 214, 214), Pen.Down(100, 540, Palette.White, new(0xFFFFF0A0)));
            for (var i = 0; i < 5; i++) pen.Silk(690 + i * 44, 26, 30, Light.Rgb(i % 2 == 0 ? 0xFF7A3Cu : 0xFFC84Au).Fade(0.85f), i);
        })
        {
            Front = (pen, random) =>
            {
                pen.Sparks(random, 40, 5, 0xFFD34A, 0xFFFFFF);
                pen.Confetti(random, 36, 0xFFFFFF, 0xFFE070, 0xFF7A5C);
            },
            Rim = new(0xFFFFFFE0), Air = new(0xFFFFF4E0),
        },
    };

    private static void Balloon(Pen pen, float x, float y, uint color)
    {
        // The string starts at y + 44, the bottom of the oval, whose half-height is the same 44;
        // change both together. It swings 14 left, then 14 right, and ends straight below.
        pen.Stroke($"M{x},{y + 44} C{x - 14},{y + 90} {x + 14},{y + 120} {x},{y + 170}", Palette.White.Fade(0.9f), 2.2f);
        pen.Cel(Pen.Oval(x, y, 36, 44), Tone.Of(Light.Rgb(color)), 8, 8);
        pen.Fill(Pen.Oval(x - 14, y - 18, 7, 11), Palette.White.Fade(0.8f));
    }

    /// <summary>A stalk of lily of the valley that bows to the middle.</summary>
    private static void Bells(Pen pen, float x, float lean, float height)
    {
        // Each point is x, y and width, starting from a foot at 920. The third point is the
        // highest and the last one falls back, which makes the bow. For (40, 190, 660) the stalk
        // passes (40, 920), (59, 524), (154, 286) and (287, 352).
        var stalk = new Stem((x, 920, 9), (x + lean * 0.1f, 920 - height * 0.6f, 7), (x + lean * 0.6f, 920 - height * 0.96f, 4), (x + lean * 1.3f,
            920 - height * 0.86f, 2));
        pen.Fill(stalk.Band(), Light.Rgb(0x5FB070));
        // The leaf uses the lean with its sign turned, so it spreads away from the bow. It widens
        // from 20 to 52, narrows to a point and, painted later, covers the lower stalk.
        var leaf = new Stem((x, 920, 20), (x - lean * 0.3f, 920 - height * 0.4f, 52), (x - lean * 0.5f, 920 - height * 0.8f, 0));
        pen.Cel(leaf.Band(), Tone.Of(Light.Rgb(0x6FC080)), 9, 0);
        for (var i = 0; i < 8; i++)
        {
            // Bells sit from 0.42 to 0.98 of the way along the stalk, so a ninth would pass its
            // end at 1.06. Sizes shrink from 36 to 19.2 towards the tip.
            var (at, size) = (stalk.Point(0.42f + i * 0.08f), 36 - i * 2.4f);
            // The small q makes the curve relative to the point on the stalk. It ends 0.5 of size
            // lower while the bell starts at 0.4, so the bell covers the join. With size 36 that
            // is 18 against 14.4.
            pen.Stroke($"M{at.X},{at.Y} q{lean * 0.06f},4 {lean * 0.08f},{size * 0.5f}", Light.Rgb(0x7FC98F), 3);
            // The bell's outline is 60 wide, so dividing by 30 makes size its half-width on the
            // card.
            pen.With(SKMatrix.CreateTranslation(at.X + lean * 0.08f, at.Y + size * 0.4f).PreConcat(SKMatrix.CreateScale(size / 30, size / 30)), () =>
                pen.Cel("M-6,0 C-28,6 -28,30 -30,40 C-22,46 -18,36 -12,44 C-6,50 6,50 12,44 C18,36 22,46 30,40 C28,30 28,6 6,0 Z",
                    Tone.Of(new(0xFFFDFFF6)), 7, 3));
        }
    }
}
