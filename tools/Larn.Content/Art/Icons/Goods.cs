/*
 * Draws small things from vector shapes around the origin, on the pen that the caller gives.
 * Shapes are painted from back to front, so a later one covers the joints and ends of those before
 * it. The caller sets place and size: Sticker.Cut puts the origin in the middle of its square and
 * runs the same drawing more than once, so a method has to paint the same thing at each call.
 * Named makes many of them available by name, and a few helpers hold the forms that several of
 * them share.
 */
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Icons;

/// <summary>Items, materials and goods, by what they show.</summary>
public static class Goods
{
    /// <summary>
    /// Here White is a tone with shades of its own, not the plain Palette.White that many signs and
    /// highlights use. The fields are shared, so changing one recolours each thing that uses it.
    /// </summary>
    private static readonly Tone White = Tone.Of(new(0xFFFFFBF6)), Gold = Tone.Of(new(0xFFFFC83D)), Paper = Tone.Of(new(0xFFFFF1D0)),
        Wood = Tone.Of(new(0xFFC98A5B)),
        Rose = Tone.Of(Palette.Rose), Steel = Tone.Of(new(0xFFCFC9E2)), Leaf = Tone.Of(new(0xFF5FCB7C)), Violet = Tone.Of(new(0xFF7C5BD6));

    private static Tone Of(Attribute attribute) => Tone.Of(Palette.Of(attribute));

    /// <summary>
    /// The point is the top left corner, not the middle: a box centred on the origin starts at
    /// minus half its size, as -30, -24 does for 60 by 48.
    /// </summary>
    private static SKPath Box(float x, float y, float width, float height, float radius) => Pen.Rounded(SKRect.Create(x, y, width, height), radius);

    /// <summary>
    /// Turns about the origin, clockwise for positive degrees since y grows downwards. What has to
    /// stay upright is drawn outside the delegate.
    /// </summary>
    private static void Turned(Pen pen, float degrees, Action draw) => pen.With(SKMatrix.CreateRotationDegrees(degrees), draw);

    private static void Shine(Pen pen, float x, float y, float size = 7) => pen.Sparkle(x, y, size, Palette.White.Fade(0.95f));

    // What restores and teaches

    public static void Caramel(Pen pen) => Turned(pen, -14, () =>
    {
        // The path is the right end only, and pen.Side places it for both sides. The ends start at
        // 24, inside the body's edge at 30, so the body painted next covers the seam.
        foreach (var side in (int[])[-1, 1]) pen.Side(side, () => pen.Cel("M24,-6 L50,-24 C46,-10 46,10 50,24 L24,6 Z", Paper, 0, 5));
        pen.Cel(Box(-30, -24, 60, 48, 10), Tone.Of(new(0xFFE0934A)), 6, 7);
        pen.Cel(Box(-30, -10, 60, 18, 0), Paper, 0, 0);
        pen.Fill(Ornament.Sign(Group.Larn, 0, 0, 8), Palette.Rose);
        Shine(pen, -18, -17);
    });

    public static void Sandwich(Pen pen)
    {
        pen.Cel("M-46,26 L4,-42 L46,26 Z", White, 0, 0);
        foreach (var (x, y) in ((float, float)[])[(-18, 12), (6, -6), (18, 16)])
        {
            pen.Fill(Pen.Oval(x, y, 12, 13), new SKColor(0xFFFF5A6E));
            pen.Fill(Pen.Oval(x, y, 5, 7), new SKColor(0xFFFFC2C8));
        }
        pen.Cel("M-50,22 C-20,30 20,30 50,22 L46,40 C20,46 -20,46 -46,40 Z", Paper, 0, 5);
        pen.Cel("M-50,20 L2,-48 L12,-44 L-34,24 Z", Wood, 0, 0);
    }

    public static void LunchBox(Pen pen)
    {
        pen.Cel(Box(-48, -30, 96, 62, 14), Tone.Of(new(0xFFD6455F)), 0, 9);
        pen.Cel(Box(-40, -24, 80, 46, 8), White, 0, 0);
        pen.Fill(Box(-40, -24, 38, 46, 8), new SKColor(0xFFFFFFFF));
        pen.Fill(Pen.Oval(-21, 0, 7, 7), new SKColor(0xFFE5484D));
        pen.Cel(Pen.Oval(12, -10, 11, 9), Tone.Of(new(0xFFFFD84A)), 0, 3);
        pen.Cel(Pen.Oval(30, -8, 8, 10), Leaf, 0, 3);
        pen.Cel("M2,6 C12,-2 34,0 36,12 C30,20 8,20 2,6 Z", Tone.Of(new(0xFFE88A4A)), 0, 3);
        // The same path twice, 6 wide in the line colour and then 3 wide in the base colour,
        // leaves a rim of 1.5 on each side. Both strokes have to keep the same path.
        pen.Stroke("M-36,42 L40,36", Wood.Line, 6);
        pen.Stroke("M-36,42 L40,36", Wood.Base, 3);
    }

    public static void Memo(Pen pen) => Turned(pen, -8, () =>
    {
        pen.Cel("M-34,-44 H34 V30 L20,44 H-34 Z", Tone.Of(new(0xFFFFF0A8)), 6, 6);
        // The last line stops at 8 because the note's stem stands at 8 + 3 * 0.6 = 9.8 and rises
        // to about 6.
        pen.Stroke("M-22,-26 H22 M-22,-10 H22 M-22,6 H8", new SKColor(0xFFC9A04A), 4.5f);
        Note(pen, 8, 22, 0.6f, Rose.Base);
    });

    public static void Notebook(Pen pen) => Turned(pen, 8, () =>
    {
        pen.Cel(Box(-34, -46, 72, 92, 8), Tone.Of(new(0xFF3F8FE8)), 7, 8);
        pen.Cel(Box(-16, -28, 40, 30, 5), White, 0, 0);
        Note(pen, 4, -12, 0.62f, Violet.Base);
        // Six rings, at -36, -22 and so on to 34; each runs from -42 to -26 and so crosses the
        // cover's edge at -34.
        for (var y = -36; y <= 36; y += 14) pen.Stroke($"M-42,{y} H-26", Steel.Line, 5);
    });

    public static void GoldenMicrophone(Pen pen) => Turned(pen, 36, () =>
    {
        pen.Cel("M-9,-8 H9 L6,48 C4,52 -4,52 -6,48 Z", Gold, 5, 0);
        pen.Cel(Pen.Oval(0, -26, 23, 24), Gold, 7, 7);
        // Three bands, with their ends at -37, -26 and -15. The outer two are 2 shorter at each
        // end because the round head is narrower there, and a control point 5 below the ends makes
        // them sag by 2.5.
        for (var i = -1; i <= 1; i++)
            pen.Stroke($"M{-19 + Math.Abs(i) * 2},{-26 + i * 11} Q0,{-21 + i * 11} {19 - Math.Abs(i) * 2},{-26 + i * 11}", Gold.Line.Fade(0.7f),
                2.4f);
        pen.Cel("M-17,-10 C-6,-4 6,-4 17,-10 L14,2 C6,6 -6,6 -14,2 Z", Rose, 0, 3);
        Shine(pen, -9, -36, 9);
    });

    // Practice: pencil, score and metronome of an attribute

    public static void Pencil(Pen pen, Attribute attribute) => Turned(pen, 42, () =>
    {
        pen.Cel(Box(-11, -40, 22, 64, 3), Of(attribute), 6, 0);
        pen.Cel("M-11,24 H11 L0,50 Z", Paper, 4, 0);
        // Wood and lead both end in the tip at 50. At 41 the wood is 11 * 9 / 26, about 3.8, wide
        // to each side, so a lead of 4 fills it; change the two together.
        pen.Fill(Pen.Svg("M-4,41 H4 L0,50 Z"), Palette.Ink);
        pen.Cel(Box(-11, -52, 22, 14, 5), Rose, 4, 0);
        pen.Fill(Studio.Sign(attribute, 0, -14, 7), Palette.White);
    });

    public static void SheetMusic(Pen pen, Attribute attribute) => Turned(pen, 6, () =>
    {
        pen.Cel(Box(-36, -44, 72, 88, 6), White, 6, 7);
        for (var line = 0; line < 4; line++) pen.Stroke($"M-28,{-30 + line * 8} H28 M-28,{10 + line * 8} H28", Steel.Shade, 2);
        Note(pen, -10, -14, 0.7f, Of(attribute).Base);
        Note(pen, 14, 28, 0.7f, Of(attribute).Base);
        Studio.Badge(pen, attribute, 26, -34, 14);
    });

    public static void Metronome(Pen pen, Attribute attribute)
    {
        pen.Cel("M-17,-46 H17 L36,42 H-36 Z", Of(attribute), 7, 6);
        pen.Cel("M-9,-34 H9 L20,18 H-20 Z", Paper, 0, 0);
        pen.Stroke("M0,20 L22,-44", Steel.Line, 6);
        pen.Stroke("M0,20 L22,-44", Steel.Base, 3);
        // Sits on the rod: its middle is at (14, -17.5), where the rod passes at about 13. A new
        // slant of the rod needs a new place for the weight.
        pen.Cel(Box(5, -24, 18, 13, 3), Gold, 3, 3);
        pen.Cel(Box(-42, 30, 84, 16, 6), Tone.Of(Palette.Of(attribute).Mix(Palette.Ink, 0.35f)), 0, 4);
        // On the pale dial the sign takes the attribute's own colour; on coloured ground, as on
        // the pencil or brooch, it is white.
        pen.Fill(Studio.Sign(attribute, 0, 6, 9), Of(attribute).Base);
    }

    // Finery: ribbon, brooch and tiara of an attribute

    public static void Ribbon(Pen pen, Attribute attribute)
    {
        Ornament.Bow(pen, 0, -6, 1.5f, Of(attribute));
        pen.Fill(Studio.Sign(attribute, 0, -6, 8), Palette.White);
    }

    public static void Brooch(Pen pen, Attribute attribute)
    {
        pen.Cel(Pen.Star(0, 0, 50, 8, 0.82f), Gold, 5, 6);
        pen.Cel(Pen.Oval(0, 0, 30, 30), Of(attribute), 7, 8);
        pen.Fill(Studio.Sign(attribute, 0, 0, 17), Palette.White);
        Shine(pen, -26, -28, 10);
    }

    public static void Tiara(Pen pen, Attribute attribute)
    {
        pen.Cel("M-50,26 L-44,-16 L-24,4 L0,-42 L24,4 L44,-16 L50,26 C20,38 -20,38 -50,26 Z", Gold, 6, 6);
        pen.Cel(Pen.Oval(0, 4, 13, 16), Of(attribute), 4, 5);
        foreach (var x in (float[])[-29, 29]) pen.Cel(Pen.Oval(x, 14, 7, 8), Of(attribute), 2, 3);
        // The pearls stand 4 above the three points of the crown's path, as -20 over -16 and -46
        // over -42, so moving a point means moving its pearl.
        foreach (var (x, y) in ((float, float)[])[(-44, -20), (0, -46), (44, -20)]) pen.Cel(Pen.Oval(x, y, 6, 6), White, 2, 2);
        Shine(pen, -6, -4, 6);
    }

    // For the fans

    public static void GlowStick(Pen pen) => Turned(pen, 28, () =>
    {
        pen.Cel(Box(-12, -50, 24, 68, 12), Tone.Of(new(0xFFFF8FC0)), 5, 0);
        pen.Fill(Box(-5, -42, 7, 50, 4), Palette.White.Fade(0.85f));
        pen.Cel(Box(-13, 14, 26, 36, 7), Tone.Of(new(0xFF4A4080)), 6, 0);
        pen.Stroke("M0,50 q8,10 16,2", Steel.Line, 3);
    });

    public static void Fan(Pen pen) => Turned(pen, 10, () =>
    {
        // Painted first, from 14 to 52: the blade reaches down to 24 and hides the top 10 units.
        pen.Cel(Box(-5, 14, 10, 38, 4), Wood, 3, 0);
        pen.Cel("M-48,-14 C-48,-56 48,-56 48,-14 C48,12 22,24 0,24 C-22,24 -48,12 -48,-14 Z", Rose, 6, 7);
        pen.Cel(Ornament.Sign(Group.Larn, 0, -14, 22), White, 4, 4);
    });

    public static void Banner(Pen pen)
    {
        pen.Stroke("M-34,-50 V52 M-38,-44 H38", Wood.Line, 8);
        pen.Stroke("M-34,-50 V52 M-38,-44 H38", Wood.Base, 4);
        pen.Cel("M-26,-42 H38 V38 L6,28 L-26,38 Z", Tone.Of(new(0xFF3D9CF0)), 7, 0);
        pen.Fill(Pen.Star(6, -12, 20, 5, 0.5f), Palette.White);
        pen.Stroke("M-12,16 H24", Palette.White, 5);
    }

    // Currencies and rewards

    public static void Coin(Pen pen, Tone tone, SKPath sign)
    {
        pen.Cel(Pen.Oval(0, 0, 47, 47), tone, 6, 7);
        pen.Stroke(Pen.Oval(0, 0, 36, 36), tone.Light, 4);
        // The sign is used where the caller placed it, so it has to be centred on the origin and
        // small enough for the ring of 36 around it.
        pen.Fill(sign, tone.Line);
        Shine(pen, -24, -26, 10);
    }

    public static void GoldCoin(Pen pen) => Coin(pen, Gold, Pen.Star(0, 1, 24, 5, 0.5f));

    public static void Medal(Pen pen)
    {
        pen.Cel("M-30,-50 H-6 L10,0 H-14 Z", Rose, 0, 0);
        pen.Cel("M30,-50 H6 L-10,0 H14 Z", Tone.Of(new(0xFF6FA8FF)), 0, 0);
        pen.Cel(Pen.Oval(0, 18, 32, 32), Gold, 6, 7);
        pen.Fill(Pen.Star(0, 18, 19, 5, 0.5f), Gold.Line);
        Shine(pen, -14, 2, 8);
    }

    public static void Diamond(Pen pen)
    {
        var gem = Pen.Svg("M-26,-36 H26 L48,-8 L0,46 L-48,-8 Z");
        pen.Outline(gem, new(0xFF3A62B8), 2.6f);
        pen.Fill(gem, Pen.Down(-36, 46, new(0xFFB6F4FF), new(0xFF4FB4F7), new(0xFF7A5CF0)));
        pen.Fill(Pen.Svg("M-26,-36 H0 L-18,-8 H-48 Z M18,-8 H48 L0,46 Z"), Palette.White.Fade(0.32f));
        pen.Fill(Pen.Svg("M-18,-8 H18 L0,46 Z"), Palette.White.Fade(0.55f));
        Shine(pen, -22, -22, 11);
    }

    /// <summary>
    /// The line at -26 marks off a stub, and the rest up to 50 has its middle at (-26 + 50) / 2 =
    /// 12. The ticket does not move the sign, so callers build it around x = 12.
    /// </summary>
    public static void Ticket(Pen pen, Tone tone, SKPath sign) => Turned(pen, -10, () =>
    {
        pen.Cel("M-50,-28 H50 V-10 A10,10 0 0 0 50,10 V28 H-50 V10 A10,10 0 0 0 -50,-10 Z", tone, 0, 7);
        pen.Stroke("M-26,-22 V22", Palette.White.Fade(0.8f), 3);
        pen.Fill(sign, Palette.White);
    });

    public static void Movie(Pen pen)
    {
        pen.Cel(Box(-46, -24, 92, 62, 9), Tone.Of(new(0xFF4A4080)), 0, 7);
        // Only the clapper is turned, about the origin: its lower left corner sinks to about
        // -20.5, over the body's top at -24, and the right one rises to about -35, so that it
        // seems to open.
        Turned(pen, -9, () =>
        {
            pen.Cel(Box(-46, -46, 92, 18, 5), White, 0, 0);
            for (var x = -36; x < 40; x += 26) pen.Fill(Pen.Svg($"M{x},-28 l10,-18 h13 l-10,18 Z"), new SKColor(0xFF4A4080));
        });
        pen.Fill(Pen.Svg("M-12,-10 L20,8 L-12,26 Z"), Palette.Rose);
    }

    public static void Photo(Pen pen)
    {
        Turned(pen, 9, () => pen.Cel(Box(-34, -42, 76, 84, 6), Tone.Of(new(0xFFD9CBE6)), 0, 7));
        // A second turn beside the first, not inside it, or the angles would add up to 2 degrees.
        Turned(pen, -7, () =>
        {
            pen.Cel(Box(-40, -44, 78, 88, 6), White, 0, 7);
            pen.Fill(Box(-32, -36, 62, 58, 3), Pen.Down(-36, 22, new(0xFF8CC6FF), new(0xFFFFD9C8)));
            pen.Fill(Pen.Oval(12, -18, 8, 8), Palette.White);
            // Nothing clips the hills, so the path keeps to the picture's box by itself: -32 to 30
            // across and 22 at the bottom.
            pen.Fill(Pen.Svg("M-32,22 V2 L-14,-14 L4,6 L14,-2 L30,12 V22 Z"), Palette.Rose);
        });
    }

    public static void Key(Pen pen) => Turned(pen, 40, () =>
    {
        pen.Cel(Box(-6, -8, 12, 56, 4), Gold, 0, 7);
        pen.Cel(Box(4, 28, 18, 9, 3), Gold, 0, 3);
        pen.Cel(Box(4, 12, 14, 9, 3), Gold, 0, 3);
        pen.Cel(Pen.Oval(0, -26, 24, 24), Gold, 6, 7);
        pen.Fill(Pen.Oval(0, -26, 10, 10), Palette.Rose);
    });

    public static void Title(Pen pen)
    {
        pen.Cel("M-52,-8 L-34,-16 V18 L-52,26 L-44,8 Z", Tone.Of(new(0xFFC93A72)), 0, 0);
        pen.Cel("M52,-8 L34,-16 V18 L52,26 L44,8 Z", Tone.Of(new(0xFFC93A72)), 0, 0);
        // Reaches to 38 on both sides and so covers the inner ends of the tails at 34.
        pen.Cel("M-38,-22 C-12,-32 12,-32 38,-22 V18 C12,8 -12,8 -38,18 Z", Rose, 0, 7);
        pen.Cel(Pen.Star(0, -8, 17, 5, 0.52f), Gold, 3, 3);
    }

    public static void Gift(Pen pen)
    {
        pen.Cel(Box(-40, -10, 80, 54, 7), Rose, 8, 7);
        pen.Cel(Box(-46, -22, 92, 20, 6), Tone.Of(new(0xFFFF86A8)), 0, 4);
        pen.Cel(Box(-8, -22, 16, 66, 0), Gold, 4, 0);
        Ornament.Bow(pen, 0, -28, 0.9f, Gold);
    }

    // Tokens of the events

    public static void StarBottle(Pen pen)
    {
        pen.Cel("M-14,-40 H14 V-26 C40,-18 42,6 38,34 C36,48 -36,48 -38,34 C-42,6 -40,-18 -14,-26 Z", Tone.Of(new(0xFFBFEBFF)), 6, 6);
        pen.Cel(Box(-16, -52, 32, 15, 5), Wood, 4, 0);
        // The colours have six digits without alpha, as Light.Rgb takes them; SKColor reads the
        // top byte as alpha and would make them transparent.
        foreach (var (x, y, size, color) in ((float, float, float, uint)[])[(-14, 26, 13, 0xFFD23D), (14, 28, 12, 0xFF8FB4), (0, 6, 12, 0xFFD23D),
            (20, 4, 8, 0x9B8CFF), (-22, 2, 8, 0x5FD0A0)])
            pen.Fill(Pen.Star(x, y, size, 5, 0.52f), Light.Rgb(color));
        Shine(pen, -22, -12, 8);
    }

    public static void Footprint(Pen pen) => Turned(pen, 18, () =>
    {
        pen.Cel("M-22,6 C-26,-20 -18,-44 2,-44 C22,-44 26,-18 18,4 C14,14 -18,16 -22,6 Z", Tone.Of(new(0xFF6FB7F5)), 5, 5);
        pen.Cel("M-18,20 C-6,14 10,14 16,20 C20,44 10,50 0,50 C-12,50 -20,42 -18,20 Z", Tone.Of(new(0xFF6FB7F5)), 5, 5);
        pen.Fill(Pen.Star(0, -18, 11, 5, 0.5f), Palette.White);
    });

    public static void Petal(Pen pen)
    {
        // Five petals at steps of 72 degrees close the circle. Their inner points lie 4 from the
        // middle, under the disc of 9 painted last.
        for (var i = 0; i < 5; i++)
            Turned(pen, i * 72, () => pen.Cel("M0,-4 C-26,-18 -22,-46 -8,-50 L0,-42 L8,-50 C22,-46 26,-18 0,-4 Z", Tone.Of(new(0xFFFFA6C4)), 3, 4));
        pen.Cel(Pen.Oval(0, 0, 9, 9), Gold, 2, 2);
    }

    public static void Invitation(Pen pen) => Turned(pen, -7, () =>
    {
        pen.Cel(Box(-46, -32, 92, 64, 7), Paper, 6, 7);
        pen.Stroke("M-44,-28 L0,8 L44,-28", new SKColor(0xFFD9AE6A), 4);
        pen.Cel(Pen.Oval(0, 8, 15, 15), Rose, 4, 4);
        pen.Fill(Pen.Star(0, 8, 8, 5, 0.5f), Palette.White);
    });

    public static void Poster(Pen pen)
    {
        pen.Cel(Box(-36, -48, 72, 96, 4), Violet, 0, 0);
        pen.Fill(Pen.Oval(0, -12, 24, 24), Light.Rgb(0xFFD8E6));
        pen.Fill(Pen.Star(0, -12, 19, 5, 0.52f), Gold.Base);
        pen.Stroke("M-24,24 H24 M-16,36 H16", Palette.White, 5);
    }

    public static void StageDoor(Pen pen)
    {
        pen.Cel("M-36,48 V-18 C-36,-56 36,-56 36,-18 V48 Z", Gold, 0, 0);
        // Both arches end at 48, so the gold one shows as a frame 9 wide at the sides (36 - 27)
        // and not at the foot.
        pen.Cel("M-27,48 V-16 C-27,-44 27,-44 27,-16 V48 Z", Violet, 0, 0);
        pen.Fill(Pen.Star(0, -8, 15, 5, 0.52f), Palette.White);
        pen.Fill(Pen.Oval(16, 18, 4, 4), Gold.Base);
    }

    /// <summary>
    /// Shrinks the note first and then moves it, so x and y are not multiplied by the size. At (8,
    /// 22) and 0.6 the head's middle (-6, 8) lands at (4.4, 26.8).
    /// </summary>
    public static void Note(Pen pen, float x, float y, float size, SKColor color) =>
        pen.With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateScale(size, size)), () =>
    {
        pen.Fill(Pen.Oval(-6, 8, 11, 8), color);
        pen.Stroke("M3,6 V-26 q16,4 14,18", color, 5);
    });

    public static void MusicTicket(Pen pen, uint color) => Ticket(pen, Tone.Of(Light.Rgb(color)), Pen.Star(12, 0, 18, 5, 0.52f));
    public static void HeartTicket(Pen pen, uint color) => Ticket(pen, Tone.Of(Light.Rgb(color)), Ornament.Sign(Group.Larn, 12, 1, 18));
    public static void GemTicket(Pen pen, uint color) => Ticket(pen, Tone.Of(Light.Rgb(color)), Ornament.Sign(Group.Lusor, 12, 0, 18));
}
