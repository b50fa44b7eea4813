/*
 * Recolours Yukata by overriding Cloth and Obi, and replaces what is drawn behind the figure, the
 * skirt and the socks.
 */
namespace Larn.Content.Art.Costumes;

/// <summary>The stage version: wide sleeves over a short skirt with frills.</summary>
public sealed class Kimono(Pen pen, Member member) : Yukata(pen, member)
{
    protected override Tone Cloth => Main;
    protected override Tone Obi => Accent;

    public override void Behind()
    {
        Pen.BothSides(() =>
        {
            Pen.Cel("M10,452 C60,380 142,372 150,420 C154,462 96,480 10,462 Z", Obi, 6, 8);
            Pen.Cel("M30,466 C70,500 104,560 112,640 L74,650 C66,580 48,520 14,480 Z", Obi, 6, 0);
            Pen.Taper(Obi.Line.Fade(0.6f), 3, 30, 444, 80, 414, 132, 410);
        });
    }

    public override void Skirt()
    {
        // The hems rise from 668 to 634 to 594, and the layers are painted in that order, so the
        // shorter ones leave the lower frills in view.
        var (under, middle, over) = (new Flare(46, 470, 162, 668, 17, 7), new Flare(46, 468, 152, 634, 13, 8), new Flare(46, 468, 132, 594, 7, 5));
        Layer(under, White, Border(under, 10, 5, Gold.Base));
        Layer(middle, Accent);
        // Two borders need a block, where the returned actions are invoked by hand.
        Layer(over, Main, () =>
        {
            Border(over, 12, 10, Gold.Base)();
            Border(over, 28, 3, White.Base)();
        });
    }

    public override void Sock(Stem leg) => LongSocks(leg, White, Main);
}
