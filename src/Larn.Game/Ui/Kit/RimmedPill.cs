using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>One colour in a white rim, for words that lie on pictures and corners.</summary>
internal sealed record RimmedPill(SKColor Color, float Rim = 2) : Painting
{
    public override float Bleed => 8;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Shadow(area, area.Height / 2, 2, 5, 0.3f);
        canvas.Pill(area, Brush.Fill(Skin.White));
        canvas.Pill(area.Inset(Rim), Brush.Down(area, Color.Mix(Skin.White, 0.12f), Color));
    }
}
