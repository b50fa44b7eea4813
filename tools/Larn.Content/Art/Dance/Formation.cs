using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>Where the dancers stand. X runs to both sides of the middle, Y to the back; the first stands in the centre.</summary>
public static class Formation
{
    private const float Step = 450;

    /// <summary>The place of one of so many dancers on the way from one formation to another.</summary>
    public static SKPoint Place(string from, string to, float way, int index, int count)
    {
        var (a, b) = (Place(from, index, count), Place(to, index, count));
        return new(a.X + (b.X - a.X) * way, a.Y + (b.Y - a.Y) * way);
    }

    public static SKPoint Place(string name, int index, int count)
    {
        // From the middle outwards, to one side and the other; an even number leaves the very middle free.
        var side = index % 2 == 0 ? 1 : -1;
        var across = count % 2 == 0 ? side * (index / 2 + 0.5f) : side * ((index + 1) / 2);
        return name switch
        {
            "line" => new(across * Step, 0),
            "arc" => new(across * Step, 1.4f - 0.4f * MathF.Abs(across)),
            "wedge" => new(across * Step * 0.9f, MathF.Abs(across) * 0.9f),
            "pairs" => new(across * 390 + MathF.Sign(across) * 70, index % 2 == index / 2 % 2 ? 0 : 1.1f),
            "steps" => new(across * Step, (across * 2 + count) * 0.45f),
            _ => throw new FormatException($"Unknown formation '{name}'"),
        };
    }
}
