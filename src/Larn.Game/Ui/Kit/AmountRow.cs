using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>How much there is of something, 56 high; on a well, above or below a <see cref="ChangeRow"/>.</summary>
public sealed class AmountRow : Node
{
    private readonly Label amount;

    public AmountRow(string name, Mark mark, int number, SKColor? color = null, float width = 432)
    {
        Size = new(width, ChangeRow.RowHeight);
        amount = new Label($"{number:N0}", new TextStyle(24, color ?? Skin.Ink)) { Align = TextAlign.Right };
        Content =
        [
            new Label(name, Skin.Strong with { Bold = false }).At(0, 0, width - 160, Height),
            new Painted(mark) { Size = new(30, 30) }.Around(width - 136, 28),
            amount.At(width - 116, 0, 116, Height),
        ];
    }
}
