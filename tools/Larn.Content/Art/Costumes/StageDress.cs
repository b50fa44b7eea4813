/*
 * Paints a laced stage dress with puffed sleeves. Detail decides how the skirt is layered, which
 * bow sits at the neck and whether another hangs at the waist. Skirt and Bodice keep to the same
 * order: the main cloth, then panels trimmed to it, then buttons, belt or bows on top. The forearm
 * gets cuffs alone, since the sleeve itself ends in Puff.
 */
namespace Larn.Content.Art.Costumes;

/// <summary>The laced dress of the group's first stages, with puffed sleeves.</summary>
public sealed class StageDress(Pen pen, Member member) : Costume(pen, member)
{
    public override void Skirt()
    {
        var under = new Flare(46, 470, 156, 676, 15, 7);
        var over = new Flare(46, 468, 148, 646, 7, 11);
        switch (Detail)
        {
            case Detail.Frills:
                Layer(under, White);
                // Frills leaves over unused and stacks two shorter flares of its own, with hems at
                // 640 and 588 above the 676 of the lowest.
                Layer(new(46, 468, 147, 640, 11, 8), Pale);
                Layer(new(46, 468, 128, 588, 9, 9), Main);
                break;
            case Detail.Buttons:
                Layer(under, White, Border(under, 12, 5, Main.Base));
                Layer(over, Main, Border(over, 10, 4, Gold.Base));
                var panel = Pen.Svg("M-12,470 H12 C18,540 34,610 52,690 H-52 C-34,610 -18,540 -12,470 Z");
                // The panel runs down to 690, below the waves of the skirt, so trimming it to the
                // skirt's path gives it the same hem.
                Pen.Inside(over.Path(), () =>
                {
                    Pen.Cel(panel, White, 0, 0);
                    Pen.Stroke(panel, Gold.Base, 4);
                });
                // Drawn outside the clip and after the panel, at y 506, 540, 574 and 608.
                for (var i = 0; i < 4; i++) Button(0, 506 + i * 34, 5.5f);
                break;
            default:
                Layer(under, White);
                Layer(over, Main, Border(over, 14, 9, Pale.Base));
                break;
        }
    }

    public override void Sock(Stem leg) => LongSocks(leg, White, Main);

    public override void Bodice()
    {
        var bodice = Pen.Mirrored(BodiceHalf);
        Pen.Cel(bodice, Main, 7, 0);
        Pen.Inside(bodice, () =>
        {
            Pen.Cel("M-34,330 C-30,390 -22,440 -18,490 H18 C22,440 30,390 34,330 Z", Detail == Detail.Buttons ? Pale : White, 0, 0);
            for (var y = 396; y < 470; y += 18)
            {
                // Integer division narrows the five crosses to half widths of 26, 25, 23, 21 and
                // 19. The minus signs are part of the path text, so half must not fall below 2, or
                // a double minus would appear.
                var half = 26 - (y - 396) / 10;
                Pen.Stroke($"M-{half},{y} L{half - 2},{y + 13} M{half},{y} L-{half - 2},{y + 13}", Main.Base, 2.4f);
            }
            Pen.BothSides(() => Pen.Taper(Main.Line.Fade(0.6f), 2.2f, 64, 398, 46, 412, 26, 410));
        });
        Belt(Gold);
        if (Detail == Detail.Ribbon) Bow(-38, 478, 0.8f, Pale);
    }

    public override void Back()
    {
        // The base draws the back first, and the bow is tied over it.
        base.Back();
        Bow(0, 472, 1.2f, Pale);
    }

    public override void Collar()
    {
        Frill.Neckline(Pen, White);
        switch (Detail)
        {
            case Detail.Frills: Bow(0, 368, 0.7f, Main); break;
            case Detail.Buttons: Bow(0, 370, 0.85f, Gold); break;
            default: Bow(0, 372, 1.05f, Pale); break;
        }
        Pen.Cel("M-18,288 C-8,294 8,294 18,288 L18.5,296 C8,302 -8,302 -18.5,296 Z", Main, 0, 3);
        // The emblem sits on the knot of the bow, so it has to follow the switch.
        Ornament.Emblem(Pen, Group, 0, 371, 9);
    }

    public override void Sleeve(Stem upper, Stem fore, int side)
    {
        Pen.Cel(fore.Band(0.8f, 0.96f, -1, 1, 4), Main, 0, 0);
        // The white cuff overlaps the coloured band from 0.93 to 0.96 and stands out further, 6
        // against 4.
        Pen.Cel(fore.Band(0.93f, 1, -1, 1, 6), White, 0, 0);
    }

    public override void Shoulder(Stem upper) => Frill.Puff(Pen, upper, Pale, Main, White);
}
