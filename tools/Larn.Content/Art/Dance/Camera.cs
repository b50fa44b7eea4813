using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>What the picture shows: a point of the stage in its middle, the size, and a slight roll in degrees.</summary>
/// <param name="Low">Looks up from below: what is high becomes narrow.</param>
public readonly record struct Camera(float X, float Y, float Zoom, float Roll = 0, float Low = 0)
{
    /// <summary>A shot as it runs from 0 to 1.</summary>
    /// <param name="x">The middle of the dancers it is about.</param>
    /// <param name="width">The room that they take.</param>
    public static Camera Of(string shot, float x, float width, float t)
    {
        // Nobody is cut off by the edge of the picture.
        var closest = 1240 / width;
        return shot switch
        {
            "total" => new(0, -530, MathF.Min(0.62f, closest) * (0.92f + 0.08f * t)),
            "wide" => new(0, -480, 0.49f - 0.05f * t),
            "rise" => new(-40 + 80 * t, -540 - 50 * t, MathF.Min(0.62f, closest) * (0.90f + 0.08f * t), 3 - 6 * t),
            "drop" => new(0, -1150 + 650 * Smooth(t * 1.5f), 0.52f),
            "low" => new(x, -580, MathF.Min(0.66f, closest) * (0.90f + 0.06f * t), -2 + 4 * t, 1),
            "body" => new(x - 40 + 80 * t, -540, 0.62f),
            "dive" => new(x, -560 - 300 * Smooth(t * 1.4f), 0.62f + 0.85f * Smooth(t * 1.4f)),
            "waist" => new(x - 14 + 28 * t, -765, MathF.Min(1.04f, closest) * (0.95f + 0.05f * t), -1 + 2 * t),
            "half" => new(x - 14 + 28 * t, -740, MathF.Min(0.98f, closest) * (0.94f + 0.06f * t), 2 - 4 * t),
            "face" => new(x + 24 - 48 * t, -880, 1.5f + 0.12f * t),
            _ => throw new FormatException($"Unknown shot '{shot}'"),
        };
    }

    private static float Smooth(float t) => t >= 1 ? 1 : t * t * (3 - 2 * t);

    public Camera Closer(float factor) => this with { Zoom = Zoom * factor };

    /// <summary>From the stage to the picture. What is far away moves less to the side.</summary>
    public SKMatrix View(float follow = 1)
    {
        var view = SKMatrix.CreateRotationDegrees(Roll).PreConcat(SKMatrix.CreateScale(Zoom, Zoom))
            .PreConcat(SKMatrix.CreateTranslation(-X * follow, -Y));
        if (Low > 0) view = new SKMatrix(1, 0, 0, 0, 1, 0, 0, -0.0004f * Low, 1).PreConcat(view);
        return SKMatrix.CreateTranslation(640, 360).PreConcat(view);
    }
}
