/*
 * Paints the same centred text three times from back to front, as shadow, rim and graded letters,
 * so the order of the Draw calls decides what covers what.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Rhythm.Displays;

/// <summary>Large letters that stay readable over anything: graded, with a wide rim and a shadow.</summary>
public sealed record WordShape(string Text, float FontSize, SKColor Top, SKColor Foot, SKColor Rim, float RimWidth = 6) : Painting
{
    public override float Bleed => 0;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        using var font = Stage.Current.Fonts.Make(FontSize, bold: true);
        // Text is placed by its baseline, so that lies below the middle: 36.5 at a font size of
        // 100.
        var baseline = area.MidY + FontSize * 0.365f;
        // A stroke runs half inside the letters, so twice RimWidth leaves RimWidth visible
        // outside.
        Draw(Brush.Soft(Skin.Night.Fade(0.55f), 8), 4, RimWidth * 2);
        Draw(Brush.Fill(Rim), 0, RimWidth * 2);
        Draw(Brush.Along(new(0, baseline - FontSize * 0.76f), new(0, baseline), [Top, Foot]), 0, 0);

        void Draw(SKPaint paint, float drop, float rim)
        {
            using (paint)
            {
                if (rim > 0) (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.StrokeAndFill, rim, SKStrokeJoin.Round);
                canvas.DrawText(Text, area.MidX, baseline + drop, SKTextAlign.Center, font, paint);
            }
        }
    }
}
