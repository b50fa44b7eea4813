/*
 * Shows one material as a card, as an item's icon with its name, or as an empty place. All three
 * views are built once and lie over each other; setting Material switches between them and fills
 * the one needed, so a slot can be used again for something else.
 */
using Larn.Game.Cards;
using Larn.Game.Cards.Decks;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Goods;

namespace Larn.Game.Enhance;

/// <summary>A place for a material: a card, a unit of an item, or nothing yet. As high as a card of its width.</summary>
internal sealed class MaterialSlot : Pressable
{
    private readonly TallCard card;
    private readonly RewardIcon icon;
    private readonly Node item, vacancy;
    private readonly Label name = new("", Skin.Note with { Bold = true }) { Align = TextAlign.Centre };

    /// <param name="hasMarks">Off where only the picture counts.</param>
    public MaterialSlot(float width, bool hasMarks = true)
    {
        Size = new(width, TallCard.HeightOf(width));
        card = new TallCard(width, hasMarks) { Touchable = false };
        icon = new RewardIcon(width * 0.72f);
        vacancy = new Painted(new VacantShape()).Fill();
        item = new Node
        {
            Content =
            [
                new Painted(new PanelShape(Skin.TileRadius, 0.2f)).Fill(),
                icon.Around(width / 2, Height * (hasMarks ? 0.44f : 0.5f)),
                name.At(8, Height - 40, width - 16, 28),
            ],
        }.Fill();
        Content = [vacancy, card.At(0, 0), item];
        name.Active = hasMarks;
        // Runs the setter once, so that a new slot shows the empty place alone. It needs the three
        // views to be there already.
        Material = null;
    }

    public Material? Material
    {
        get;
        set
        {
            // Just one of the three is active: null gives the empty place, a Material with a Card
            // the card, one without the item.
            field = value;
            (vacancy.Active, card.Active, item.Active) = (value == null, value?.Card != null, value is { Card: null });
            card.Show(value?.Card);
            if (!item.Active) return;
            icon.Show(value!.Type, value.Id);
            name.Text = Tables.Describe(value.Type, value.Id).Name;
        }
    }
}
