/*
 * Paints three everyday looks through one set of overrides, with Detail choosing among them:
 * Ribbon, Frills, and any other value for the last. Top and Bottom turn Detail into tones that the
 * front, back, skirt and sleeves share, so a change there keeps them matched. Within a method,
 * later paint covers earlier paint.
 */
namespace Larn.Content.Art.Costumes;

/// <summary>What the members wear when nobody films them: cardigan, knitted jumper or dungarees.</summary>
public sealed class Everyday(Pen pen, Member member) : Costume(pen, member)
{
    private readonly Tone own = Tone.Of(member.Cloth ?? Palette.Of(member.Group));

    private Tone Top => Detail switch { Detail.Ribbon => Pale, Detail.Frills => Tone.Of(own.Base.Mix(Palette.White, 0.35f)), _ => White };
    private Tone Bottom => Detail switch { Detail.Ribbon => Tone.Of(own.Base.Mix(Palette.Plum, 0.45f)), Detail.Frills => White, _ => own };

    public override void Skirt()
    {
        var pleats = new Flare(46, 470, 124, 640, 11, 2, 16);
        Layer(pleats, Bottom, () =>
        {
            // With buttons the skirt has the same colour as Main, so the band turns white to be
            // seen.
            Border(pleats, 18, 6, Detail == Detail.Buttons ? White.Base : Main.Base)();
            if (Detail == Detail.Ribbon) Border(pleats, 32, 2.5f, Main.Base)();
        });
    }

    public override void Back() => Back(Top, Bottom);

    public override void Bodice()
    {
        var bodice = Pen.Mirrored(BodiceHalf);
        Pen.Cel(bodice, Top, 7, 0);
        Pen.Inside(bodice, () =>
        {
            switch (Detail)
            {
                case Detail.Ribbon:
                    Pen.Cel("M-40,300 C-30,360 -14,420 -12,490 H12 C14,420 30,360 40,300 Z", White, 0, 0);
                    for (var i = 0; i < 4; i++) Button(17, 408 + i * 19, 3.6f);
                    break;
                case Detail.Frills:
                    // Eleven ribs that close in towards the waist: the one at x = 60 runs from 66
                    // over 57 to 45.
                    for (var x = -60; x <= 60; x += 12) Pen.Taper(Top.Shade, 3, x * 1.1f, 370, x * 0.95f, 420, x * 0.75f, 478);
                    break;
                default:
                    // The stripes, 330 to 386, go first; the bib, from 384 down, and the straps
                    // cover parts of them.
                    for (var y = 330; y < 400; y += 14) Pen.Stroke($"M-90,{y} C-30,{y + 8} 30,{y + 8} 90,{y}", Pale.Base, 5);
                    Pen.Cel("M-44,384 C-20,390 20,390 44,384 C52,410 46,450 60,490 H-60 C-46,450 -52,410 -44,384 Z", Main, 6, 0);
                    Pen.Cel("M-20,420 C-8,424 8,424 20,420 L18,444 C8,450 -8,450 -18,444 Z", Main, 0, 3);
                    Pen.BothSides(() => Pen.Cel("M32,396 C40,370 48,340 50,306 L64,306 C62,340 54,372 46,398 Z", Main, 0, 0));
                    break;
            }
        });
        // Painted after the clipping ends, on the lower ends of the straps, so that the bodice's
        // outline can't cut the buttons.
        if (Detail == Detail.Buttons) Pen.BothSides(() => Button(38, 396, 6));
        Belt(Bottom);
    }

    public override void Collar()
    {
        if (Detail == Detail.Frills) Frill.Neckline(Pen, White);
        else Pen.BothSides(() => Pen.Cel("M1,356 C16,350 32,336 36,310 L50,313 C58,336 48,366 22,374 C10,376 2,368 1,356 Z", White, 0, 4));
        if (Detail == Detail.Frills) Bow(0, 368, 0.7f, Main);
        if (Detail == Detail.Ribbon) Bow(0, 372, 1.05f, Main);
    }

    public override void Sleeve(Stem upper, Stem fore, int side)
    {
        Frill.Long(Pen, upper, fore, side, Top);
        // Lies over the sleeve near the wrist; with buttons it is Pale, to show against the white
        // Top.
        Pen.Cel(fore.Band(0.82f, 0.95f, -1, 1, 5), Detail == Detail.Buttons ? Pale : Top, 0, 0);
    }
}
