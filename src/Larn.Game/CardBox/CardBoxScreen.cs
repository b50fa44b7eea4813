/*
 * Shows the player's whole collection in a grid of eight columns with a count of the cards, and
 * opens a card's details from there. The view and the count are built around one CardList, whose
 * Load fills them.
 */
using Larn.Game.Cards.Details;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Kit;
using Larn.Platform;

namespace Larn.Game.CardBox;

/// <summary>All cards, to look at.</summary>
internal sealed class CardBoxScreen : Screen
{
    private readonly CardList list = new(EScreenType.CardBox);

    public CardBoxScreen()
    {
        var view = new CardListView(list, 1232, 608, columns: 8, new CardCount(list))
        {
            Details = static card => new CardDetail(card) { ShowsGrowth = true, CanFavorite = true, CanEnlarge = true, Rewards = ERewards.Playable },
        };
        Content = [new Panel { Content = [view.Fill()] }.At(24, 88, 1232, 608)];
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("CardBoxPresenter");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Hide();
        // Reads the cards afresh each time this runs, with nothing chosen. It comes after the
        // constructor has tied the count to Arranged, which Load raises.
        list.Load();
    }
}
