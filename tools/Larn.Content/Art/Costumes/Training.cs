/*
 * Paints practice clothes in three variants chosen by Detail. Ribbon is a T-shirt with a towel, a
 * printed sign and a wristband; the other two are tops with a zip and long sleeves, and Frills
 * adds a hood and pockets. The short sleeve is drawn in Shoulder and the long ones in Sleeve, so
 * those two methods must agree on which variant they handle.
 */
namespace Larn.Content.Art.Costumes;

/// <summary>T-shirt, track jacket or hooded top with shorts.</summary>
public sealed class Training(Pen pen, Member member) : Costume(pen, member)
{
    private Tone Top => Detail switch { Detail.Ribbon => White, Detail.Frills => Accent, _ => Main };

    public override void Skirt()
    {
        Pen.BothSides(() =>
        {
            // Each half starts at x -2, just across the centre line, so that no gap opens between
            // the legs.
            Pen.Cel("M-2,470 L50,470 C66,510 80,560 82,602 C56,612 26,612 6,604 L-2,540 Z", Dark, 8, 0);
            Pen.Stroke("M56,486 C66,520 76,560 78,600", Main.Base, 6);
        });
    }

    public override void Sock(Stem leg) => LongSocks(leg, White, Main);

    public override void Back() => Back(Top, Dark);

    public override void Bodice()
    {
        var shirt = Pen.Mirrored("M0,340 C20,340 34,334 41,312 C56,314 70,317 78,326 C86,344 80,372 74,394 C72,430 62,460 60,492 C34,500 "
            + "14,502 0,502");
        Pen.Cel(shirt, Top, 9, 0);
        Pen.Inside(shirt, () =>
        {
            // The print and the side stripes come before the folds, so that the shading falls over
            // them.
            if (Detail == Detail.Ribbon)
            {
                Pen.Fill(Ornament.Sign(Group, 0, 404, 24), Main.Base);
                Pen.Stroke("M-60,446 C-20,454 20,454 60,446", Main.Base, 5);
            }
            else Pen.BothSides(() => Pen.Stroke("M64,330 C62,380 58,440 56,500", White.Base, 5));
            Pen.Taper(Top.Shade, 8, -56, 452, -30, 466, -8, 456);
            Pen.Taper(Top.Shade, 8, 52, 468, 34, 480, 12, 474);
        });
        // A T-shirt has no zip, so the rest is left to the jacket and the hooded top.
        if (Detail == Detail.Ribbon) return;
        Pen.Taper(Top.Line, 3, 0, 346, 1, 420, 0, 498);
        Pen.Cel(Pen.Rounded(new(-4, 372, 4, 386), 3), Gold, 0, 2);
        if (Detail == Detail.Frills) Pen.BothSides(() => Pen.Cel("M14,500 C20,466 34,446 52,440 L58,494 Z", Top, 0, 4));
    }

    public override void Collar()
    {
        switch (Detail)
        {
            case Detail.Ribbon:
                // A towel around the neck.
                Pen.BothSides(side =>
                {
                    // The towel hangs 20 lower on one side, so the ends look uneven. The stripe
                    // below moves with it and keeps 14 above the end, at 424 or 404.
                    Pen.Cel(side > 0 ? "M16,300 C34,306 52,312 62,322 C60,360 56,400 54,440 L24,438 C28,400 26,350 16,300 Z"
                        : "M16,300 C34,306 52,312 62,322 C60,360 56,390 54,420 L24,418 C28,390 26,350 16,300 Z", Pale, 6, 0);
                    Pen.Stroke(side > 0 ? "M25,424 L55,426" : "M25,404 L55,406", Main.Base, 6);
                });
                break;
            case Detail.Frills:
                // The hood is one shape across the whole neck, so only its cords go through
                // BothSides.
                Pen.Cel("M-50,300 C-30,330 30,330 50,300 C72,316 70,344 48,356 C20,366 -20,366 -48,356 C-70,344 -72,316 -50,300 Z", Top, 6, 8);
                Pen.BothSides(() => Pen.Stroke("M16,352 C18,372 18,386 16,400", White.Base, 3.4f));
                break;
            default:
                Pen.BothSides(() => Pen.Cel("M0,352 C14,340 26,322 28,302 L46,308 C50,330 34,352 4,366 Z", Top, 0, 4));
                break;
        }
    }

    public override void Sleeve(Stem upper, Stem fore, int side)
    {
        if (Detail == Detail.Ribbon)
        {
            // The forearm stays bare here apart from the wristband.
            Pen.Cel(fore.Band(0.74f, 0.92f, -1, 1, 2.5f), Main, 0, 0);
            return;
        }
        // A growth of 6 instead of the default 3.5 makes the sleeve looser. It ends at 0.88, under
        // the white cuff that spans 0.82 to 0.95.
        Frill.Long(Pen, upper, fore, side, Top, 6, 0.88f);
        Pen.Cel(fore.Band(0.82f, 0.95f, -1, 1, 4), White, 0, 0);
    }

    public override void Shoulder(Stem upper)
    {
        // Covers the upper arm only as far as 0.62; the other variants get their whole sleeve from
        // Sleeve.
        if (Detail == Detail.Ribbon) Pen.Cel(upper.Round(6, 0.62f), Top, 5, 3);
    }
}
