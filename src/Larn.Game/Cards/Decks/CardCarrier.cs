/*
 * Turns the drag touches on one DeckPlace into either a carried card or a scroll of the list. Lift
 * decides which: with a card on the place it sets carried, without one it passes the touch to the
 * list. Carry and Drop go by carried from then on. PutBack ends the carrying, whether by a drop or
 * because the carried node was disabled.
 */
using System.Numerics;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Input;
using Larn.Platform.Views;

namespace Larn.Game.Cards.Decks;

/// <summary>Lets a finger take a card from its place to another one of the row. Where there is no card, it moves the list instead.</summary>
internal sealed class CardCarrier
{
    private readonly DeckPlace from;
    private readonly DeckRow row;
    private readonly ScrollArea list;
    private CarriedCard? carried;
    private Vector2 grip;

    public CardCarrier(DeckPlace from, DeckRow row, ScrollArea list)
    {
        (this.from, this.row, this.list) = (from, row, list);
        from.On(TouchKind.DragBegin, Lift).On(TouchKind.Drag, Carry).On(TouchKind.DragEnd, Drop);
    }

    public required Action<int, int> Dropped { private get; init; }

    private void Lift(Touch touch)
    {
        if (from.Card == null)
        {
            list.BeginDrag(touch);
            return;
        }
        touch.Take();
        // In front of everything else on the screen.
        carried = from.FindAbove<View>()!.Add(new CarriedCard(from, PutBack));
        carried.ScaleTo(1.06f, Skin.PressSeconds);
        // The distance from finger to card, kept so that the card doesn't jump under the finger. A
        // place at (100, 200) touched at (130, 260) gives (-30, -60); with the finger at (330,
        // 260) the card is at (300, 200).
        grip = from.WorldPosition - touch.Start;
        from.View.Alpha = 0.3f;
        Carry(touch);
    }

    private void Carry(Touch touch)
    {
        if (carried == null)
        {
            list.Drag(touch);
            return;
        }
        carried.WorldPosition = touch.Position + grip;
        var target = TargetOf(touch);
        // Goes over all places, so the one the finger has just left shrinks back.
        foreach (var place in row.Places) place.View.Scale = new(place == target ? 1.04f : 1);
    }

    private void Drop(Touch touch)
    {
        list.EndDrag(touch);
        if (carried == null) return;
        // Clears up before Dropped is called, so the listener finds the row in its usual state.
        // Over no other place, the card simply goes back.
        PutBack();
        if (TargetOf(touch) is { } target) Dropped(from.Index, target.Index);
    }

    private void PutBack()
    {
        var card = carried;
        // Forgotten before it is destroyed: should that disable the node, OnDisabled calls PutBack
        // again, which then finds no card to destroy.
        carried = null;
        card?.Destroy();
        from.View.Alpha = 1;
        foreach (var place in row.Places) place.View.Scale = Vector2.One;
    }

    /// <summary>
    /// The card's own place is no target, so letting go there changes nothing.
    /// </summary>
    private DeckPlace? TargetOf(Touch touch) =>
        Array.Find(row.Places, place => place != from && place.Contains(place.FromWorld(touch.Position)));

    /// <summary>The player may leave the screen with the card in hand.</summary>
    private sealed class CarriedCard : Node
    {
        private readonly Action lost;

        public CarriedCard(DeckPlace from, Action lost)
        {
            this.lost = lost;
            (Touchable, Alpha) = (false, 0.95f);
            Add(new TallCard(from.Width)).Show(from.Card);
        }

        protected override void OnDisabled() => lost();
    }
}
