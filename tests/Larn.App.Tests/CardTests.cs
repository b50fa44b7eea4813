/*
 * Plays the client against a server of its own and checks that decks, the push card, favourites
 * and follows agree on both sides. Several tests set the server's FaultSwitch to refuse a request
 * or lose its answer, press the dialog's button and compare what the client then shows. The last
 * two cover the card list: opening a card after a recall, and pictures that arrive while the list
 * scrolls.
 */
using Larn.Game;
using Larn.Game.CardBox;
using Larn.Game.Cards;
using Larn.Game.Cards.Decks;
using Larn.Game.Cards.Push;
using Larn.Game.Core;
using Larn.Game.Follows;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Transport;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.App.Tests;

/// <summary>What is done with cards reaches the server at once.</summary>
public sealed class CardTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so every test has its own game and
    /// faults set in one don't reach the next.
    /// </summary>
    private readonly PlayedGame game = new();

    public CardTests()
    {
        game.SignUp();
        game.Run(DebugStock.Ask(EDebug.FullBox));
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Worked out anew at each use from the cards that Player holds at that moment. Taking one card
    /// per unit_id keeps duplicates out of the deck.
    /// </summary>
    private static UnitStructure[] FiveCards => [.. Player.UnitStructure.Values.DistinctBy(static card => card.unit_id).Take(5)];

    /// <summary>
    /// An empty place counts as 0, so that decks are compared place by place.
    /// </summary>
    private static long[] Ids(Deck deck) => [.. deck.Cards.Select(static card => card?.user_unit_id ?? 0)];

    [Fact]
    public void ADeckSurvivesTheProgramFromEveryPlaceToEvery()
    {
        var deck = PlayerDecks.Get(2).With(FiveCards).Named("夏フェス組");
        // Saves 25 times, each time from the deck that the previous save left, because the
        // assignment inside the call carries the change on.
        for (var from = 0; from < 5; from++)
            for (var to = 0; to < 5; to++) Assert.True(game.Run(PlayerDecks.Save(deck = deck.With(to, deck.Cards[from]!))));
        Assert.True(game.Run(PlayerDecks.MakeMain(2)));
        Assert.True(game.Run(PushCards.Set(FiveCards[3])));
        // Noted before the program is killed, so that the checks below compare against values from
        // before the restart.
        var (ids, push, lent) = (Ids(deck), FiveCards[3].user_unit_id, deck.Leader!.user_unit_id);
        game.Kill();

        game.TapTitle();
        game.UntilInside();
        Assert.Equal((2, "夏フェス組"), (PlayerDecks.MainId, PlayerDecks.Get(2).Name));
        Assert.Equal(ids, Ids(PlayerDecks.Get(2)));
        Assert.Equal((push, lent), (Player.GetPushUnit()!.user_unit_id, Player.UserGameStructure.support_user_unit_id));
    }

    [Fact]
    public void WhatTheServerRefusesStaysAsItWas()
    {
        var deck = PlayerDecks.Get(1).With(FiveCards);
        Assert.True(game.Run(PlayerDecks.Save(deck)));
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint) = (Fault.Error, "update_deck.php");

        // Not awaited yet: the next line checks that the client shows the change before the server
        // has answered. Only after the refusal is confirmed does the task end with false and the
        // old deck return.
        var saving = PlayerDecks.Save(deck.With(0, deck.Cards[4]!));
        Assert.NotEqual(Ids(deck), Ids(PlayerDecks.Get(1)));
        game.Press("OK");
        Assert.False(game.Run(saving));
        Assert.Equal(Ids(deck), Ids(PlayerDecks.Get(1)));
    }

    [Fact]
    public void WhoGivesUpOnALostAnswerSeesWhatTheServerHas()
    {
        Lose("update_deck.php", static () => PlayerDecks.Save(PlayerDecks.Get(2).Named("夏フェス組")));
        Lose("push_unit.php", static () => PushCards.Set(FiveCards[3]));
        // Both calls returned false, yet the server had carried them out, so the client must show
        // the new name and card rather than go back to the old ones.
        Assert.Equal(("夏フェス組", FiveCards[3].user_unit_id), (PlayerDecks.Get(2).Name, Player.GetPushUnit()!.user_unit_id));

        void Lose(string endpoint, Func<Task<bool>> change)
        {
            LoseAnswer(endpoint);
            var changing = change();
            game.Press("閉じる");
            Assert.False(game.Run(changing));
        }
    }

    [Fact]
    public void AHeartWhoseAnswerGotLostIsSeenAndCanBeTakenAway()
    {
        var list = new CardList(EScreenType.CardBox);
        Planes.Scene.Add(new CardListView(list, 1232, 608, columns: 8));
        list.Load();
        var card = list.Shown[9].Unit;
        game.Tap<CardCell>(cell => cell.Card?.Unit == card);
        LoseAnswer("favorite_unit.php");
        game.Press("お気に入り");
        game.Press("閉じる");
        // The first press reached the server although its answer was lost, so the heart must turn
        // Primary without another press. The two presses that follow take it away and set it
        // again, which is why the card ends with favorite at 1.
        game.Until(static () => Heart().Kind == ButtonKind.Primary);
        game.Press("お気に入り");
        game.Until(static () => Heart().Kind == ButtonKind.Secondary);
        game.Press("お気に入り");
        game.Until(static () => Heart().Kind == ButtonKind.Primary);
        game.Run(Dialogs.CloseAll());
        list.Load();
        Assert.Equal(1, list.All.Single(listed => listed.Unit.user_unit_id == card.user_unit_id).Unit.favorite);

        static Button Heart() => Stage.Current.Root.All<Button>().Last(static button => button.Text == "お気に入り");
    }

    [Fact]
    public void WhoGivesUpOnALostAnswerFollowsWhomTheServerSays()
    {
        var other = game.Run(Network.Send(new GetSupporterRequest(1, 11))).supporter_data.First(static one => one.establishment_date == 0);
        // As an argument, the task starts before LoseAnswer sets the fault. That is still in time,
        // because the request goes out only once the button in the dialog is pressed.
        Lose("do_follow.php", Following.Begin(other), "フォローする");
        Lose("delete_follow.php", Following.End(other), "はずす");

        void Lose(string endpoint, Task<bool> change, string button)
        {
            LoseAnswer(endpoint);
            game.Press(button);
            game.Press("閉じる");
            // True although the answer was lost, unlike with the decks: the result here goes by
            // what the server says afterwards.
            Assert.True(game.Run(change));
        }
    }

    /// <summary>
    /// With Times at 1 just the next request to the endpoint loses its answer. Take then counts
    /// down to 0, and later requests are answered normally until this is called again.
    /// </summary>
    private void LoseAnswer(string endpoint) =>
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, endpoint, 1);

    /// <summary>A screen keeps its deck while the server tells anew what the player has.</summary>
    [Fact]
    public void ACardOfTheDeckOpensFromTheListAfterARecall()
    {
        // Taken before the recall on purpose, so that the list is asked for a card object that is
        // older than its own data.
        var leader = PlayerDecks.Get(1).Leader!;
        game.Run(Network.Recall());
        var list = new CardList(EScreenType.OrganizeChangeCard);
        list.Load();
        new CardListView(list, 792, 608, columns: 5).ShowDetails(leader);
        game.UntilShown("お気に入り");
    }

    /// <summary>However fast the list runs past, while their pictures are still on the way.</summary>
    [Fact]
    public void NoTileShowsAnotherCardsPicture()
    {
        var list = new CardList(EScreenType.CardBox) { Options = { SortConfig = { Type = EUnitSortType.Get } } };
        var view = Stage.Current.Root.Add(new CardListView(list, 1232, 608, columns: 8));
        list.Load();
        // Holds pairs, so a card seen with two different pictures counts twice and makes the total
        // below too high.
        var seen = new HashSet<(int Card, SKImage Picture)>();
        // The first pass doesn't wait, to catch tiles whose pictures are still loading; the second
        // waits, so that each card is seen with a picture at least once.
        ScrollThrough(static () => { });
        ScrollThrough(() => game.Until(() => Cells().All(static cell => cell.Find<Image>()!.Picture != null)));
        Assert.Equal(Player.UnitStructure.Values.DistinctBy(static card => card.unit_id).Count(), seen.Count);
        // The count alone would miss a card that shows the same wrong picture each time, so each
        // picture is also compared with the card's own.
        foreach (var (card, picture) in seen) Assert.Same(game.Run(Pictures.GetCard(card, "s")).Image, picture);

        IEnumerable<CardCell> Cells() => view.All<CardCell>().Where(static cell => cell.ActiveInTree && cell.Card != null);

        void ScrollThrough(Action wait)
        {
            // Steps of 331 are shorter than the list's height of 608, so neighbouring views
            // overlap and no row is passed over.
            for (var offset = 0; offset < view.Grid.Area.Furthest.Y; offset += 331)
            {
                view.Grid.Area.Offset = new(0, offset);
                game.Frame();
                wait();
                foreach (var cell in Cells())
                    if (cell.Find<Image>()!.Picture is { } picture) seen.Add((cell.Card!.Unit.unit_id, picture.Image));
            }
        }
    }
}
