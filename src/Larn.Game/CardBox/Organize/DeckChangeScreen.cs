/*
 * Lets the player pick a card to stand in one place of a deck. Prepare sets the deck and place and
 * must run before the screen is shown, when the list is loaded. Each change of the selection runs
 * Compare, which sets the present card beside the chosen one. Decide saves the changed deck and
 * calls the leave action if that succeeds.
 */
using Larn.Game.Cards;
using Larn.Game.Cards.Decks;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using Larn.Protocol.Player;
using R3;

namespace Larn.Game.CardBox.Organize;

/// <summary>A card for one place of a deck: who stands there beside who may follow, and all to choose from.</summary>
public sealed class DeckChangeScreen : Screen
{
    private readonly CardList list = new(EScreenType.OrganizeChangeCard) { ChoosesOne = true };
    private readonly TallCard now = new(168), next = new(168);
    private readonly StrengthRow hp = new("HP"), gp = new("GP");
    private readonly Button decide = new(Texts["ChangeCard"]);
    private readonly Action leave;
    /// <summary>
    /// Starts as the main deck so that there is an id to follow even before Prepare has run.
    /// </summary>
    private Deck deck = PlayerDecks.Get(PlayerDecks.MainId);
    private int place;

    /// <param name="leave">When the deck has been changed.</param>
    public DeckChangeScreen(Action leave)
    {
        this.leave = leave;
        // The list, which follows too, asks what the deck accepts.
        Player.Renewed.Subscribe(_ => deck = PlayerDecks.Get(deck.Id)).AddTo(this);
        // The view subscribes to the player's renewal in its constructor, so it has to be created
        // after the subscription above. A tap selects a card instead of opening its details.
        var cards = new CardListView(list, 792, 608, columns: 5) { Tapped = list.Toggle };
        Content =
        [
            new Panel
            {
                Content =
                [
                    new Label(Texts["CardNow"], Skin.Strong.In(Skin.Mist)) { Align = TextAlign.Centre }.At(24, 20, 168, 28),
                    new Label(Texts["CardNext"], Skin.Strong.In(Skin.RoseInk)) { Align = TextAlign.Centre }.At(232, 20, 168, 28),
                    new Painted(new VacantShape()).At(24, 56, 168, now.Height), now.At(24, 56),
                    new Painted(new VacantShape()).At(232, 56, 168, now.Height), next.At(232, 56),
                    new IconDisc(Icon.Next, Skin.Rose, 48, hasRim: true).Around(212, 172),
                    hp.At(24, 316), gp.At(24, 392),
                    decide.At(32, 488, 360, 88),
                ],
            }.At(24, 88, 424, 608),
            new Panel { Content = [cards] }.At(464, 88, 792, 608),
        ];
        list.SelectionChanged += Compare;
        decide.On(TouchKind.Click, _ => Decide());
        // The cards are passed as functions because they change after the constructor; each tap
        // asks for the one shown at that moment.
        foreach (var (view, card) in new (TallCard, Func<UnitStructure?>)[] { (now, () => Current), (next, () => Chosen) })
        {
            view.On(TouchKind.Click, _ => ShowDetails());
            view.Held += ShowDetails;

            // Does nothing for an empty place or while no card is chosen.
            void ShowDetails()
            {
                if (card() is { } shown) cards.ShowDetails(shown);
            }
        }
    }

    private UnitStructure? Current => deck.Cards[place];
    /// <summary>
    /// The first selected card; null while the selection is empty.
    /// </summary>
    private UnitStructure? Chosen => list.Selected is [var card, ..] ? card.Unit : null;

    /// <summary>Before the screen opens.</summary>
    public void Prepare(Deck changed, int changedPlace)
    {
        (deck, place) = (changed, changedPlace);
        list.DeckId = deck.Id;
        // The condition reads the fields and not the parameters, so after a renewal it asks the
        // fresh deck without being set again.
        list.IsClosed = card => !deck.Accepts(place, card.Unit);
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("ChangeCardPresenter");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        list.Load();
    }

    private void Compare()
    {
        now.Show(Current);
        next.Show(Chosen);
        // Either side may be null, when the place is empty or nothing is chosen yet.
        hp.Show(Current?.hp, Chosen?.hp);
        gp.Show(Current?.gp, Chosen?.gp);
        decide.IsEnabled = Chosen != null;
        if (Chosen != null) next.Pop();
    }

    private async void Decide()
    {
        // If saving fails the screen stays open with the card still chosen, so the player can try
        // again or take another.
        if (Chosen is { } card && await PlayerDecks.Save(deck.With(place, card))) leave();
    }
}
