/*
 * Lets the player pick one card from the list and make it the push card. A tap toggles the card in
 * the list, whose SelectionChanged leads to ShowChosen, and that fills the bar below and enables
 * the button. The button runs Decide, which hands the card to PushCards.Set and calls leave only
 * when the answer is true.
 */
using Larn.Game.Cards;
using Larn.Game.Cards.Push;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;

namespace Larn.Game.CardBox;

/// <summary>All cards, to make another one the push card.</summary>
public sealed class PushChangeScreen : Screen
{
    /// <summary>
    /// The present push card counts as closed. The deck mark is taken out of the usual ones because
    /// CardMarks.StateOf checks it first, and a card in the deck would otherwise hide that it is
    /// the push card.
    /// </summary>
    private readonly CardList list = new(EScreenType.PushCard)
    {
        ChoosesOne = true,
        Marks = ECardMarks.Usual & ~ECardMarks.Deck,
        IsClosed = static card => card.Unit.push == 1,
    };

    private readonly Label name = new("", Skin.Title.In(Skin.White)), title = new("", Skin.Strong.In(Skin.Rgb(0xCFC3F0)));
    private readonly Button decide;
    private readonly Action leave;

    /// <param name="leave">When the choice is made.</param>
    public PushChangeScreen(Action leave)
    {
        this.leave = leave;
        decide = new Button(Texts["MakePush"], icon: Icon.Heart) { Clicked = Decide };
        Content =
        [
            new Panel
            {
                Content = [new CardListView(list, 1232, 488, columns: 8, new CardCount(list)) { Tapped = list.Toggle }],
            }.At(24, 88, 1232, 488),
            new ActionBar { Content = [name.At(32, 14, 760, 40), title.At(32, 56, 760, 32), decide.At(828, 8, 388, 88)] }.At(24, 592),
        ];
        list.SelectionChanged += ShowChosen;
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("ChangePushCardPresenter");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Hide();
        list.Load();
    }

    private void ShowChosen()
    {
        var chosen = list.Selected.FirstOrDefault();
        name.Text = chosen?.Member?.GirlName ?? Texts["ChoosePush"];
        title.Text = chosen?.Master?.UnitName ?? "";
        decide.IsEnabled = chosen != null;
    }

    private async void Decide()
    {
        // An empty selection doesn't match the pattern, so Set isn't called. When Set answers
        // false, the player stays on this screen.
        if (list.Selected is [var card, ..] && await PushCards.Set(card.Unit)) leave();
    }
}
