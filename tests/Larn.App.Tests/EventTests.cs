/*
 * Plays the event features through a running game and its server, from the first visit to an event
 * to shops, boosts, prizes and votes. xunit builds a new instance for each test, so every scenario
 * starts with its own PlayedGame and a player who has just signed up. A scenario usually moves the
 * clock until an event of the wanted type runs, acts by pressing the texts on the screen, then
 * waits for a text or a scene. CurrentEvent.GetNowEventMaster is read with "!", so the clock has
 * to be moved before it is asked.
 */
using Larn.Game;
using Larn.Game.Cards;
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Events;
using Larn.Game.Events.Tickets;
using Larn.Game.MusicSelect;
using Larn.Game.Rhythm;
using Larn.Game.Shop.Boosts;
using Larn.Game.Ui;
using Larn.Game.Ui.Banners;
using Larn.Protocol;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.App.Tests;

public sealed class EventTests : IDisposable
{
    private readonly PlayedGame game = new();

    public EventTests() => game.SignUp();

    public void Dispose() => game.Dispose();

    /// <summary>Its story, the member to cheer for, its rules; the second time none of that.</summary>
    [Fact]
    public void APlayerIsLedIntoAnEventOnce()
    {
        game.PassTimeUntil(EEventType.RealToken);
        SceneCatalogue.Open(ESceneType.Event);
        game.Press("スキップ");
        game.Press("とばす");
        ReadThePages(ESceneType.EventPushSelect);
        game.Press("この子に決める");
        game.Press("応援する");
        ReadThePages(ESceneType.Event);
        // The range starts at 1, so an id still at 0 fails: closing the pages is not enough, the
        // choice must have been stored.
        Assert.InRange(Player.EventPushGirlId, 1, 20);

        // Going through the menu makes the second opening a real entry. The wait for the change to
        // end keeps the two scene changes from overlapping.
        SceneCatalogue.Open(ESceneType.Menu);
        game.Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.Menu);
        SceneCatalogue.Open(ESceneType.Event);
        game.UntilShown("イベントライブ");
        // Checked only after the event's own text is up, so that pages opening on entry would have
        // had their chance to appear.
        Assert.False(Dialogs.IsOpen);
    }

    /// <summary>Also when nobody was there at that hour.</summary>
    [Fact]
    public void APlaceIsRewardedWhenTheEventIsOver()
    {
        game.PassTimeUntil(EEventType.Token);
        // Kept before time passes, because 30 days later the current event may be another one, and
        // the present's message is searched for this one's name.
        var running = CurrentEvent.GetNowEventMaster()!;
        game.Run(Network.Send(new DebugRequest((int)EDebug.EventStanding)));
        // The server is away while the 30 days pass, so the event ends without it running. The
        // reward has to be made up for after it returns.
        game.PullServerAway();
        game.Time.Advance(TimeSpan.FromDays(30));
        game.BringServerBack();

        // The first round shows that the reward arrived, the second that asking again doesn't
        // bring another. Assert.Single fails on none as well as on two.
        for (var i = 0; i < 2; i++)
        {
            var presents = game.Run(Network.Send(new GetPresentboxRequest())).present_data;
            Assert.Single(presents, present => present.message.Contains(running.EventName, StringComparison.Ordinal));
        }
    }

    [Fact]
    public void ACardAmongTheRewardsOpens()
    {
        game.PassTimeUntil(EEventType.Token);
        EventDoor.OpenFrontPage();
        game.Tap("報酬");
        game.UntilShown("報酬一覧");
        game.Tap<RewardPicture>(static reward => reward.Touchable);
        game.UntilShown("進化後");
    }

    /// <summary>Whoever looks on meanwhile goes on with the goods of the new one.</summary>
    [Fact]
    public void OneEventFollowsAnother()
    {
        game.PassTimeUntil(EEventType.Token);
        game.ChooseSongs();
        game.PassTimeUntil(EEventType.Marathon);
        // The expected text is fetched after the clock has moved, so it belongs to the new event,
        // while the song list opened under the old one is still on the screen.
        game.UntilShown(BannerBalloon.GetEventText());

        game.PassTimeUntil(EEventType.Token);
        SceneCatalogue.Open(ESceneType.Menu);
        game.Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.Menu);
        // The same change once more, now with the old event's front page open. The way home must
        // still work from a page whose event has gone.
        EventDoor.OpenFrontPage();
        game.UntilShown("イベントライブ");
        game.PassTimeUntil(EEventType.Marathon);
        game.Press("ホームへ");
        game.Until(static () => Scenes.CurrentSceneType == ESceneType.Home);
    }

    /// <summary>Home follows while the player looks on.</summary>
    [Fact]
    public void AnEventThatIsOverCanStillBeSpentOn()
    {
        game.PassTimeUntil(EEventType.ItemExchange);
        game.Run(DebugStock.Ask(EDebug.EventItems1000));
        // Held on to from here, since its two dates drive the rest: after EndDate home shows the
        // ranking being counted but coins can still be exchanged, and from DisplayEndDate the next
        // event takes its place.
        var over = CurrentEvent.GetNowEventMaster()!;
        SceneCatalogue.Open(ESceneType.Menu);
        game.Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.Menu);
        SceneCatalogue.Open(ESceneType.Home);
        game.UntilShown(over.EventName);
        game.PassTimeTo(over.EndDate);
        game.UntilShown("ランキング集計中");

        EventDoor.OpenFrontPage();
        game.UntilShown("コインの交換は");
        game.Tap("交換所");
        game.PressOn("月のティアラ");
        game.Press("交換する");
        // One exchange out of the five allowed, so the purchase counted although the event had
        // already ended.
        game.UntilShown("1/5");
        game.Run(Dialogs.Close());
        SceneCatalogue.Open(ESceneType.Home);
        game.UntilShown(over.EventName);
        game.PassTimeTo(over.DisplayEndDate);
        // Asked for only after DisplayEndDate has been reached, so the name expected here is that
        // of the event that is current by then.
        game.UntilShown(CurrentEvent.GetNowEventMaster()!.EventName);
    }

    [Fact]
    public void WhoeverLeavesAnEventLiveComesBackToTheSongsOfTheEvent()
    {
        Settings.IsMovieModeSaving = true;
        game.PassTimeUntil(EEventType.Token);
        // Built while the event runs, because the same sentence is expected twice: when the
        // cut-off live is offered again, and when the player wants to retire from it.
        var loss = $"使った{CurrentEvent.GetNowEventMaster()!.TokenName}は戻りません。";
        game.Run(Network.Send(new DebugRequest((int)EDebug.EventStanding)));
        game.ChooseSongs();
        game.Tap("イベント");
        game.Press("決定");
        game.Press("決定");
        game.Tap<SupporterPlate>();
        game.Press("ライブスタート");
        // Killing earlier would cut off the start instead of a live in play, and there would be
        // nothing to continue or give up.
        game.Until(static () => OpenLive.Play?.GameState == EGameState.Playing);
        game.Kill();

        game.TapTitle();
        game.UntilShown(loss);
        game.Press("続ける");
        game.Press("リタイア");
        game.UntilShown(loss);
        game.Press("リタイアする");
        CheckSongs();
        // The second check comes after a restart, so the choice of the event's songs has to
        // outlast the running program.
        game.Restart();
        game.TapTitle();
        game.UntilInside();
        game.ChooseSongs();
        CheckSongs();

        // Waits for the settled scene, then compares the length of the list with the event's own
        // songs: with 12 entries in LiveData the text must be "1 / 12 曲".
        void CheckSongs()
        {
            game.Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.MusicSelect);
            game.UntilShown($"1 / {CurrentEvent.GetNowEventMaster()!.LiveData.Length} 曲");
            Assert.True(Memory.Of<MusicSelectMemory>().Options.IsEvent);
        }
    }

    /// <summary>A question that is open at the event's end is answered first.</summary>
    [Fact]
    public void TheEventsShopFollowsTheClock()
    {
        game.PassTimeUntil(EEventType.Marathon);
        game.Run(DebugStock.Ask(EDebug.Gold100000));
        // The result is dropped because the test has to go on pressing while the shop is open. The
        // first opening meets the help pages, and once these are closed the shop is opened anew.
        _ = BoostShop.Open();
        game.CloseDialogs(EHelpPages.OutGameBoostItem);
        _ = BoostShop.Open();
        game.Press("ゴールド 8,000");
        game.Press("購入する");
        game.Press("OK");
        game.UntilShown("今日の購入 1/3");
        // The shop stays open over midnight in Japan, so the count of the day must fall from 1/3
        // to 0/3 without reopening it.
        game.PassTimeTo(JapanTime.NextDay(Clock.Now));
        game.UntilShown("今日の購入 0/3");
        game.Press("ゴールド 8,000");
        game.UntilShown("購入する");
        // The question whether to buy is open at this moment. It must still take "やめる", and only
        // then does the notice about the end appear.
        game.PassTimeTo(CurrentEvent.GetNowEventMaster()!.EndDate);
        game.Press("やめる");
        game.UntilShown("イベントの開催期間が終わりました");
        game.Press("OK");
        game.Until(static () => !Scenes.IsChanging && !Dialogs.IsOpen);
    }

    [Fact]
    public void HomeOffersNoPrizesThatAreDrawn()
    {
        game.PassTimeUntil(EEventType.EntryToken);
        var over = CurrentEvent.GetNowEventMaster()!;
        game.Run(Network.Send(new DebugRequest((int)EDebug.EventStanding)));
        // The offer lasts from PrizesStart to DrawnAt. Home is opened anew for the first limit,
        // but stays open over the second, so there the button must vanish by itself.
        game.PassTimeTo(over.PrizesStart(Tables.DefineMaster));
        SceneCatalogue.Open(ESceneType.Menu);
        game.Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.Menu);
        SceneCatalogue.Open(ESceneType.Home);
        game.UntilShown("賞品に応募する");
        game.PassTimeTo(over.DrawnAt(Tables.DefineMaster));
        game.Until(() => !game.Texts.Contains("賞品に応募する"));
    }

    /// <summary>The player is told that it ends with the event.</summary>
    [Fact]
    public void ABoostWhoseAnswerGotLostIsSeen()
    {
        game.PassTimeUntil(EEventType.Marathon);
        var end = CurrentEvent.GetNowEventMaster()!.EndDate;
        // Stops 600 before the end date, so the event still runs when the boost is used, and the
        // question can name that end as its limit.
        game.PassTimeTo(end - 600);
        game.Run(DebugStock.Ask(EDebug.EventItemAll100));
        _ = BoostShop.Open();
        game.CloseDialogs(EHelpPages.OutGameBoostItem);
        _ = BoostShop.Open();
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, "use_event_item.php", 1);
        // The server carries out the use but its one answer is dropped. The player closes the
        // error instead of trying again, and the boost must show up in the player's data all the
        // same.
        game.Press("使う");
        game.UntilShown("アイテム使用");
        game.UntilShown(GameTexts.GetUntilText(end));
        game.Press("使う");
        game.Press("閉じる");
        game.Until(static () => Player.BoostData.BoostID.Value > 0 && !Dialogs.IsOpen);
    }

    /// <summary>However the list was narrowed before.</summary>
    [Fact]
    public void TheMainMissionLeadsToItsSong()
    {
        game.PassTimeUntil(EEventType.Token);
        game.ChooseSongs();
        // Sets up two obstacles, a filter by attribute and the event's list. The mission must get
        // past both, or the count at the end would be too small.
        Memory.Of<MusicSelectMemory>().Options.Attributes = [EAttribute.Moon];
        game.Tap("イベント");
        SceneCatalogue.Open(ESceneType.Home);
        game.Press("くわしく");
        game.Press("挑戦する");
        game.Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.MusicSelect);
        Assert.Equal(1, Memory.Of<MusicSelectMemory>().LastPicks[ELiveCategory.Main]);
        // Those that are open to all, and the one that a mission opens next.
        var open = Tables.LiveMaster.Masters.Count(static live => live is { LiveCategory: ELiveCategory.Main, Unconditional: 1 });
        // With 10 unconditional main songs the text must be "1 / 11 曲".
        game.UntilShown($"1 / {open + 1} 曲");
    }

    [Fact]
    public void WhatAnEventTakesIsPaidOnceThoughTheAnswerGetsLost()
    {
        game.PassTimeUntil(EEventType.ItemExchange);
        game.Run(DebugStock.Ask(EDebug.EventItems1000));
        var running = CurrentEvent.GetNowEventMaster()!.Id;
        var coins = Ask().event_item[0].event_item3;
        // The offer costs 80 coins. From 1,000 the count must be 920 after the retry, and paying
        // twice would leave 840.
        Lose("do_event_exchange.php", () => Network.Change(new DoEventExchangeRequest(running, 2, 1)));
        Assert.Equal(coins - 80, Ask().event_item[0].event_item3);

        game.PassTimeUntil(EEventType.Vote);
        game.Run(DebugStock.Ask(EDebug.RequestTicket10000));
        // Ask reads this variable when it is called, so the reassignment turns the later questions
        // to the vote's event.
        running = CurrentEvent.GetNowEventMaster()!.Id;
        var votes = Ask().request_ticket_num;
        Lose("use_request_ticket.php", () => Network.Change(new UseRequestTicketRequest(running, [new(1, [new(1, 3)])])));
        Assert.Equal(votes - 3, Ask().request_ticket_num);

        GetEventDataResponse Ask() => game.Run(Network.Send(new GetEventDataRequest(running)));

        // Starts the change without waiting for it, since it can't finish before the retry is
        // pressed. The fault strikes once, so the second attempt gets its answer, and Run then
        // brings the change to its end.
        void Lose<T>(string endpoint, Func<Task<T>> change)
        {
            (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, endpoint, 1);
            var changing = change();
            game.Press("再試行");
            game.Run(changing);
        }
    }

    [Fact]
    public void TheVoteTellsAboutVotes()
    {
        game.PassTimeUntil(EEventType.Vote);
        VoteScene.Open(CurrentEvent.GetNowEventMaster()!, static () => { });
        game.Press("決定");
        game.Press("この子に決める");
        game.Press("投票について");
        game.UntilShown("好きなメンバーに投票できます");
    }

    /// <summary>
    /// Demands the pages as well as closing them: the wait ends only when the scene has settled and
    /// a dialog is open.
    /// </summary>
    private void ReadThePages(ESceneType place)
    {
        game.Until(() => !Scenes.IsChanging && Scenes.CurrentSceneType == place && Dialogs.IsOpen);
        game.Run(Dialogs.Close());
    }
}
