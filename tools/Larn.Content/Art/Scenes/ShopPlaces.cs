/*
 * Paints three shop interiors through a Pen, with the Hour deciding how the room is lit. A public
 * method makes an Interior, paints its shell first, then adds windows, furniture and goods, and
 * ends with the pendants. Later shapes cover earlier ones, so the order of calls is the depth of
 * the room. Furniture is drawn inside pen.Under with hour.Indoors, while windows and pendants are
 * called outside that scope. The private helpers draw single props from a foot point or corner and
 * keep no state between calls.
 */
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>Warm rooms to meet in.</summary>
public static class ShopPlaces
{
    /// <summary>
    /// The shell has to come first because it would cover whatever was painted before it. From
    /// there the scene runs back to front: shelves, counter, tables, plants.
    /// </summary>
    public static void Cafe(Pen pen, Hour hour)
    {
        var room = new Interior(pen, hour);
        pen.Under(hour.Indoors, () => room.Shell(0xF6DFC4, 0xE9C4A0, 0xB9794E, 0xFFF6E9));
        room.Window(300, 140, 330, 236, 0x8A5A44, 3);
        room.SideWindows(2, 0.2f, 0.64f);
        pen.Under(hour.Indoors, () =>
        {
            // A width of 300 makes Shelf call back with i from 0 to 9. It hands over only the
            // index, so the lambda works out x itself and passes the board's y as the foot of the
            // jar.
            Shelf(pen, 690, 176, 300, i => Jar(pen, 704 + i * 30, 176, i));
            Shelf(pen, 690, 252, 300, i => Cup(pen, 708 + i * 30, 252, i));
            pen.Cel(Pen.Rounded(new(660, 336, 1030, 450), 5), Tone.Of(Light.Rgb(0x9A5F40)), 0, 0);
            for (var x = 676; x < 1020; x += 34) pen.Stroke($"M{x},352 V444", Light.Rgb(0x7A4632), 3);
            // The counter top is painted after the front and its grooves, hiding their upper ends,
            // and before the things that stand on it, whose bases lie at its top edge, y 322.
            pen.Cel(Pen.Rounded(new(646, 322, 1044, 342), 5), Tone.Of(Light.Rgb(0xFFF3E4)), 0, 6);
            pen.Cel("M900,322 v-44 h74 v44 Z", Tone.Of(Light.Rgb(0xC9CFE0)), 8, 0);
            pen.Cel("M706,322 C706,286 784,286 784,322 Z", Tone.Of(Light.Rgb(0xDDF3FA)), 0, 0);
            Costumes.Rose.Draw(pen, 745, 312, 10, Tone.Of(Light.Rgb(0xFF8FB4)));
            // The smaller, higher table is listed first so that the nearer one would cover it if
            // they were moved together.
            foreach (var (x, y, size) in ((float, float, float)[])[(330, 520, 0.8f), (980, 560, 1.05f)]) Table(pen, x, y, size);
            Plant(pen, 262, 452, 1);
            Plant(pen, 1210, 640, 2.1f);
        });
        room.Pendants(0xFF8F6A, 470, 740, 930);
    }

    public static void Bakery(Pen pen, Hour hour)
    {
        var room = new Interior(pen, hour);
        pen.Under(hour.Indoors, () => room.Shell(0xFFEFD6, 0xF6D9B4, 0xD8A070, 0xFFFBF0));
        room.Window(300, 150, 200, 200, 0xC98A5B);
        pen.Under(hour.Indoors, () =>
        {
            for (var row = 0; row < 3; row++)
            {
                var y = 216 + row * 76;
                // A width of 440 gives 440 / 30 = 14.67, so Shelf calls back 15 times, with i from
                // 0 to 14. Loaves stand 31 apart, which would put the last at 994, past the
                // board's end at 980, so the guard drops it. The kind changes after five loaves by
                // integer division: the bottom row gets kinds 2, 3 and 4, and Loaf wraps 4 round
                // to 0.
                Shelf(pen, 540, y, 440, i => { if (i < 14) Loaf(pen, 560 + i * 31, y, row + i / 5); });
            }
            for (var side = -1; side <= 1; side += 2)
                for (var row = 0; row < 3; row++)
                {
                    // The board starts at 0.36 down the side wall and the buns below use 0.30 to
                    // 0.36, so they sit on its upper edge. Both add the same 0.17 per row and must
                    // change together.
                    pen.Cel(Interior.OnSide(side, 0.05f, 0.92f, 0.36f + row * 0.17f, 0.385f + row * 0.17f), Tone.Of(Light.Rgb(0xC98A5B)), 0, 4);
                    for (var i = 0; i < 9; i++)
                    {
                        // Only the bounds of this patch of wall are used: they give the bun its
                        // centre, and their height gives both radii, so a bun grows or shrinks
                        // with the patch that OnSide returns.
                        var spot = Interior.OnSide(side, 0.08f + i * 0.09f, 0.13f + i * 0.09f, 0.3f + row * 0.17f, 0.36f + row * 0.17f).Bounds;
                        pen.Cel(Pen.Oval(spot.MidX, spot.MidY + 6, spot.Height * 0.6f, spot.Height * 0.42f),
                            Tone.Of(Light.Rgb(i % 3 == 0 ? 0xE09A4Au : 0xF0B868u)), 4, 5);
                    }
                }
            pen.Cel(Pen.Rounded(new(200, 520, 1080, 660), 10), Tone.Of(Light.Rgb(0xF6E3CC)), 0, 12);
            pen.Fill(Pen.Rounded(new(224, 540, 1056, 620), 6), Light.Rgb(0xFFF9EA));
            // At size 1.5 the tallest loaf is 44 * 1.5 = 66 high, so it reaches from 616 up to 550
            // and stays below the top of the glass at 540.
            for (var i = 0; i < 15; i++) Loaf(pen, 260 + i * 55, 616, i % 4, 1.5f);
            // The pale streaks go on after the loaves so that these look as if they lie behind
            // glass.
            pen.Fill(Pen.Svg("M340,540 h90 L380,620 h-90 Z M460,540 h24 L434,620 h-24 Z M800,540 h90 L840,620 h-90 Z"), Palette.White.Fade(0.35f));
            pen.Cel(Pen.Rounded(new(186, 504, 1094, 528), 8), Tone.Of(Light.Rgb(0xC98A5B)), 0, 7);
        });
        room.Pendants(0xFFD06A, 420, 640, 860);
    }

    public static void Records(Pen pen, Hour hour)
    {
        // The fixed seed gives the same covers on each visit. The values are taken in drawing
        // order, so one more call to random changes the covers drawn after it.
        var (room, random) = (new Interior(pen, hour), new Random(70));
        uint[] covers = [0xE0506A, 0xF5A82E, 0x3F8FB0, 0x8F5FC0, 0x3FAF8A, 0xFFE3B0, 0x2F3566];
        pen.Under(hour.Indoors, () =>
        {
            room.Shell(0xC98A5A, 0xA9683F, 0x7A4632, 0xE9C9A0);
            for (var row = 0; row < 3; row++)
                for (var i = 0; i < 9; i++) Cover(pen, 276 + i * 84, 130 + row * 86, 70, covers[random.Next(covers.Length)], random.Next(4));
            for (var side = -1; side <= 1; side += 2)
                for (var row = 0; row < 3; row++)
                    for (var i = 0; i < 6; i++)
                        pen.Cel(Interior.OnSide(side, i / 6f + 0.02f, i / 6f + 0.14f, 0.1f + row * 0.2f, 0.27f + row * 0.2f),
                            Tone.Of(Light.Rgb(covers[random.Next(covers.Length)])), 0, 4);
            foreach (var (x, y, width) in ((float, float, float)[])[(300, 500, 300), (680, 500, 300), (120, 640, 440), (720, 640, 440)])
            {
                // The sleeves are spread over the width less 60, so the last one stays inside the
                // crate: for a width of 300 it ends near x + 287. Their tops step through three
                // heights.
                for (var i = 0; i < 22; i++)
                    pen.Cel(Pen.Rounded(SKRect.Create(x + 8 + i * (width - 60) / 22, y - 62 + i % 3 * 5, 50, 70), 2),
                        Tone.Of(Light.Rgb(covers[random.Next(covers.Length)])), 2, 0);
                // The crate front comes after the sleeves and hides their lower ends, which makes
                // them stand inside it.
                pen.Cel(Pen.Rounded(SKRect.Create(x, y - 20, width, 74), 5), Tone.Of(Light.Rgb(0xC9905F)), 0, 8);
            }
        });
        room.Pendants(0x3FAF8A, 400, 640, 880);
        pen.Shafts(hour, 200, 140, 0.2f);
    }

    /// <summary>
    /// Lays one of four pale designs over a coloured square. Kinds 0 to 2 scale with the size, but
    /// the lines of the last design are a fixed 14 apart, from y + 14 to y + 56, which fits the 70
    /// that Records passes.
    /// </summary>
    private static void Cover(Pen pen, float x, float y, float size, uint color, int kind)
    {
        var area = SKRect.Create(x, y, size, size);
        pen.Cel(Pen.Rounded(area, 2), Tone.Of(Light.Rgb(color)), 3, 4);
        var ink = Palette.White.Fade(0.8f);
        switch (kind)
        {
            case 0: pen.Fill(Pen.Star(area.MidX, area.MidY, size * 0.3f), ink); break;
            case 1: pen.Fill(Pen.Oval(area.MidX, area.MidY, size * 0.26f, size * 0.26f), ink); break;
            case 2: pen.Fill(Pen.Svg($"M{x},{y + size} L{x + size},{y + size * 0.3f} V{y + size} Z"), ink); break;
            default:
                for (var i = 0; i < 4; i++) pen.Stroke($"M{x + 8},{y + 14 + i * 14} h{size - 16}", ink, 4);
                break;
        }
    }

    /// <summary>A board with things on it, 30 units apart.</summary>
    private static void Shelf(Pen pen, float x, float y, float width, Action<int> thing)
    {
        pen.Cel(Pen.Rounded(new(x, y, x + width, y + 9), 3), Tone.Of(Light.Rgb(0x9A5F40)), 0, 4);
        // The comparison is made in floats, so a width that is not a multiple of 30 gets one extra
        // call for the part left over. Things are drawn after the board and in order from the
        // left.
        for (var i = 0; i < width / 30; i++) thing(i);
    }

    /// <summary>
    /// The index picks the colour modulo 4 and must not be negative, or the array lookup fails. The
    /// lid is drawn last because it overlaps the top 2 units of the jar.
    /// </summary>
    private static void Jar(Pen pen, float x, float foot, int i)
    {
        uint[] colors = [0xD98A5A, 0x8FC08A, 0xF5C84A, 0xE07F9A];
        pen.Cel(Pen.Rounded(new(x - 9, foot - 34, x + 9, foot), 4), Tone.Of(Light.Rgb(colors[i % 4])), 4, 0);
        pen.Fill(Pen.Rounded(new(x - 7, foot - 22, x + 7, foot - 9), 1), Palette.Cream);
        pen.Fill(Pen.Rounded(new(x - 10, foot - 40, x + 10, foot - 32), 2), Light.Rgb(0x8A5A44));
    }

    /// <summary>
    /// The handle is a full ring drawn first; the cup then covers its inner part, so only the outer
    /// curve shows.
    /// </summary>
    private static void Cup(Pen pen, float x, float foot, int i)
    {
        pen.Stroke(Pen.Oval(x + 10, foot - 11, 5, 5), Light.Rgb(0xD8C4C0), 2.6f);
        pen.Cel($"M{x - 10},{foot - 20} h20 l-3,20 h-14 Z", Tone.Of(Light.Rgb(i % 3 == 1 ? 0xFFB8CCu : 0xFFFBF6u)), 3, 0);
    }

    /// <summary>
    /// The foot is the bottom of the loaf, and the measures are multiplied by size around it, so a
    /// loaf of any size still stands on its shelf.
    /// </summary>
    private static void Loaf(Pen pen, float x, float foot, int kind, float size = 1)
    {
        // Even kinds share the darker crust and odd kinds the lighter one. The u suffixes are
        // needed: without them the choice between two literals is an int, which does not convert
        // to uint by itself.
        var crust = Tone.Of(Light.Rgb(kind % 2 == 0 ? 0xE8A050u : 0xF2BE70u));
        switch (kind % 4)
        {
            case 0:
                pen.Cel(Pen.Oval(x, foot - 11 * size, 14 * size, 11 * size), crust, 3, 4);
                pen.Fill(Pen.Oval(x - 3 * size, foot - 15 * size, 5 * size, 3 * size), Light.Rgb(0xFFE9C0));
                break;
            case 1:
                pen.Cel(Pen.Rounded(new(x - 7 * size, foot - 44 * size, x + 7 * size, foot), 7 * size), crust, 3, 0);
                for (var i = 0; i < 3; i++) pen.Stroke($"M{x - 4 * size},{foot - (12 + i * 11) * size} l{8 * size},{-4 * size}",
                    Light.Rgb(0xFFE9C0), 2.4f * size);
                break;
            case 2: pen.Cel($"M{x - 15 * size},{foot} C{x - 15 * size},{foot - 22 * size} {x + 15 * size},{foot - 22 * size} "
                + $"{x + 15 * size},{foot} C{x + 6 * size},{foot - 9 * size} {x - 6 * size},{foot - 9 * size} {x - 15 * size},{foot} Z", crust, 3,
                    3); break;
            default:
                pen.Cel(Pen.Rounded(new(x - 13 * size, foot - 24 * size, x + 13 * size, foot), 6 * size), crust, 4, 3);
                pen.Cel(Pen.Oval(x, foot - 24 * size, 8 * size, 5 * size), Tone.Of(Light.Rgb(0xE0506A)), 1, 2);
                break;
        }
    }

    /// <summary>
    /// The scale is applied before the translation, so the numbers below are measured from the
    /// table's own origin, which lands on (x, y). With size 0.8 at (330, 520), the local point (0,
    /// 92) lands at y 520 + 73.6 = 593.6.
    /// </summary>
    private static void Table(Pen pen, float x, float y, float size) =>
        pen.With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateScale(size, size)), () =>
    {
        foreach (var side in (int[])[-1, 1])
        {
            pen.Cel(Pen.Rounded(new(side * 168 - 34, -96, side * 168 + 34, -20), 16), Tone.Of(Light.Rgb(0xE07F6A)), 8, 0);
            pen.Cel(Pen.Rounded(new(side * 158 - 42, -10, side * 158 + 42, 12), 8), Tone.Of(Light.Rgb(0xE07F6A)), 0, 6);
            pen.Stroke($"M{side * 158 - 30},12 v70 M{side * 158 + 30},12 v70", Light.Rgb(0x6F4636), 7);
        }
        pen.Stroke("M0,0 V92 M-44,96 H44", Light.Rgb(0x6F4636), 11);
        pen.Cel(Pen.Oval(0, -6, 122, 26), Tone.Of(Light.Rgb(0xFFF6EA)), 0, 8);
        pen.Cel(Pen.Oval(-38, -14, 26, 7), Tone.Of(Palette.White), 0, 3);
        pen.Cel("M-54,-34 h32 c0,14 -6,20 -16,20 c-10,0 -16,-6 -16,-20 Z", Tone.Of(Light.Rgb(0xFFB8CC)), 4, 0);
        pen.Cel("M20,-14 L62,-20 L58,-40 L22,-34 Z", Tone.Of(Light.Rgb(0xFFE9B8)), 0, 5);
        pen.Cel(Pen.Oval(40, -40, 8, 8), Tone.Of(Light.Rgb(0xE5484D)), 2, 2);
    });

    private static void Plant(Pen pen, float x, float foot, float size)
    {
        for (var i = 0; i < 11; i++)
        {
            // The angles run from -1.35 to 1.35 radians, with leaf 5 upright. The tip uses 1.3
            // times the angle, so leaves bend outwards; for the outermost this is 1.755, past a
            // right angle, and the tip hangs about 20 units (times size) below where the leaf
            // starts.
            var angle = (i - 5) * 0.27f;
            var leaf = new Stem((x, foot - 40 * size, 2), (x + MathF.Sin(angle) * 42 * size, foot - (40 + MathF.Cos(angle) * 62) * size, 11 * size),
                (x + MathF.Sin(angle * 1.3f) * 92 * size, foot - (40 + MathF.Cos(angle * 1.3f) * 112) * size, 0));
            pen.Cel(leaf.Band(), Tone.Of(Light.Rgb(i % 2 == 0 ? 0x4F9A70u : 0x7FBF86u)), 3, 0);
        }
        // The pot is drawn last: its rim is at foot - 44 * size, above the start of the leaves at
        // foot - 40 * size, so it hides where they meet.
        pen.Cel($"M{x - 28 * size},{foot - 44 * size} h{56 * size} l{-9 * size},{48 * size} h{-38 * size} Z", Tone.Of(Palette.Cream), 9 * size, 0);
    }
}
