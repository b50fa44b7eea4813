/*
 * Shows one place of a DeckRow, with the vacant shape lying beneath the card's view and a crown on
 * the place in the middle. Setting Card switches between the two.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Player;

namespace Larn.Game.Cards.Decks;

/// <summary>A place of a deck: its card, or an invitation to put one there.</summary>
internal sealed class DeckPlace : Node
{
    private readonly Painted vacant = new(new VacantShape());
    private UnitStructure? card;

    public DeckPlace(int index, float width)
    {
        Index = index;
        View = new TallCard(width);
        Size = View.Size;
        Content = [vacant.Fill(), View];
        if (index == Deck.Centre) Add(new IconDisc(Icon.Crown, Skin.Gold, 44, hasRim: true)).Around(width / 2, -2);
    }

    public int Index { get; }
    public TallCard View { get; }

    public UnitStructure? Card
    {
        get => card;
        set
        {
            // The view is shown anew even for the same card, as its values may have changed. Only
            // a different card pops, and only while the place is active; an emptied place doesn't.
            var isOther = value != card;
            card = value;
            vacant.Active = value == null;
            View.Show(value);
            if (isOther && ActiveInTree && value != null) this.Pop();
        }
    }
}
