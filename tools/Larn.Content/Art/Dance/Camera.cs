using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>What the picture shows: a point of the stage in its middle, the size, and a slight roll in degrees.</summary>
public readonly record struct Camera(float X, float Y, float Zoom, float Roll = 0)
{
    /// <summary>A shot as it runs from 0 to 1, on a dancer who stands at x.</summary>
    public static Camera Of(string shot, float x, float t) => shot switch
    {
        "total" => new(0, -500, 0.50f + 0.05f * t),
        "wide" => new(0, -480, 0.49f - 0.05f * t),
        "rise" => new(-50 + 100 * t, -560 - 60 * t, 0.60f + 0.04f * t, 3 - 6 * t),
        "pan" => new(-330 + 660 * t, -640, 0.80f, -1.5f + 3 * t),
        "half" => new(x - 30 + 60 * t, -770, 0.98f + 0.08f * t, 2 - 2 * t),
        "face" => new(x + 24 - 48 * t, -885, 1.62f + 0.16f * t),
        _ => throw new FormatException($"Unknown shot '{shot}'"),
    };

    public Camera Closer(float factor) => this with { Zoom = Zoom * factor };

    /// <summary>From the stage to the picture. What is far away moves less to the side.</summary>
    public SKMatrix View(float follow = 1) => SKMatrix.CreateTranslation(640, 360).PreConcat(SKMatrix.CreateRotationDegrees(Roll))
        .PreConcat(SKMatrix.CreateScale(Zoom, Zoom)).PreConcat(SKMatrix.CreateTranslation(-X * follow, -Y));
}
