using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>
/// What an amount is and what it will be, 56 high; on a well, before the player agrees to something. One that stays stands there once.
/// </summary>
public sealed class ChangeRow : Node
{
    public const float RowHeight = 56;

    public ChangeRow(string name, Mark mark, int before, int after, float width = 432)
    {
        Size = new(width, RowHeight);
        var color = Math.Sign(after - before) switch { < 0 => Skin.RoseInk, > 0 => Skin.GoodInk, _ => Skin.Ink };
        Add(new Label(name, Skin.Strong with { Bold = false })).At(0, 0, width - 292, RowHeight);
        Add(new Painted(mark) { Size = new(30, 30) }).Around(width - 272, 28);
        Add(Amount(after, color)).At(width - 112, 0, 112, RowHeight);
        if (before == after) return;
        Add(Amount(before, Skin.Ink)).At(width - 252, 0, 112, RowHeight);
        Add(new IconView(Icon.Next, 14, Skin.Mist)).Around(width - 125, 28);
    }

    private static Label Amount(int amount, SKColor color) => new($"{amount:N0}", new TextStyle(24, color)) { Align = TextAlign.Right };
}
