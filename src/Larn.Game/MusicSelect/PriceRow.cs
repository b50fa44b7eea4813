using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.MusicSelect;

/// <summary>What the live costs, and what the player has left of it afterwards. 408 x 64.</summary>
internal sealed class PriceRow : Painted
{
    private readonly Painted lp = new(Mark.Lp);
    private readonly Image token = new() { Size = new(40) };
    private readonly Label name = new("", Skin.Strong), amount = new("", Skin.Title);
    private readonly Label before = new("", Skin.Strong.In(Skin.Mist)) { Align = TextAlign.Right },
        after = new("", Skin.Title) { Align = TextAlign.Right };
    private readonly IconView arrow = new(Icon.Next, 14, Skin.Mist);
    private readonly Button factor;

    /// <param name="askFactor">Lets the player spend more LP at once.</param>
    public PriceRow(Action askFactor) : base(new Plain(Skin.Well, Skin.TileRadius))
    {
        Size = new(408, 64);
        factor = new Button("", ButtonKind.Secondary) { Clicked = askFactor };
        Content =
        [
            lp.At(12, 12, 40, 40), token.At(12, 12, 40, 40), name.At(60, 0, 72, 64), amount.At(138, 0, 54, 64), factor.At(196, 10, 68, 44),
            before, arrow, after,
        ];
    }

    /// <summary>The event's token.</summary>
    public Picture? Token
    {
        set => token.Picture = value;
    }

    /// <param name="price">Null for what costs nothing.</param>
    /// <param name="times">How many times over LP are paid.</param>
    public void Show(LivePrice? price, int owned, bool isHalved, int times)
    {
        var isInTokens = price is { IsInTokens: true };
        (lp.Active, token.Active, factor.Active) = (!isInTokens, isInTokens, !isInTokens);
        // Tokens go into the thousands, and have the factor's room.
        var middle = isInTokens ? 288 : 332;
        before.At(isInTokens ? 192 : 268, 0, isInTokens ? 80 : 48, 64);
        arrow.Around(middle, 32);
        after.At(middle + 12, 0, 384 - middle, 64);
        var cost = price == null ? 0 : price.Lp + price.Tokens;
        name.Text = Texts[isInTokens ? "SongTokenPrice" : "SongLpPrice"];
        amount.Text = cost > 0 ? $"{cost:N0}" : "--";
        amount.Style = Skin.Title.In(isHalved ? Skin.RoseInk : Skin.Ink);
        factor.Text = $"×{times}";
        (before.Active, arrow.Active, after.Active) = (cost > 0, cost > 0, cost > 0);
        (before.Text, after.Text) = ($"{owned:N0}", $"{owned - cost:N0}");
        after.Style = Skin.Title.In(cost > owned ? Skin.RoseInk : Skin.GoodInk);
    }
}
