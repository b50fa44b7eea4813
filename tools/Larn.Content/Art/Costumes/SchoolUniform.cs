/*
 * Paints three school uniforms, chosen by Detail. Ribbon is the sailor blouse and leaves Bodice
 * and Collar early, Buttons gets lapels and a tie, and the remaining case is a knitted top with a
 * bow. Top and navy tie the parts together, so a change to either shows in several methods.
 */
namespace Larn.Content.Art.Costumes;

/// <summary>Sailor blouse, blazer, or cardigan.</summary>
public sealed class SchoolUniform(Pen pen, Member member) : Costume(pen, member)
{
    /// <summary>
    /// The navy keeps a tint of the group's colour: 0.78 of the mix is the fixed dark blue.
    /// </summary>
    private readonly Tone navy = Tone.Of(Palette.Of(member.Group).Mix(new(0xFF2F3566), 0.78f)), knit = Tone.Of(new(0xFFF2DDB8));

    private Tone Top => Detail switch { Detail.Ribbon => White, Detail.Frills => knit, _ => navy };

    public override void Skirt()
    {
        var pleats = new Flare(46, 470, 122, 646, 13, 2, 16);
        Layer(pleats, navy, () =>
        {
            // Without Ribbon the skirt is checked with translucent stripes. The remainder of up by
            // 28 is 12 only for 40, so that stripe is 2.5 wide and the other four are 6.
            if (Detail == Detail.Ribbon) Border(pleats, 16, 4, White.Base)();
            else
                foreach (var up in (float[])[14, 40, 66, 92, 118]) Border(pleats, up, up % 28 == 12 ? 2.5f : 6, Main.Base.Fade(0.55f))();
        });
    }

    public override void Sock(Stem leg) => LongSocks(leg, navy, navy);

    public override void Back() => Back(Top, navy);

    public override void Bodice()
    {
        Pen.Cel(Pen.Mirrored(BodiceHalf), Detail == Detail.Ribbon ? White : Top, 7, 0);
        // The blouse has no opening or buttons, so it gets two folds and stops here.
        if (Detail == Detail.Ribbon)
        {
            Pen.BothSides(() => Pen.Taper(White.Shade, 3, 62, 398, 48, 430, 44, 462));
            return;
        }
        Pen.Cel("M-24,340 C-16,370 -8,400 0,424 C8,400 16,370 24,340 Z", White, 0, 0);
        for (var i = 0; i < 3; i++) Button(3, 438 + i * 15, 4.2f);
        Pen.BothSides(() => Pen.Taper(Top.Line.Fade(0.6f), 2.2f, 22, 452, 34, 455, 44, 452));
    }

    public override void Collar()
    {
        if (Detail == Detail.Ribbon)
        {
            Pen.BothSides(() =>
            {
                Pen.Cel("M40,309 C58,314 78,326 86,342 C70,362 34,376 4,404 L0,392 C20,370 32,340 40,309 Z", navy, 0, 4);
                Pen.Stroke("M78,343 C64,358 32,370 6,394", White.Base, 2.6f);
            });
            // The bow hides the point where the halves of the sailor collar meet.
            Bow(0, 398, 1.15f, Main);
            return;
        }
        Pen.BothSides(() =>
        {
            // The shirt collar goes down first; the lapel shares its edge from (46, 311) and is
            // laid beside it.
            Pen.Cel("M2,362 C16,352 30,334 34,308 L46,311 C52,332 38,356 16,374 Z", White, 0, 4);
            if (Detail == Detail.Buttons) Pen.Cel("M46,311 L56,314 C58,346 34,386 4,428 L2,416 C18,386 38,356 46,311 Z", navy, 0, 4);
        });
        if (Detail == Detail.Buttons) Pen.Cel("M-6,364 L6,364 L9,410 L0,422 L-9,410 Z", Main, 3, 0);
        else Bow(0, 370, 0.85f, Main);
    }

    public override void Sleeve(Stem upper, Stem fore, int side)
    {
        Frill.Long(Pen, upper, fore, side, Top);
        // The cuff starts at 0.8, before the sleeve ends at 0.86, and so covers that end.
        Pen.Cel(fore.Band(0.8f, 0.95f, -1, 1, 5), Detail == Detail.Ribbon ? navy : Top, 0, 0);
        if (Detail == Detail.Ribbon) Pen.Fill(fore.Band(0.85f, 0.88f, -1, 1, 5), White.Base);
    }
}
