/*
 * Paints a light summer dress with no sleeves: one flare for the skirt, a top on straps and a
 * frill along its edge. Cloth colours these parts, while Main is kept for the borders, belt and
 * bows.
 */
namespace Larn.Content.Art.Costumes;

/// <summary>A light dress with bare arms.</summary>
public sealed class Sundress(Pen pen, Member member) : Costume(pen, member)
{
    private Tone Cloth => Detail == Detail.Buttons ? Pale : White;

    public override void Skirt()
    {
        var skirt = new Flare(46, 470, 158, 720, 9, 9);
        Layer(skirt, Cloth, () =>
        {
            Dip(skirt, Pale.Base)();
            Border(skirt, 26, 8, Main.Base.Fade(0.8f))();
            Border(skirt, 42, 3, Main.Base.Fade(0.8f))();
        });
    }

    public override void Back() => Back(Cloth, Main);

    public override void Bodice()
    {
        // The straps come before the top, which covers their lower ends.
        Pen.BothSides(() => Pen.Cel("M46,312 L56,314 C58,334 56,350 52,368 L40,364 C46,346 48,330 46,312 Z", Cloth, 0, 0));
        var top = Pen.Mirrored("M0,374 C12,360 36,352 56,362 C64,370 66,382 66,394 C62,424 50,444 46,474 C30,480 14,482 0,482");
        Pen.Cel(top, Cloth, 7, 0);
        Pen.Inside(top, () =>
        {
            // Only Frills is striped. The lines start at x -60 in steps of 14, end at 52, and draw
            // in to three quarters of that distance at the waist.
            if (Detail == Detail.Frills)
                for (var x = -60; x <= 60; x += 14) Pen.Stroke($"M{x},340 L{x * 0.75f},490", Main.Base.Fade(0.35f), 5);
            for (var y = 398; y < 480; y += 18) Pen.Taper(Cloth.Shade, 2.6f, -52, y, 0, y + 7, 52, y);
        });
        Belt(Main);
        Bow(-30, 476, 0.85f, Main);
    }

    public override void Collar()
    {
        var edge = new Stem((-56, 362, 6), (-28, 356, 7), (0, 373, 7), (28, 356, 7), (56, 362, 6));
        Frill.Along(Pen, edge, Cloth, 7, 13);
        Bow(0, 382, 0.55f, Main);
    }
}
