/*
 * Paints a parade uniform whose variants hang on Detail: it picks the jacket colour in Top, the
 * skirt and its trim, and whether a tie, a bow or both appear. Bodice draws the tie and Collar the
 * bow, so their conditions have to be changed together. Sleeve, Back and Bodice share Top, which
 * keeps the jacket in one colour.
 */
namespace Larn.Content.Art.Costumes;

/// <summary>A short jacket with epaulettes over a pleated skirt.</summary>
public sealed class ParadeJacket(Pen pen, Member member) : Costume(pen, member)
{
    private Tone Top => Detail switch { Detail.Ribbon => White, Detail.Frills => Main, _ => Dark };

    public override void Skirt()
    {
        // A Depth of 2 leaves the hem almost straight, as pleats need, and a Drop of 16 curves it
        // less than the default 22.
        var pleats = new Flare(46, 470, 136, 640, 11, 2, 16);
        var trim = Detail == Detail.Frills ? Main.Base : Gold.Base;
        Layer(pleats, Detail == Detail.Frills ? White : Main, () =>
        {
            Border(pleats, 18, 6, trim)();
            if (Detail == Detail.Ribbon) Border(pleats, 32, 2.5f, trim)();
        });
    }

    public override void Sock(Stem leg) => LongSocks(leg, Detail == Detail.Frills ? White : Dark, Main);

    public override void Shoe() => Boot(White, Main);

    /// <summary>
    /// Two arguments select the inherited overload, so this doesn't call itself.
    /// </summary>
    public override void Back() => Back(Top, Gold);

    public override void Bodice()
    {
        Pen.Cel(Pen.Mirrored(BodiceHalf), White, 7, 0);
        if (Detail != Detail.Ribbon) Pen.Cel("M-5,352 L5,352 L9,430 L0,444 L-9,430 Z", Main, 3, 0);
        Pen.BothSides(side =>
        {
            Pen.Cel("M41,313 C54,315 66,318 74,326 C83,342 76,370 70,392 C67,420 50,440 47,476 C36,484 22,486 8,484 C4,450 8,410 20,392 "
                + "C32,370 38,340 41,313 Z", Top, side * 6, 0);
            Pen.Taper(Top.Line.Fade(0.6f), 2.2f, 64, 398, 50, 412, 36, 412);
            Pen.Cel("M30,312 L47,311 C56,340 46,372 22,396 C18,384 22,372 26,364 L14,358 C24,344 30,330 30,312 Z",
                Detail switch { Detail.Buttons => Main, Detail.Ribbon => Pale, _ => White }, 0, 4);
            Pen.Stroke("M8,480 C22,482 36,480 47,472", Gold.Base, 3.4f);
            // The buttons lean inwards on the way down, at x 28, 25.5 and 23.
            for (var i = 0; i < 3; i++) Button(23 + (2 - i) * 2.5f, 418 + i * 20, 4.6f);
        });
    }

    public override void Collar()
    {
        if (Detail == Detail.Frills) Frill.Neckline(Pen, White);
        // Buttons wears only the tie from Bodice, so it leaves before the bow and the emblem on
        // its knot.
        if (Detail == Detail.Buttons) return;
        if (Detail == Detail.Frills) Bow(0, 370, 0.85f, Gold);
        else Bow(0, 372, 1.05f, Main);
        Ornament.Emblem(Pen, Group, 0, 371, 9);
    }

    public override void Sleeve(Stem upper, Stem fore, int side)
    {
        Frill.Long(Pen, upper, fore, side, Top);
        // The white cuff goes first; the coloured one reaches to 0.92 and covers its start at 0.9,
        // and also the end of the sleeve at 0.86.
        Pen.Cel(fore.Band(0.9f, 1, -1, 1, 3), White, 0, 0);
        Pen.Cel(fore.Band(0.7f, 0.92f, -1, 1, 5.5f), Detail == Detail.Frills ? White : Main, 0, 0);
        Pen.Fill(fore.Band(0.73f, 0.77f, -1, 1, 5.5f), Gold.Base);
    }

    public override void Shoulder(Stem upper) => Epaulette.Draw(Pen, Gold);
}
