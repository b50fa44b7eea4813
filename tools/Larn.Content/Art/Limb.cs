using SkiaSharp;

namespace Larn.Content.Art;

public enum Layer { Behind, Beside, Before }

/// <summary>
/// An arm, drawn for the right side of the picture: where elbow and wrist are, and the angle of the hand, which points up at 0.
/// Behind the body, beside the head or before everything.
/// </summary>
public sealed record Limb(float ElbowX, float ElbowY, float WristX, float WristY, Hand Hand, float Palm = 0, Layer Layer = Layer.Before)
{
    /// <summary>A hand that comes towards the viewer is larger.</summary>
    public float Size { get; init; } = 1;

    /// <param name="turn">How far the body is turned, in degrees: its shoulders come closer together.</param>
    public (Stem Upper, Stem Fore) Stems(float turn)
    {
        var shoulder = new SKPoint(68 * MathF.Cos(turn * MathF.PI / 180), 342);
        var elbow = 12.5f * MathF.Sqrt(Size);
        return (
            new((shoulder.X, shoulder.Y, 16), Between(shoulder, new(ElbowX, ElbowY), 2, 15), (ElbowX, ElbowY, elbow)),
            new((ElbowX, ElbowY, elbow), Between(new(ElbowX, ElbowY), new(WristX, WristY), 1.5f, 12 * Size), (WristX, WristY, 8.5f * Size)));
    }

    /// <summary>The middle of a bone, a little off its line, as muscles are.</summary>
    private static (float X, float Y, float R) Between(SKPoint a, SKPoint b, float swell, float radius)
    {
        var way = b - a;
        return ((a.X + b.X) / 2 - way.Y / MathF.Max(way.Length, 1) * -swell, (a.Y + b.Y) / 2 - way.X / MathF.Max(way.Length, 1) * swell, radius);
    }
}
