/*
 * Paints a star scene in separate pictures, each worked out from the time or phase it is given,
 * with nothing kept between calls. Shine gives the background and Fall what goes over it; both
 * turn at Impact, when all stars reach (X, Y) and the burst begins. Glow is a loop with its own
 * phase. Bright adds light to what is already painted, so Shine has to come before Fall.
 */
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>What is seen before new cards appear: stars that fall on the stage and burst into light.</summary>
public static class Wish
{
    public const float Seconds = 3.6f, RoundSeconds = 4;
    private const float Impact = 2.4f, X = 640, Y = 400;

    private static readonly uint[] Rainbow = [0xFF6B9A, 0xFFB347, 0xFFE66B, 0x5FE0A8, 0x55B8FF, 0xA77BFF, 0xFF8FD0, 0x8FE3FF, 0xFFD98A, 0xFFFFFF];

    /// <summary>The evening behind those who come. It grows brighter with every star, and where the stars meet, the light breaks in.</summary>
    public static void Shine(Pen pen, float time)
    {
        // Two clocks: near runs from 0 to 1 until Impact and stays there, burst stays 0 until
        // Impact and reaches 1 at Seconds. At 1.2 they are 0.5 and 0, at 3.0 they are 1 and 0.5.
        var (near, burst) = (MathF.Min(time / Impact, 1), MathF.Max(0, (time - Impact) / (Seconds - Impact)));
        pen.Fill(Pen.Rounded(Light.Stage, 0), Pen.Down(0, 720,
            Light.Rgb(0x241B4E).Fade(0.85f), Light.Rgb(0x7A3FA8).Fade(0.7f), Light.Rgb(0xE8709F).Fade(0.6f)));
        Bright(pen, () =>
        {
            Rays(pen, time * 14, burst > 0 ? 0.5f : 0.2f * near);
            pen.Glow(X, Y, 200 + 350 * near, Light.Rgb(0xFF8FB8).Fade(0.5f * near));
            if (burst <= 0) return;
            var grow = Slowing(burst);
            pen.Glow(X, Y, 500 + 600 * grow, Light.Rgb(0xFF7FA8).Fade(0.8f));
            pen.Glow(X, Y, 260 + 300 * grow, Light.Rgb(0xFFE0A0));
            foreach (var (radius, width) in ((float, float)[])[(980, 46), (640, 18)])
                pen.Stroke(Pen.Oval(X, Y, radius * grow, radius * grow), Palette.White.Fade(0.9f * (1 - burst)), width * (1 - burst) + 1);
        });
    }

    /// <summary>The stars, and the sparks that they leave when they meet.</summary>
    public static void Fall(Pen pen, int stars, float time)
    {
        if (time < Impact)
        {
            for (var i = 0; i < stars; i++) Star(pen, i, stars, time);
        }
        else Sparks(pen, (time - Impact) / (Seconds - Impact));
        // Flash climbs from 0 at 2.28 to 1 at Impact and is back at 0 by 2.75, which covers the
        // change from stars to sparks; end rises from 3.15 and is full at 3.55. Outside these
        // spans both leave the range 0 to 1, hence the clamp.
        var flash = time < Impact ? (time - Impact + 0.12f) / 0.12f : 1 - (time - Impact) / 0.35f;
        var end = (time - Seconds + 0.45f) / 0.4f;
        var white = Math.Clamp(MathF.Max(flash, end), 0, 1);
        // Rosy where it is weak: white alone would turn the dark shapes grey.
        Bright(pen, () => pen.Fill(Pen.Rounded(Light.Stage, 0), Light.Rgb(0xFF5C9A).Mix(Palette.White, white * white).Fade(white)));
    }

    /// <summary>The light that stays behind the cards; the phase runs from 0 to 1 and comes back.</summary>
    public static void Glow(Pen pen, float phase)
    {
        Dusk.Draw(pen, 3);
        // One phase turns the fan by 22.5 degrees, the gap between two of its 16 beams, so phase 1
        // looks like phase 0 and the loop does not jump.
        Rays(pen, phase * 360 / 16, 0.22f);
        pen.Glow(640, 340, 430, Light.Rgb(0xFFE3F0).Fade(0.75f));
        // The fixed seed gives each sparkle the same start and size in every frame; only the phase
        // moves it.
        var random = new Random(4);
        for (var i = 0; i < 90; i++)
        {
            var (x, start, size) = (random.Between(0, 1280), random.NextSingle(), random.Between(3, 13));
            var way = (start + phase) % 1;
            // Alpha is 0 at way 0 and way 1, which hides the leap from the top (-40) back to the
            // bottom (760).
            pen.Sparkle(x + 24 * MathF.Sin(MathF.Tau * (way + start)), 760 - way * 800, size, Palette.White.Fade(MathF.Sin(MathF.PI * way) * 0.9f));
        }
    }

    private static float Slowing(float t) => 1 - MathF.Pow(1 - t, 3);

    private static void Rays(Pen pen, float turn, float alpha) => pen.With(SKMatrix.CreateRotationDegrees(turn, X, Y), () =>
    {
        for (var i = 0; i < 16; i++)
            pen.With(SKMatrix.CreateRotationDegrees(i * 22.5f, X, Y), () => pen.Beam(X, Y, X, -560, 6, 190, Palette.White.Fade(alpha)));
    });

    /// <summary>Adds light to what is there, as lamps do.</summary>
    private static void Bright(Pen pen, Action draw)
    {
        using var paint = new SKPaint { BlendMode = SKBlendMode.Plus };
        // Inside the layer shapes cover each other as usual; Restore then adds the result to the
        // canvas. So draw has to undo any save it makes itself.
        pen.Canvas.SaveLayer(paint);
        draw();
        pen.Canvas.Restore();
    }

    private static void Star(Pen pen, int i, int stars, float time)
    {
        // Later stars start later, yet all arrive at Impact: of 10 stars, the one with i = 5 waits
        // 0.45 and is halfway at 1.425.
        var delay = i * 0.9f / stars;
        var way = (time - delay) / (Impact - delay);
        if (way <= 0) return;
        var color = stars == 1 ? Light.Rgb(0xFFD257) : Light.Rgb(Rainbow[i % Rainbow.Length]);
        var size = (stars == 1 ? 20 : 12) + 14 * way;
        var head = Place(way);
        Bright(pen, () => pen.Glow(head.X, head.Y, size * 5, color.Fade(0.7f)));
        Tail(pen, part => Place(way - 0.26f * (1 - part)), size, color);
        pen.Sparkle(head.X, head.Y, size * 3.2f, color.Mix(Palette.White, 0.65f));
        pen.Soft(Pen.Star(head.X, head.Y, size * 1.7f, 5, 0.55f, time * 5), Palette.White, 5);

        SKPoint Place(float at)
        {
            var angle = MathF.Tau * i / stars + 4.8f + at * 3.4f;
            // Pow needs a base that is not negative, so at may not pass 1. Below 0, where a young
            // tail reaches, the radius is just more than 900; at 0.5 it is about 341.
            var radius = 900 * MathF.Pow(1 - at, 1.4f);
            return new(X + radius * MathF.Cos(angle), Y + radius * 0.52f * MathF.Sin(angle));
        }
    }

    /// <summary>One stroke that runs out to a point and to nothing.</summary>
    /// <param name="place">Where it is, from its end at 0 to its head at 1.</param>
    private static void Tail(Pen pen, Func<float, SKPoint> place, float size, SKColor color)
    {
        var tail = new Stem([.. Enumerable.Range(0, 9).Select(i => (place(i / 8f).X, place(i / 8f).Y, size * i / 8))]);
        pen.Fill(tail.Round(), SKShader.CreateLinearGradient(place(0), place(1),
            [color.Fade(0), color.Fade(0.9f), color.Mix(Palette.White, 0.85f)], [0, 0.55f, 1], SKShaderTileMode.Clamp));
    }

    private static void Sparks(Pen pen, float t)
    {
        var random = new Random(7);
        for (var i = 0; i < 90; i++)
        {
            var (angle, reach, size) = (random.Between(0, MathF.Tau), random.Between(300, 1100), random.Between(6, 24));
            var (sin, cos) = MathF.SinCos(angle);
            var color = Light.Rgb(Rainbow[i % Rainbow.Length]);
            if (i % 3 == 0) Tail(pen, part => Place(t - 0.16f * (1 - part)), size * 0.5f * (1 - t), color);
            var at = Place(t);
            pen.Sparkle(at.X, at.Y, size * (1.2f - t), color.Mix(Palette.White, 0.4f));

            SKPoint Place(float at)
            {
                // The end of a tail can lie before the burst; holding it at 0 keeps it from
                // shooting out on the opposite side. At 0.5 a reach of 800 gives 700 outward, and
                // the next line adds 40 down.
                var way = reach * Slowing(MathF.Max(at, 0));
                return new(X + way * cos, Y + way * sin + 160 * at * at);
            }
        }
    }
}
