/*
 * Paints a printed robe with a broad sash. The methods read their tones through the virtual Cloth
 * and Obi, so a subclass can recolour the garment without drawing it anew. Skirt, Bodice and Drape
 * each build an outline, fill it and hand the same outline to Print, which scatters blossoms
 * clipped to it.
 */
using SkiaSharp;

namespace Larn.Content.Art.Costumes;

/// <summary>A summer kimono of printed cotton. Its sleeves hang down from the forearms.</summary>
public class Yukata(Pen pen, Member member) : Costume(pen, member)
{
    protected virtual Tone Cloth => Detail == Detail.Buttons ? Tone.Of(Main.Base.Mix(Palette.Night, 0.62f)) : Detail == Detail.Frills ? Pale : White;
    protected virtual Tone Obi => Detail == Detail.Buttons ? Gold : Main;

    public override void Behind() => Pen.BothSides(() => Pen.Cel("M20,440 C50,392 96,392 108,424 C112,452 84,470 20,462 Z", Obi, 5, 6));

    public override void Skirt()
    {
        var robe = Pen.Mirrored("M0,468 L50,468 C72,520 84,620 80,900 L0,900");
        Pen.Cel(robe, Cloth, 9, 0);
        Print(robe, 470, 900);
        Pen.Taper(Cloth.Line.Fade(0.8f), 3, 16, 474, 40, 640, 46, 890);
    }

    public override void Bodice()
    {
        var top = Pen.Mirrored(BodiceHalf);
        Pen.Cel(top, Cloth, 7, 0);
        // The rows end near 420 because the sash, painted next, covers what lies below.
        Print(top, 310, 420);
        Pen.Cel("M-56,416 C-24,424 24,424 56,416 C54,440 50,462 50,480 C20,490 -20,490 -50,480 C-50,462 -54,440 -56,416 Z", Obi, 8, 6);
        Pen.Stroke("M-52,448 C-20,457 20,457 52,448", Accent.Base, 6);
        Gem(0, 455, 6, Main);
    }

    public override void Back()
    {
        Back(Cloth, Obi);
        Bow(0, 444, 2.1f, Obi);
    }

    /// <summary>The left side lies over the right one.</summary>
    public override void Collar()
    {
        // This side goes first, so that the other one overlaps it where they cross.
        Pen.Cel("M44,310 C36,350 10,392 -16,418 L-2,420 C26,396 54,356 60,315 Z", Obi, 0, 4);
        Pen.Cel("M-44,310 C-36,350 -4,394 20,420 L4,420 C-26,398 -54,356 -60,315 Z", Obi, 0, 4);
        Pen.Stroke("M-38,312 C-30,346 -6,380 8,394", White.Base, 4);
        Pen.Stroke("M38,312 C34,332 26,350 15,366", White.Base, 4);
    }

    public override void Drape(Stem fore, int side)
    {
        var panel = Panel(fore, 96);
        Pen.Cel(panel, Cloth, side * 6, 0);
        Print(panel, panel.Bounds.Top, panel.Bounds.Bottom);
    }

    public override void Sleeve(Stem upper, Stem fore, int side) => Frill.Long(Pen, upper, fore, side, Cloth, 6, 0.72f);

    /// <summary>The hanging part of a wide sleeve.</summary>
    private static SKPath Panel(Stem fore, float length)
    {
        var (elbow, wrist) = (fore.Point(0.05f), fore.Point(0.74f));
        // Keeps the panel at least 44 wide when the forearm hangs straight down. With the elbow at
        // x = 100 and the wrist at 90, spread is 34 and the edges move to 117 and 73.
        var spread = MathF.Max(0, 44 - MathF.Abs(elbow.X - wrist.X));
        var (ax, bx) = elbow.X < wrist.X ? (elbow.X - spread / 2, wrist.X + spread / 2) : (elbow.X + spread / 2, wrist.X - spread / 2);
        // A wrist more than 40 above the elbow lifts the hem no further: elbow 400 and wrist 300
        // give 360 + 96 = 456.
        var (ay, by) = (elbow.Y + length * 0.86f, MathF.Max(wrist.Y, elbow.Y - 40) + length);
        // Is 1 or -1 and never 0, since the edges are at least 44 apart.
        var away = MathF.Sign(bx - ax);
        return Pen.Svg(
            $"M{elbow.X},{elbow.Y - 8} L{wrist.X},{wrist.Y - 8} C{bx},{wrist.Y + 20} {bx + away * 4},{by - 40} {bx},{by - 10} "
                + $"Q{bx - away * 4},{by} {bx - away * 16},{by} L{ax + away * 8},{ay} Q{ax - away * 4},{ay - 4} {ax - away * 4},{ay - 20} Z");
    }

    private void Print(SKPath area, float top, float bottom) => Pen.Inside(area, () =>
    {
        // Seeded by the wearer, so her print is the same at each drawing. Adding or reordering
        // random calls below changes every pattern.
        var random = new Random(Wearer.Id);
        SKColor[] colors = [Main.Base.Mix(Palette.White, 0.2f), Accent.Base, Gold.Base.Mix(Palette.White, 0.35f)];
        // Odd rows shift by half a column, and the rows run up to 20 past the bottom so that the
        // edge is not left bare.
        for (var row = 0; top + row * 34 < bottom + 20; row++)
            for (var column = -4; column <= 4; column++)
                Blossom(column * 42 + row % 2 * 21 + random.Next(-6, 7) + area.Bounds.MidX, top + row * 34 + random.Next(-5, 6), 7 + random.Next(5),
                    colors[random.Next(colors.Length)]);
    });

    private void Blossom(float x, float y, float size, SKColor color)
    {
        for (var i = 0; i < 5; i++)
        {
            // The quarter turn back puts the first petal at the top.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5 - 1.57f);
            Pen.Fill(Pen.Oval(x + cos * size * 0.62f, y + sin * size * 0.62f, size * 0.48f, size * 0.48f), color);
        }
        Pen.Fill(Pen.Oval(x, y, size * 0.26f, size * 0.26f), Palette.White.Fade(0.9f));
    }
}
