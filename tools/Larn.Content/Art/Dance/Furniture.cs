/*
 * Paints the props of a little scene straight onto the pen, chosen by an enum value. Heights are
 * negative above the floor, and each prop is built from back to front, so the order of calls
 * decides what hides what. Smaller things on a prop are drawn around their own origin inside a
 * shifted block. Only the cat and the wheat take the beat and move; the others look the same at
 * any time.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>What stands before or beside a member in a little scene; the floor is at y = 0, she stands at x = 0.</summary>
public enum Furniture { None, Table, Desk, Cat, Easel, Box, Wheat, Telescope }

public static class FurnitureDrawing
{
    /// <summary>
    /// Tones that several parts share. Where a part needs another face colour, a copy with a new
    /// Base keeps the same line and shade.
    /// </summary>
    private static readonly Tone White = Tone.Of(new(0xFFFFFAF7)), Wood = Tone.Of(new(0xFFC98A5B)), Cloth = Tone.Of(new(0xFFFFC4D2)),
        Fur = Tone.Of(new(0xFFF0A85C)), Straw = Tone.Of(new(0xFFF2CB5E)), Night = Tone.Of(new(0xFF4A4080));

    public static void Draw(this Furniture furniture, Pen pen, float beat)
    {
        // None has no case and so draws nothing; a new value stays invisible too until it gets
        // one.
        switch (furniture)
        {
            case Furniture.Table: Table(pen); break;
            case Furniture.Desk: Desk(pen); break;
            case Furniture.Cat: Cat(pen, beat); break;
            case Furniture.Easel: Easel(pen); break;
            case Furniture.Box: Box(pen); break;
            case Furniture.Wheat: Wheat(pen, beat); break;
            case Furniture.Telescope: Telescope(pen); break;
        }
    }

    private static void Table(Pen pen)
    {
        pen.Cel("M-420,-470 H420 L460,-200 H-460 Z", Cloth, 0, 0);
        // Thirteen folds that spread towards the hem. The one at 420 ends near 458, just inside
        // the corner at 460, and the one at 0 hangs straight.
        for (var x = -420; x <= 420; x += 70) pen.Taper(Cloth.Shade, 12, x, -440, x * 1.05f, -330, x * 1.09f, -204);
        // Comes after the folds, so that the table top covers the upper ends of the inner ones.
        pen.Cel(Pen.Oval(0, -470, 430, 42), Cloth with { Base = Cloth.Light }, 0, 0);
        // 36 points, 26 apart, run from -455 to 455 and so span the whole hem.
        pen.Frill(White, 13, Enumerable.Range(0, 36).Select(i => new SKPoint(-455 + i * 26, -200)));
        pen.With(SKMatrix.CreateTranslation(-250, -520), () =>
        {
            // Spout and handle are stroked twice, wide in the line colour and then narrower, which
            // leaves an outline. They go before the pot so that its body hides where they join.
            pen.Stroke("M52,-20 C100,-30 96,-74 112,-86", White.Line, 22);
            pen.Stroke("M52,-20 C100,-30 96,-74 112,-86", White.Base, 15);
            pen.Stroke("M-60,-50 C-110,-60 -108,24 -54,18", White.Line, 15);
            pen.Stroke("M-60,-50 C-110,-60 -108,24 -54,18", White.Base, 9);
            pen.Cel("M-44,-82 C-92,-40 -76,44 0,46 C76,44 92,-40 44,-82 Z", White, 12, 8);
            pen.Cel("M-46,-80 C-30,-104 30,-104 46,-80 C20,-72 -20,-72 -46,-80 Z", Cloth, 0, 4);
            pen.Cel(Pen.Oval(0, -106, 11, 11), Cloth, 2, 3);
            Costumes.Rose.Draw(pen, 0, -14, 18, Cloth);
        });
        pen.With(SKMatrix.CreateTranslation(255, -508), () =>
        {
            pen.Cel(Pen.Oval(0, 16, 104, 18), White, 0, 5);
            pen.Cel("M-58,8 V-44 H58 V8 C30,18 -30,18 -58,8 Z", Tone.Of(new(0xFFFFE9B8)), 8, 0);
            pen.Fill(Pen.Rounded(new(-57, -24, 57, -14), 2), new SKColor(0xFFFF8FA8));
            pen.Frill(White, 15, Enumerable.Range(0, 5).Select(i => new SKPoint(-46 + i * 23, -48)));
            pen.Cel("M0,-46 C-24,-62 -24,-88 0,-86 C24,-88 24,-62 0,-46 Z", Tone.Of(new(0xFFF0525A)), 4, 4);
        });
    }

    private static void Desk(Pen pen)
    {
        pen.Cel("M-440,-480 H440 L480,-420 H-480 Z", Wood with { Base = Wood.Light }, 0, 0);
        pen.Cel(Pen.Rounded(new(-480, -420, 480, -380), 5), Wood, 0, 8);
        pen.Fill(Pen.Rounded(new(-440, -380, 440, 0), 0), Wood.Shade);
        pen.Cel("M-150,-470 L-10,-462 L130,-470 L156,-430 L-8,-424 L-176,-430 Z", White, 0, 3);
        // Lines of writing on both pages. They start further left on the left page as the page
        // widens, and on the right page they shrink from 90 to 50.
        for (var i = 0; i < 3; i++)
            pen.Stroke($"M{-130 - i * 6},{-460 + i * 10} h104 M{16 + i * 2},{-460 + i * 10} h{90 - i * 20}", Palette.Mist.Fade(0.7f), 3);
        // Each book is 27 high, and its ends come from remainders of y, which are zero or negative
        // here: y = -528 gives -3 for both, so the book runs from 231 to 388. Moving a book thus
        // changes its width as well.
        foreach (var (y, color) in ((float, uint)[])[(-500, 0x3D7BFF), (-528, 0xFF8FA8), (-554, 0x17B897)])
            pen.Cel(Pen.Rounded(new(240 + y % 7 * 3, y, 400 + y % 5 * 4, y + 27), 4), Tone.Of(Light.Rgb(color)), 0, 6);
    }

    /// <summary>It sits on a wall beside her and wags its tail.</summary>
    private static void Cat(Pen pen, float beat)
    {
        pen.Cel(Pen.Rounded(new(150, -430, 900, 60), 8), Tone.Of(new(0xFFE3D9E6)), 0, 14);
        // Swings to each side once in four beats. The root of the tail stays at 380 and the other
        // points move by different shares, so it bends instead of sliding.
        var wag = 36 * MathF.Sin(MathF.PI * beat / 2);
        var tail = new Stem((380, -452, 13), (450 + wag * 0.4f, -486, 14), (462 + wag, -570, 12), (440 + wag * 1.4f, -622, 9));
        // Painted before the body, which covers the root.
        pen.Cel(tail.Round(), Fur, 4, 0);
        pen.Cel("M236,-430 C226,-560 268,-606 316,-606 C366,-606 408,-550 404,-430 Z", Fur, 12, 0);
        pen.Fill(Pen.Svg("M262,-432 C262,-520 280,-556 304,-556 C330,-556 340,-510 340,-432 Z"), White.Base);
        // The head turns about its own centre and bobs by 5 once a beat, while the body keeps
        // still.
        pen.With(SKMatrix.CreateTranslation(292, -622 + 5 * MathF.Sin(MathF.Tau * beat)).PreConcat(SKMatrix.CreateRotationDegrees(-8)), () =>
        {
            // The ears come before the face, which hides their lower edges.
            pen.BothSides(() => pen.Cel("M30,-44 L62,-92 L74,-28 Z", Fur, 4, 0));
            pen.Cel("M0,-62 C56,-62 84,-28 80,6 C74,42 34,54 0,54 C-34,54 -74,42 -80,6 C-84,-28 -56,-62 0,-62 Z", Fur, 8, 8);
            pen.BothSides(() =>
            {
                pen.Stroke("M20,-6 C28,-18 42,-18 50,-6", Fur.Line, 6);
                pen.Stroke("M52,18 L88,12 M52,26 L86,30", Fur.Line.Fade(0.7f), 3);
            });
            pen.Fill(Pen.Oval(0, 24, 27, 17), White.Base);
            pen.Fill(Pen.Svg("M-7,10 H7 L0,19 Z"), new SKColor(0xFFF0525A));
            pen.Stroke("M0,18 C-4,30 -14,30 -17,24 M0,18 C4,30 14,30 17,24", Fur.Line, 3);
            foreach (var x in (float[])[-16, 0, 16]) pen.Taper(Fur.Line.Fade(0.7f), 7, x * 0.8f, -60, x, -46, x, -34);
        });
        foreach (var x in (float[])[276, 330]) pen.Cel(Pen.Oval(x, -434, 24, 15), White, 0, 4);
    }

    private static void Easel(Pen pen)
    {
        pen.Stroke("M250,60 L330,-880 M600,60 L470,-880", Wood.Line, 22);
        pen.Stroke("M250,60 L330,-880 M600,60 L470,-880", Wood.Base, 15);
        pen.Cel(Pen.Rounded(new(230, -830, 610, -450), 6), White, 8, 8);
        // The fills reach a few units past the clip, so the picture gets a clean edge on every
        // side.
        pen.Inside(Pen.Rounded(new(246, -814, 594, -466), 2), () =>
        {
            pen.Fill(Pen.Rounded(new(240, -820, 600, -460), 0), Pen.Down(-814, -600, new(0xFF9CC8F7), new(0xFFFFF0E6)));
            pen.Fill(Pen.Svg("M240,-610 C330,-660 440,-600 600,-640 V-460 H240 Z"), new SKColor(0xFF8FD08A));
            pen.Fill(Pen.Oval(520, -680, 62, 56), new SKColor(0xFF5FB484));
            // Scatters 18 blossoms by remainders instead of a random source, so they stay put: i =
            // 6 lands at 262 + 46 and -590 + 2.
            for (var i = 0; i < 18; i++)
                pen.Fill(Pen.Oval(262 + i * 61 % 320, -590 + i * 37 % 110, 9, 8), Light.Rgb(i % 2 == 0 ? 0xFF8FB4u : 0xFFD95Au));
        });
        pen.Cel(Pen.Rounded(new(220, -452, 620, -430), 5), Wood, 0, 5);
    }

    private static void Box(Pen pen)
    {
        pen.Cel(Pen.Rounded(new(-230, -10, 230, 190), 8), Wood with { Base = new(0xFFE8B06A) }, 0, 10);
        pen.Stroke("M-224,60 H224 M-224,124 H224", Wood.Line.Fade(0.6f), 4);
        // The leaf is placed from the fruit's own centre, so a new pair of numbers is enough for
        // another fruit.
        foreach (var (x, y) in ((float, float)[])[(-300, 150), (-352, 166), (-326, 118), (300, 158)])
        {
            pen.Cel(Pen.Oval(x, y, 30, 27), Tone.Of(new(0xFFFF9A2E)), 6, 6);
            pen.Fill(Pen.Svg($"M{x},{y - 24} q16,-18 26,-4 q-14,12 -26,4 Z"), new SKColor(0xFF5FB46A));
        }
    }

    /// <summary>High enough to hide behind.</summary>
    private static void Wheat(Pen pen, float beat)
    {
        // The same seed at each call gives the same stalks in each frame. The random calls must
        // not come to depend on the beat, or the field would flicker.
        var random = new Random(4);
        pen.Fill(Pen.Rounded(new(-1100, -440, 1100, 160), 0), Pen.Down(-440, -200, Straw.Shade.Fade(0), Straw.Shade));
        // Each later row stands 70 lower and in front of the one before; the first is darker, to
        // look further off.
        for (var row = 0; row < 3; row++)
        {
            for (var x = -1000f; x < 1000; x += random.Between(16, 30))
            {
                // The x in the phase makes the sway run through the field as a wave, which repeats
                // every four beats.
                var (top, sway) = (-600 + row * 70 + random.Between(-60, 60), 22 * MathF.Sin(MathF.PI * beat / 2 + x / 260));
                // The foot stays fixed, the middle moves by 0.3 of the sway and the tip by all of
                // it.
                pen.Fill(new Stem((x, 160, 5), (x + sway * 0.3f, top / 2, 4), (x + sway, top, 2.5f)).Band(), row == 0 ? Straw.Shade : Straw.Base);
                // Grains alternate 6 to the left and right of the tip, each 13 higher than the
                // last.
                for (var grain = 0; grain < 4; grain++)
                    pen.Fill(Pen.Oval(x + sway + (grain % 2 * 2 - 1) * 6, top - grain * 13, 7, 13), grain % 2 == 0 ? Straw.Base : Straw.Light);
            }
        }
    }

    private static void Telescope(Pen pen)
    {
        pen.Stroke("M330,-560 L230,60 M330,-560 L350,70 M330,-560 L450,60", Night.Line, 20);
        pen.Stroke("M330,-560 L230,60 M330,-560 L350,70 M330,-560 L450,60", Night.Base, 13);
        // The tube is tilted about a point just above the top of the tripod and painted after the
        // legs, so it covers the joint. The negative angle raises its wide right end.
        pen.With(SKMatrix.CreateTranslation(330, -590).PreConcat(SKMatrix.CreateRotationDegrees(-36)), () =>
        {
            pen.Cel(Pen.Rounded(new(-150, -34, 90, 34), 10), White, 0, 12);
            pen.Cel(Pen.Rounded(new(80, -46, 250, 46), 10), White, 0, 14);
            pen.Cel(Pen.Rounded(new(234, -52, 262, 52), 7), Tone.Of(new(0xFFA45CE0)), 0, 10);
            pen.Cel(Pen.Rounded(new(-196, -22, -146, 22), 6), Night, 0, 6);
        });
    }
}
