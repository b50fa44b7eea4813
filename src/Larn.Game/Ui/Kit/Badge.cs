using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>Draws attention: a word or a count on its owner's upper right corner.</summary>
public sealed class Badge : Node
{
    private readonly Label label;

    public Badge(string text = "NEW", SKColor? color = null)
    {
        Touchable = false;
        Add(new Painted(new BadgeShape(color ?? Skin.Danger))).Fill();
        label = Add(new Label("", new TextStyle(16, Skin.White)) { Align = TextAlign.Centre });
        Text = text;
    }

    public string Text
    {
        get => label.Text;
        set
        {
            label.Text = value;
            Size = new(MathF.Ceiling(Math.Max(28, label.TextSize.X + 16)), 28);
        }
    }

    private sealed record BadgeShape(SKColor Color) : Painting
    {
        public override float Bleed => 8;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, area.Height / 2, 2, 5, 0.3f);
            canvas.Pill(area, Brush.Fill(Skin.White));
            canvas.Pill(area.Inset(2.5f), Brush.Down(area, Color.Mix(Skin.White, 0.12f), Color));
        }
    }
}
