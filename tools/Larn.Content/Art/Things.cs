/*
 * Draws one held object with vector shapes. Draw makes a tone from the group's colour and hands
 * it, where it is wanted, to the method for that thing. Coordinates are relative to the origin of
 * the pen's canvas, with negative y upwards, so a caller places the thing by moving the canvas
 * first. Shapes are painted from back to front, and many hide the ends of earlier ones, so the
 * order of the calls is part of the picture.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>What members hold. A thing in one hand stands upright on it; one in both hands lies between them, about 80 wide.</summary>
public static class Things
{
    /// <summary>
    /// Colours that stay the same for every group; what should follow the group takes main from
    /// Draw instead.
    /// </summary>
    private static readonly Tone White = Tone.Of(new(0xFFFFFAF7)), Gold = Tone.Of(new(0xFFF9C64A)), Wood = Tone.Of(new(0xFFC98A5B)),
        Steel = Tone.Of(new(0xFFCFC9E2)), Straw = Tone.Of(new(0xFFE8B670)), Red = Tone.Of(new(0xFFF0525A)), Leaf = Tone.Of(new(0xFF6FC08A)),
            Night = Tone.Of(new(0xFF4A4080));

    public static void Draw(Pen pen, Thing thing, Group group)
    {
        var main = Tone.Of(Palette.Of(group));
        switch (thing)
        {
            case Thing.Basket: Basket(pen, Strawberries); break;
            case Thing.Bread: Basket(pen, Loaves); break;
            case Thing.Cup: Cup(pen, main); break;
            case Thing.Mug: Mug(pen, main); break;
            case Thing.Book: Book(pen, main); break;
            // The string of the bag starts at (-46, 0) in its own drawing; this shift brings that
            // end to (0, -6) and lets the bag hang beside it at x = 46.
            case Thing.Goldfish: pen.With(SKMatrix.CreateTranslation(46, -6), () => Goldfish(pen)); break;
            // The tip starts at -60, where a shaft of length 60 ends, so the two numbers have to
            // change together; the brush does the same with 62.
            case Thing.Pencil: Stick(pen, Gold, 60, () => pen.Cel("M-5,-60 L0,-74 L5,-60 Z", Wood, 1, 0)); break;
            case Thing.Brush: Stick(pen, Wood, 62, () => pen.Cel("M-6,-62 C-9,-78 -4,-86 2,-92 C6,-84 9,-76 6,-62 Z", main, 2, 0)); break;
            case Thing.Soda: Soda(pen); break;
            case Thing.Megaphone: Megaphone(pen, main); break;
            case Thing.Record: Record(pen, main); break;
            case Thing.Lantern: Lantern(pen); break;
            case Thing.Letter: Letter(pen, main); break;
            case Thing.Bouquet: Bouquet(pen, main); break;
            case Thing.GlowStick: GlowStick(pen, main.Base); break;
            case Thing.Wand: Wand(pen, main); break;
            case Thing.Umbrella: Umbrella(pen, main); break;
            case Thing.Fan: Fan(pen, main, group); break;
            case Thing.Trumpet: Trumpet(pen); break;
            case Thing.Candle: Candle(pen); break;
            case Thing.Snowball: Snowball(pen); break;
            // Also catches any thing without a case of its own: a new value is drawn as a
            // microphone and raises no error.
            default: Microphone(pen, main); break;
        }
    }

    private static void Microphone(Pen pen, Tone main)
    {
        pen.Cel("M-6,42 L-8,-32 H8 L6,42 C4,46 -4,46 -6,42 Z", White, 5, 0);
        pen.Cel(Pen.Oval(0, -50, 17, 18), Steel, 5, 5);
        // Three bands at -58, -50 and -42, each sagging by 4 in the middle, so that the head looks
        // round.
        for (var i = -1; i <= 1; i++) pen.Taper(Palette.Mist, 1.6f, -14, -50 + i * 8, 0, -46 + i * 8, 14, -50 + i * 8);
        // The head ends at -32, just where the handle begins; this collar comes after both and
        // covers the joint.
        pen.Cel("M-13,-38 C-5,-34 5,-34 13,-38 L11,-29 C5,-26 -5,-26 -11,-29 Z", main, 3, 2);
        pen.Fill(Pen.Oval(-6, -57, 4.5f, 5.5f), Palette.White.Fade(0.85f));
    }

    /// <summary>
    /// The shaft runs from 40 up to -length. The top is drawn after it and has to begin at -length
    /// itself, as it is not moved there.
    /// </summary>
    private static void Stick(Pen pen, Tone tone, float length, Action top)
    {
        pen.Cel(Pen.Rounded(new(-4.5f, -length, 4.5f, 40), 3), tone, 3, 0);
        top();
    }

    /// <summary>
    /// Handle first, then the contents, then the bowl: it covers everything below about -8, so the
    /// contents seem to lie in it and need no clean lower edge.
    /// </summary>
    private static void Basket(Pen pen, Action<Pen> inside)
    {
        // The same path twice, 9 wide in the line colour and 5 wide in the base colour, leaves an
        // outline of 2 on either side. Both paths have to stay equal.
        pen.Stroke("M-44,-6 C-44,-84 44,-84 44,-6", Wood.Line, 9);
        pen.Stroke("M-44,-6 C-44,-84 44,-84 44,-6", Wood.Base, 5);
        inside(pen);
        var bowl = Pen.Svg("M-52,-8 H52 C50,24 40,42 32,46 H-32 C-40,42 -50,24 -52,-8 Z");
        pen.Cel(bowl, Straw, 8, 6);
        pen.Inside(bowl, () =>
        {
            // Dashes are 9 long with gaps of 9, and odd rows start 9 further right, so their
            // dashes fall under the gaps of the row above. Rows start at -60, beyond the bowl's
            // edge at -52, and rely on Inside to be cut off.
            for (var row = 0; row < 4; row++)
                for (var x = -60 + row % 2 * 9; x < 60; x += 18) pen.Stroke($"M{x},{row * 14} h9", Straw.Line.Fade(0.6f), 3);
        });
        // The rim spans -14 to -2 and so hides the upper edge of the bowl at -8.
        pen.Cel(Pen.Rounded(new(-55, -14, 55, -2), 6), Straw, 0, 4);
    }

    private static void Strawberries(Pen pen)
    {
        // The berry in the middle comes last and lies in front. Turning is done before moving, so
        // each berry tilts about its own centre.
        foreach (var (x, y, turn) in ((float, float, float)[])[(-34, -18, -20), (34, -18, 20), (-12, -26, -6), (14, -26, 12), (0, -14, 0)])
            pen.With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateRotationDegrees(turn)), () =>
            {
                pen.Cel("M0,20 C-16,10 -20,-6 -11,-13 C-4,-16 4,-16 11,-13 C20,-6 16,10 0,20 Z", Red, 4, 4);
                foreach (var (sx, sy) in ((float, float)[])[(-7, -3), (5, -5), (-1, 5), (8, 3)]) pen.Fill(Pen.Oval(sx, sy, 1.5f, 2),
                    new SKColor(0xFFFFE7A0));
                pen.Cel("M-10,-12 L-4,-20 L0,-14 L5,-21 L10,-12 C4,-8 -4,-8 -10,-12 Z", Leaf, 0, 2);
            });
    }

    private static void Loaves(Pen pen)
    {
        // The outer loaves lean away from each other and the middle one overlaps them; their lower
        // ends reach past -8, where the bowl hides them.
        foreach (var (x, turn) in ((float, float)[])[(-30, -28), (28, 26), (0, -4)])
            pen.With(SKMatrix.CreateTranslation(x, -26).PreConcat(SKMatrix.CreateRotationDegrees(turn)), () =>
            {
                pen.Cel(Pen.Rounded(new(-15, -42, 15, 36), 15), Tone.Of(new(0xFFE9A55A)), 5, 3);
                // Gives three cuts, at -26, -10 and 6, each rising by 10 from left to right.
                for (var y = -26; y < 20; y += 16) pen.Taper(new SKColor(0xFFFFE3B4), 6, -9, y + 6, 0, y, 10, y - 4);
            });
    }

    private static void Cup(Pen pen, Tone main)
    {
        Steam(pen, -34);
        pen.Cel(Pen.Oval(0, 26, 46, 9), White, 0, 4);
        // Drawn before the body of the cup, which then covers the place where the handle joins it.
        pen.Stroke("M28,-8 C52,-10 48,18 24,14", White.Line, 9);
        pen.Stroke("M28,-8 C52,-10 48,18 24,14", White.Base, 5);
        pen.Cel("M-32,-18 H32 C32,8 20,24 0,24 C-20,24 -32,8 -32,-18 Z", White, 6, 5);
        // As wide as the brim, which runs from -32 to 32 at the same height; a change to one needs
        // the other.
        pen.Cel(Pen.Oval(0, -18, 32, 7), Tone.Of(new(0xFFD9823F)), 0, 0);
        Costumes.Rose.Draw(pen, -6, 4, 8, main);
    }

    private static void Mug(Pen pen, Tone main)
    {
        Steam(pen, -46);
        pen.Stroke("M26,-12 C50,-14 50,20 26,18", main.Line, 10);
        pen.Stroke("M26,-12 C50,-14 50,20 26,18", main.Base, 6);
        pen.Cel("M-30,-28 H30 L27,32 C14,38 -14,38 -27,32 Z", main, 7, 4);
        pen.Cel(Pen.Oval(0, -28, 30, 7), Tone.Of(new(0xFF8A5340)), 0, 0);
        // Has to follow the surface of the drink, or that would cover it.
        pen.Frill(White, 5, [new(-10, -30), new(0, -33), new(10, -30)]);
        pen.Fill(Pen.Star(0, 4, 13), Palette.White);
    }

    private static void Steam(Pen pen, float y)
    {
        // The given y is the lower end, and each wisp rises 40 from there, bending left and then
        // right. Callers pass whole numbers, which keeps decimal marks, written as the current
        // culture has them, out of the path text.
        foreach (var x in (float[])[-12, 8]) pen.Stroke($"M{x},{y} C{x - 12},{y - 14} {x + 12},{y - 24} {x},{y - 40}", Palette.White.Fade(0.6f), 5);
    }

    private static void Book(Pen pen, Tone main)
    {
        // The cover reaches to 50 on either side and the pages only to 44, so a border of 6 stays
        // in sight.
        pen.Cel("M-50,-30 L0,-22 L50,-30 V34 L0,42 L-50,34 Z", main, 0, 5);
        pen.Cel("M-44,-36 C-28,-40 -10,-38 0,-28 C10,-38 28,-40 44,-36 V26 C28,22 10,24 0,34 C-10,24 -28,22 -44,26 Z", White, 0, 4);
        pen.Stroke("M0,-28 V33", White.Line.Fade(0.7f), 2.2f);
        // Only the lines of the right page are written out, four of them from y = -22 to 8;
        // BothSides repeats them on the left.
        pen.BothSides(() =>
        {
            for (var y = -22; y < 18; y += 10) pen.Stroke($"M10,{y} C20,{y - 5} 30,{y - 5} 37,{y - 3}", Palette.Mist.Fade(0.7f), 2.4f);
        });
    }

    private static void Goldfish(Pen pen)
    {
        pen.Stroke("M-46,0 C-20,-6 -2,4 0,34", Red.Base, 3);
        var bag = Pen.Svg("M-8,34 C-44,56 -42,112 0,114 C42,112 44,56 8,34 Z");
        pen.Stroke(bag, Palette.White, 3.4f);
        pen.Fill(bag, new SKColor(0xFFCFF3FF).Fade(0.45f));
        // The water is drawn wider than the bag, from -50 to 50, and Inside trims it to the bag's
        // shape.
        pen.Inside(bag, () => pen.Fill(Pen.Svg("M-50,64 C-20,58 20,70 50,62 V120 H-50 Z"), new SKColor(0xFF6FCBF0).Fade(0.6f)));
        // A fish is drawn facing left; side -1 mirrors the second one about its own centre before
        // it is moved, so that the two look in opposite directions.
        foreach (var (x, y, side) in ((float, float, int)[])[(-8, 80, 1), (12, 96, -1)])
            pen.With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateScale(side, 1)), () =>
                pen.Cel("M-14,0 C-8,-10 6,-9 10,0 L20,-8 C18,-2 18,2 20,8 L10,1 C6,9 -8,10 -14,0 Z", Red, 2, 2));
        pen.Fill(Pen.Oval(-20, 62, 5, 9), Palette.White.Fade(0.85f));
    }

    private static void Soda(Pen pen)
    {
        var glass = Tone.Of(new(0xFF8FE3E0));
        pen.Cel("M-14,34 V-18 C-14,-28 -7,-32 -7,-46 V-58 H7 V-46 C7,-32 14,-28 14,-18 V34 C8,40 -8,40 -14,34 Z", glass, 4, 0);
        // Overlaps the end of the neck at -58 by 2, so that no gap shows.
        pen.Cel(Pen.Rounded(new(-8, -66, 8, -56), 3), Tone.Of(new(0xFF3D9CF0)), 0, 3);
        pen.Fill(Pen.Oval(0, -36, 4.5f, 4.5f), new SKColor(0xFF3D9CF0).Fade(0.8f));
        pen.Taper(Palette.White.Fade(0.9f), 4, -8, -16, -9, 4, -8, 26);
    }

    /// <summary>
    /// Drawn upright with the mouth at the top, then turned about (0, -10), which brings the mouth
    /// to the left and slightly up. Change the shape in its upright form.
    /// </summary>
    private static void Megaphone(Pen pen, Tone main) => pen.With(SKMatrix.CreateRotationDegrees(-74, 0, -10), () =>
    {
        pen.Cel("M-12,-2 L-38,-84 C-20,-96 20,-96 38,-84 L12,-2 Z", main, 8, 0);
        pen.Cel(Pen.Oval(0, -88, 40, 11), White, 0, 3);
        pen.Cel(Pen.Rounded(new(-13, -8, 13, 8), 5), White, 3, 0);
    });

    private static void Record(Pen pen, Tone main)
    {
        pen.Cel(Pen.Rounded(new(-48, -52, 40, 40), 4), main, 4, 4);
        pen.Fill(Pen.Star(-20, -22, 16), Palette.White.Fade(0.85f));
        // Centred at 22 with radius 44, the disc reaches x = 66 and so sticks out of the sleeve,
        // which ends at 40, by 26.
        pen.Cel(Pen.Oval(22, -6, 44, 44), Night, 5, 5);
        foreach (var r in (float[])[36, 29, 22]) pen.Stroke(Pen.Oval(22, -6, r, r), Palette.Mist.Fade(0.5f), 1.5f);
        pen.Cel(Pen.Oval(22, -6, 14, 14), Gold, 0, 0);
        pen.Fill(Pen.Oval(22, -6, 3, 3), Palette.Night);
    }

    private static void Lantern(Pen pen)
    {
        pen.Cel(Pen.Rounded(new(-4, -30, 4, 30), 3), Wood, 2, 0);
        pen.Stroke("M0,-28 C30,-34 44,-20 44,4", Wood.Line, 3.4f);
        // The light goes behind the shade, so it shows only around it.
        pen.Glow(44, 48, 86, new SKColor(0xCCFFE08A));
        pen.Cel(Pen.Oval(44, 46, 32, 38), Tone.Of(new(0xFFFF9A5C)), 5, 5);
        pen.Fill(Pen.Oval(42, 46, 22, 30), new SKColor(0xFFFFF0B8).Fade(0.85f));
        // Five ribs, 13 apart, that grow shorter away from the middle to follow the shade: for i =
        // 0 one runs from 14 to 74, for i = 2 or -2 from 22 to 66.
        for (var i = -2; i <= 2; i++) pen.Taper(Red.Line.Fade(0.5f), 2, 14 + Math.Abs(i) * 4, 46 + i * 13, 44, 50 + i * 13, 74 - Math.Abs(i) * 4,
            46 + i * 13);
        // The caps cover the top and bottom of the shade, which spans 8 to 84; the upper one also
        // hides the end of the hook at (44, 4).
        foreach (var y in (float[])[4, 80]) pen.Cel(Pen.Rounded(new(28, y, 60, y + 9), 3), Night, 0, 3);
    }

    private static void Letter(Pen pen, Tone main)
    {
        pen.Cel(Pen.Rounded(new(-44, -30, 44, 30), 4), Tone.Of(main.Base.Mix(Palette.White, 0.78f)), 4, 4);
        pen.Stroke("M-42,-28 L0,8 L42,-28", main.Line.Fade(0.7f), 2.6f);
        // The seal keeps the sign of Larn and its red for every group; only the paper and the fold
        // follow main. It covers the point of the fold at (0, 8).
        pen.Cel(Ornament.Sign(Group.Larn, 0, 6, 12), Red, 2, 2);
    }

    private static void Bouquet(Pen pen, Tone main)
    {
        // Later roses overlap earlier ones. The last value is the share of white mixed into the
        // group's colour, so the roses differ though they come from a single tone.
        foreach (var (x, y, r, pale) in ((float, float, float, float)[])[(-38, -44, 17, 0.5f), (38, -44, 17, 0.5f), (-18, -66, 18, 0),
            (20, -66, 18, 0.3f), (0, -44, 21, 0),
            (-46, -20, 14, 0), (46, -20, 14, 0), (-22, -26, 15, 0.7f), (24, -24, 15, 0.7f)])
        {
            // The leaf sits a little to the right and below, and is drawn first, so only what the
            // rose does not cover can be seen.
            pen.Cel(Pen.Oval(x + 6, y + 8, r * 0.9f, r * 0.5f), Leaf, 0, 3);
            Costumes.Rose.Draw(pen, x, y, r, Tone.Of(main.Base.Mix(Palette.White, pale)));
        }
        // Paper comes after the flowers to gather them, and the bow after the paper to tie it.
        pen.Cel("M-52,-14 C-20,6 20,6 52,-14 L14,48 H-14 Z", White, 8, 0);
        Ornament.Bow(pen, 0, 22, 0.6f, main);
    }

    private static void GlowStick(Pen pen, SKColor color)
    {
        pen.Cel(Pen.Rounded(new(-6, -18, 6, 40), 4), White, 3, 0);
        pen.Glow(0, -62, 62, color.Fade(0.75f));
        // Starts at -16, inside the grip that ends at -18, and leaves a coloured edge of 4 on the
        // long sides of the white core.
        pen.Fill(Pen.Rounded(new(-7, -104, 7, -16), 7), color.Mix(Palette.White, 0.35f));
        pen.Fill(Pen.Rounded(new(-3, -98, 3, -22), 3), Palette.White);
    }

    private static void Wand(Pen pen, Tone main)
    {
        pen.Cel(Pen.Rounded(new(-4, -74, 4, 44), 3), Gold, 2, 0);
        pen.Glow(0, -96, 56, Palette.White.Fade(0.8f));
        pen.Cel(Pen.Star(0, -96, 32, 5, 0.52f), Gold, 4, 5);
        // Half the radius with the same points and proportions, so it leaves an even golden
        // border.
        pen.Cel(Pen.Star(0, -96, 16, 5, 0.52f), main, 0, 0);
        Ornament.Bow(pen, 0, -66, 0.45f, main);
    }

    /// <summary>
    /// Turned about the origin, so the shaft still passes through the hand while the canopy leans
    /// to the right.
    /// </summary>
    private static void Umbrella(Pen pen, Tone main) => pen.With(SKMatrix.CreateRotationDegrees(16), () =>
    {
        pen.Cel(Pen.Rounded(new(-3, -250, 3, 46), 3), Steel, 2, 0);
        // The shaft reaches up to -250, well under the canopy; painted afterwards, the canopy
        // hides that end.
        pen.Cel("M-176,-182 C-150,-292 -50,-330 0,-330 C50,-330 150,-292 176,-182 C150,-200 118,-200 88,-182 C60,-202 28,-202 0,-182 "
            + "C-28,-202 -60,-202 -88,-182 C-118,-200 -150,-200 -176,-182 Z", main, 10, 0);
        pen.BothSides(() => pen.Taper(main.Line.Fade(0.6f), 3, 88, -184, 66, -270, 2, -328));
        // The middle rib stays out of BothSides: it would be drawn twice there, and since it is
        // translucent it would come out darker than the others.
        pen.Taper(main.Line.Fade(0.6f), 3, 0, -184, 1, -260, 0, -328);
    });

    private static void Fan(Pen pen, Tone main, Group group)
    {
        pen.Cel(Pen.Rounded(new(-4, -24, 4, 44), 3), Wood, 2, 0);
        pen.Cel("M-14,-22 C-60,-34 -58,-106 0,-108 C58,-106 60,-34 14,-22 Z", White, 6, 5);
        // Takes the group itself and not only its tone, as the sign on the fan differs by group.
        pen.Fill(Ornament.Sign(group, 0, -66, 26), main.Base);
    }

    /// <summary>
    /// Drawn with the bell at the top and then turned about (0, -10), so that it points up to the
    /// left.
    /// </summary>
    private static void Trumpet(Pen pen) => pen.With(SKMatrix.CreateRotationDegrees(-58, 0, -10), () =>
    {
        pen.Cel("M-5,44 V-56 C-8,-78 -20,-92 -38,-100 H38 C20,-92 8,-78 5,-56 V44 Z", Gold, 6, 0);
        pen.Cel(Pen.Oval(0, -100, 39, 9), Tone.Of(new(0xFFE09A2A)), 0, 2);
        pen.Stroke("M6,-36 C34,-40 34,22 6,20", Gold.Line, 9);
        pen.Stroke("M6,-36 C34,-40 34,22 6,20", Gold.Base, 5);
    });

    private static void Candle(Pen pen)
    {
        pen.Glow(0, -52, 90, new SKColor(0xDDFFE9A0));
        pen.Cel(Pen.Oval(0, 26, 40, 10), Gold, 0, 4);
        pen.Cel("M-14,22 V-22 C-6,-28 6,-28 14,-22 V22 C6,28 -6,28 -14,22 Z", White, 5, 0);
        // The outer flame comes first, and the smaller, paler one lies within it; the other way
        // round it would vanish.
        pen.Fill(Pen.Svg("M0,-74 C14,-54 14,-38 0,-30 C-14,-38 -14,-54 0,-74 Z"), new SKColor(0xFFFF9A3C));
        pen.Fill(Pen.Svg("M0,-60 C7,-48 7,-40 0,-34 C-7,-40 -7,-48 0,-60 Z"), new SKColor(0xFFFFF6C4));
    }

    private static void Snowball(Pen pen)
    {
        pen.Cel("M-36,26 H36 L44,46 H-44 Z", Wood, 4, 3);
        var ball = Pen.Oval(0, -14, 46, 46);
        // The gradient runs from -60 to 32, exactly the height of the ball (-14 with radius 46),
        // so both have to change together.
        pen.Fill(ball, Pen.Down(-60, 32, new(0xFF9CCBF6), new(0xFFE9F6FF)));
        pen.Inside(ball, () =>
        {
            pen.Fill(Pen.Svg("M-60,12 C-20,-2 20,-2 60,12 V60 H-60 Z"), Palette.White);
            // Three triangles make a tree. Each higher one is narrower and overlaps the one below:
            // for y = -2 half the width is 17.4 and the tip is at -18, for y = -28 they are 9.6
            // and -44.
            foreach (var y in (float[])[-2, -16, -28]) pen.Fill(Pen.Polygon(new(-18 - y * 0.3f, y + 14), new(18 + y * 0.3f, y + 14), new(0,
                y - 16)), Leaf.Base);
            // The remainders scatter 16 flakes without a random source, so they lie the same in
            // each picture: i = 3 gives 87 % 76 = 11 and 51 % 62 = 51, hence (-27, 1).
            for (var i = 0; i < 16; i++) pen.Fill(Pen.Oval(-38 + i * 29 % 76, -50 + i * 17 % 62, 2.2f, 2.2f), Palette.White);
        });
        pen.Stroke(ball, White.Line, 2.6f);
        pen.Taper(Palette.White.Fade(0.9f), 6, -34, -28, -30, -44, -14, -52);
    }
}
