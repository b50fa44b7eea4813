using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>What is seen before new cards appear: stars that fall on the stage and burst into light.</summary>
public static class Wish
{
    public const float Seconds = 3.6f, RoundSeconds = 4;
    private const float Impact = 2.5f;

    private static readonly uint[] Rainbow = [0xFF6B9A, 0xFFB347, 0xFFE66B, 0x5FE0A8, 0x55B8FF, 0xA77BFF, 0xFF8FD0, 0x8FE3FF, 0xFFD98A, 0xFFFFFF];

    public static void Fall(Pen pen, int stars, float time)
    {
        Rays(pen, time * 14, 0.16f * Math.Clamp(time / Impact, 0, 1));
        pen.Glow(640, 420, 60 + 130 * time, Palette.White.Fade(0.12f * time));
        for (var i = 0; i < stars; i++) Star(pen, i, stars, time);
        if (time > Impact) Burst(pen, (time - Impact) / (Seconds - Impact));
    }

    /// <summary>The light that stays behind the cards; the phase runs from 0 to 1 and comes back.</summary>
    public static void Glow(Pen pen, float phase)
    {
        Dusk.Draw(pen, 3);
        Rays(pen, phase * 360 / 16, 0.22f);
        pen.Glow(640, 340, 430, Light.Rgb(0xFFE3F0).Fade(0.75f));
        var random = new Random(4);
        for (var i = 0; i < 90; i++)
        {
            var (x, start, size) = (random.Between(0, 1280), random.NextSingle(), random.Between(3, 13));
            var way = (start + phase) % 1;
            pen.Sparkle(x + 24 * MathF.Sin(MathF.Tau * (way + start)), 760 - way * 800, size, Palette.White.Fade(MathF.Sin(MathF.PI * way) * 0.9f));
        }
    }

    private static void Rays(Pen pen, float turn, float alpha) => pen.With(SKMatrix.CreateRotationDegrees(turn, 640, 400), () =>
    {
        for (var i = 0; i < 16; i++)
            pen.With(SKMatrix.CreateRotationDegrees(i * 22.5f, 640, 400), () => pen.Beam(640, 400, 640, -560, 6, 190, Palette.White.Fade(alpha)));
    });

    private static void Star(Pen pen, int i, int stars, float time)
    {
        var delay = i * 1.1f / stars;
        var way = Math.Clamp((time - delay) / (Impact - delay), 0, 1);
        if (way is <= 0 or >= 1) return;
        var color = stars == 1 ? Light.Rgb(0xFFE08A) : Light.Rgb(Rainbow[i % Rainbow.Length]);
        for (var tail = 26; tail >= 0; tail--)
        {
            var (x, y) = Place(way - tail * 0.011f);
            var size = (1 - tail / 27f) * (14 + 22 * way);
            pen.Fill(Pen.Oval(x, y, size, size), color.Fade(0.10f + 0.3f * (1 - tail / 26f)));
        }
        var (headX, headY) = Place(way);
        pen.Glow(headX, headY, 90, Palette.White.Fade(0.8f));
        pen.Fill(Pen.Star(headX, headY, 24 + 22 * way, 5, 0.52f, time * 5), color.Mix(Palette.White, 0.45f));

        (float X, float Y) Place(float at)
        {
            at = Math.Max(at, 0);
            var angle = MathF.Tau * i / stars + 1.9f + at * 3.4f;
            var radius = 900 * MathF.Pow(1 - at, 1.4f);
            return (640 + radius * MathF.Cos(angle), 420 + radius * 0.62f * MathF.Sin(angle));
        }
    }

    private static void Burst(Pen pen, float t)
    {
        var grow = 1 - MathF.Pow(1 - t, 3);
        foreach (var (radius, width) in ((float, float)[])[(760, 34), (520, 14)])
            pen.Stroke(Pen.Oval(640, 420, radius * grow, radius * grow), Palette.White.Fade(1 - t), width * (1 - t) + 1);
        for (var i = 0; i < 24; i++)
        {
            var angle = i * 0.2618f;
            pen.Sparkle(640 + 820 * grow * MathF.Cos(angle), 420 + 820 * grow * MathF.Sin(angle), 26 * (1 - t) + 5,
                Light.Rgb(Rainbow[i % Rainbow.Length]));
        }
        pen.Glow(640, 420, 200 + 1200 * grow, Palette.White);
        pen.Fill(Pen.Rounded(Light.Stage, 0), Palette.White.Fade(Math.Clamp(t * 1.35f, 0, 1)));
    }
}
