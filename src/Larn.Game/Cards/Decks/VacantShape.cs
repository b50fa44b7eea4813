/*
 * Paints a filled tile, a dashed rim over it and a plus in the middle.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Cards.Decks;

/// <summary>An empty place for a card.</summary>
internal sealed record VacantShape : Painting
{
    public override float Bleed => 1;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Round(area, Skin.TileRadius, Brush.Fill(Skin.Well));
        var dashes = Brush.Stroke(Skin.Rim, 3);
        dashes.PathEffect = SKPathEffect.CreateDash([10, 9], 0);
        // A stroke lies half on either side of its path, so a width of 3 needs 1.5 of inset to
        // stay inside.
        canvas.Round(area.Inset(1.5f), Skin.TileRadius - 1.5f, dashes);
        Icon.Plus.Paint(canvas, area.MidX, area.MidY, area.Width * 0.25f, Brush.Fill(Skin.Rim));
    }
}
