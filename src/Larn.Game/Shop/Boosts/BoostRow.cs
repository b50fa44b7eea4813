/*
 * Draws one offer of the event's shop with its buttons for using and buying. The row itself is
 * lasting and its offer changes: Show stores the offer and refills every part, while the buttons
 * only pass the stored offer to the callbacks given by BoostList.
 */
using Larn.Game.Cards;
using Larn.Game.Events;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Masters.EventItemShopMaster;

namespace Larn.Game.Shop.Boosts;

/// <summary>What it is, how many the player has, what it costs.</summary>
internal sealed class BoostRow : Node
{
    public const float RowHeight = 104;

    private readonly RewardIcon icon = new(80);
    private readonly Label name = new("", Skin.Heading), about = new("", Skin.Note) { Wraps = true, FromTop = true };
    private readonly Label limit = new("", Skin.Note) { Align = TextAlign.Centre }, until = new("", Skin.Note.In(Skin.RoseInk) with { Bold = true });
    private readonly Button use, buy;
    private BoostOffer offer = new(null, null);

    public BoostRow(Action<BoostOffer> buyOne, Action<BoostOffer> useSome)
    {
        // Reads the field at the click, not now, so the button acts on the offer last shown.
        use = new Button(Texts["Use"], ButtonKind.Secondary) { Clicked = () => useSome(offer) };
        buy = new Button { Clicked = () => buyOne(offer) };
        Content =
        [
            new Painted(new RowFace()).Fill(), icon.At(12, 12), name.At(108, 16, 280, 32), until.At(396, 18, 240, 28), about.At(108, 50, 540, 48),
            new Node
            {
                Anchor = Anchors.Right, Pivot = Anchors.Right, Size = new(384, RowHeight),
                Content = [use.At(0, 30, 128, 44), buy.At(144, 18, 224, 44), limit.At(144, 68, 224, 24)],
            },
        ];
    }

    /// <summary>
    /// Needs an offer with a product, an item or both, since the name and the description fall back
    /// from one to the other.
    /// </summary>
    public void Show(BoostOffer shown)
    {
        offer = shown;
        var (product, item) = shown;
        var owned = item == null ? 0 : Player.Goods.Count(EDataType.EventItem, item.Id);
        (name.Text, about.Text) = (product?.ProductName ?? item!.ItemName, item?.Description ?? product!.Description);
        // An offer with an item is pictured with the number owned. One without, such as a bundle,
        // shows its first goods and no number.
        if (item != null) icon.Show(EDataType.EventItem, item.Id, owned);
        else if (product!.ProductData is [var first, ..]) icon.Show(first.DataType, first.DataId);
        (use.Active, use.IsEnabled) = (item != null, owned > 0);
        (buy.Active, buy.IsEnabled) = (product != null, !shown.IsSoldOut);
        (until.Text, limit.Text) = ("", "");
        // The two texts are emptied before this return, so a row that showed a product before
        // keeps none of its limits.
        if (product == null) return;
        buy.Text = BoostPrice.Of(product).Text;
        // Shown only when the product goes before the event does. An EndDate of 0 gives no text,
        // nor does a missing event, as the comparison with null is false.
        if (product.EndDate > 0 && product.EndDate < CurrentEvent.GetNowEventMaster()?.EndDate) until.Text = GameTexts.GetUntilText(product.EndDate);
        if (shown.IsLimited) limit.Text = LimitOf(product);
    }

    /// <summary>
    /// Takes the count from the stored offer, so Show must set that first.
    /// </summary>
    private string LimitOf(EventItemShopDataDetail product) => Texts.Filled(
        product.ItemShopPurchaseType == EItemShopPurchaseType.Everyday ? "BoostLimitOfDay" : "BoostLimit",
        ("Count", offer.Bought), ("Most", product.MaxPurchaseNum));
}
