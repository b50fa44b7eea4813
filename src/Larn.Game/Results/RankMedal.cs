using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Results;

/// <summary>The rank that a live has earned, struck in gold.</summary>
public sealed class RankMedal : Node
{
    public RankMedal(string letter, float size = 190)
    {
        (Size, Alpha, Touchable) = (new(size), 0, false);
        Add(new Painted(new MedalShape(letter, Rank.ColorOf(letter)))).Fill();
    }

    /// <summary>Falls onto its place.</summary>
    public void Fall(float part)
    {
        Alpha = Math.Min(1, part * 3);
        Scale = new(Ease.Mix(2, 1, part * part));
    }

    private sealed record MedalShape(string Letter, SKColor Color) : Painting
    {
        private const int Tips = 16;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            var (x, y, radius) = (area.MidX, area.MidY, area.Width / 2);
            canvas.Star(x, y + radius * 0.05f, radius * 0.96f, Brush.Soft(Skin.Ink.Fade(0.35f), radius * 0.16f), Tips, 0.88f);
            canvas.Star(x, y, radius * 0.96f, Brush.Fill(Skin.White), Tips, 0.88f);
            canvas.Star(x, y, radius * 0.88f, Brush.Diagonal(area, Skin.GoldLight, Skin.Gold, Skin.GoldDeep), Tips, 0.88f);
            canvas.Disc(x, y, radius * 0.68f, Brush.Fill(Skin.White));
            canvas.Disc(x, y, radius * 0.63f, Brush.Down(Shapes.Around(x, y, radius * 0.63f), Color.Mix(Skin.White, 0.3f), Color.Mix(Skin.Ink, 0.08f)));
            canvas.Text(Letter, x, y, radius * 0.96f, Brush.Stroke(Color.Mix(Skin.Ink, 0.6f), radius * 0.1f));
            canvas.Text(Letter, x, y, radius * 0.96f, Brush.Down(Shapes.Around(x, y, radius * 0.4f), Skin.White, Skin.Rgb(0xFFF3C8)));
        }
    }
}
