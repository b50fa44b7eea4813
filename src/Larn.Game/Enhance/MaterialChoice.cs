/*
 * Lets the player pick cards and items to feed to one card, on two tabs that share one limit. Show
 * sets the card and takes over an earlier choice; after that the card list and the ItemChoice hold
 * the selection, and Chosen gathers it from both. Changed tells of a change on either tab.
 */
using Larn.Game.CardBox;
using Larn.Game.Cards;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Cards;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>All that may become material: cards on one tab, items on the other. 792 x 608.</summary>
internal sealed class MaterialChoice : Panel
{
    private readonly CardList list = new(EScreenType.PowerUpItemSelect);
    private readonly ItemChoice items;
    private readonly TabPages tabs;
    private UnitStructure card = new();

    public MaterialChoice()
    {
        (Size, FadesAsOne) = (new(792, 608), true);
        items = new ItemChoice(() => Chosen.Room, UnitsNeeded, "NoNeedItemSelect");
        var cards = new Node
        {
            Content = [new CardListView(list, 792, 544, columns: 5) { Tapped = Choose }.At(0, 64), new CardCount(list) { Align = Anchors.Right }.At(480, 24, 284, 40)],
        }.Fill();
        tabs = new TabPages((Texts["MaterialCards"], cards), (Texts["MaterialItems"], items));
        Content = [cards, items.At(28, 88, 744, 504), tabs.At(28, 20, 320, 48)];
        // These rules read the card field whenever the list asks, so they follow the card that
        // Show sets last. The card itself is left out, as it can't be its own material.
        list.IsLeftOut = other => other.Unit.user_unit_id == card.user_unit_id;
        list.IsClosed = other => !other.Unit.CanFeed(card, Tables, Player.DeckStructure.Values);
        // A card takes up room that items could use, so the item rows have to renew their buttons.
        list.SelectionChanged += items.Refresh;
        list.SelectionChanged += () => Changed?.Invoke();
        items.Changed += () => Changed?.Invoke();
    }

    /// <summary>
    /// Built anew on each read, so a Feed taken earlier doesn't follow later taps. Items with
    /// nothing chosen are left out.
    /// </summary>
    public Feed Chosen => new(
        [.. list.Selected.Select(static chosen => chosen.Unit)],
        [.. items.Items.Where(static item => item.Chosen > 0).Select(static item => (Tables.MixMaterialMaster.Search(item.Id)!, item.Chosen))]);

    public event Action? Changed;

    public void Show(UnitStructure grown, Feed chosen)
    {
        // Must come before the list is loaded, since its rules compare with this card.
        card = grown;
        items.Items =
        [
            .. Player.Goods.List(EDataType.MixMaterial).Select(owned => new ItemStock(owned.DataType, owned.DataId, owned.DataNum)
            {
                Chosen = chosen.Items.FirstOrDefault(part => part.Item.Id == owned.DataId).Count,
            }),
        ];
        list.Load(chosen.Cards.Select(static other => ListedCard.Of(other)));
        // A beginner needs all cards, but has items.
        if (items.Items.Count > 0 && list.All.All(list.IsClosed)) tabs.Selected = 1;
    }

    private void Choose(ListedCard other)
    {
        if (other.IsFaded) return;
        // A selected card can be taken back even when no experience is missing. A new one is
        // refused with a message in that case, and without one when there is no room.
        if (!other.IsSelected && MissingExp == 0) _ = Dialogs.Tell("NoNeedItemSelect");
        else if (other.IsSelected || Chosen.Room > 0) list.Toggle(other);
    }

    private int GainSoFar => Chosen.EffectOn(card, Tables, Clock.Now).Exp;
    private int MissingExp => PowerUp.MissingExp(card, GainSoFar, Tables);
    private int UnitsNeeded(ItemStock item) => PowerUp.UnitsNeeded(card, GainSoFar, Tables.MixMaterialMaster.Search(item.Id)!, Tables);
}
