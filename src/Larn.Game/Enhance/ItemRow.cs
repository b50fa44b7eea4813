/*
 * Shows one item with its picture, text and chosen number, between buttons for fewer and for more.
 * The row never changes the number itself: a button passes the stock and the wished difference to
 * the callback, and the new number appears with the next Show.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Goods;

namespace Larn.Game.Enhance;

/// <summary>How many of an item the player has and wants to use. 728 x 112.</summary>
internal sealed class ItemRow : Node
{
    public const float RowHeight = 112;

    private readonly RewardIcon icon = new(80);
    private readonly Label name = new("", Skin.Heading), owned = new("", Skin.Strong.In(Skin.Mist)) { Align = TextAlign.Right };
    private readonly Label about = new("", Skin.Note) { Wraps = true, FromTop = true, Pitch = 1.35f };
    private readonly Label count = new("", Skin.Headline) { Align = TextAlign.Centre };
    private readonly Painted ground = new();
    private readonly Button[] less, more;
    /// <summary>
    /// The buttons read this when they are tapped, not when they are made, so they act on the item
    /// shown last. Show has to come before the first tap.
    /// </summary>
    private ItemStock? stock;

    /// <param name="wanted">The player wants so many more, or fewer; as many as possible is <see cref="int.MaxValue"/>.</param>
    public ItemRow(Action<ItemStock, int> wanted)
    {
        Size = new(728, RowHeight);
        // Taking away all that is chosen leads back to zero: with 7 chosen, the first button asks
        // for -7.
        less =
        [
            new Button("0", ButtonKind.Secondary) { Clicked = () => wanted(stock!, -stock!.Chosen) }.At(0, 34, 44, 44),
            new RoundButton(Icon.Minus, radius: 22) { Clicked = () => wanted(stock!, -1) }.At(52, 34),
        ];
        // MAX asks for more than there can be; ItemChoice.Change cuts the wish down to what is
        // needed, owned and has room.
        more =
        [
            new RoundButton(Icon.Plus, radius: 22) { Clicked = () => wanted(stock!, 1) }.At(160, 34),
            new Button("MAX", ButtonKind.Secondary) { Clicked = () => wanted(stock!, int.MaxValue) }.At(212, 34, 72, 44),
        ];
        Content =
        [
            ground.Fill(), icon.At(16, 16), name.At(112, 14, 204, 32), owned.At(328, 14, 88, 32), about.At(112, 50, 304, 52),
            new Node
            {
                Anchor = Anchors.Right, Pivot = Anchors.Right, Size = new(296, RowHeight),
                Content = [.. less, count.At(100, 28, 56, 56), .. more],
            },
        ];
    }

    /// <param name="hasRoom">More units may be chosen.</param>
    public void Show(ItemStock shown, bool hasRoom)
    {
        stock = shown;
        icon.Show(shown.Type, shown.Id);
        foreach (var button in less) button.IsEnabled = shown.Chosen > 0;
        // Needs both room among all materials and a unit of this item that isn't chosen yet.
        foreach (var button in more) button.IsEnabled = hasRoom && shown.Chosen < shown.Owned;
        var facts = Tables.Describe(shown.Type, shown.Id);
        (name.Text, about.Text) = (facts.Name, facts.About);
        owned.Text = Texts.Filled("ItemsOwned", ("Count", shown.Owned));
        (count.Text, count.Style) = ($"{shown.Chosen:N0}", Skin.Headline.In(shown.Chosen > 0 ? Skin.RoseInk : Skin.Mist));
        ground.Look = new Plain(shown.Chosen > 0 ? Skin.RoseVeil : Skin.Well, Skin.TileRadius);
    }
}
