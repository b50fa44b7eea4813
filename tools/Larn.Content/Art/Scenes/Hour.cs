using SkiaSharp;

namespace Larn.Content.Art.Scenes;

/// <summary>The time of day: sky from top to horizon, far houses and windows, water, a room's walls and floor, sun or moon.</summary>
public sealed record Hour(uint[] Sky, uint Near, uint Far, uint Lit, uint[] Water, uint[] Wall, uint[] Floor, uint Sun)
{
    public static readonly Hour Day = new([0x3F9CF0, 0x8FD0FA, 0xD8F2FF, 0xFFF8E6], 0x8FB4DE, 0xB7D2EE, 0xFFFFFF, [0x6FC3EA, 0xA5E0F5],
        [0x8FA6E6, 0xC3CDF6, 0xF6F3FF], [0xF7DCC0, 0xE8B9A8], 0xFFFBE0);
    public static readonly Hour Evening = new([0x5F6FD6, 0xB98ADC, 0xFFA9A4, 0xFFDC9C], 0xB07FBC, 0xDDA0BE, 0xFFE9B4, [0x9A8FE0, 0xF0B4C0],
        [0x6F52B4, 0x9C78CF, 0xF7DCE8], [0xF3C6B4, 0xD99FB4], 0xFFF3C0) { Tint = new(0xFFFFDCCB) };
    public static readonly Hour Night = new([0x0E1240, 0x262A74, 0x51459C, 0x9C6BB8], 0x2A2560, 0x43388A, 0xFFD97A, [0x2B2D7A, 0x4B419A],
        [0x2C2158, 0x4A3784, 0x8069B4], [0x7E5C8E, 0x4E3A74], 0xFFF6D8) { Tint = new(0xFF7A80C4) };

    /// <summary>What the light of the sky makes of colours.</summary>
    public SKColor Tint { get; init; } = Palette.White;

    /// <summary>Indoors the lamps are on when it is dark.</summary>
    public SKColor Indoors => Tint.Mix(new(0xFFFFF0E0), 0.62f);

    public bool IsNight => this == Night;

    public static Hour Of(string name) => name switch
    {
        "Day" => Day,
        "Evening" => Evening,
        "Night" => Night,
        _ => throw new FormatException($"Unknown hour '{name}'"),
    };
}
