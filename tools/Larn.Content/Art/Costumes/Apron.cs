/*
 * Paints an apron over a dress and blouse through the overrides of Costume, each working from the
 * back layer forwards. Cloth sets the contrast: white with trim in Main, or, with buttons, Main
 * with trim in white.
 */
namespace Larn.Content.Art.Costumes;

/// <summary>Blouse and frilled apron, for shops and kitchens.</summary>
public sealed class Apron(Pen pen, Member member) : Costume(pen, member)
{
    private readonly Tone dress = Tone.Of((member.Cloth ?? Palette.Of(member.Group)).Mix(Palette.Plum, 0.35f));

    private Tone Cloth => Detail == Detail.Buttons ? Main : White;

    public override void Skirt()
    {
        // The dress is wider than the apron and reaches 40 lower, so it stays visible around it.
        Layer(new(46, 470, 128, 668, 9, 5), dress);
        var apron = new Flare(44, 470, 104, 628, 9, 6);
        Layer(apron, Cloth, Border(apron, 10, 5, Detail == Detail.Buttons ? White.Base : Main.Base));
        Pen.Cel("M-34,540 C-12,546 12,546 34,540 L32,584 C10,592 -10,592 -32,584 Z", Cloth, 0, 4);
        Pen.Fill(Ornament.Sign(Group, 0, 566, 11), Detail == Detail.Buttons ? White.Base : Main.Base);
    }

    public override void Back()
    {
        Back(Pale, Cloth);
        Bow(0, 472, 1.6f, Cloth);
    }

    public override void Bodice()
    {
        Pen.Cel(Pen.Mirrored(BodiceHalf), Pale, 7, 0);
        Pen.Cel("M-38,384 C-18,390 18,390 38,384 C44,410 46,446 48,478 C20,486 -20,486 -48,478 C-46,446 -44,410 -38,384 Z", Cloth, 7, 0);
        Belt(Cloth);
        Bow(34, 474, 0.7f, Cloth);
    }

    public override void Collar()
    {
        Pen.BothSides(() =>
        {
            // The straps lie over the bib, so they wait for Collar; the blouse's collar then
            // covers them where the two meet.
            var strap = new Stem((36, 392, 7), (50, 356, 8), (58, 318, 7));
            Frill.Along(Pen, strap, Cloth, 9, 6);
            Pen.Cel("M1,356 C16,350 32,336 36,310 L50,313 C58,336 48,366 22,374 C10,376 2,368 1,356 Z", White, 0, 4);
        });
        Bow(0, 368, 0.75f, Main);
    }

    public override void Sleeve(Stem upper, Stem fore, int side)
    {
        Frill.Long(Pen, upper, fore, side, Pale, 4.5f, 0.34f);
        // Painted after the sleeve to lie on it; 0.26 to 0.4 spans the 0.34 given to Frill.Long,
        // so change them together.
        Pen.Cel(fore.Band(0.26f, 0.4f, -1, 1, 6), White, 0, 0);
    }
}
