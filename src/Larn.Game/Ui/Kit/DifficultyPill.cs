/*
 * Measures the difficulty's name, sizes the pill to it and paints a white-rimmed capsule in the
 * difficulty's colour behind it.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Definitions;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>A difficulty's name on its colour, 40 high.</summary>
public sealed class DifficultyPill : Node
{
    /// <param name="level">How hard it is in numbers; 0 leaves that out.</param>
    public DifficultyPill(LarnDefines.EDifficulty difficulty, float height = 40, int level = 0)
    {
        var name = difficulty.ToString().ToUpperInvariant();
        var label = new Label(level == 0 ? name : $"{name} {level}", new TextStyle(height * 0.5f, Skin.White)) { Align = TextAlign.Centre };
        // Half the height stays free at either end, which keeps the letters out of the round caps:
        // a text 63.2 wide at height 40 gives 104.
        Size = new(MathF.Ceiling(label.TextSize.X + height), height);
        Add(new Painted(new PillShape(Skin.ColorOf(difficulty)))).Fill();
        Add(label);
    }

    private sealed record PillShape(SKColor Color) : Painting
    {
        public override float Bleed => 1;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Pill(area, Brush.Fill(Skin.White));
            // The inset leaves 2.5 of the white pill visible as a rim.
            canvas.Pill(area.Inset(2.5f), Brush.Down(area, Color.Mix(Skin.White, 0.12f), Color.Mix(Skin.Ink, 0.08f)));
        }
    }
}
