/*
 * Draws a rose centred on x and y, with its petals, strokes and spacing scaled by size.
 */
namespace Larn.Content.Art.Costumes;

public static class Rose
{
    public static void Draw(Pen pen, float x, float y, float size, Tone tone)
    {
        // Five petals stand 72 degrees apart, turned by 0.4 radians; the heart is painted after
        // them to cover the middle.
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5 + 0.4f);
            pen.Cel(Pen.Oval(x + cos * size * 0.42f, y + sin * size * 0.42f, size * 0.56f, size * 0.52f), tone, 2, 3);
        }
        pen.Cel(Pen.Oval(x, y, size * 0.5f, size * 0.48f), tone, 2, 2);
        pen.Taper(tone.Line.Fade(0.8f), 2, x - size * 0.3f, y - size * 0.05f, x, y + size * 0.28f, x + size * 0.32f, y - size * 0.1f);
        pen.Taper(tone.Line.Fade(0.8f), 2, x - size * 0.16f, y - size * 0.16f, x + size * 0.1f, y - size * 0.3f, x + size * 0.16f, y + size * 0.04f);
    }
}
