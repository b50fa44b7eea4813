using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Goods;

namespace Larn.Game.Offers;

/// <summary>What an offer asks for of one kind, and how much of that the player has.</summary>
/// <param name="Icon">Of what is paid with.</param>
public sealed record Cost(GoodsIcon Icon, int Amount, int Owned)
{
    public bool IsShort => Amount > Owned;

    /// <summary>A kind that isn't asked for steps back. 126 x 48.</summary>
    public Node Draw()
    {
        var sign = new Image();
        sign.Show(Pictures.GetGoods(Icon));
        return new()
        {
            Size = new(126, 48),
            Alpha = Amount == 0 ? 0.4f : 1,
            Content =
            [
                new Painted(new Plain(Skin.White, 24)).Fill(),
                sign.At(4, 4, 40, 40),
                new Label(Amount == 0 ? "--" : $"{Amount:N0}", Skin.Heading.In(IsShort ? Skin.Danger : Skin.Ink)) { Align = TextAlign.Right }
                    .At(48, 0, 64, 48),
            ],
        };
    }
}
