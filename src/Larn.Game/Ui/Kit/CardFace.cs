using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Kit;

/// <summary>What all cards of a rarity have round their picture: the frame, its letters, and the band that carries a number.</summary>
internal sealed record CardFace(ERarity Rarity, bool HasBand = true) : Painting
{
    private const float Radius = Skin.TileRadius, Width = 6, Band = 28;

    public override float Bleed => 14;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        var unit = area.Width / CardTile.UsualSize;
        PaintFrame(canvas, area, unit);
        var window = area.Inset(Width * unit);
        canvas.Save();
        using (var shape = new SKRoundRect(window, (Radius - Width) * unit)) canvas.ClipRoundRect(shape, antialias: true);
        if (HasBand) canvas.Box(window with { Top = window.Bottom - Band * unit }, Brush.Fill(Skin.Ink));
        canvas.Restore();
        var width = RarityPill.WidthOf(Rarity) * unit;
        new RarityPill(Rarity).Paint(canvas, SKRect.Create(area.Right - 3 * unit - width, 4 * unit, width, 24 * unit));
    }

    /// <summary>It covers the corners of the picture, which is cheaper than cutting them off each frame.</summary>
    private void PaintFrame(SKCanvas canvas, SKRect area, float unit)
    {
        canvas.Save();
        using (var hole = new SKRoundRect(area.Inset(Width * unit), (Radius - Width) * unit))
            canvas.ClipRoundRect(hole, SKClipOperation.Difference, antialias: true);
        if (Rarity == ERarity.SsrP) canvas.Round(area.Inset(-3 * unit), (Radius + 3) * unit, Brush.Soft(Skin.Rgb(0xFF9AD0).Fade(0.9f), 12 * unit));
        canvas.Shadow(area, Radius * unit, 3, 8, 0.28f);
        canvas.Round(area, Radius * unit, Skin.PaintOf(Rarity, area));
        if (Rarity is ERarity.SrP or ERarity.SsrP) canvas.Round(area.Inset(unit), (Radius - 1) * unit, Brush.Stroke(Skin.White, 2 * unit));
        canvas.Restore();
    }
}
