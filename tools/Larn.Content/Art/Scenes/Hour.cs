namespace Larn.Content.Art.Scenes;

/// <summary>The time outside the window: sky from top to horizon, houses, water, and the tint of the room's walls and floor.</summary>
public sealed record Hour(uint[] Sky, uint Near, uint Far, uint Lit, uint[] Water, uint[] Wall, uint[] Floor, uint Sun)
{
    public static readonly Hour Evening = new([0x7C9BF0, 0xC3A5EA, 0xFFC2C4, 0xFFE0B0], 0xB78FCB, 0xDDA5C6, 0xFFE9B4, [0x9A8FE0, 0xB9A6EA],
        [0x6F52B4, 0x9C78CF, 0xF7DCE8], [0xF3C6B4, 0xD99FB4], 0xFFF3C0);
    public static readonly Hour Morning = new([0x6FB9F5, 0xA9DCFB, 0xE6F6FF, 0xFFF3DC], 0x8FB4DE, 0xB7D2EE, 0xFFFFFF, [0x6FC3EA, 0xA5E0F5],
        [0x8FA6E6, 0xC3CDF6, 0xF6F3FF], [0xF7DCC0, 0xE8B9A8], 0xFFFBE0);
    public static readonly Hour Night = new([0x14174A, 0x2C2C7C, 0x5A479F, 0x9C6BB8], 0x2A2560, 0x43388A, 0xFFD97A, [0x2B2D7A, 0x4B419A],
        [0x2C2158, 0x4A3784, 0x8069B4], [0x7E5C8E, 0x4E3A74], 0xFFF6D8);
}
