namespace Larn.Content.Art.Dance;

/// <summary>How the stage is lit, each from 0 to 1: the wall, the beams, the dancers; and whether confetti falls.</summary>
public sealed record Lighting(float Wall, float Beams, float Dancers, bool Confetti = false)
{
    public static Lighting Of(string name) => name switch
    {
        "dawn" => new(0.9f, 0.7f, 0.08f),
        "soft" => new(0.6f, 0.4f, 1),
        "spot" => new(0.25f, 0.7f, 1),
        "full" => new(0.85f, 0.8f, 1),
        "gold" => new(1, 1, 1, true),
        _ => throw new FormatException($"Unknown light '{name}'"),
    };
}
