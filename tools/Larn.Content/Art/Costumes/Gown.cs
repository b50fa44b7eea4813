/*
 * Paints an evening gown through overrides of Costume, one for each part of the figure. Skirt
 * stacks three flares from the longest to the shortest, so that a strip of the lower ones stays in
 * view. Detail chooses the glove colour, the ornament at the neck and the colour of the shoulder
 * band. Sleeve and Shoulder follow the arm's stems, while the other parts use fixed coordinates.
 */
namespace Larn.Content.Art.Costumes;

/// <summary>An evening dress in layers of two colours, with long gloves and jewels.</summary>
public sealed class Gown(Pen pen, Member member) : Costume(pen, member)
{
    private const string Heart = "M0,376 C10,358 34,350 54,360 C64,368 67,380 66,392 C62,424 50,444 46,474 C30,480 14,482 0,482";

    public override Tone? Gloves => Detail == Detail.Buttons ? Dark : White;

    /// <summary>The ends of a great bow float behind her.</summary>
    public override void Behind() => Pen.BothSides(side =>
    {
        // The coordinates stay positive for both sides, and side only picks a longer or a shorter
        // tail, so the two ends don't hang as mirror images.
        var tail = side > 0 ? new Stem((30, 470, 10), (120, 520, 30), (190, 620, 34), (232, 760, 0)) : new Stem((30, 470, 10), (110, 540, 30),
            (160, 660, 34), (176, 800, 0));
        Pen.Cel(tail.Band(), Accent, side * 8, 0);
        Pen.Fill(tail.Band(0, 1, -0.2f, 0.05f, 0, true), Accent.Shade);
        Pen.Cel("M16,470 C50,400 120,392 134,432 C140,474 90,500 16,478 Z", Accent, 7, 9);
        Pen.Taper(Accent.Line.Fade(0.6f), 3, 30, 462, 70, 432, 118, 430);
    });

    public override void Skirt()
    {
        var (under, middle, over) = (new Flare(46, 470, 206, 812, 17, 9), new Flare(46, 468, 192, 740, 11, 11), new Flare(46, 468, 170, 650, 7, 13));
        Layer(under, White, Dip(under, Pale.Base));
        // Dip and Border return an action. Given alone, it can be passed straight to Layer, but
        // inside a block it has to be invoked with a second pair of parentheses.
        Layer(middle, Accent, () => { Dip(middle, White.Base.Fade(0.7f))(); Border(middle, 8, 4, Gold.Base)(); });
        Layer(over, Main, () =>
        {
            Dip(over, Accent.Base)();
            Border(over, 12, 6, Gold.Base)();
            Glitter(over);
        });
        Pen.BothSides(() =>
        {
            foreach (var (x, y) in ((float, float)[])[(14, 500), (34, 504), (54, 498)])
            {
                Pen.Taper(Gold.Base, 3, x - 14, y - 16, x, y, x + 12, y - 18);
                Gem(x, y, 4, Accent);
            }
        });
    }

    public override void Bodice()
    {
        var top = Pen.Mirrored(Heart);
        Pen.Cel(top, Main, 7, 0);
        // The panel below runs down to 490, past the lower edge of the top at 482, and relies on
        // Inside to trim it.
        Pen.Inside(top, () =>
        {
            Pen.Fill(top, Pen.Down(360, 480, Accent.Base.Fade(0.55f), Main.Base.Fade(0)));
            Pen.Cel("M-22,350 C-18,400 -12,440 -8,490 H8 C12,440 18,400 22,350 Z", Accent, 0, 0);
            Pen.BothSides(() =>
            {
                Pen.Taper(Gold.Base, 3, 22, 352, 17, 410, 8, 482);
                Pen.Taper(Main.Line.Fade(0.6f), 2.2f, 50, 372, 42, 420, 30, 476);
            });
            // The gems shrink as they go down, from 4.2 at 398 to 3.3 at 458.
            for (var i = 0; i < 4; i++) Gem(0, 398 + i * 20, 4.2f - i * 0.3f, Main);
        });
        Belt(Gold);
        Gem(0, 476, 9, Accent);
    }

    public override void Collar()
    {
        var edge = new Stem((-66, 372, 6), (-34, 352, 8), (0, 374, 8), (34, 352, 8), (66, 372, 6));
        Frill.Along(Pen, edge, White, 8, 15);
        switch (Detail)
        {
            case Detail.Ribbon: Bow(0, 378, 1.15f, Accent); break;
            case Detail.Frills: Rose.Draw(Pen, -18, 374, 17, Main); Rose.Draw(Pen, 12, 378, 20, Accent); break;
            default: Pen.Cel(Pen.Star(0, 380, 17), Gold, 2, 3); break;
        }
        // The two roses of Frills already fill the middle; the bow and the star take a gem at
        // their centre, so it must be drawn after them.
        if (Detail != Detail.Frills) Gem(0, 379, 7, Main);
        Pen.Cel("M-18,286 C-8,292 8,292 18,286 L18.5,295 C8,301 -8,301 -18.5,295 Z", Main, 0, 3);
        Gem(0, 303, 6, Accent);
    }

    public override void Sleeve(Stem upper, Stem fore, int side)
    {
        // Gloves has a value for any Detail here, so the pattern only unwraps the nullable tone.
        if (Gloves is not { } glove) return;
        // The glove starts at 0.72 of the upper arm and, with 1 as the last argument, runs the
        // full length of the forearm. The gold band from 0.66 to 0.76 is painted next and hides
        // its upper edge.
        Frill.Long(Pen, new(OnUpper(upper, 0.72f), OnUpper(upper, 0.86f), OnUpper(upper, 1)), fore, side, glove, 1.6f, 1);
        Pen.Cel(upper.Band(0.66f, 0.76f, -1, 1, 3.4f), Gold, 0, 2);

        // Rebuilds a knot of the stem: the centre point at t, with the distance from there to the
        // edge as its radius.
        static (float, float, float) OnUpper(Stem stem, float t) => (stem.Point(t).X, stem.Point(t).Y, (stem.Point(t, 1) - stem.Point(t)).Length);
    }

    /// <summary>The sleeve begins below the bare shoulder.</summary>
    public override void Shoulder(Stem upper)
    {
        var (a, b) = (upper.Point(0.3f), upper.Point(0.5f));
        var band = new Stem((a.X, a.Y, 17), (b.X, b.Y, 24));
        Pen.Cel(band.Round(), Detail == Detail.Buttons ? Accent : Pale, 5, 5);
        Pen.Frill(White, 6, Enumerable.Range(-2, 5).Select(i => band.Point(1, i * 0.48f)));
        Pen.Frill(White, 4.6f, Enumerable.Range(-2, 5).Select(i => band.Point(0, i * 0.44f)));
    }
}
