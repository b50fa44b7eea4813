using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Kit;

/// <summary>What a card has of something, and what another would have: rose for more, blue for less. 376 x 60.</summary>
internal sealed class StrengthRow : Node
{
    private readonly Label now = new("", Skin.Title) { Align = TextAlign.Right };
    private readonly Label next = new("", Skin.Title) { Align = TextAlign.Right };

    public StrengthRow(string name)
    {
        Size = new(376, 60);
        Content =
        [
            new Well().Fill(),
            new Label(name, Skin.Strong.In(Skin.Mist)).At(20, 0, 40, 60),
            now.At(60, 0, 96, 60),
            new IconView(Icon.Next, 18, Skin.Mist).Around(188, 30),
            next.At(216, 0, 136, 60),
        ];
    }

    /// <summary>Either may be missing.</summary>
    public void Show(int? before, int? after)
    {
        now.Text = $"{before:N0}";
        next.Text = $"{after:N0}";
        var color = Math.Sign((after ?? 0) - (before ?? 0)) switch { > 0 => Skin.RoseInk, < 0 => Skin.BlueInk, _ => Skin.Ink };
        next.Style = Skin.Title.In(color) with { Size = 32 };
    }
}
