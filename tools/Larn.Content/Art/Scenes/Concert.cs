/*
 * Paints one moment of a show, given by the phase, over a crowd that is placed once when the
 * object is made. Draw goes from back to front: sky, dimming, tiers, beams, gate, light sticks,
 * then glow and sparkles. Movement comes from Beat and Wave, which run a whole number of times per
 * round and so end where they began. Random numbers decide places but never depend on the phase,
 * which keeps things from jumping between pictures.
 */
using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>
/// A concert seen from the stage's gate: spotlights, tiers of seats and a crowd with light sticks. The phase runs from 0 to 1
/// and everything that moves comes back to its start, so that pictures of one round repeat without a seam.
/// </summary>
public sealed class Concert(Mood mood, int seed)
{
    private const float Horizon = 168;
    /// <summary>
    /// Placed once per object, so the sticks keep their places through a film. The mood needs at
    /// least one stick colour and one beam colour, because both lists are indexed without a check.
    /// </summary>
    private readonly Stick[] sticks = Crowd(new Random(seed), mood.Sticks.Length);

    private readonly record struct Stick(float X, float Y, float Size, float Lean, float Delay, int Color);

    public void Draw(Pen pen, float phase = 0)
    {
        // Started afresh for each picture, so tiers and sparkles fall in the same places at every
        // phase. Tiers draws from it first; a change in how many numbers it takes would move the
        // sparkles.
        var random = new Random(seed + 1);
        // Stops are shares of the height of 720: the horizon at 168 becomes 0.233, and the haze is
        // centred there.
        pen.Sky((0, mood.Top), (Horizon * 0.6f / 720, mood.Middle), (Horizon / 720, mood.Haze), (Horizon * 1.5f / 720, mood.Middle),
            (0.75f, mood.Ground), (1, mood.Ground));
        // The hall is dim, so that its lights shine.
        pen.Fill(Pen.Rounded(new(0, 0, 1280, 720), 0), Light.Rgb(mood.Top).Fade(0.35f));
        Tiers(pen, random, phase);
        Beams(pen, phase);
        Gate(pen, phase);
        Sticks(pen, phase);
        pen.Glow(640, 130, 420, Light.Rgb(mood.Beams[0]).Fade(0.18f + 0.08f * Beat(phase, 8)));
        pen.Sparkles(random, new(40, 10, 1240, 150), 26, 6, 0.35f + 0.3f * Beat(phase, 4));
    }

    /// <summary>Up at once and slowly down again, so many times a round.</summary>
    private static float Beat(float phase, int times) => MathF.Pow(1 - phase * times % 1, 2);

    /// <summary>
    /// The delay is a share of one swing, not of the round. With times 2 and no delay, phase 0.125
    /// gives sin(Tau * 0.25) = 1.
    /// </summary>
    private static float Wave(float phase, int times, float delay = 0) => MathF.Sin(MathF.Tau * (phase * times + delay));

    private void Tiers(Pen pen, Random random, float phase)
    {
        for (var row = 0; row < 9; row++)
        {
            var y = Horizon - 46 + row * 8;
            for (var x = random.Between(0, 9); x < 1280; x += random.Between(7, 13))
            {
                // Bends the rows upwards at the sides: 0 at x 640 and 12 at x 0 or 1280.
                var bow = (x - 640) * (x - 640) / 640 / 640 * 12;
                var alpha = 0.20f + 0.35f * (0.5f + 0.5f * Wave(phase, 2, x / 640 + row * 0.1f));
                pen.Canvas.DrawCircle(x, y - bow, 1.3f + row * 0.08f, Paint(Light.Rgb(mood.Sticks[(int)(x + row) % mood.Sticks.Length]).Fade(alpha)));
            }
        }
    }

    private void Beams(Pen pen, float phase)
    {
        for (var i = 0; i < 10; i++)
        {
            var x = 40 + i * 133.3f;
            // Every third beam swings once a round and the others twice, with shifted starts, so
            // they do not move in step.
            var swing = Wave(phase, i % 3 == 0 ? 1 : 2, i * 0.17f);
            var color = Light.Rgb(mood.Beams[i % mood.Beams.Length]);
            // The foot is drawn 35% towards the middle and then swings by up to 230. For x 40 it
            // rests at 250 and moves between 20 and 480.
            pen.Beam(x, -10, x + (640 - x) * 0.35f + swing * 230, 470, 8, 190, color.Fade(0.2f + 0.14f * Beat(phase, 4)));
            pen.Glow(x, 2, 34, Palette.White.Fade(0.75f));
        }
    }

    /// <summary>The arch at the far end, where the runway begins.</summary>
    private void Gate(Pen pen, float phase)
    {
        var light = Light.Rgb(mood.Beams[0]).Mix(Palette.White, 0.35f);
        pen.Glow(640, 118, 190, light.Fade(0.75f));
        // The wide faint arc goes under the thin bright one of the same radius and gives it a
        // halo; the third is a smaller inner arch.
        foreach (var (radius, width, alpha) in ((float, float, float)[])[(104, 14, 0.25f), (104, 3, 0.95f), (86, 1.5f, 0.6f)])
            pen.Stroke(Pen.Svg($"M{640 - radius},122 A{radius},{radius} 0 0 1 {640 + radius},122"), light.Fade(alpha), width);
        for (var i = 0; i <= 14; i++)
        {
            // Fifteen bulbs run from the left foot at 545,122 over the top at 640,27 to the right
            // foot at 735,122.
            var angle = MathF.PI * i / 14;
            var lit = 0.55f + 0.45f * MathF.Max(0, Wave(phase, 4, i / 7f));
            pen.Canvas.DrawCircle(640 - 95 * MathF.Cos(angle), 122 - 95 * MathF.Sin(angle), 2.6f, Paint(Palette.White.Fade(lit)));
        }
    }

    private static Stick[] Crowd(Random random, int colors)
    {
        var crowd = new List<Stick>();
        // Rows run from far to near with growing steps. Sticks are painted in this order, so near
        // ones cover far ones.
        for (var depth = 0f; depth < 1; depth += 0.035f + depth * 0.028f)
        {
            // At depth 0 this gives y 186 and size 5; at depth 0.5 it would give y 341 and size
            // 26.
            var (y, size) = (Horizon + 18 + depth * depth * 560 + depth * 30, 5 + depth * 42);
            for (var x = random.Between(-20, 0); x < 1300; x += size * random.Between(1, 1.8f))
                crowd.Add(new(x, y + random.Between(-size, size) * 0.5f, size * random.Between(0.75f, 1.15f), random.Between(-0.25f, 0.25f),
                    random.Between(-0.06f, 0.06f), random.Next(colors)));
        }
        return [.. crowd];
    }

    private void Sticks(Pen pen, float phase)
    {
        var head = Light.Rgb(mood.Middle).Mix(Light.Rgb(mood.Haze), 0.3f);
        foreach (var stick in sticks)
        {
            // 0 at the horizon and 1 from y 728 down; nearer heads and sticks are fainter, so that
            // they do not hide the stage.
            var near = Math.Clamp((stick.Y - Horizon) / 560, 0, 1);
            var lean = stick.Lean + 0.32f * Wave(phase, 4, stick.Delay);
            // The lean is in radians from upright, so the sine goes sideways and the cosine up;
            // Line subtracts dy because y grows downwards.
            var (dx, dy) = (stick.Size * MathF.Sin(lean), stick.Size * MathF.Cos(lean));
            var color = Light.Rgb(mood.Sticks[stick.Color]);
            pen.Canvas.DrawCircle(stick.X - dx * 0.4f, stick.Y + stick.Size * 0.5f, stick.Size * 0.34f, Paint(head.Fade(0.3f - near * 0.2f)));
            // The glow is soft because each line lies within a wider and fainter one.
            for (var layer = 3; layer > 0; layer--) Line(stick, dx, dy, color.Fade(0.07f), 1.5f + stick.Size * 0.13f * (layer + 0.5f));
            Line(stick, dx, dy, color.Mix(Palette.White, 0.15f).Fade(0.85f - near * 0.3f), 1 + stick.Size * 0.075f);
        }

        void Line(Stick stick, float dx, float dy, SKColor color, float width)
        {
            using var paint = new SKPaint { Color = color, IsAntialias = true, IsStroke = true, StrokeWidth = width, StrokeCap = SKStrokeCap.Round };
            pen.Canvas.DrawLine(stick.X, stick.Y, stick.X + dx, stick.Y - dy, paint);
        }
    }

    private static SKPaint Paint(SKColor color) => new() { Color = color, IsAntialias = true };
}
