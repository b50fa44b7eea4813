/*
 * Paints a formal coat with a cape behind it and gold trim. Detail changes the colour of the coat
 * through Coat, which the tails, bodice, collar, sleeves, socks and boots share, and swaps the
 * frilled neckcloth for a bow. Trim is painted after the cloth it edges, and the shapes inside the
 * cape and bodice run past the outline and rely on Inside to trim them.
 */
namespace Larn.Content.Art.Costumes;

/// <summary>A commander's white coat with chains, sash and a cape.</summary>
public sealed class Regalia(Pen pen, Member member) : Costume(pen, member)
{
    private Tone Coat => Detail switch { Detail.Buttons => Tone.Of(Main.Base.Mix(Palette.Night, 0.68f)), Detail.Frills => Main, _ => White };

    /// <summary>
    /// The member's own cloth colour wins; without one the group's colour is used. It is set once
    /// for the instance, whereas Coat is worked out on each read.
    /// </summary>
    private readonly Tone cape = Tone.Of((member.Cloth ?? Palette.Of(member.Group)).Mix(Palette.Plum, 0.34f));

    public override Tone? Gloves => White;

    public override void Behind()
    {
        var shape = Pen.Svg("M-70,322 C-120,420 -210,560 -236,760 C-170,800 -110,760 -60,800 C0,770 60,810 120,770 C150,790 190,770 206,730 "
            + "C180,560 120,420 70,322 Z");
        Pen.Cel(shape, cape, 0, 0);
        Pen.Inside(shape, () =>
        {
            Pen.Fill(shape, Pen.Down(330, 800, cape.Shade, cape.Base));
            // Folds start with no width near the neck and fan out: an x of -100 passes through
            // -25, -70 and -110 on the way down.
            foreach (var (x, w) in ((float, float)[])[(-170, 30), (-100, 36), (-20, 30), (80, 38), (150, 26)])
                Pen.Fill(new Stem((x * 0.25f, 320, 0), (x * 0.7f, 520, w * 0.4f), (x * 1.1f, 820, w)).Band(), cape.Shade);
            // Repeats the outline of the cape without the closing Z, so the neck edge gets no
            // gold. Both strings must change together. Only the inner half of the 13 wide stroke
            // shows inside the shape.
            Pen.Stroke("M-70,322 C-120,420 -210,560 -236,760 C-170,800 -110,760 -60,800 C0,770 60,810 120,770 C150,790 190,770 206,730 "
                + "C180,560 120,420 70,322", Gold.Base, 13);
        });
    }

    public override void Skirt()
    {
        var (under, over) = (new Flare(46, 470, 146, 654, 13, 7), new Flare(46, 470, 134, 628, 11, 2, 16));
        Layer(under, White);
        Layer(over, Detail == Detail.Frills ? White : Main, () =>
        {
            Border(over, 14, 9, Gold.Base)();
            Border(over, 28, 3, Gold.Base)();
        });
        // The tails follow the skirt because they hang over it.
        Pen.BothSides(side =>
        {
            // The tails of the coat.
            Pen.Cel("M47,470 C70,500 112,560 150,640 L112,690 C84,600 56,530 22,476 Z", Coat, side * 8, 0);
            Pen.Stroke("M26,480 C60,534 88,604 114,682 L146,640", Gold.Base, 5);
        });
    }

    public override void Sock(Stem leg) => LongSocks(leg, Coat, Gold);

    public override void Shoe() => Boot(Coat, Gold);

    public override void Back() => Back(Coat, Gold);

    public override void Bodice()
    {
        var top = Pen.Mirrored(BodiceHalf);
        Pen.Cel(top, Coat, 7, 0);
        Pen.Inside(top, () =>
        {
            Pen.Cel("M-34,306 L34,306 C32,370 22,430 18,492 H-18 C-22,430 -32,370 -34,306 Z", Detail == Detail.Frills ? White : Main, 0, 0);
            Pen.BothSides(() => Pen.Stroke("M34,316 C32,372 23,430 18,488", Gold.Base, 4.4f));
            // Draws five bars of braid, from y 376 to 456. The division is between integers, so
            // the half widths are 27, 25, 23, 21 and 19, narrowing with the panel.
            for (var y = 376; y < 462; y += 20) Pen.Stroke($"M{-27 + (y - 376) / 9},{y} Q0,{y + 8} {27 - (y - 376) / 9},{y}", Gold.Base, 3);
        });
        Pen.BothSides(() =>
        {
            for (var i = 0; i < 4; i++) Button(29 - i * 2.6f, 376 + i * 20, 5);
        });
        Belt(Gold);
        Gem(0, 474, 8, Main);
    }

    public override void Collar()
    {
        Pen.BothSides(() => Pen.Cel("M2,340 C10,322 16,308 18,290 L36,296 C44,316 34,340 10,354 Z", Coat, 0, 4));
        Pen.BothSides(() => Pen.Stroke("M18,291 C17,310 12,326 3,342", Gold.Base, 3));
        if (Detail == Detail.Ribbon) Bow(0, 360, 1.1f, Accent);
        else
        {
            // The lower, larger tufts come first, the upper pair overlaps them, and the gem is set
            // on top of the neckcloth or the bow.
            Pen.Frill(White, 9, [new(-8, 356), new(8, 356), new(-6, 370), new(6, 370), new(0, 384)]);
            Pen.Frill(White, 6.5f, [new(-6, 350), new(6, 350)]);
        }
        Gem(0, 352, 8, Main);
        // Chains from the shoulder to the breast.
        foreach (var drop in (float[])[0, 16]) Pen.Stroke($"M-62,332 C-56,{384 + drop} -34,{396 + drop} -26,380", Gold.Line, 4.6f);
        // A second loop, so that both dark outlines lie beneath both gold lines; in a single loop
        // the second chain's outline could cut across the first chain's gold.
        foreach (var drop in (float[])[0, 16]) Pen.Stroke($"M-62,332 C-56,{384 + drop} -34,{396 + drop} -26,380", Gold.Base, 2.6f);
        Pen.Cel(Pen.Star(46, 388, 13), Gold, 2, 2);
    }

    public override void Sleeve(Stem upper, Stem fore, int side)
    {
        Frill.Long(Pen, upper, fore, side, Coat);
        // The cuff covers the end of the sleeve at 0.86. The two gold bands use the same 6.5 so
        // that they match its width, and sit at its edges.
        Pen.Cel(fore.Band(0.58f, 0.92f, -1, 1, 6.5f), Main, 0, 0);
        Pen.Fill(fore.Band(0.58f, 0.64f, -1, 1, 6.5f), Gold.Base);
        Pen.Fill(fore.Band(0.86f, 0.92f, -1, 1, 6.5f), Gold.Base);
    }

    public override void Shoulder(Stem upper) => Epaulette.Draw(Pen, Gold);
}
