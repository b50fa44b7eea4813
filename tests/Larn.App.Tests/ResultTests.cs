/*
 * Checks the screens that follow a live and the way its result reaches the server. Nothing is
 * played: Finish has the server start a live and saves a ready-made result, which the result scene
 * then sends, while Check shows a sample answer directly. The saved result outlives Kill, so the
 * tests with a failed or lost finish_live.php go on at the next start. Clears asks the server how
 * often the live was counted, which shows whether a result was booked once.
 */
using Larn.Game.Core;
using Larn.Game.Events;
using Larn.Game.Live;
using Larn.Game.Results;
using Larn.Game.Rhythm;
using Larn.Platform.Views;
using Larn.Protocol.Definitions;
using Larn.Protocol.Requests;
using Larn.Server.Transport;

namespace Larn.App.Tests;

public sealed class ResultTests : IDisposable
{
    private const int LiveId = 1;

    private readonly PlayedGame game = new();

    public ResultTests() => game.SignUp();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Check looks for these headings. Their order matters only when two turn up in the same frame:
    /// they are then noted as listed here.
    /// </summary>
    private static readonly string[] Signs = ["LIVE CLEAR!", "NEW RECORD!", "目標達成", "楽曲目標達成", "獲得", "レベルアップ", "イベント", "イベントＰ達成", "太陽コイン", "投票チケット"];

    /// <summary>What the player gets to see, in this order, who only ever presses one key.</summary>
    [Fact]
    public void EveryLiveHasItsSequence()
    {
        // A rank that brings nothing new, so the answers built with it show none of the goal
        // screens.
        FinishLiveResponse.RankDetail[] old = [new(1, false, [])];
        Check("LIVE CLEAR! | NEW RECORD! | 目標達成 | 楽曲目標達成 | 獲得 | レベルアップ", static answer => answer with { event_data = [] });
        Check("LIVE CLEAR! | 獲得", answer => Repeat(answer) with { highscore_flag = false });
        Check("LIVE CLEAR! | NEW RECORD! | 獲得", Repeat);
        Check("LIVE CLEAR! | NEW RECORD! | 獲得", answer => Repeat(answer) with { drop_data = [.. Enumerable.Repeat(answer.drop_data[0], 12)] });
        // Repeat clears the event data, so it is put back from the sample to show what each kind
        // of event adds.
        foreach (var (kind, signs) in new[]
        {
            (LarnDefines.EEventType.Token, "イベント"), (LarnDefines.EEventType.RealToken, "イベント"), (LarnDefines.EEventType.EntryToken, "イベント"),
            (LarnDefines.EEventType.Marathon, "イベント | イベントＰ達成"), (LarnDefines.EEventType.ItemExchange, "イベント | 太陽コイン | イベントＰ達成"),
            (LarnDefines.EEventType.Vote, "イベント | 投票チケット | イベントＰ達成"),
        })
            Check($"LIVE CLEAR! | NEW RECORD! | 獲得 | {signs}", answer => Repeat(answer) with { event_data = answer.event_data }, kind);
        // Changes the player's own cards for good, so it comes after the other checks.
        foreach (var card in Player.UnitStructure.Values) card.push = 0;
        Check("LIVE CLEAR! | NEW RECORD! | 獲得", Repeat);

        // Turns the sample into a second clear: no new goals, no event, and the player's present
        // state, which leaves no level to rise.
        FinishLiveResponse Repeat(FinishLiveResponse answer) => answer with
        {
            clear_num = 2, score_rank = old, combo_rank = old, clear_rank = old, event_data = [], player_data = [new([], Player.UserGameStructure)],
        };
    }

    /// <summary>Fingers all over the screens neither keep the player there nor change what a live brings.</summary>
    [Fact]
    public void NothingThatThePlayerDoesBreaksIt()
    {
        // The fixed seed taps the same places in each run, so a failure can be repeated.
        var random = new Random(1);
        for (var clears = 1; clears <= 5; clears++)
        {
            Finish();
            for (var taps = 0; Scenes.CurrentSceneType == ESceneType.Result; taps++)
            {
                // Ends the test if the taps don't get the player out of the result.
                Assert.InRange(taps, 0, 2000);
                game.TapAt(new(random.Next(-640, 640), random.Next(-360, 360)), frames: random.Next(12));
                // The key helps out on taps 0, 20, 40 and so on; between those the random taps are
                // on their own.
                if (taps % 20 != 0) continue;
                // The small cross of a dialog is hard to hit. The first key shows where the second will press.
                game.Key("Return");
                game.Key("Return");
            }
            // The first clear is followed by its story.
            Assert.Equal(clears == 1 ? ESceneType.Adventure : ESceneType.MusicSelect, Scenes.CurrentSceneType);
            game.Until(static () => !Scenes.IsChanging);
            // One more clear for each round, however often the screens were tapped.
            Assert.Equal(clears, Clears());
        }
        AssertNothingIsLost();
    }

    [Fact]
    public void AResultIsSentUntilTheServerHasItAndPaidOnce()
    {
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.Error, "finish_live.php", 1);
        Finish();
        game.Press("OK");
        game.TapTitle();
        game.Press("送る");
        game.UntilShown("LIVE CLEAR!");
        Assert.Equal(1, Clears());

        // The new start must reach home without offering the result again, and the count must stay
        // at 1.
        AssertNothingIsLost();
        Assert.Equal(1, Clears());
        Assert.Equal(ESceneType.Home, Scenes.CurrentSceneType);
    }

    [Fact]
    public void AResultGoesFirstEvenWhenTheGameStartsPastTheTitle()
    {
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.Error, "finish_live.php", 1);
        Finish();
        game.UntilShown("エラー");
        // The start asks for another live, but the result that was never delivered has to come
        // first.
        game.Kill(live: "2:Easy");
        game.UntilShown("LIVE CLEAR!");
        Assert.Equal(1, Clears());
    }

    /// <summary>The server has taken it, but the program ended before the answer came.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData("2:Easy")]
    public void AResultWhoseAnswerGotLostIsSeenAtTheNextStart(string? live)
    {
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, "finish_live.php", 1);
        Finish();
        game.UntilShown("通信エラー");
        // The server has already counted this clear. The next start shows it without a question,
        // and the count must not become 2.
        game.Kill(live: live);
        if (live == null) game.TapTitle();
        game.UntilShown("LIVE CLEAR!");
        Assert.Equal(1, Clears());
        AssertNothingIsLost();
    }

    [Fact]
    public void AResultThatTheServerKnowsNothingOfIsDroppedWithoutAWord()
    {
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.Error, "finish_live.php", 1);
        Finish();
        game.Press("OK");
        game.UntilShown("TAP TO START");
        // Takes the live away from the server while the client still holds its result. UntilInside
        // would wait in vain if a dialog about it came up.
        game.Run(Network.Send(new CancelLiveRequest(LiveId, Tables.LiveMaster.Search(LiveId)!.StageData[0].StageId)));
        game.TapTitle();
        game.UntilInside();
        Assert.False(OpenLive.Load());
    }

    [Fact]
    public void AStartWithALiveThatIsNotThereEndsAtTheTitle()
    {
        // No live has this number, so instead of a scene there is a message that leads to the
        // title.
        game.Kill(live: "99:Easy");
        game.Press("タイトルへ");
        game.UntilShown("TAP TO START");
    }

    [Fact]
    public void WhatALiveEarnsForTheEventIsThereAfterwards()
    {
        game.PassTimeUntil(LarnDefines.EEventType.Token);
        var running = CurrentEvent.GetNowEventMaster()!;
        Finish(running.Id);
        // Pressing on until the gain is shown makes sure that the result has been booked before
        // the server is asked.
        game.Until(() =>
        {
            game.Key("Return");
            return Planes.All<Label>().Any(static label => label.Text.StartsWith("獲得　", StringComparison.Ordinal));
        });
        var state = game.Run(Network.Send(new GetEventDataRequest(running.Id)));
        // The gain may be tokens or points depending on the event, so their sum is checked.
        Assert.InRange(state.token + state.event_point, 1, 999);
    }

    /// <summary>No further reward can be reached then.</summary>
    [Fact]
    public void AnEventMayEndBeforeItsLiveDoes()
    {
        game.PassTimeUntil(LarnDefines.EEventType.ItemExchange);
        var running = CurrentEvent.GetNowEventMaster()!;
        Finish(running.Id);
        // The end passes while the result scene is open, after the live was started and saved for
        // the event.
        game.PassTimeTo(running.EndDate);
        game.Until(() =>
        {
            game.Key("Return");
            return game.Texts.Any(static text => text.StartsWith("コインの交換は", StringComparison.Ordinal));
        });
    }

    /// <summary>The program ends in the middle of things; what the player has is what the server says.</summary>
    private void AssertNothingIsLost()
    {
        // The first reading is what the client booked, the second what a new start got from the
        // server. Joined as text, all of it compares as one value.
        var before = Owned();
        game.Kill();
        game.TapTitle();
        game.UntilInside();
        Assert.Equal(before, Owned());

        static string Owned() => string.Join(' ', (object[])
        [
            Player.Gold.Value, Player.Medal.Value, Player.Level.Value,
            .. Player.Goods.List(LarnDefines.EDataType.MixMaterial), .. Player.Goods.List(LarnDefines.EDataType.EvoMaterial),
        ]);
    }

    /// <summary>A live that was started and played, without playing it.</summary>
    private void Finish(int eventId = 0)
    {
        var live = Tables.LiveMaster.Search(LiveId)!;
        var supporter = game.Run(Network.Send(new GetSupporterRequest(live.Id, live.StageData[0].StageId))).supporter_data[0];
        // The server must know of the live first, as it drops a result for one that it doesn't
        // hold.
        game.Run(Network.Send(new StartLiveRequest(live.Id, live.StageData[0].StageId, 1, 0, 10000, null, 0, 0, eventId, 0, 0)));
        OpenLive.DataType = ESuspendedDataType.Result;
        OpenLive.Result = new(live, Tables.MusicMaster.Search(live.MusicId)!, supporter, EDifficulty.Easy,
            new(0, 20000, 90, 100, 80, 10, 5, 3, 2, 60, false, false, [], [], []), new() { EventId = eventId });
        // Saved before the scene opens, so a kill at any later moment finds the result on the
        // device.
        OpenLive.Save();
        ResultScene.Open(OpenLive.Result);
        game.Until(static () => Scenes.CurrentSceneType == ESceneType.Result);
    }

    /// <summary>
    /// Reads the first stage, the same one that Finish starts.
    /// </summary>
    private int Clears() =>
        game.Run(Network.Send(new GetLiveRequest())).live_data.Single(static live => live.live_id == LiveId).stage_data[0].clear_num;

    private void Check(string expected, Func<FinishLiveResponse, FinishLiveResponse> change, LarnDefines.EEventType? kind = null)
    {
        var sample = new SampleResult(kind);
        ResultScene.Open(sample.Live, change(sample.Answer));
        game.Until(static () => Scenes.CurrentSceneType == ESceneType.Result);
        var seen = new List<string>();
        // Presses one key a frame and notes each heading when it first becomes visible, until the
        // scene is left. A heading that shows on several pages is therefore listed once.
        game.Until(() =>
        {
            game.Key("Return");
            seen.AddRange(Signs.Where(sign => !seen.Contains(sign) && Planes.All<Label>().Any(label => label.Text == sign && label.ActiveInTree)));
            return Scenes.CurrentSceneType != ESceneType.Result;
        });
        Assert.Equal(expected, string.Join(" | ", seen));
        // Lets the change of scene end, so the next check doesn't open a result in the middle of
        // it.
        game.Until(static () => !Scenes.IsChanging);
    }
}
