/*
 * Paints a shoulder piece at fixed coordinates, the five fringe threads first so that the plate
 * hides their upper ends.
 */
namespace Larn.Content.Art.Costumes;

public static class Epaulette
{
    /// <summary>On the right shoulder, with its fringe.</summary>
    public static void Draw(Pen pen, Tone gold)
    {
        for (var i = 0; i < 5; i++) pen.Stroke($"M{70 + i * 5.5f},{331 + i * 4} l{2 + i * 0.6f},9", gold.Shade, 4);
        pen.Cel("M54,315 C72,314 90,326 98,346 C98,352 92,354 88,351 C80,338 68,331 54,329 Z", gold, 0, 4);
    }
}
