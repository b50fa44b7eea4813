/*
 * Turns a few knots, each a place and a radius, into a smooth band that can be filled. The
 * constructor lays a spline through the knots and stores samples of it; At reads between two
 * samples, and Point, Band and Round build on At to trace outlines for Pen.Polygon. At least two
 * knots are needed, as fewer leave no samples to read.
 */
using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>A curved band with a radius at every point: arms, legs, sleeves and locks of hair are all stems.</summary>
public sealed class Stem
{
    private const int Steps = 10;
    private readonly List<(SKPoint Point, SKPoint Normal, float Radius)> samples = [];

    public Stem(params (float X, float Y, float R)[] knots)
    {
        for (var i = 0; i < knots.Length - 1; i++)
        {
            // The curve runs from b to c, while a and d only shape its slope; at either end of the
            // stem the end knot stands in for the missing neighbour.
            var (a, b, c, d) = (knots[Math.Max(i - 1, 0)], knots[i], knots[i + 1], knots[Math.Min(i + 2, knots.Length - 1)]);
            // A segment leaves out t = 1 because the next one starts there; only the last adds it.
            // Nine knots give 81 samples.
            for (var s = 0; s < (i == knots.Length - 2 ? Steps + 1 : Steps); s++)
            {
                var t = s / (float)Steps;
                var (dx, dy) = (Slope(a.X, b.X, c.X, d.X, t), Slope(a.Y, b.Y, c.Y, d.Y, t));
                var length = MathF.Max(MathF.Sqrt(dx * dx + dy * dy), 0.001f);
                // The normal is the slope turned by a quarter: a stem that runs down the picture
                // has side 1 on the right. The spline can dip below 0 between knots, so the radius
                // is held at 0.
                samples.Add((new(Curve(a.X, b.X, c.X, d.X, t), Curve(a.Y, b.Y, c.Y, d.Y, t)), new(dy / length, -dx / length),
                    MathF.Max(Curve(a.R, b.R, c.R, d.R, t), 0)));
            }
        }
    }

    private static float Curve(float a, float b, float c, float d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);

    private static float Slope(float a, float b, float c, float d, float t) =>
        0.5f * (c - a + 2 * (2 * a - 5 * b + 4 * c - d) * t + 3 * (3 * b - a - 3 * c + d) * t * t);

    private (SKPoint Point, SKPoint Normal, float Radius) At(float t)
    {
        var x = Math.Clamp(t, 0, 1) * (samples.Count - 1);
        // At t = 1 this stays on the last pair, with f = 1, so that i + 1 exists.
        var i = Math.Min((int)x, samples.Count - 2);
        var (a, b, f) = (samples[i], samples[i + 1], x - i);
        return (new(a.Point.X + (b.Point.X - a.Point.X) * f, a.Point.Y + (b.Point.Y - a.Point.Y) * f), a.Normal,
            a.Radius + (b.Radius - a.Radius) * f);
    }

    /// <summary>The point at t (0 to 1) along the stem and side (-1 to 1) across it.</summary>
    public SKPoint Point(float t, float side = 0, float grow = 0)
    {
        var (p, n, r) = At(t);
        return new(p.X + n.X * side * (r + grow), p.Y + n.Y * side * (r + grow));
    }

    /// <summary>The part between two lengths (0 to 1) and two sides (-1 to 1); a tapered band closes to a point at both ends.</summary>
    public SKPath Band(float from = 0, float to = 1, float left = -1, float right = 1, float grow = 0, bool taper = false)
    {
        var n = samples.Count * 4 / 5;
        var points = new SKPoint[2 * n + 2];
        for (var i = 0; i <= n; i++)
        {
            var t = i / (float)n;
            var half = (right - left) / 2 * (taper ? MathF.Sin(MathF.PI * t) : 1);
            var middle = (left + right) / 2;
            points[i] = Point(from + (to - from) * t, middle - half, grow);
            // Filled from the back, so that the outline goes along one side and returns along the
            // other without crossing over.
            points[2 * n + 1 - i] = Point(from + (to - from) * t, middle + half, grow);
        }
        return Pen.Polygon(points);
    }

    /// <summary>The whole stem with half-round ends, so that it joins smoothly with the next one.</summary>
    public SKPath Round(float grow = 0, float to = 1)
    {
        var n = samples.Count * 4 / 5;
        var points = new List<SKPoint>();
        for (var i = 0; i <= n; i++) points.Add(Point(to * i / n, -1, grow));
        Cap(to, 1);
        for (var i = n; i >= 0; i--) points.Add(Point(to * i / n, 1, grow));
        Cap(0, -1);
        return Pen.Polygon([.. points]);

        // Adds nine points from one side round to the other, without the two that the sides
        // already hold; end 1 bulges forward, -1 backward.
        void Cap(float t, int end)
        {
            var (p, normal, radius) = At(t);
            for (var i = 1; i < 10; i++)
            {
                var a = MathF.PI * i / 10;
                var (across, along) = (-end * MathF.Cos(a) * (radius + grow), end * MathF.Sin(a) * (radius + grow));
                points.Add(new(p.X + normal.X * across - normal.Y * along, p.Y + normal.Y * across + normal.X * along));
            }
        }
    }
}
