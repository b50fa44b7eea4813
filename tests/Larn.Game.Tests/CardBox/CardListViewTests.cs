/*
 * Shows a list of 17 made-up cards in a test game and drives it by taps and presses, to pin down
 * which cards get chosen and in what order. The constructor fills the tables and the player's
 * cards, Show puts the view on the stage and loads the list, and Cells and Chosen turn the result
 * into something easy to compare. Frames have to pass between these steps, because the view works
 * as the game runs.
 */
using Larn.Game.CardBox;
using Larn.Game.Cards;
using Larn.Platform.Views;
using Larn.Protocol.Masters;

namespace Larn.Game.Tests.CardBox;

public sealed class CardListViewTests : IDisposable
{
    private readonly TestGame game = new();

    public CardListViewTests()
    {
        const int Count = 17;
        Tables.UnitMaster.Set([.. Enumerable.Range(1, Count).Select(static id => new UnitMaster { Id = id, MaxLevel = 99 })]);
        // Both ids are the same, so a test can name a card by one number. Levels fall from 49 to
        // 33 as ids rise.
        for (var id = 1; id <= Count; id++) Player.UnitStructure[id] = new() { user_unit_id = id, unit_id = id, level = 50 - id, rarity = 1 };
    }

    public void Dispose() => game.Dispose();

    private CardListView Show(CardList list)
    {
        var view = game.Add(new CardListView(list, 1232, 608, columns: 8) { Tapped = list.Toggle });
        // What the cards load belongs to the stage's frames, not to the test.
        game.Frames(1);
        list.Load();
        game.Frames(2);
        return view;
    }

    /// <summary>
    /// Sorted by id and not by place on the screen, so card n is cell n - 1 however the list is
    /// sorted.
    /// </summary>
    private static CardCell[] Cells(CardListView view) => [.. view.All<CardCell>().OrderBy(static cell => cell.Card!.Unit.user_unit_id)];

    /// <summary>
    /// Gives each chosen card as id and place, such as "3:1" for card 3 chosen first.
    /// </summary>
    private static string Chosen(CardList list) =>
        string.Join(' ', list.All.Where(static card => card.IsSelected).Select(static card => $"{card.Unit.unit_id}:{card.Place}"));

    [Fact]
    public void TapsChooseCardsInTheirOrder()
    {
        var list = new CardList(EScreenType.Sell) { IsClosed = static card => card.Unit.unit_id == 4 };
        var cells = Cells(Show(list));
        Assert.Equal(17, cells.Length);
        foreach (var tapped in (int[])[3, 1, 2, 4]) game.Tap(cells[tapped - 1]);
        // Card 4 is closed, so its tap changes nothing.
        Assert.Equal("1:2 2:3 3:1", Chosen(list));
        // The first tap takes card 1 out and the others close up to 3:1 2:2; the second puts it
        // back at the end.
        game.Tap(cells[0]);
        game.Tap(cells[0]);
        Assert.Equal("1:3 2:2 3:1", Chosen(list));
    }

    [Fact]
    public void WhereOneCardIsWantedTheLastTapCounts()
    {
        var list = new CardList(EScreenType.PushCard) { ChoosesOne = true };
        var cells = Cells(Show(list));
        foreach (var tapped in (int[])[3, 1, 1]) game.Tap(cells[tapped - 1]);
        // Card 1 replaces card 3, and tapping it again doesn't clear it. Its place stays 0, since
        // there is no order to show.
        Assert.Equal("1:0", Chosen(list));
    }

    [Fact]
    public void AChoiceKeepsToItsLimitAndToWhatIsOpen()
    {
        var list = new CardList(EScreenType.Sell)
        {
            Limit = 3, IsClosed = static card => card.Unit.favorite == 1, IsLeftOut = static card => card.Unit.unit_id > 10,
        };
        var cells = Cells(Show(list));
        Assert.Equal(10, cells.Length);
        foreach (var tapped in (int[])[3, 1, 2, 4]) game.Tap(cells[tapped - 1]);
        // The limit of 3 is reached, so the tap on card 4 is ignored.
        Assert.Equal("1:2 2:3 3:1", Chosen(list));
        list.Selected[0].Unit.favorite = 1;
        // Card 3 was chosen first and has just become closed, so it drops out and the others move
        // up.
        list.Recheck(list.Selected[0]);
        Assert.Equal("1:1 2:2", Chosen(list));
        Player.UnitStructure.Remove(1);
        // Card 1 is no longer owned, so loading with the old choice keeps only card 2.
        list.Load(list.Selected);
        Assert.Equal("2:1", Chosen(list));
        // Fills the two open places after card 2 with 4 and 5, as card 3 is closed and card 1 is
        // gone.
        list.Choose(list.All);
        Assert.Equal("2:1 4:2 5:3", Chosen(list));
    }

    [Fact]
    public void AHeldCardShowsItsDetailsAndIsNotChosen()
    {
        var list = new CardList(EScreenType.CardBox);
        var cell = Cells(Show(list))[0];
        game.Press(cell.WorldPosition);
        // The dialog must open between 0.9 and 1.1 seconds of holding.
        game.Seconds(0.9);
        Assert.False(Dialogs.IsOpen);
        game.Seconds(0.2);
        Assert.True(Dialogs.IsOpen);
        game.Release(cell.WorldPosition);
        game.Frames(2);
        // Letting go after a long press must not count as a tap.
        Assert.Empty(list.Selected);
    }

    [Fact]
    public void AnEmptyListSaysSo()
    {
        // The cards made here have no girl set, so a filter for girl 5 leaves none.
        var list = new CardList(EScreenType.CardBox) { Options = { FilterConfig = { EnableGirlId = 5 } } };
        var view = Show(list);
        Assert.Empty(view.All<CardCell>());
        Assert.Contains(view.All<Label>(), static label => label.Text == Texts["NoCards"]);
    }
}
