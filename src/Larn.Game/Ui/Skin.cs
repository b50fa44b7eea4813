using SkiaSharp;

namespace Larn.Game.Ui;

/// <summary>The look of the game: each colour, text, measure and motion stands here once.</summary>
public static partial class Skin
{
    public static readonly SKColor
        Night = Rgb(0x1B1638), Plum = Rgb(0x3A2A6B), Violet = Rgb(0x6A48B8),
        Rose = Rgb(0xFF5C8A), RoseLight = Rgb(0xFF86A8), RoseDeep = Rgb(0xD93A6E), RoseFoot = Rgb(0xF0477A), Peach = Rgb(0xFFB199),
        Cream = Rgb(0xFFF7F2), White = Rgb(0xFFFFFF), Ink = Rgb(0x2C2350), Mist = Rgb(0x776E9C),
        Line = Rgb(0xE9DFF0), Well = Rgb(0xF3E9F4), Rim = Rgb(0xD3C4E0), Track = Rgb(0xDDD0E8),
        Gold = Rgb(0xF5B82E), GoldLight = Rgb(0xFFE08A), GoldDeep = Rgb(0xC98510),
        Good = Rgb(0x35C48D), GoodLight = Rgb(0x8EF0A8), Danger = Rgb(0xE5484D), Blue = Rgb(0x4C9BE8);

    /// <summary>Darker kinds that can be read on cream.</summary>
    public static readonly SKColor RoseInk = Rgb(0xD02F65), GoodInk = Rgb(0x14784F), BlueInk = Rgb(0x2477B8);

    public static readonly SKColor[] PanelFace = [White, Cream, Rgb(0xFDEEF0)];
    public static readonly SKColor[] Rainbow =
    [
        Rgb(0xFF6B9A), Rgb(0xFFB347), Rgb(0xFFE66B), Rgb(0x5FE0A8), Rgb(0x55B8FF), Rgb(0xA77BFF), Rgb(0xFF6B9A),
    ];

    /// <summary>Under what is chosen in a list or a bar.</summary>
    public static readonly SKColor RoseVeil = Rgb(0xFFE1EA);

    /// <summary>Behind a dialog.</summary>
    public static readonly SKColor Veil = Night.Fade(0.72f);

    // Distances, in units.
    public const float Margin = 24, Gap = 16, Padding = 32;
    public const float PanelRadius = 24, SmallPanelRadius = 20, TileRadius = 16;

    // Motions, in seconds.
    public const float InSeconds = 0.22f, OutSeconds = 0.14f, PressSeconds = 0.08f, SlideSeconds = 0.16f, TurnSeconds = 0.28f;
    public const float PressedScale = 0.96f, SlideIn = 40, GrowFrom = 0.9f;

    public static SKColor Rgb(uint bits) => new(0xFF000000 | bits);

    /// <summary>The colour at this part of its opacity.</summary>
    public static SKColor Fade(this SKColor color, float alpha) => color.WithAlpha((byte)Math.Clamp(color.Alpha * alpha + 0.5f, 0, 255));

    public static SKColor Mix(this SKColor from, SKColor to, float part) =>
        new(Between(from.Red, to.Red, part), Between(from.Green, to.Green, part), Between(from.Blue, to.Blue, part),
            Between(from.Alpha, to.Alpha, part));

    private static byte Between(byte from, byte to, float part) => (byte)(from + (to - from) * part + 0.5f);
}
