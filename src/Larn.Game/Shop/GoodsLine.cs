using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Shop;

/// <summary>What something is, over the question whether to buy or use it. 480 x 96.</summary>
internal sealed class GoodsLine : Node
{
    /// <param name="name">Of an offer that has one of its own, as <paramref name="about"/>.</param>
    public GoodsLine(EDataType type, int id, string? name = null, string? about = null)
    {
        var facts = Tables.Describe(type, id);
        Size = new(480, 96);
        Content =
        [
            new RewardIcon(type, id, 88).At(0, 4), new Label(name ?? facts.Name, Skin.Heading).At(104, 0, 376, 36),
            new Label(about ?? facts.About, Skin.Small.In(Skin.Mist)) { Wraps = true, FromTop = true }.At(104, 38, 376, 56),
        ];
    }
}
