/*
 * Checks how rewards travel: claiming one on the mission scene sends it to the present box, and
 * only receiving it there changes what the player owns. The constructor signs up a player, and the
 * tests then let a request fail once, kill the program or move the server's clock. They judge by
 * the texts on the stage and by the static Player, which a new start fills from the server. Server
 * time reaches the client with the next request, so a HomeRequest follows each jump.
 */
using Larn.Game;
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Events;
using Larn.Protocol;
using Larn.Protocol.Cards;
using Larn.Protocol.Requests;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.App.Tests;

public sealed class MissionTests : IDisposable
{
    private readonly PlayedGame game = new();

    public MissionTests() => game.SignUp();

    public void Dispose() => game.Dispose();

    /// <summary>Whatever goes wrong on the way.</summary>
    [Fact]
    public void ARewardIsReceivedOnce()
    {
        // Leaves the mission's reward as the only present, so the presses below can't hit another
        // one. Gold is read afterwards because the emptied presents may have changed it.
        EmptyTheBox();
        var gold = Player.Gold.Value;
        Open(ESceneType.Mission);
        game.CloseDialogs(EHelpPages.OutGameMission);
        Fail("receive_daily_mission.php");
        game.Press("受け取る");
        game.Press("OK");
        game.Press("受け取る");
        game.UntilShown("1件の報酬をプレゼントへ送りました");
        // After a start straight into the missions, the mission still counts as done (1/1), but
        // there must be nothing left to claim.
        game.Kill("Mission");
        game.UntilShown("1/1");
        game.Press("まとめて受け取る");
        game.UntilShown("受け取れる報酬はありません");
        game.Press("OK");

        Open(ESceneType.Present);
        game.UntilShown("ゴールド×1,000");
        Fail("receive_presentbox.php");
        game.Press("受け取る");
        game.Press("OK");
        Assert.Equal(gold, Player.Gold.Value);
        game.Press("受け取る");
        game.UntilShown("受け取りました");
        Assert.Equal(gold + 1000, Player.Gold.Value);
        // The gold now comes from the server, so a receipt booked twice or only by the client
        // would show here.
        game.Kill("Present");
        game.UntilShown("プレゼントはありません");
        Assert.Equal(gold + 1000, Player.Gold.Value);
    }

    [Fact]
    public void HomeTellsANewcomerWhatComesNext()
    {
        game.UntilShown("つぎは「カードを強化する」");
        game.Run(DebugStock.Ask(EDebug.AllMixMaterial));
        var (card, pencil) = (Player.UnitStructure.Values.First(), Tables.MixMaterialMaster.Masters[0]);
        // The request is sent without the power-up scene, so the price has to be worked out here
        // as the game would.
        var price = PowerUp.Of(card, [], [(pencil, 1)], Tables, Clock.Now).Price;
        game.Run(Network.Send(new MixUnitRequest(price, card.user_unit_id, [], [pencil.Id])));

        // Home is already the current scene after signing up. Going by way of another one has it
        // entered anew with the mission done.
        Open(ESceneType.Present);
        Open(ESceneType.Home);
        game.UntilShown("報酬を受け取ろう");
        Open(ESceneType.Mission);
        game.CloseDialogs(EHelpPages.OutGameMission);
        game.Press("まとめて受け取る");
        game.Press("OK");
        Open(ESceneType.Home);
        game.UntilShown("つぎは「ダイヤでガチャを引く」");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ANewDayBeginsBeforeThePlayersEyes(bool failsAtMidnight)
    {
        Open(ESceneType.Mission);
        game.CloseDialogs(EHelpPages.OutGameMission);
        game.Press("受け取る");
        game.Press("OK");
        game.Time.Advance(TimeSpan.FromDays(1));
        // Set after the claims above, so that it hits the reload which the new day causes. The
        // HomeRequest a minute later must then make up for the failed one.
        if (failsAtMidnight) Fail("get_all_mission.php");
        game.Run(Network.Send(new HomeRequest()));
        if (failsAtMidnight)
        {
            game.Press("OK");
            game.Time.Advance(TimeSpan.FromMinutes(1));
            game.Run(Network.Send(new HomeRequest()));
        }
        game.Press("受け取る");
        game.UntilShown("1件の報酬をプレゼントへ送りました");
    }

    /// <summary>They end before its goods do.</summary>
    [Fact]
    public void AnEventsMissionsCountDownToItsEnd()
    {
        game.PassTimeUntil(EEventType.Vote);
        var end = CurrentEvent.GetNowEventMaster()!.EndDate;
        // Leaves 7260 seconds, shown as two hours. The next jump leaves 7199, shown as one, so the
        // hours are rounded down.
        game.PassTimeTo(end - 2 * JapanTime.HourSeconds - 60);
        Open(ESceneType.Mission);
        game.CloseDialogs(EHelpPages.OutGameMission);
        game.Tap("スペシャル");
        game.UntilShown("あと2時間");
        game.PassTimeTo(end - 2 * JapanTime.HourSeconds + 1);
        game.UntilShown("あと1時間");
        game.PassTimeTo(end + 1);
        game.Until(() => !game.Texts.Any(static text => text.StartsWith("ライブを", StringComparison.Ordinal)));
    }

    [Fact]
    public void WhatDoesNotFitStays()
    {
        game.Run(DebugStock.Ask(EDebug.FullBox));
        game.Run(DebugStock.Ask(EDebug.FullPresentBox));
        Open(ESceneType.Present);
        game.Press("まとめて受け取る");
        game.UntilShown("受け取りました");
        game.Press("OK");
        game.UntilShown("持ちきれないため");
        game.Press("OK");
        var cards = Player.UnitStructure.Count;
        // Opens the box again to see that the card which found no room is still in it and wasn't
        // added to the player's cards.
        Open(ESceneType.Present);
        game.UntilShown("SSR");
        Assert.Equal(cards, Player.UnitStructure.Count);
    }

    /// <summary>
    /// Bypasses the present scene, so the received goods have to be added to Player by hand.
    /// </summary>
    private void EmptyTheBox()
    {
        var waiting = game.Run(Network.Send(new GetPresentboxRequest())).present_data;
        Player.Goods.Add(game.Run(Network.Send(new ReceivePresentboxRequest([.. waiting.Select(static present => present.id)]))).present_data);
    }

    /// <summary>
    /// Only the next request to the endpoint fails; the one after it goes through.
    /// </summary>
    private void Fail(string endpoint) =>
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.Error, endpoint, 1);

    /// <summary>
    /// Waits out the change of scene, as a press during it could still meet the old one.
    /// </summary>
    private void Open(ESceneType scene)
    {
        SceneCatalogue.Open(scene);
        game.Until(() => !Scenes.IsChanging && Scenes.CurrentSceneType == scene);
    }
}
