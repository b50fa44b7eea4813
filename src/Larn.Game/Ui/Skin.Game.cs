/*
 * Chooses a look by the game's kinds: ColorOf gives a flat colour for an attribute, a group or a
 * difficulty, PaintOf a gradient across the area for a rarity. Each is a switch whose last arm
 * takes whatever is not named above it, so an unknown value is drawn too instead of throwing. A
 * kind added to the definitions gets that last look until it has an arm here.
 */
using Larn.Game.Ui.Brushes;
using Larn.Protocol.Definitions;
using SkiaSharp;

namespace Larn.Game.Ui;

/// <summary>What the game's own kinds look like.</summary>
public static partial class Skin
{
    /// <summary>
    /// Rgb puts full opacity in front, so six digits are enough: 0xFF8A3D becomes 0xFFFF8A3D.
    /// </summary>
    public static readonly SKColor Sun = Rgb(0xFF8A3D), Star = Rgb(0x2FB8E6), Moon = Rgb(0x9B6BFF);

    public static SKColor ColorOf(LarnDefines.EAttribute attribute) => attribute switch
    {
        LarnDefines.EAttribute.Sun => Sun,
        LarnDefines.EAttribute.Star => Star,
        LarnDefines.EAttribute.Moon => Moon,
        _ => Mist,
    };

    public static SKColor ColorOf(LarnDefines.EBelonging group) => group switch
    {
        LarnDefines.EBelonging.Larn => Rose,
        LarnDefines.EBelonging.Pavon => Rgb(0x17B897),
        LarnDefines.EBelonging.Tirel => Rgb(0x3D7BFF),
        LarnDefines.EBelonging.Govan => Rgb(0xF2A516),
        _ => Rgb(0xA45CE0),
    };

    public static SKColor ColorOf(LarnDefines.EDifficulty difficulty) => difficulty switch
    {
        LarnDefines.EDifficulty.Easy => Rgb(0x2BB57F),
        LarnDefines.EDifficulty.Normal => Rgb(0x3F8FE8),
        LarnDefines.EDifficulty.Hard => Rgb(0xF0932B),
        _ => Rgb(0xEE4479),
    };

    /// <summary>For frames; the rarest shine in all colours.</summary>
    public static SKPaint PaintOf(LarnDefines.ERarity rarity, SKRect area) => rarity switch
    {
        LarnDefines.ERarity.N => Brush.Down(area, Rgb(0xB9B1CF), Rgb(0x8C84AD)),
        LarnDefines.ERarity.R => Brush.Down(area, Rgb(0x8CC6FF), Rgb(0x3F86D8)),
        LarnDefines.ERarity.Sr or LarnDefines.ERarity.SrP => Brush.Diagonal(area, Rgb(0xFFE9A0), Gold, Rgb(0xD9920F), GoldLight),
        _ => Brush.Diagonal(area, Rainbow),
    };
}
