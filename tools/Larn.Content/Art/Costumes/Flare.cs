/*
 * Describes a skirt by waist, hem and waves; Path closes the outline and takes the points of the
 * hem from At, where u runs from 1 at the right to -1 at the left.
 */
using SkiaSharp;

namespace Larn.Content.Art.Costumes;

/// <summary>A flared skirt whose hem runs in waves.</summary>
public readonly record struct Flare(float Waist, float WaistY, float Hem, float HemY, int Waves, float Depth, float Drop = 22)
{
    public SKPoint At(float u) => new(Hem * u, HemY + Drop * (1 - u * u));

    public SKPath Path()
    {
        using var path = new SKPathBuilder();
        path.MoveTo(-Waist, WaistY);
        path.QuadTo(0, WaistY + 8, Waist, WaistY);
        path.CubicTo(Waist + 14, WaistY + 50, Hem - 18, HemY - 90, Hem, HemY);
        for (var i = 0; i < Waves; i++)
        {
            var (middle, end) = (At(1 - (2 * i + 1f) / Waves), At(1 - 2 * (i + 1f) / Waves));
            // A quadratic curve goes only half way to its control point, so Depth * 2 makes the
            // wave hang about Depth below the arc.
            path.QuadTo(middle.X, middle.Y + Depth * 2, end.X, end.Y);
        }
        path.CubicTo(-Hem + 18, HemY - 90, -Waist - 14, WaistY + 50, -Waist, WaistY);
        path.Close();
        return path.Detach();
    }
}
