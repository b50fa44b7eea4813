using SkiaSharp;

namespace Larn.Content.Art;

/// <summary>How a card is composed: where her face is, how large she is drawn, and how the picture is tilted, in degrees.</summary>
public readonly record struct Frame(float X, float Y, float Scale, float Tilt)
{
    public static Frame Read(string cell) => cell.Split(' ') is [var x, var y, var scale, var tilt]
        ? new(float.Parse(x), float.Parse(y), float.Parse(scale), float.Parse(tilt))
        : throw new FormatException($"'{cell}' is no frame: x y scale tilt");

    /// <summary>From the figure's coordinates to those of the card.</summary>
    public SKMatrix Matrix(SKPoint face) => SKMatrix.CreateTranslation(X, Y).PreConcat(SKMatrix.CreateRotationDegrees(Tilt))
        .PreConcat(SKMatrix.CreateScale(Scale, Scale)).PreConcat(SKMatrix.CreateTranslation(-face.X, -face.Y));

    /// <summary>
    /// A square with the whole head in it. The side is in units of the figure, whose head is 270 high; low is how far the head
    /// sits below the middle.
    /// </summary>
    public SKRect Head(float side, float low)
    {
        var length = side * Scale;
        var (left, top) = (X - length / 2, Y - (28 + low) * Scale - length / 2);
        return SKRect.Create(Math.Clamp(left, 0, 640 - length), Math.Clamp(top, 0, 900 - length), length, length);
    }
}
