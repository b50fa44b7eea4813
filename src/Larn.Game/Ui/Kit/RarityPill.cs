/*
 * Paints a rarity's letters on a coloured pill in a white rim, and measures the width that such a
 * pill needs.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Protocol.Definitions;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>The rarity in letters, 24 high.</summary>
public sealed record RarityPill(LarnDefines.ERarity Rarity) : Painting
{
    private const float LetterSize = 16;

    public override float Bleed => 1;

    /// <summary>
    /// Letters plus 14, but at least 24, so that the pill is never narrower than high; this holds
    /// for a height of 24 only.
    /// </summary>
    public static float WidthOf(LarnDefines.ERarity rarity)
    {
        using var font = Stage.Current.Fonts.Make(LetterSize, bold: true);
        return Math.Max(24, font.MeasureText(LarnDefines.GetRarityString(rarity)) + 14);
    }

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        // Rim and letters follow the height: at 48 the unit is 2, the rim 4 and the letters 32.
        var unit = area.Height / 24;
        canvas.Pill(area, Brush.Fill(Skin.White));
        canvas.Pill(area.Inset(2 * unit), Rarity switch
        {
            LarnDefines.ERarity.N => Brush.Fill(Skin.Mist),
            LarnDefines.ERarity.R => Brush.Fill(Skin.Rgb(0x2F74C4)),
            LarnDefines.ERarity.Sr or LarnDefines.ERarity.SrP => Brush.Fill(Skin.Rgb(0xB8740A)),
            _ => Brush.Across(area, Skin.Rgb(0xE94C86), Skin.Rgb(0x8A5BE8), Skin.Rgb(0x2F8FE0)),
        });
        canvas.Text(LarnDefines.GetRarityString(Rarity), area.MidX, area.MidY, LetterSize * unit, Brush.Fill(Skin.White));
    }
}
