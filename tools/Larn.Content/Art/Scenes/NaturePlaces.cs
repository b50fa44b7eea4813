/*
 * Paints outdoor scenes for a given Hour, which supplies sky, water, tint and light colours. A
 * scene seeds its own Random, paints the sky with Heaven, and then adds the land from far to near
 * inside Under, which receives the hour's tint. Lamps and shafts of light follow outside Under,
 * and some scenes finish with close foreground through Close. The one Random runs through a whole
 * scene, so an extra draw changes what comes after it. Private methods paint the props, measured
 * from the point where they touch the ground.
 */
using Larn.Content.Art.Visions;
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>Gardens, fields and the sea.</summary>
public static class NaturePlaces
{
    /// <summary>Cherry trees around a pond.</summary>
    public static void Park(Pen pen, Hour hour)
    {
        var random = new Random(5);
        pen.Heaven(hour, random, 440, 860);
        pen.Houses(random, 320, 390, 450, 60, hour.Far, hour.Lit, hour.IsNight ? 0.45f : 0.15f);
        pen.Under(hour.Tint, () =>
        {
            // Trees 58 units apart form the far row. The lawn is painted after them and covers
            // their feet, which stand at 450 to 459.
            for (var x = -20; x < 1300; x += 58) pen.Tree(random, x, 450 + random.Next(10), random.Between(0.55f, 0.75f), 0xE88FAE, 0xFFC9DA);
            pen.Fill(Pen.Svg("M-20,440 C320,424 900,430 1300,444 V740 H-20 Z"), Pen.Down(430, 720, Light.Rgb(0xA6D484), Light.Rgb(0x5FA878)));
        });
        // One path serves as water, clip and bank, so the three cannot drift apart.
        using var pond = Pen.Svg("M250,500 C420,460 780,462 900,492 C1010,520 940,572 760,584 C560,598 300,590 230,556 C190,534 210,512 250,500 Z");
        pen.Fill(pond, Pen.Down(466, 590, Light.Rgb(hour.Water[1]), Light.Rgb(hour.Water[0])));
        // Glints and petals are scattered over a rectangle, and the clip keeps them on the water.
        // This block is outside Under, which is why the petals are multiplied by the tint by hand;
        // the glints already have the hour's sun colour.
        pen.Inside(pond, () =>
        {
            for (var i = 0; i < 50; i++)
                pen.Stroke($"M{random.Between(240, 900)},{random.Between(470, 586)} h{random.Between(12, 70)}",
                    Light.Rgb(hour.Sun).Fade(random.Between(0.25f, 0.75f)), 2.2f);
            for (var i = 0; i < 70; i++) pen.Fill(Pen.Oval(random.Between(230, 930), random.Between(476, 590), 6, 2.6f),
                Light.Rgb(0xFFC0D4).Times(hour.Tint));
        });
        pen.Under(hour.Tint, () =>
        {
            // The bank is stroked after the water and covers the hard edge that the clip leaves.
            pen.Stroke(pond, Light.Rgb(0xD9C4B4), 7);
            pen.Fill(Pen.Svg("M1300,600 C960,580 700,620 480,740 H860 C960,680 1120,650 1300,660 Z"), Pen.Down(590, 720, Light.Rgb(0xFBE6D0),
                Light.Rgb(0xE0BBA4)));
            // Listed from far to near: foot and size grow together, and later trees cover earlier
            // ones.
            foreach (var (x, foot, size) in ((float, float, float)[])[(1010, 520, 1.25f), (130, 540, 1.5f), (1210, 600, 2.2f)]) pen.Tree(random, x,
                foot, size, 0xF28FB2, 0xFFD3E2);
            Bench(pen, 760, 640);
            // Post and lantern are centred on x 980, and the light further down is placed at (980,
            // 384), the middle of the lantern. Move them together.
            pen.Stroke("M980,640 V400", Light.Rgb(0x5A4A70), 8);
            pen.Cel("M962,404 L956,364 H1004 L998,404 Z", Tone.Of(Light.Rgb(0xFFF6DC)), 5, 0);
            pen.Cel("M950,366 L980,344 L1010,366 Z", Tone.Of(Light.Rgb(0x5A4A70)), 4, 0);
        });
        pen.Lamp(hour, 980, 384, 190);
        pen.Shafts(hour, 300, 190, 0.14f);
        Blossoms(pen, hour, random);
    }

    private static void Blossoms(Pen pen, Hour hour, Random random) => pen.Close(hour, () =>
    {
        // The last factor pulls the flowers up towards the corner as i grows: heights range from
        // -40 to 130 at first and from -14 to 45.5 for i = 39.
        for (var i = 0; i < 40; i++) pen.Flower(random.Between(-40, 380), random.Between(-40, 130) * (1 - i / 60f), random.Between(14, 26),
            Light.Rgb(i % 3 == 0 ? 0xFFDCE8u : 0xF9A3C0u), i);
        for (var i = 0; i < 22; i++) pen.Fill(Pen.Oval(random.Between(0, 1280), random.Between(60, 700), 9, 5), Light.Rgb(0xFFB9D0));
    }, 3);

    /// <summary>
    /// The board offsets are negative because y grows downwards. With foot 640 the boards start at
    /// 556, 578 and 604, and each is 15 thick. The shadow comes first, under the legs.
    /// </summary>
    private static void Bench(Pen pen, float x, float foot)
    {
        pen.Fill(Pen.Oval(x, foot + 4, 130, 12), Palette.Plum.Fade(0.2f));
        pen.Stroke($"M{x - 96},{foot} V{foot - 84} M{x + 96},{foot} V{foot - 84}", Light.Rgb(0x5A4A70), 8);
        foreach (var y in (float[])[-84, -62, -36]) pen.Cel(Pen.Rounded(new(x - 120, foot + y, x + 120, foot + y + 15), 4),
            Tone.Of(Light.Rgb(0xD0925E)), 0, 4);
    }

    /// <summary>An arbour of wisteria.</summary>
    public static void Wisteria(Pen pen, Hour hour)
    {
        var random = new Random(77);
        pen.Heaven(hour, random, 450, 640);
        pen.Under(hour.Tint, () =>
        {
            for (var x = -20; x < 1300; x += 70) pen.Tree(random, x, 460, 0.7f, 0x7FB088, 0xBFE0A0);
            pen.Ground(450, 720, 0xA9D490, 0x6FAE80);
            // The path widens from 100 units at the far end to 760 below the picture, which gives
            // the ground its depth.
            pen.Fill(Pen.Polygon(new(590, 452), new(690, 452), new(1020, 740), new(260, 740)), Pen.Down(452, 720, Light.Rgb(0xF6E9DC),
                Light.Rgb(0xDCC0B8)));
            for (var i = 0; i < 4; i++)
                foreach (var side in (int[])[-1, 1])
                {
                    // The square terms let distance, foot and spacing grow faster towards the
                    // viewer. For i = 2 a post stands 426 from the middle, with its foot at 584
                    // and a width of 23. The far pair comes first, so nearer posts cover it.
                    var (x, foot, w) = (640 + side * (110 + i * 90 + i * i * 34), 460 + i * 26 + i * i * 18, 9 + i * 7f);
                    pen.Cel(Pen.Rounded(new(x - w / 2, 60 - i * 20, x + w / 2, foot), 3), Tone.Of(Light.Rgb(0xA9785C)), w * 0.3f, 0);
                }
            // Top and bottom edges move by 26 and 24, so the beams thin out downwards: the first
            // spans 40 to 50, the fifth only 144 to 146. Lower ones thus look farther away.
            for (var i = 0; i < 5; i++) pen.Cel(Pen.Rounded(new(-20, 40 + i * 26, 1300, 50 + i * 24), 3), Tone.Of(Light.Rgb(0xA9785C)), 0, 3);
            for (var i = 0; i < 34; i++)
            {
                // Runs from exactly 0 to 1 over the 34 clusters. Nearer ones hang from higher up,
                // y 60 down to -30, and are larger, and they cover those behind.
                var depth = i / 33f;
                pen.Cluster(random, random.Between(0, 1280), 60 - depth * 90, 120 + depth * 170 * random.Between(0.6f, 1.1f), 16 + depth * 20,
                    0x8A62D0, 0xE6D0FF);
            }
            Bench(pen, 420, 610);
        });
        pen.Shafts(hour, 360, 140, 0.22f);
        pen.Lamp(hour, 640, 250, 240);
    }

    public static void Seaside(Pen pen, Hour hour)
    {
        var random = new Random(8);
        pen.Heaven(hour, random, 360, 980, 1.2f);
        // Day has its own sea colours. At other hours the sea mixes the hour's water with its last
        // sky colour, so Water needs two entries and Sky at least one.
        uint[] sea = hour == Hour.Day ? [0x2A86D8, 0x4FC4E6, 0xA6F0E6] : [hour.Water[0], hour.Water[1], hour.Sky[^1]];
        pen.Ground(352, 570, sea);
        for (var i = 0; i < 120; i++)
        {
            var depth = random.NextSingle();
            // Even glints gather in a lane under the sun at x 980, which widens from 40 to 170 on
            // either side as it comes nearer; odd ones are spread over the whole sea.
            var x = i % 2 == 0 ? 980 + random.Between(-1, 1) * (40 + depth * 130) : random.Between(0, 1280);
            // Nearer strokes are longer and thicker: at depth 0 a glint spans 28 units at y 358,
            // at depth 1 it spans 80 at y 528.
            pen.Taper(Light.Rgb(hour.Sun).Fade(random.Between(0.35f, 0.9f)), 2 + depth * 3, x - 14 - depth * 26, 358 + depth * 170, x,
                359 + depth * 170, x + 14 + depth * 26, 358 + depth * 170);
        }
        pen.Under(hour.Tint, () =>
        {
            pen.Fill(Pen.Svg("M860,354 C940,286 1130,270 1300,296 V354 Z"), Pen.Down(280, 354, Light.Rgb(0x7FC498), Light.Rgb(0x4A9A80)));
            pen.Cel("M1096,292 L1104,190 H1140 L1148,292 Z", Tone.Of(Light.Rgb(0xFFFBF6)), 10, 0);
            // The corners of the red band follow the slant of the tower: its left edge is at about
            // 1101 for y 232 and 1099 for y 254. Another height needs other x values.
            pen.Fill(Pen.Polygon(new(1101, 232), new(1143, 232), new(1145, 254), new(1099, 254)), Light.Rgb(0xE5484D));
            pen.Cel(Pen.Rounded(new(1100, 166, 1144, 194), 5), Tone.Of(Light.Rgb(0xE5484D)), 4, 0);
            // Foam and sand have the same curve, the sand 22 units lower. Because the sand is
            // painted second, a strip of that width stays white along the water.
            pen.Fill(Pen.Svg("M-20,534 C220,504 420,576 680,544 C900,516 1080,566 1300,528 V740 H-20 Z"), Palette.White.Fade(0.95f));
            pen.Fill(Pen.Svg("M-20,556 C220,526 420,598 680,566 C900,538 1080,588 1300,550 V740 H-20 Z"), Pen.Down(550, 720, Light.Rgb(0xE6C89A),
                Light.Rgb(0xFFF0D0)));
            for (var i = 0; i < 260; i++) pen.Fill(Pen.Oval(random.Between(0, 1280), random.Between(600, 718), 2, 1.3f),
                Light.Rgb(i % 2 == 0 ? 0xD8A878u : 0xFFFFFFu).Fade(0.6f));
            pen.With(SKMatrix.CreateTranslation(220, 640), () =>
            {
                pen.Fill(Pen.Oval(20, 44, 170, 16), Palette.Plum.Fade(0.18f));
                pen.Stroke("M20,40 L-20,-170", Light.Rgb(0xC98A5B), 8);
                // Six panels share the tip at (-20, -186). One ends where the next begins, 54
                // units on, so the rim runs from -180 to 144 without a gap.
                for (var i = 0; i < 6; i++)
                    pen.Cel($"M-20,-186 L{-180 + i * 54},-110 Q{-153 + i * 54},-92 {-126 + i * 54},-110 Z",
                        Tone.Of(Light.Rgb(i % 2 == 0 ? 0xFF6F98u : 0xFFFBF6u)), 0, 4);
            });
            foreach (var (x, y, color) in ((float, float, uint)[])[(900, 640, 0xFF9AB8), (1060, 676, 0xFFE08A), (620, 668, 0xB79AFF)])
                pen.Cel(Pen.Star(x, y, 19, 5, 0.5f, x), Tone.Of(Light.Rgb(color)), 3, 4);
            pen.Cel("M980,640 C1000,600 1090,600 1110,640 Z", Tone.Of(Light.Rgb(0x3FB0E0)), 6, 0);
        });
        // The centre of the red lamp room, painted outside the tint so that the light keeps its
        // colour.
        pen.Lamp(hour, 1122, 180, 220);
    }

    public static void Snow(Pen pen, Hour hour)
    {
        // The list is used twice: for the posts inside the tint, and for the lanterns after it.
        // Both measure from the same foot and size, so light and post stay together.
        var random = new Random(14);
        (float, float, float)[] lamps = [(500, 540, 0.7f), (790, 540, 0.7f), (410, 640, 1.2f), (920, 640, 1.2f)];
        pen.Heaven(hour, random, 470, 300, 0.7f);
        pen.Houses(random, 270, 360, 480, 80, hour.Near, hour == Hour.Day ? 0xFFE9B0 : hour.Lit, 0.45f);
        pen.Under(hour.Tint, () =>
        {
            // The firs stand at 476 to 504, and the snowfield painted next buries their feet.
            for (var x = -10f; x < 1300; x += random.Between(60, 110)) Fir(pen, x, random.Between(476, 504), random.Between(0.7f, 1.2f));
            pen.Fill(Pen.Svg("M-20,490 C260,450 520,500 760,476 C980,456 1140,480 1300,470 V740 H-20 Z"), Pen.Down(470, 720, Palette.White,
                Light.Rgb(0xC4D4F6)));
            pen.Fill(Pen.Svg("M600,484 C620,560 520,620 420,740 H900 C820,620 700,560 660,482 Z"), Light.Rgb(0xA9BCEA).Fade(0.6f));
            foreach (var (x, foot, size) in ((float, float, float)[])[(120, 620, 2), (1170, 640, 2.2f)]) Fir(pen, x, foot, size);
            Snowman(pen, 270, 660);
            foreach (var (x, foot, size) in lamps)
                pen.Stroke($"M{x},{foot} V{foot - 150 * size}", Light.Rgb(0x4A4080), 7 * size);
        });
        // The lantern sits 14 * size above the top of its post: for foot 540 and size 0.7 the post
        // ends at 435 and the lantern is placed at 425.2.
        foreach (var (x, foot, size) in lamps) pen.Lantern(x, foot - 164 * size, size, 0xFFD98A);
        for (var i = 0; i < 220; i++)
        {
            // The fourth power keeps most flakes small: a draw of 0.5 gives a radius of about 2.2,
            // and only draws near 1 come close to 10.6. Flakes fall in front of everything else.
            var r = 1.6f + MathF.Pow(random.NextSingle(), 4) * 9;
            pen.Fill(Pen.Oval(random.Between(0, 1280), random.Between(0, 720), r, r), Palette.White.Fade(random.Between(0.5f, 0.95f)));
        }
    }

    private static void Fir(Pen pen, float x, float foot, float size)
    {
        pen.Block(x - 6 * size, foot - 40 * size, 12 * size, 44 * size, 0x7A5560, 2);
        for (var i = 0; i < 4; i++)
        {
            // Tiers rise by 40 and narrow by 16 per step: 78, 62, 46 and 30 to each side at size
            // 1. A tier is 88 high, so it overlaps the one above, which is painted later and lies
            // on top.
            var (y, w) = (foot - 24 * size - i * 40 * size, (78 - i * 16) * size);
            pen.Cel($"M{x - w},{y} Q{x - w * 0.3f},{y - 30 * size} {x},{y - 88 * size} Q{x + w * 0.3f},{y - 30 * size} {x + w},{y} "
                + $"Q{x},{y + 16 * size} {x - w},{y} Z", Tone.Of(Light.Rgb(0x4F8FA0)), w * 0.2f, 0);
            // Snow on the tier: a narrower shape that reaches 2 * size above the green tip and
            // leaves the lower edge free.
            pen.Fill(Pen.Svg($"M{x - w * 0.66f},{y - 20 * size} Q{x - w * 0.2f},{y - 40 * size} {x},{y - 90 * size} "
                + $"Q{x + w * 0.2f},{y - 40 * size} {x + w * 0.6f},{y - 22 * size} Q{x + w * 0.2f},{y - 34 * size} {x},{y - 20 * size} "
                    + $"Q{x - w * 0.3f},{y - 34 * size} {x - w * 0.66f},{y - 20 * size} Z"), Palette.White);
        }
    }

    private static void Snowman(Pen pen, float x, float foot)
    {
        var snow = Tone.Of(Palette.White);
        pen.Cel(Pen.Oval(x, foot - 44, 56, 50), snow, 9, 9);
        pen.Cel(Pen.Oval(x, foot - 118, 40, 37), snow, 7, 7);
        // The scarf hides the place where head and body overlap, between 94 and 81 units above the
        // foot, so it must follow both balls.
        pen.Cel($"M{x - 40},{foot - 92} C{x - 10},{foot - 80} {x + 10},{foot - 80} {x + 40},{foot - 92} L{x + 38},{foot - 78} "
            + $"C{x + 10},{foot - 66} {x - 10},{foot - 66} {x - 38},{foot - 78} Z", Tone.Of(Palette.Rose), 0, 4);
        foreach (var dx in (float[])[-13, 13]) pen.Fill(Pen.Oval(x + dx, foot - 124, 4.4f, 5.4f), Palette.Ink);
        pen.Fill(Pen.Polygon(new(x, foot - 116), new(x + 26, foot - 108), new(x, foot - 106)), Light.Rgb(0xFF9A3C));
        pen.Cel($"M{x - 28},{foot - 150} L{x - 20},{foot - 190} H{x + 20} L{x + 28},{foot - 150} Z", Tone.Of(Light.Rgb(0x5F6FB0)), 6, 0);
    }

    public static void Meadow(Pen pen, Hour hour)
    {
        var random = new Random(17);
        pen.Heaven(hour, random, 420, 760, 1.2f);
        pen.Under(hour.Tint, () =>
        {
            pen.Fill(Pen.Svg("M-20,400 C220,310 430,340 640,380 C860,420 1060,310 1300,360 V740 H-20 Z"), Pen.Down(320, 480, Light.Rgb(0xB4E0B0),
                Light.Rgb(0x8FCB98)));
            pen.Fill(Pen.Svg("M-20,460 C300,400 560,470 800,440 C1000,416 1140,440 1300,430 V740 H-20 Z"), Pen.Down(420, 720, Light.Rgb(0xA9DE8F),
                Light.Rgb(0x5FB484)));
            foreach (var (x, foot, size) in ((float, float, float)[])[(1040, 470, 1.7f), (180, 430, 0.8f), (290, 424, 0.6f)]) pen.Tree(random, x,
                foot, size, 0x5FB080, 0xC4E898);
            Windmill(pen, 420, 372);
            uint[] petals = [0xFF8FB4, 0xFFFFFF, 0xFFD95A, 0xC9A6FF, 0xFF9E80];
            for (var i = 0; i < 460; i++)
            {
                // Flowers are painted from far to near. The power of 1.3 crowds them towards y
                // 452, and the squared growth keeps most of them small, from 2.5 up to about 18.
                var depth = i / 460f;
                var (x, y, size) = (random.Between(0, 1280), 452 + MathF.Pow(depth, 1.3f) * 270, 2.5f + depth * depth * 16);
                // Stems are drawn only above size 7, which is reached at i = 244. They come before
                // the flower, so its head covers the upper end.
                if (size > 7) pen.Stroke($"M{x},{y} v{size * 2.4f}", Light.Rgb(0x3F9A70), size * 0.2f);
                pen.Flower(x, y, size, Light.Rgb(petals[random.Next(petals.Length)]), i);
            }
        });
        pen.Shafts(hour, 420, 200, 0.1f);
        // Four large flowers stand at the left and right edges, so the middle of the picture stays
        // open.
        pen.Close(hour, () =>
        {
            foreach (var (x, color) in ((float, uint)[])[(40, 0xFF8FB4), (140, 0xFFFFFF), (1150, 0xFFD95A), (1250, 0xC9A6FF)]) pen.Flower(x, 700,
                52, Light.Rgb(color), x);
        });
    }

    private static void Windmill(Pen pen, float x, float foot)
    {
        pen.Cel($"M{x - 22},{foot} L{x - 14},{foot - 84} H{x + 14} L{x + 22},{foot} Z", Tone.Of(Light.Rgb(0xFFF6EC)), 7, 0);
        pen.Cel($"M{x - 18},{foot - 82} C{x - 14},{foot - 108} {x + 14},{foot - 108} {x + 18},{foot - 82} Z", Tone.Of(Light.Rgb(0xE0708A)), 4, 0);
        // Blades are a quarter turn apart around the hub at foot - 88, the first turned by 22
        // degrees. A blade starts 6 units from the hub and lies to one side of its axis.
        for (var i = 0; i < 4; i++)
            pen.With(SKMatrix.CreateRotationDegrees(22 + i * 90, x, foot - 88), () => pen.Cel(Pen.Rounded(SKRect.Create(x + 2, foot - 156, 15, 62),
                2), Tone.Of(Palette.White), 2, 0));
    }

    /// <summary>Ripe wheat up to the horizon.</summary>
    public static void Wheat(Pen pen, Hour hour)
    {
        var random = new Random(27);
        pen.Heaven(hour, random, 380, 420, 1.3f);
        pen.Under(hour.Tint, () =>
        {
            pen.Fill(Pen.Svg("M-20,372 C300,330 700,360 1300,340 V420 H-20 Z"), Light.Rgb(0x9FC490));
            foreach (var (x, size) in ((float, float)[])[(960, 0.9f), (1040, 0.7f), (120, 0.6f)]) pen.Tree(random, x, 376, size, 0x6FA878, 0xB8D890);
            pen.Ground(376, 720, 0xF6D27A, 0xE0A03C);
            for (var i = 0; i < 900; i++)
            {
                var depth = i / 900f;
                // Squaring the depth packs the stalks together at the horizon and lets them grow
                // in front: at depth 0.5 the foot is at 479 and the height 51.5. The nearest feet
                // lie below the picture, and only the upper parts show.
                var (x, foot, height) = (random.Between(-20, 1300), 384 + depth * depth * 380, 14 + depth * depth * 150);
                // The lean depends on x and height but not on chance, so neighbours bend alike and
                // the field shows waves about 628 units long.
                var lean = height * 0.18f * MathF.Sin(x * 0.01f + 1);
                var color = Light.Rgb(random.Next(3) switch { 0 => 0xFFE79A, 1 => 0xF2C25A, _ => 0xDE9A3C });
                pen.Taper(color, 1 + depth * 4, x, foot, x + lean * 0.3f, foot - height * 0.6f, x + lean, foot - height);
                // The ear swells from nothing at 0.72 of the height and closes at 1.1, past the
                // end of the stalk, following its lean so that the two look joined.
                pen.Fill(new Stem((x + lean * 0.6f, foot - height * 0.72f, 0), (x + lean * 0.9f, foot - height * 0.9f, 1 + depth * 6),
                    (x + lean * 1.3f, foot - height * 1.1f, 0)).Band(), color);
            }
        });
        pen.Shafts(hour, 200, 210, 0.14f);
    }
}
