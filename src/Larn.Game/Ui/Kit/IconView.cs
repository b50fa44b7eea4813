/*
 * Shows an icon that can be exchanged and recoloured later. The shape is painted in white and Tint
 * supplies the colour, so a new colour leaves the Look as it is, while a new icon replaces it.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>An icon in one colour, in the node's square.</summary>
public sealed class IconView : Painted
{
    private Icon icon;

    public IconView(Icon icon, float size = 24, SKColor? color = null)
    {
        this.icon = icon;
        Touchable = false;
        Size = new(size, size);
        Look = new IconShape(icon);
        Tint = color ?? Skin.White;
    }

    public Icon Icon
    {
        get => icon;
        set
        {
            // Setting the same icon again keeps the present shape instead of making a new one.
            if (icon == value) return;
            icon = value;
            Look = new IconShape(value);
        }
    }

    public SKColor Color
    {
        get => Tint;
        set => Tint = value;
    }
}

/// <summary>An icon as part of something that is painted.</summary>
internal sealed record IconShape(Icon Icon, SKColor? Color = null) : Painting
{
    public override float Bleed => 1;

    /// <summary>
    /// The icon's size comes from the width alone, centred in the area; without a colour it is
    /// white, ready for a tint.
    /// </summary>
    public override void Paint(SKCanvas canvas, SKRect area) => Icon.Paint(canvas, area.MidX, area.MidY, area.Width, Brush.Fill(Color ?? Skin.White));
}
