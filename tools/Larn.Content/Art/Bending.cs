/*
 * Bends a path by moving its points through a function, in a coordinate system that the caller
 * chooses. The path is taken there by the matrix, rebuilt piece by piece, and brought back by the
 * inverse, so the matrix must be invertible.
 */
using SkiaSharp;

namespace Larn.Content.Art;

public static class Bending
{
    /// <summary>Moves every point of a path, its curves' handles too; the function works in the coordinates that the matrix leads to.</summary>
    public static SKPath Bend(this SKPath path, Func<SKPoint, SKPoint> move, SKMatrix matrix)
    {
        // Works on a copy, so the caller's path stays as it was.
        using var source = new SKPath(path);
        source.Transform(matrix);
        using var bent = new SKPathBuilder();
        using var parts = source.CreateRawIterator();
        Span<SKPoint> p = stackalloc SKPoint[4];
        while (true)
        {
            switch (parts.Next(p))
            {
                case SKPathVerb.Move: bent.MoveTo(move(p[0])); break;
                // p[0] repeats the end of the previous piece, which has already been moved.
                case SKPathVerb.Line: bent.LineTo(move(p[1])); break;
                case SKPathVerb.Quad: bent.QuadTo(move(p[1]), move(p[2])); break;
                case SKPathVerb.Conic: bent.ConicTo(move(p[1]), move(p[2]), parts.ConicWeight()); break;
                case SKPathVerb.Cubic: bent.CubicTo(move(p[1]), move(p[2]), move(p[3])); break;
                case SKPathVerb.Close: bent.Close(); break;
                default:
                    // Reached when the iterator has no more pieces; this is the loop's only way
                    // out.
                    var result = bent.Detach();
                    result.FillType = path.FillType;
                    result.Transform(matrix.Invert());
                    return result;
            }
        }
    }
}
