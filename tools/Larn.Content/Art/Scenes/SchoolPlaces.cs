/*
 * Paints four settings of a school, each a static method that takes a Pen and an Hour and works
 * from back to front. Outdoor scenes start with the sky and wrap solid things in Under with the
 * hour's tint; the rooms build on Interior and use the indoor tint. Windows, lamps and shafts of
 * light are painted between or after those tinted passes, so they keep their own colours. Gate,
 * Library and Rooftop use a generator with a fixed seed, which repeats the picture for the same
 * hour but ties each random detail to the order of the calls before it.
 */
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>The members' school.</summary>
public static class SchoolPlaces
{
    /// <summary>The way to the gate, under cherry trees.</summary>
    public static void Gate(Pen pen, Hour hour)
    {
        var random = new Random(21);
        pen.Heaven(hour, random, 470, 980);
        // Four rows of twelve windows. Columns 6 to 8 are left out, as they would lie on the
        // middle tower between 566 and 714. The rectangles are kept in an array because the lit
        // panes must later fall exactly on the painted ones.
        SKRect[] windows = [.. from row in Enumerable.Range(0, 4) from column in Enumerable.Range(0, 15) where column is < 6 or > 8
            select SKRect.Create(330 + column * 42, 190 + row * 52, 28, 34)];
        pen.Under(hour.Tint, () =>
        {
            pen.Block(310, 160, 660, 290, 0xF6E9EC, 4);
            pen.Block(566, 100, 148, 350, 0xFFF6F4, 4);
            pen.Block(300, 150, 680, 18, 0xC9788F, 4);
            pen.Fill(Pen.Svg("M552,104 L640,54 L728,104 Z"), Light.Rgb(0xC9788F));
            foreach (var window in windows)
            {
                pen.Fill(Pen.Rounded(new(window.Left - 4, window.Top - 4, window.Right + 4, window.Bottom + 5), 2), Palette.White);
                pen.Fill(Pen.Rounded(window, 1), Pen.Down(window.Top, window.Bottom, Light.Rgb(0x7FB4DC), Light.Rgb(0xC4E3F4)));
                pen.Stroke($"M{window.MidX},{window.Top} V{window.Bottom}", Palette.White, 2.4f);
            }
            pen.Cel(Pen.Oval(640, 158, 32, 32), Tone.Of(Palette.White), 2, 4);
            pen.Stroke("M640,138 V158 L655,167", Palette.Ink, 4.4f);
            pen.Block(596, 350, 88, 100, 0x8A5A5C, 4);
            for (var i = 0; i < 2; i++) pen.Block(604 + i * 38, 360, 34, 84, 0xBFE0F0, 2);
            pen.Ground(440, 720, 0xA9D88F, 0x6FB57A);
            pen.Fill(Pen.Polygon(new(588, 446), new(692, 446), new(1090, 740), new(190, 740)), Pen.Down(446, 720, Light.Rgb(0xF9E6D8),
                Light.Rgb(0xDDB8AE)));
            // Squaring the index widens the gaps towards the viewer: the lines lie at 452, 458.4,
            // 477.6 and so on to 682.4.
            for (var i = 0; i < 7; i++)
            {
                var y = 452 + i * i * 6.4f;
                // 1.35 is about the slope of the path's edges, (1090 - 692) / (740 - 446), so a
                // line ends at the edge: at y 554.4 it runs from about 442 to 838. If the path's
                // corners change, this must follow.
                pen.Stroke($"M{588 - (y - 446) * 1.35f},{y} H{692 + (y - 446) * 1.35f}", Palette.White.Fade(0.4f), 1 + i * 0.4f);
            }
            // Listed in pairs from far to near, with the foot lower and the size larger, so near
            // crowns cover the far ones.
            foreach (var (x, foot, size) in ((float, float, float)[])[(470, 470, 0.7f), (812, 470, 0.7f), (350, 510, 1.05f), (930, 510, 1.05f),
                (150, 590, 1.75f), (1130, 590, 1.75f)])
                pen.Tree(random, x, foot, size, 0xF28FB2, 0xFFD3E2);
            foreach (var x in (float[])[268, 952])
            {
                pen.Cel(Pen.Rounded(SKRect.Create(x, 440, 60, 232), 4), Tone.Of(Light.Rgb(0xC98A7E)), 12, 0);
                for (var y = 462; y < 664; y += 22) pen.Stroke($"M{x + 2},{y} h56", Palette.White.Fade(0.35f), 2);
                pen.Cel(Pen.Rounded(SKRect.Create(x - 8, 426, 76, 20), 4), Tone.Of(Light.Rgb(0xFBEFE6)), 6, 5);
            }
            pen.Cel(Pen.Rounded(SKRect.Create(284, 484, 28, 92), 3), Tone.Of(Light.Rgb(0xFFF8EE)), 2, 3);
            for (var i = 0; i < 4; i++) pen.Stroke($"M291,{498 + i * 20} h14 M298,{494 + i * 20} v10", Palette.Ink.Fade(0.7f), 2.6f);
        });
        // Outside Under, so the lit panes are not dimmed by the tint. By day this takes no random
        // numbers, and the petals that follow fall differently than in the evening.
        pen.Lights(hour, random, 0.5f, windows);
        // 298 and 982 are the middles of the gate posts, which are 60 wide from 268 and 952; the
        // lamps sit just above their caps.
        foreach (var x in (float[])[298, 982]) pen.Lamp(hour, x, 414, 90);
        pen.Shafts(hour, 300, 170, 0.16f);
        Petals(pen, hour, random);
    }

    private static void Petals(Pen pen, Hour hour, Random random)
    {
        pen.Under(hour.Tint, () =>
        {
            for (var i = 0; i < 110; i++)
            {
                var (x, y, size) = (random.Between(0, 1280), random.Between(40, 716), random.Between(3, 8));
                // Steps of 47 degrees turn the petals in many directions without using random
                // numbers.
                pen.With(SKMatrix.CreateRotationDegrees(i * 47, x, y), () => pen.Fill(Pen.Oval(x, y, size, size * 0.55f),
                    Light.Rgb(i % 3 == 0 ? 0xFFFFFFu : 0xFFB9D0u).Fade(0.95f)));
            }
        });
        // Large petals alternate between the two upper corners and leave the middle free. Close
        // tints them itself, so this stays outside the Under above.
        pen.Close(hour, () =>
        {
            for (var i = 0; i < 26; i++)
            {
                var (x, y) = (i % 2 == 0 ? random.Between(-30, 250) : random.Between(1030, 1310), random.Between(-30, 130));
                pen.Fill(Pen.Oval(x, y, 34, 26), Light.Rgb(i % 3 == 0 ? 0xFFD9E6u : 0xF9A3C0u));
            }
        });
    }

    public static void Classroom(Pen pen, Hour hour)
    {
        var room = new Interior(pen, hour);
        pen.Under(hour.Indoors, () =>
        {
            room.Shell(0xFBF3E4, 0xF6EAD8, 0xE3B27C, 0xFFFBF2);
            pen.Cel(Pen.Rounded(new(350, 170, 850, 350), 4), Tone.Of(Light.Rgb(0xB9855A)), 0, 6);
            pen.Fill(Pen.Rounded(new(360, 180, 840, 338), 2), Pen.Down(180, 338, Light.Rgb(0x2F7F6A), Light.Rgb(0x236353)));
            pen.Stroke("M400,214 h120 M400,240 h176 M400,266 h96", Palette.White.Fade(0.75f), 4);
            pen.Stroke("M690,300 C700,220 740,210 770,230 C800,250 780,296 740,300 Z M716,262 h8 M752,262 h8 M728,280 q10,8 20,0",
                Light.Rgb(0xFFD9E6).Fade(0.85f), 3.4f);
            pen.Block(560, 346, 60, 8, 0xFFFFFF, 2);
            pen.Cel(Pen.Oval(600, 138, 20, 20), Tone.Of(Palette.White), 2, 3);
            pen.Stroke("M600,126 V138 L609,143", Palette.Ink, 3);
            foreach (var (x, y, color) in ((float, float, uint)[])[(880, 180, 0xFFE3A8), (930, 190, 0xBFE6F4), (980, 178, 0xFFC9D6),
                (890, 246, 0xD9F0C0), (950, 256, 0xFFFFFF)])
                pen.Cel(Pen.Rounded(SKRect.Create(x, y, 42, 54), 2), Tone.Of(Light.Rgb(color)), 2, 3);
            pen.Cel(Pen.Rounded(new(270, 200, 330, 438), 3), Tone.Of(Light.Rgb(0xC99A6C)), 6, 0);
            pen.Block(282, 214, 36, 60, 0xCDE8F4, 2);
        });
        // Comes between the two tinted passes: the windows keep their own light, and the desks
        // painted afterwards can stand in front of them.
        room.SideWindows(3);
        pen.Under(hour.Indoors, () =>
        {
            for (var row = 0; row < 4; row++)
                for (var column = -2; column <= 2; column++)
                {
                    // Rows go from back to front with sizes 0.34, 0.58, 0.82 and 1.06 and feet at
                    // 452, 502, 600 and 746, so the last row is cut off by the stage's edge. The
                    // space between desks grows with the size, which holds the perspective
                    // together.
                    var size = 0.34f + row * 0.24f;
                    Desk(pen, 640 + column * 330 * size, 452 + row * row * 24 + row * 26, size);
                }
        });
        if (!hour.IsNight) return;
        // Three ceiling lights, at night alone and after the tint, so they shine over the darkened
        // room.
        foreach (var x in (float[])[420, 640, 860]) pen.Glow(x, 60, 190, Light.Rgb(0xFFF6DC).Fade(0.5f));
    }

    /// <summary>
    /// Draws in the desk's own units, with the origin on the floor below its middle. The size
    /// applies before the move: with size 0.5, x 640 and foot 500, the corner at 112, -84 lands at
    /// 696, 458. Line widths shrink along with it.
    /// </summary>
    private static void Desk(Pen pen, float x, float foot, float size) =>
        pen.With(SKMatrix.CreateTranslation(x, foot).PreConcat(SKMatrix.CreateScale(size, size)), () =>
    {
        pen.Fill(Pen.Oval(0, 4, 130, 18), Palette.Plum.Fade(0.16f));
        pen.Stroke("M-86,-84 V0 M86,-84 V0 M-60,-90 V-10 M60,-90 V-10", Light.Rgb(0x8F93B8), 8);
        pen.Cel("M-92,-118 H92 L112,-84 H-112 Z", Tone.Of(Light.Rgb(0xF0C48A)), 0, 0);
        pen.Cel(Pen.Rounded(new(-112, -85, 112, -66), 3), Tone.Of(Light.Rgb(0xDCA468)), 0, 4);
    });

    /// <summary>Shelves up to the ceiling and a lamp on the reading table.</summary>
    public static void Library(Pen pen, Hour hour)
    {
        var (room, random) = (new Interior(pen, hour), new Random(12));
        pen.Under(hour.Indoors, () =>
        {
            room.Shell(0xD9B48C, 0xC99A70, 0xA9683F, 0xF3E0C4);
            foreach (var x in (float[])[262, 800]) Shelf(pen, random, SKRect.Create(x, 126, 216, 312));
            // Books along both side walls, five levels of 26. Each fills 0.9 of its place, which
            // leaves a gap to the next, and just one of its two height limits varies, so the other
            // forms a straight row.
            for (var side = -1; side <= 1; side += 2)
                for (var level = 0; level < 5; level++)
                    for (var i = 0; i < 26; i++)
                        pen.Fill(Interior.OnSide(side, i / 26f, (i + 0.9f) / 26f, 0.07f + level * 0.17f + random.NextSingle() * 0.03f,
                            0.21f + level * 0.17f),
                            Light.Rgb(Spines[random.Next(Spines.Length)]));
        });
        room.Window(500, 136, 278, 252, 0xFBEBD2, 3);
        // Falls before the table is painted, so the table and its books stand in front of the
        // light.
        pen.Shafts(hour, 400, 90, 0.26f);
        pen.Under(hour.Indoors, () =>
        {
            pen.Cel("M340,560 H940 L1050,650 H230 Z", Tone.Of(Light.Rgb(0xB8794A)), 0, 0);
            pen.Cel(Pen.Rounded(new(230, 648, 1050, 676), 4), Tone.Of(Light.Rgb(0x8F5638)), 0, 6);
            foreach (var (x, y, color) in ((float, float, uint)[])[(400, 588, 0xD0506A), (406, 574, 0x3F7FB0), (398, 560, 0xE8B04A),
                (820, 600, 0x5F9A70)])
                pen.Cel(Pen.Rounded(SKRect.Create(x, y, 104, 15), 3), Tone.Of(Light.Rgb(color)), 4, 3);
            pen.Cel("M560,626 C590,612 620,614 640,624 C660,614 690,612 720,626 L712,600 C690,590 660,592 640,602 C620,592 590,590 568,600 Z",
                Tone.Of(Palette.Cream), 0, 4);
            pen.Stroke("M884,604 V520", Light.Rgb(0xC9963C), 7);
            pen.Cel("M846,528 C850,492 918,492 922,528 Z", Tone.Of(Light.Rgb(0x3F9A7A)), 6, 0);
        });
        // The reading lamp glows by day too, though weaker, so it does not use Lamp, which draws
        // nothing then.
        pen.Glow(884, 540, 170, Light.Rgb(0xFFE6A0).Fade(hour == Hour.Day ? 0.4f : 0.8f));
    }

    /// <summary>
    /// Shared by the side walls and the shelves. Colours are picked by the array's length, so it
    /// may grow or shrink but must not become empty.
    /// </summary>
    private static readonly uint[] Spines = [0xB8485A, 0x3F6F9A, 0xD9A04A, 0x5F8F6A, 0x8A5FA0, 0xE8D3B0, 0x7A4A3C, 0x4F8F9A];

    private static void Shelf(Pen pen, Random random, SKRect area)
    {
        pen.Cel(Pen.Rounded(area, 3), Tone.Of(Light.Rgb(0x8A5638)), 5, 0);
        // Five rows, 61 apart, whatever the area's height: the last recess ends 304 below the top,
        // so an area must be at least that high. The 312 passed by Library fits.
        for (var row = 0; row < 5; row++)
        {
            var foot = area.Top + 58 + row * 61;
            pen.Block(area.Left + 8, foot - 50, area.Width - 16, 52, 0x5A3428, 1);
            // Stops 22 before the right edge because the next book may be 15 wide; even then it
            // ends within the frame.
            for (var x = area.Left + 11; x < area.Right - 22;)
            {
                var (width, height) = (random.Between(7, 15), random.Between(34, 47));
                pen.Block(x, foot - height, width, height, Spines[random.Next(Spines.Length)], 1);
                pen.Stroke($"M{x + 1},{foot - height + 9} h{width - 2}", Light.Rgb(0xFFE6B0).Fade(0.7f), 1.6f);
                x += width + 1;
            }
        }
    }

    /// <summary>The roof, high above the town.</summary>
    public static void Rooftop(Pen pen, Hour hour)
    {
        var random = new Random(31);
        // A cloud factor of 1.2 gives nine clouds, as the loop runs while the index is below 8.4.
        pen.Heaven(hour, random, 520, 780, 1.2f);
        // The far row goes first and the near one covers its lower part. More windows glow at
        // night, which has no effect on how many random numbers the houses take.
        pen.Houses(random, 400, 470, 540, 52, hour.Far, hour.Lit, hour.IsNight ? 0.5f : 0.15f);
        pen.Houses(random, 440, 510, 560, 74, hour.Near, hour.Lit, hour.IsNight ? 0.5f : 0.2f);
        pen.Under(hour.Tint, () =>
        {
            pen.Ground(540, 720, 0xDCC8C4, 0xF0DDD0);
            for (var i = -10; i <= 10; i++) pen.Stroke($"M{640 + i * 110},540 L{640 + i * 260},720", Palette.White.Fade(0.5f), 2.4f);
            foreach (var y in (float[])[562, 596, 650]) pen.Stroke($"M0,{y} H1280", Palette.White.Fade(0.5f), 2.4f);
            for (var x = 6; x < 1280; x += 26) pen.Stroke($"M{x},382 V548", Light.Rgb(0xF6F1F6), 4);
            // 208 is eight times the 26 between bars, so each post is centred on a bar. The rails
            // that follow cover the bars' upper and lower ends.
            for (var x = 6; x < 1280; x += 208) pen.Cel(Pen.Rounded(SKRect.Create(x - 6, 362, 12, 190), 3), Tone.Of(Light.Rgb(0xE3D8E6)), 4, 0);
            pen.Cel(Pen.Rounded(new(-20, 368, 1300, 384), 7), Tone.Of(Light.Rgb(0xFFFBF8)), 0, 5);
            pen.Cel(Pen.Rounded(new(-20, 544, 1300, 566), 3), Tone.Of(Light.Rgb(0xD9C8CC)), 0, 6);
            // The stairs' house with its door, and the water tank.
            pen.Cel(Pen.Rounded(new(1000, 200, 1300, 580), 4), Tone.Of(Light.Rgb(0xF6E6DC)), 0, 0);
            // A darker strip along the left edge makes the wall look solid; the roof and door are
            // painted after it.
            pen.Fill(Pen.Rounded(new(1000, 200, 1030, 580), 4), Light.Rgb(0xD8C0C0));
            pen.Cel(Pen.Rounded(new(980, 184, 1300, 210), 4), Tone.Of(Light.Rgb(0xC9889A)), 0, 6);
            pen.Cel(Pen.Rounded(new(1090, 340, 1206, 580), 4), Tone.Of(Light.Rgb(0x6F9FC8)), 8, 0);
            pen.Block(1112, 364, 72, 70, 0xCFE9F6, 3);
            pen.Cel(Pen.Oval(1188, 470, 7, 7), Tone.Of(Palette.Gold), 1, 2);
            // The legs reach up to 300, behind the tank's lower edge, so the tank painted next
            // hides their tops.
            pen.Stroke("M60,552 V300 M190,552 V300 M60,420 L190,330", Light.Rgb(0x9A8FB0), 8);
            pen.Cel("M30,308 V190 C30,164 220,164 220,190 V308 C220,330 30,330 30,308 Z", Tone.Of(Light.Rgb(0xB9C4E0)), 26, 0);
            for (var y = 214; y < 310; y += 32) pen.Stroke($"M30,{y} C60,{y + 14} 190,{y + 14} 220,{y}", Palette.White.Fade(0.6f), 3);
            pen.Cel(Pen.Rounded(new(330, 590, 560, 606), 4), Tone.Of(Light.Rgb(0xD08F5F)), 0, 5);
            pen.Stroke("M356,606 V650 M534,606 V650", Light.Rgb(0x7A5A6A), 8);
        });
        // Hangs over the middle of the door, (1090 + 1206) / 2 = 1148, and 40 above its top. It
        // stays outside the tint to keep its brightness.
        pen.Lamp(hour, 1148, 300, 130);
        pen.Shafts(hour, 500, 190, 0.12f);
    }
}
