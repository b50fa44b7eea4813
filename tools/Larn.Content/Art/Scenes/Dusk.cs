/*
 * Paints a fixed sky gradient, four slanting beams, and then discs and sparkles scattered from the
 * seed.
 */
namespace Larn.Content.Art.Scenes;

/// <summary>The dusk stage behind every menu screen.</summary>
public static class Dusk
{
    public static void Draw(Pen pen, int seed = 1)
    {
        // Discs and sparkles share this generator, so swapping their calls would change the
        // picture for a given seed.
        var random = new Random(seed);
        pen.Sky((0, 0x241B4E), (0.30f, 0x4A3390), (0.58f, 0x8A55B8), (0.84f, 0xE883A8), (1, 0xFFBFA6));
        foreach (var (x, lean, width, alpha) in ((float, float, float, float)[])[(120, 260, 300, 0.13f), (420, 90, 240, 0.08f),
            (900, -120, 260, 0.08f), (1180, -300, 340, 0.13f)])
            pen.Beam(x, -20, x + lean, 760, 14, width / 2, Palette.White.Fade(alpha));
        pen.Discs(random, new(0, 300, 1280, 720), 26, 32, Palette.White);
        pen.Sparkles(random, new(0, 0, 1280, 560), 34, 9);
    }
}
