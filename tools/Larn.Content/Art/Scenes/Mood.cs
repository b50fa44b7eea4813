/*
 * Holds six fixed colour sets for concerts and finds them by name through Of. Colours are plain
 * RGB numbers without opacity.
 */
namespace Larn.Content.Art.Scenes;

/// <summary>The colours of a concert: sky from top to horizon, haze over the crowd, beams and light sticks.</summary>
public sealed record Mood(uint Top, uint Middle, uint Haze, uint Ground, uint[] Beams, uint[] Sticks)
{
    /// <summary>
    /// The moods are shared instances and their arrays can be written to, so a change to one would
    /// reach all its users. Each of the six has three beam and four stick colours.
    /// </summary>
    public static readonly Mood Rose = new(0x1A1140, 0x3C1D6E, 0xB0478F, 0x140D33, [0xFF9AD0, 0xB79AFF, 0xFFC1A8],
        [0xFF6F9F, 0xFF9CC0, 0xFFD36B, 0xC08BFF]);
    public static readonly Mood Sea = new(0x0B1440, 0x173A86, 0x3E8FC8, 0x0A1030, [0x8FE3FF, 0xA9B8FF, 0xD6F6FF],
        [0x5FD4FF, 0x9BE9FF, 0xB9A7FF, 0xFFFFFF]);
    public static readonly Mood Candy = new(0x2A1B58, 0x7B4FA8, 0xFFA9C8, 0x1E1440, [0xFFC6DE, 0xB8F4E4, 0xE3C8FF],
        [0xFFA6C9, 0xA8F0DC, 0xFFE3A8, 0xD9B8FF]);
    public static readonly Mood Neon = new(0x0D0B2E, 0x2B1466, 0x7A2BB0, 0x090820, [0x42E8F0, 0xFF5CC8, 0x8C7BFF],
        [0x42E8F0, 0xFF5CC8, 0x9C8BFF, 0xFF8AD8]);
    public static readonly Mood Lemon = new(0x10284A, 0x1F6C86, 0xA6D86A, 0x0B1B34, [0xFFF29A, 0xA8F0B8, 0xFFFFFF],
        [0xFFE95C, 0xB5F06A, 0xFFFFFF, 0x7FE3C4]);
    public static readonly Mood Ember = new(0x3A1248, 0x9C2F5E, 0xFF9A5C, 0x2A0F34, [0xFFD08A, 0xFF9E80, 0xFFE9B0],
        [0xFFB347, 0xFFD97A, 0xFF7F6E, 0xFFF0C0]);

    /// <summary>
    /// Names must match exactly, including case: "rose" or null ends in the exception. A new mood
    /// needs a field and a line here.
    /// </summary>
    public static Mood Of(string name) => name switch
    {
        "Rose" => Rose,
        "Sea" => Sea,
        "Candy" => Candy,
        "Neon" => Neon,
        "Lemon" => Lemon,
        "Ember" => Ember,
        _ => throw new FormatException($"Unknown mood '{name}'"),
    };
}
