/*
 * Paints outdoor places through a Pen: a station, a steep street and two markets. A scene starts
 * with the sky, then adds distance, ground and buildings from far to near, since later shapes
 * cover earlier ones. Depth comes from formulas in the loop index, often with a squared term, so
 * that steps and sizes grow towards the viewer. A Random with a fixed seed is passed along in
 * drawing order, so adding, removing or moving a call that draws from it alters what follows.
 * Daylight colours go inside pen.Under with hour.Tint, and lights are added after it.
 */
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>Streets and the station.</summary>
public static class TownPlaces
{
    /// <summary>A platform with a train that waits.</summary>
    public static void Station(Pen pen, Hour hour)
    {
        var random = new Random(44);
        pen.Heaven(hour, random, 430, 420);
        pen.Houses(random, 300, 390, 450, 56, hour.Far, hour.Lit, hour.IsNight ? 0.5f : 0.2f);
        pen.Under(hour.Tint, () =>
        {
            pen.Ground(428, 720, 0x9A8FA6, 0x6F6480);
            for (var i = 0; i < 15; i++)
            {
                // Squaring t pushes the sleepers apart towards the viewer: y runs from 440 to 740,
                // with the first step under 2 units and the last about 41. The thickness grows
                // from 3 to 16.
                var t = i / 14f;
                var y = 440 + t * t * 300;
                pen.Stroke($"M{606 - t * 470},{y} H{650 - t * 250}", Light.Rgb(0x5A4A5E), 3 + t * 13);
            }
            pen.Stroke("M618,436 L190,740 M642,436 L390,740", Light.Rgb(0xD9DCEC), 6);
            // The train stands on the far track.
            pen.Cel("M560,300 L-20,40 V700 L560,436 Z", Tone.Of(Light.Rgb(0xFFFBF6)), 0, 0);
            pen.Fill(Pen.Polygon(new(560, 386), new(-20, 440), new(-20, 520), new(560, 402)), Light.Rgb(0xFF6F98));
            pen.Fill(Pen.Polygon(new(560, 406), new(-20, 536), new(-20, 552), new(560, 411)), Palette.Gold);
            for (var i = 0; i < 6; i++)
            {
                // A window takes 0.11 of its sixth of the train, measured before Along bends it.
                // The first is about 25 units wide and the last, nearest to the viewer, about 88.
                var (a, b) = (Along(i / 6f + 0.02f), Along(i / 6f + 0.13f));
                var glass = Pen.Polygon(new(a, Roof(a, 0.24f)), new(b, Roof(b, 0.24f)), new(b, Roof(b, 0.54f)), new(a, Roof(a, 0.54f)));
                pen.Fill(glass, Pen.Down(glass.Bounds.Top, glass.Bounds.Bottom, Light.Rgb(0x7FB0D8), Light.Rgb(0xCDE8F6)));
                pen.Stroke(glass, Light.Rgb(0xB9C0DC), 4);
            }
            // The platform and its roof.
            pen.Fill(Pen.Polygon(new(672, 436), new(1300, 436), new(1300, 740), new(520, 740)), Pen.Down(436, 720, Light.Rgb(0xD9CFDC),
                Light.Rgb(0xF3E9EA)));
            pen.Fill(Pen.Polygon(new(680, 440), new(694, 440), new(640, 740), new(576, 740)), Palette.Gold);
            // The lines begin on the platform's edge: for each 8 units down they start 4 further
            // left, the same slope as from (672, 436) to (520, 740). The squared index widens the
            // gaps from 24 to 88.
            for (var i = 1; i < 7; i++) pen.Stroke($"M{672 - i * i * 4},{436 + i * i * 8} H1300", Palette.White.Fade(0.6f), 2);
            pen.Fill(Pen.Polygon(new(668, 262), new(905, 262), new(1300, 21), new(1300, -20), new(560, -20)), Pen.Down(0, 250, Light.Rgb(0x8F83B4),
                Light.Rgb(0xB9AED2)));
            // The tops are read off the roof's lower edge, which is level at 262 up to x 905 and
            // then rises; at 1130 it has reached about 125. The feet come lower as x grows: 470,
            // 509 and 581.
            foreach (var (x, top, width) in ((float, float, float)[])[(760, 262, 12), (890, 262, 18), (1130, 125, 28)])
                pen.Cel(Pen.Rounded(new(x, top, x + width, 470 + (x - 760) * 0.3f), 3), Tone.Of(Light.Rgb(0xE6DDF0)), width * 0.3f, 0);
            pen.Cel(Pen.Rounded(new(790, 238, 1010, 292), 6), Tone.Of(Palette.White), 0, 5);
            pen.Fill(Pen.Rounded(new(790, 272, 1010, 284), 0), Light.Rgb(0x3D9CF0));
            pen.Stroke("M850,256 h100", Palette.Ink, 8);
            pen.Cel(Pen.Oval(1066, 220, 36, 36), Tone.Of(Palette.White), 3, 5);
            pen.Stroke("M1066,196 V220 L1084,230", Palette.Ink, 5);
            Vending(pen, 1178, 350);
            pen.Cel(Pen.Rounded(new(840, 496, 1060, 514), 5), Tone.Of(Light.Rgb(0x6FB0E0)), 0, 5);
            pen.Cel(Pen.Rounded(new(840, 446, 1060, 476), 5), Tone.Of(Light.Rgb(0x6FB0E0)), 0, 6);
            pen.Stroke("M864,514 V556 M1036,514 V556", Light.Rgb(0x7A6F98), 8);
        });
        // Outside daytime the same panes are painted again in a warm colour, after the tint scope,
        // so that they look lit. The fractions have to match those of the first loop, or the light
        // would miss the glass.
        if (hour != Hour.Day)
            for (var i = 0; i < 6; i++)
            {
                var (a, b) = (Along(i / 6f + 0.02f), Along(i / 6f + 0.13f));
                pen.Fill(Pen.Polygon(new(a, Roof(a, 0.24f)), new(b, Roof(b, 0.24f)), new(b, Roof(b, 0.54f)), new(a, Roof(a, 0.54f))),
                    Light.Rgb(0xFFE9B0).Fade(0.9f));
            }
        foreach (var (x, y) in ((float, float)[])[(766, 262), (900, 236), (1146, 120)]) pen.Lamp(hour, x, y, 150);
        pen.Glow(1218, 420, 120, Light.Rgb(0xE6F6FF).Fade(hour == Hour.Day ? 0.1f : 0.5f));

        // Turns an even step from 0 to 1 into an x from 540 to -20. The power of 1.5 makes equal
        // steps longer towards the viewer. The input must not be negative, or the result is not a
        // number.
        static float Along(float t) => 540 - 560 * MathF.Pow(t, 1.5f);
        // Gives the y on the train's side at a given x, where down is 0 at its top edge and 1 at
        // its bottom edge. At x 560 these are 300 and 436; at -20 they are about 40 and 700, the
        // corners of the train.
        static float Roof(float x, float down) => 300 - (560 - x) * 0.448f + (136 + (560 - x) * 0.904f) * down;
    }

    private static void Vending(Pen pen, float x, float y)
    {
        pen.Cel(Pen.Rounded(SKRect.Create(x, y, 96, 200), 6), Tone.Of(Light.Rgb(0xE0506A)), 14, 0);
        pen.Block(x + 10, y + 14, 66, 104, 0xEFFAFF, 3);
        uint[] cans = [0x3D9CF0, 0xF5B82E, 0x35C48D, 0xFF7FA6, 0xFFFFFF];
        // Twelve cans in three rows of four. Multiplying the index by 7 before the modulo gives 0,
        // 2, 4, 1, then 3, 0, 2, 4, then 1, 3, 0, 2, so no can has a neighbour of its own colour
        // beside or below it.
        for (var i = 0; i < 12; i++) pen.Cel(Pen.Rounded(SKRect.Create(x + 15 + i % 4 * 15, y + 20 + i / 4 * 33, 10, 22), 3),
            Tone.Of(Light.Rgb(cans[i * 7 % 5])), 2, 0);
        pen.Block(x + 16, y + 150, 54, 24, 0x7A2F48, 3);
    }

    /// <summary>A steep street with a view of the sea.</summary>
    public static void Slope(Pen pen, Hour hour)
    {
        var random = new Random(52);
        pen.Heaven(hour, random, 330, 640);
        pen.Fill(Pen.Rounded(new(0, 322, 1280, 470), 0), Pen.Down(322, 450, [.. hour.Water.Select(Light.Rgb)]));
        // The glints keep to x 480 to 800 at their left ends, in the gap between the houses. Each
        // takes four random values in the order written.
        for (var i = 0; i < 60; i++)
            pen.Stroke($"M{random.Between(480, 800)},{random.Between(328, 440)} h{random.Between(10, 60)}",
                Light.Rgb(hour.Sun).Fade(random.Between(0.3f, 0.8f)), 2.4f);
        // House adds its window rectangles here while the street is painted, and Lights reads them
        // afterwards, so that call has to stay after the Under block.
        var windows = new List<SKRect>();
        pen.Under(hour.Tint, () =>
        {
            pen.Fill(Pen.Svg("M-20,420 C300,400 420,440 560,436 H720 C880,440 1000,400 1300,420 V740 H-20 Z"), Pen.Down(400, 720,
                Light.Rgb(0x8FC08A), Light.Rgb(0x5F9A78)));
            pen.Fill(Pen.Polygon(new(600, 430), new(680, 430), new(980, 740), new(300, 740)), Pen.Down(430, 720, Light.Rgb(0xD9CBD6),
                Light.Rgb(0xB4A2B8)));
            pen.Fill(Pen.Polygon(new(637, 432), new(643, 432), new(656, 740), new(624, 740)), Palette.White.Fade(0.7f));
            uint[] roofs = [0xC9605A, 0x5F7FB0, 0xB8794A, 0x6F9A80];
            for (var i = 0; i < 4; i++)
                foreach (var side in (int[])[-1, 1])
                {
                    // Houses move outwards, down and up in size with i: the offsets from the
                    // middle are 110, 270, 490 and 770, and the sizes 0.55 to 1.81. The far pair
                    // comes first so that nearer ones cover it.
                    var (size, x) = (0.55f + i * 0.42f, 640 + side * (110 + i * 130 + i * i * 30));
                    var foot = 452 + i * 44 + i * i * 12;
                    // Adding 4 keeps the index from going negative: for i = 0 and side = -1 it is
                    // 3. The two houses of a pair end up two colours apart.
                    House(pen, x, foot, size, roofs[(i + side + 4) % 4], windows);
                }
            foreach (var (x, foot, height) in ((float, float, float)[])[(520, 480, 190), (400, 560, 330), (190, 700, 620), (860, 540, 300)])
            {
                // The crossbar sits at 0.92 of the height, and the pole gets thicker as it gets
                // taller.
                pen.Stroke($"M{x},{foot} V{foot - height} M{x - height * 0.1f},{foot - height * 0.92f} H{x + height * 0.1f}", Light.Rgb(0x6A5A78),
                    4 + height * 0.016f);
            }
            // The wires are tied by hand to the crossbars above. The pole at 520 has its bar at
            // 480 - 0.92 * 190 = 305, where two wires start; moving a pole means changing this
            // path too.
            pen.Stroke("M508,306 C470,320 430,270 372,256 M372,256 C320,260 250,150 140,130 M532,306 C640,330 780,300 836,264", Light.Rgb(0x4A3F68),
                2.2f);
        });
        pen.Lights(hour, random, 0.7f, windows);
        pen.Lamp(hour, 860, 246, 120);
        pen.Shafts(hour, 460, 150, 0.1f);
    }

    /// <summary>
    /// Here w is half the width, and foot is the street level; the wall goes on 60 * size below it,
    /// so no gap opens on the slope.
    /// </summary>
    private static void House(Pen pen, float x, float foot, float size, uint roof, List<SKRect> windows)
    {
        var (w, h) = (92 * size, 150 * size);
        pen.Cel(Pen.Rounded(new(x - w, foot - h, x + w, foot + 60 * size), 3), Tone.Of(Light.Rgb(0xFFF3E6)), 12 * size, 0);
        pen.Cel($"M{x - w * 1.16f},{foot - h} L{x - w * 0.6f},{foot - h * 1.55f} H{x + w * 0.6f} L{x + w * 1.16f},{foot - h} Z",
            Tone.Of(Light.Rgb(roof)), 10 * size, 0);
        // Width and height change by the same 0.12 per line, which keeps the ends close to the
        // slanted sides of the roof.
        for (var i = 0; i < 4; i++) pen.Stroke($"M{x - w * (1.1f - i * 0.12f)},{foot - h * (1.06f + i * 0.12f)} H{x + w * (1.1f - i * 0.12f)}",
            Palette.White.Fade(0.25f), 2 * size);
        foreach (var side in (float[])[-0.52f, 0.42f])
        {
            var window = SKRect.Create(x + side * w - 22 * size, foot - h * 0.78f, 48 * size, 50 * size);
            pen.Fill(Pen.Rounded(new(window.Left - 4, window.Top - 4, window.Right + 4, window.Bottom + 4), 2), Palette.White);
            pen.Fill(Pen.Rounded(window, 1), Light.Rgb(0x9FCBE4));
            // Only the pane is recorded, without its white frame, and in picture coordinates,
            // since House draws without a transform.
            windows.Add(window);
        }
        for (var i = 0; i < 5; i++) pen.Fill(Pen.Oval(x - w * 0.8f + i * w * 0.4f, foot + 4 * size, 26 * size, 20 * size),
            Light.Rgb(i % 2 == 0 ? 0x5FA078u : 0x7FBF88u));
    }

    /// <summary>Small shops under their awnings.</summary>
    public static void Market(Pen pen, Hour hour)
    {
        var random = new Random(63);
        pen.Heaven(hour, random, 440, 700);
        pen.Houses(random, 270, 350, 450, 70, hour.Far, hour.Lit, hour.IsNight ? 0.5f : 0.15f);
        pen.Under(hour.Tint, () =>
        {
            pen.Ground(440, 720, 0xD8BFC4, 0xF0DCD0);
            for (var i = 0; i < 9; i++)
                for (var k = -12; k <= 12; k++)
                {
                    var (near, y) = (i / 8f, 446 + i * i * 4.2f);
                    // Odd rows are shifted by half a step, like bricks. From far to near the step
                    // grows from 44 to 174 and the stone from 38 to 150, so a gap remains
                    // throughout.
                    pen.Fill(Pen.Rounded(SKRect.Create(640 + (k + i % 2 * 0.5f) * (44 + near * 130) - 20 - near * 52, y, 38 + near * 112,
                        3 + near * 24), 3), Palette.White.Fade(0.28f));
                }
        });
        uint[] colors = [0xFF5C8A, 0x35B88D, 0x3D9CF0, 0xF5A82E, 0x8F6BE0, 0xFF7A5C];
        for (var i = 0; i < 4; i++)
            foreach (var side in (int[])[-1, 1])
                Shop(pen, hour, 640 + side * (150 + i * 118 + i * i * 42), 480 + i * i * 16 + i * 14, 0.52f + i * 0.3f,
                    colors[(i * 2 + (side + 1) / 2) % 6], i * 2 + side);
        pen.Flags(-10, 60, 1290, 60, 90, 0xFF5C8A, 0xF5B82E, 0x3D9CF0, 0x5FCB9C, 0xFFFFFF);
        pen.Flags(200, 190, 1080, 190, 50, 0x5FCB9C, 0xFFFFFF, 0xFF8FB4, 0xF5B82E);
    }

    private static void Shop(Pen pen, Hour hour, float x, float foot, float size, uint color, int kind) =>
        pen.With(SKMatrix.CreateTranslation(x, foot).PreConcat(SKMatrix.CreateScale(size, size)), () =>
    {
        // The seed depends on the kind alone, so shops of one kind have the same flowers.
        var random = new Random(kind + 9);
        pen.Under(hour.Tint, () =>
        {
            pen.Cel(Pen.Rounded(new(-118, -330, 118, 0), 4), Tone.Of(Light.Rgb(kind % 2 == 0 ? 0xFFF0E0u : 0xF6E3EEu)), 10, 0);
            foreach (var wx in (float[])[-80, 24]) pen.Cel(Pen.Rounded(SKRect.Create(wx, -312, 56, 64), 4), Tone.Of(Light.Rgb(0x9FCBE4)), 0, 5);
        });
        // The lit interior is painted between the two scopes, so neither the tint nor the indoor
        // setting touches it. The goods and the awning then go in front.
        pen.Fill(Pen.Rounded(new(-104, -168, 104, -4), 2), Pen.Down(-168, 0, Light.Rgb(0xFFE9BC), Light.Rgb(0xE8B080)));
        pen.Under(hour.Indoors, () =>
        {
            uint[] goods = [0xF0525A, 0xF5A82E, 0x6FC060, 0xFFE070, 0xC98BE0, 0xFF8FB4];
            for (var row = 0; row < 3; row++)
            {
                // The colour changes after three goods and moves on by two per row. Adding 9 keeps
                // the index positive for the kind -1 that the first shop on the left gets.
                for (var i = 0; i < 9; i++) pen.Cel(Pen.Oval(-88 + i * 22, -112 + row * 42, 10, 11),
                    Tone.Of(Light.Rgb(goods[(kind + row * 2 + i / 3 + 9) % 6])), 2, 3);
                pen.Cel(Pen.Rounded(new(-108, -101 + row * 42, 108, -86 + row * 42), 3), Tone.Of(Light.Rgb(0xC98A5B)), 0, 4);
            }
            for (var i = 0; i < 10; i++)
                pen.Cel($"M{-130 + i * 26},-222 h26 l{(i - 4.5f) * 2},52 a13,13 0 0 1 -26,0 Z", Tone.Of(Light.Rgb(i % 2 == 0 ? color : 0xFFFBF6)),
                    0, 0);
            pen.Cel(Pen.Rounded(new(-96, -262, 96, -226), 6), Tone.Of(Light.Rgb(color)), 0, 5);
            pen.Stroke("M-52,-244 h104", Palette.White, 9);
            for (var i = 0; i < 5; i++) pen.Flowerpot(random, -122 + i * 8, 0);
        });
        if (hour != Hour.Day) pen.Glow(0, -110, 170, Light.Rgb(0xFFD9A0).Fade(0.45f));
    });

    /// <summary>
    /// The bloom is drawn before the pot, which hides its lower part when it hangs low. A call
    /// takes three random values: sideways, height and colour.
    /// </summary>
    private static void Flowerpot(this Pen pen, Random random, float x, float foot)
    {
        pen.Fill(Pen.Oval(x + random.Between(-8, 8), foot - random.Between(26, 60), 12, 11), Light.Rgb(random.Next(3) switch { 0 => 0xFF8FB4, 1 =>
            0xFFFFFF, _ => 0x6FB878 }));
        pen.Cel($"M{x - 14},{foot - 24} h28 l-5,26 h-18 Z", Tone.Of(Light.Rgb(0xC9704A)), 4, 0);
    }

    /// <summary>Stalls under lanterns.</summary>
    public static void NightMarket(Pen pen, Hour hour)
    {
        // By day nobody is there.
        if (hour == Hour.Day) hour = Hour.Night;
        var random = new Random(9);
        pen.Heaven(hour, random, 460, 980, 0.6f);
        pen.Fill(Pen.Svg("M0,360 C260,280 420,330 640,316 C860,300 1040,270 1280,350 V460 H0 Z"), Light.Rgb(hour.Near));
        pen.Ground(440, 720, 0xB87A8E, 0x5B3A6E);
        pen.Boards(440, Palette.Night.Fade(0.12f), 3);
        // Squashes a round glow into a pool of light on the ground. Only y is scaled, around 470,
        // so the centre moves from 700 to 470 + 230 * 0.3 = 539 and the radius of 560 becomes 168
        // upwards and downwards.
        pen.With(SKMatrix.CreateScale(1, 0.3f, 0, 470), () => pen.Glow(640, 700, 560, Light.Rgb(0xFFC48A).Fade(0.6f)));
        uint[] roofs = [0xFF5C8A, 0x3D9CF0, 0xF5B82E, 0x8C6BFF];
        for (var i = 0; i < 4; i++)
            foreach (var side in (int[])[-1, 1])
                Stall(pen, 640 + side * (150 + i * 118 + i * i * 44), 486 + i * i * 16 + i * 10, 0.5f + i * 0.26f, roofs[(i + side + 4) % 4],
                    i + side);
        for (var row = 0; row < 3; row++)
        {
            // Lower cords carry more and smaller lanterns: 9, 13 and 17, at sizes 1.25, 0.93 and
            // 0.61, which makes them seem further away.
            var (y, size) = (96 + row * 74, 1.25f - row * 0.32f);
            var cord = new Stem((-20, y - 30, 1.5f), (640, y + 40 - row * 16, 1.5f), (1300, y - 30, 1.5f));
            pen.Fill(cord.Band(), Palette.Night);
            for (var i = 0; i < 9 + row * 4; i++)
            {
                // Adding a half puts each lantern in the middle of its share of the cord, so none
                // hangs at the very ends.
                var at = cord.Point((i + 0.5f) / (9 + row * 4));
                pen.Lantern(at.X, at.Y + 28 * size, size, i % 2 == 0 ? 0xFF6F6Fu : 0xFFB85Au);
            }
        }
    }

    /// <summary>
    /// The origin is the middle of the stall's foot, scaled before it is moved. The kind runs from
    /// -1 to 4 here and chooses goods and sign, not the roof colour.
    /// </summary>
    private static void Stall(Pen pen, float x, float foot, float size, uint color, int kind) =>
        pen.With(SKMatrix.CreateTranslation(x, foot).PreConcat(SKMatrix.CreateScale(size, size)), () =>
    {
        pen.Glow(0, -90, 210, Light.Rgb(0xFFD98A).Fade(0.55f));
        pen.Fill(Pen.Rounded(new(-96, -190, 96, -50), 4), Pen.Down(-190, -50, Light.Rgb(0xFFF3CC), Light.Rgb(0xF5B870)));
        uint[] goods = [0xE5484D, 0x5FCB7C, 0xFFFFFF, 0xFF9ACB, 0xF5B82E];
        for (var i = 0; i < 8; i++)
        {
            // The string and the goods below it use the same i % 2 * 10, so long and short ones
            // alternate and stay joined.
            pen.Stroke($"M{-74 + i * 21},-186 v{18 + i % 2 * 10}", Light.Rgb(0x8A5A5A), 2);
            pen.Cel(Pen.Oval(-74 + i * 21, -154 + i % 2 * 10, 10, 12), Tone.Of(Light.Rgb(goods[(i + kind + 5) % 5])), 3, 3);
            pen.Cel(Pen.Oval(-74 + i * 21, -68, 10, 10), Tone.Of(Light.Rgb(goods[(i * 2 + kind + 5) % 5])), 3, 3);
        }
        pen.Cel(Pen.Rounded(new(-108, -58, 108, 0), 5), Tone.Of(Light.Rgb(0xC98A5B)), 0, 8);
        // Adding 5 before the modulo maps -1 to 4, so the cast gets a value from 0 to 4; kind 4
        // gives the same sign.
        pen.Fill(Ornament.Sign((Group)((kind + 5) % 5), 0, -28, 20), Palette.Cream);
        pen.Stroke("M-102,-196 V0 M102,-196 V0", Light.Rgb(0x8A5A5A), 8);
        for (var i = 0; i < 8; i++) pen.Cel($"M{-116 + i * 29},-216 h29 v32 a14.5,14.5 0 0 1 -29,0 Z",
            Tone.Of(Light.Rgb(i % 2 == 0 ? color : 0xFFFBF6)), 0, 4);
        // The roof comes last because its lower edge at -214 covers the straight tops of the
        // scallops, which start at -216.
        pen.Cel("M-96,-256 H96 L118,-214 H-118 Z", Tone.Of(Light.Rgb(color)), 0, 6);
    });
}
