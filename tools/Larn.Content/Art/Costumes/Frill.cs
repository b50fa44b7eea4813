/*
 * Paints gathered trim and sleeves for the costumes. Neckline passes a fixed line to Along, which
 * sets scallops on it and folds between them. Puff and Long work from the stems of the arm
 * instead, and rely on paint order to hide where pieces meet.
 */
using SkiaSharp;

namespace Larn.Content.Art.Costumes;

/// <summary>Gathered cloth.</summary>
public static class Frill
{
    /// <summary>Along a round neckline.</summary>
    public static void Neckline(Pen pen, Tone tone)
    {
        var line = new Stem((-42, 318, 7), (-32, 342, 8), (0, 356, 8), (32, 342, 8), (42, 318, 7));
        Along(pen, line, tone, 8.5f, 11);
    }

    public static void Along(Pen pen, Stem line, Tone tone, float radius, int count)
    {
        // Dividing by count - 1 puts scallops on both ends of the line, so count must be at least
        // 2.
        pen.Frill(tone, radius, Enumerable.Range(0, count).Select(i => line.Point(i / (count - 1f))));
        for (var i = 1; i < count; i++)
        {
            var p = line.Point((i - 0.5f) / (count - 1));
            pen.Taper(tone.Shade, 2.4f, p.X, p.Y - 8, p.X, p.Y, p.X * 1.02f, p.Y + 7);
        }
    }

    /// <summary>A short puffed sleeve with a cuff.</summary>
    public static void Puff(Pen pen, Stem upper, Tone cloth, Tone cuff, Tone edge)
    {
        var (a, b, c, d) = (upper.Point(0), upper.Point(0.25f), upper.Point(0.45f), upper.Point(0.6f));
        var puff = new Stem((a.X - 1, a.Y - 4, 18), (b.X + 4, b.Y - 5, 28), (c.X, c.Y, 21)).Round();
        pen.Cel(puff, cloth, 5, 6);
        pen.Inside(puff, () =>
        {
            for (var i = -1; i <= 1; i++)
                pen.Taper(cloth.Line.Fade(0.6f), 2.2f, c.X + i * 9, c.Y + 16 - i * 4, c.X + i * 10, c.Y, b.X + i * 9, b.Y - 2);
        });
        var end = new Stem((c.X, c.Y, 20), (d.X, d.Y, 20));
        // The second argument of Range is a count, so i runs from -2 to 2 and the offsets from
        // -0.96 to 0.96. The cuff comes afterwards, so that it lies over the frill.
        pen.Frill(edge, 6.5f, Enumerable.Range(-2, 5).Select(i => end.Point(0.75f, i * 0.48f)));
        pen.Cel(end.Band(0, 0.62f), cuff, 0, 3);
    }

    /// <summary>A long sleeve with a fold at the elbow.</summary>
    public static void Long(Pen pen, Stem upper, Stem fore, int side, Tone tone, float grow = 3.5f, float to = 0.86f)
    {
        // The union gives both halves of the arm one outline; painted apart, they would show a
        // seam at the elbow.
        pen.Cel(upper.Round(grow).Op(fore.Round(grow, to), SKPathOp.Union), tone, side * 6, 2);
        var (a, b, c) = (fore.Point(0.02f, -0.9f), fore.Point(0, -0.2f), fore.Point(0.1f, 0.3f));
        pen.Taper(tone.Line.Fade(0.7f), 2, a.X, a.Y, b.X, b.Y, c.X, c.Y);
    }
}
