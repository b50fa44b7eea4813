/*
 * Draws the dots from the stage's clock alone, so there is nothing to start or stop.
 */
using Larn.Platform;
using Larn.Platform.Drawing;

namespace Larn.Game.Ui.Kit;

/// <summary>Three dots that hop in turn.</summary>
public sealed class BusyDots : Node
{
    public BusyDots() => Size = new(44, 24);

    protected override void Draw(Painter painter)
    {
        var time = (float)Stage.Time.Now * 1.4f;
        for (var i = 0; i < 3; i++)
        {
            // Cutting off the sine's negative half lets a dot rest for half of each turn.
            var hop = MathF.Max(0, MathF.Sin((time - i * 0.16f) * MathF.Tau));
            painter.Canvas.DrawCircle(6 + i * 16, 15 - hop * 8, 5, painter.Tinted(i == 1 ? Skin.Peach : Skin.RoseLight));
        }
    }
}
