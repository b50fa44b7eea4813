namespace Larn.Content.Art.Dance;

/// <summary>How the stage is lit, the wall and the beams each from 0 to 1; and whether confetti falls.</summary>
/// <param name="Behind">All light comes from behind the dancers.</param>
public sealed record Lighting(float Wall, float Beams, bool Confetti = false, bool Behind = false)
{
    public static Lighting Of(string name) => name switch
    {
        "dawn" => new(0.9f, 0.7f, Behind: true),
        "soft" => new(0.6f, 0.4f),
        "spot" => new(0.25f, 0.7f),
        "full" => new(0.85f, 0.8f),
        "gold" => new(1, 1, Confetti: true),
        _ => throw new FormatException($"Unknown light '{name}'"),
    };
}
