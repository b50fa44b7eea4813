/*
 * Runs whole lives on a TestLive and checks how they start, pause, fail, continue, end and come
 * back. A test makes a context with its chart and pack, changes it where its case needs that, then
 * opens or plays it and steps frames until a state or scene is reached. A wait that lasts too long
 * throws, so a button that doesn't come fails a test even where no assertion follows. OpenLive,
 * Player, Tables and the LiveTest switches are reached statically, not through the context. Play
 * time counts in seconds, chart times in milliseconds.
 */
using System.Numerics;
using Larn.Game.Core;
using Larn.Game.Live;
using Larn.Game.Live.Captions;
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Charts;
using Larn.Game.Tests.Net;
using Larn.Game.Title;
using Larn.Platform.Tests.Movies;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Live;

/// <summary>
/// SilentLiveTests is in the same collection, so xUnit runs the two classes one after the other;
/// they share static state.
/// </summary>
[Collection(nameof(LiveTest))]
public sealed class LiveSceneTests : IDisposable
{
    private readonly TestLive live = new();

    /// <summary>A note takes 2.4 seconds, and the first one is due in the song's first second.</summary>
    private const double LeadIn = 1.4;

    /// <summary>
    /// xUnit makes a new instance for each case, but the static switches would stay as the trial
    /// set them and make the next live play by itself.
    /// </summary>
    public void Dispose()
    {
        (LiveTest.IsAutoPlay, LiveTest.AutoJudgeRating, LiveTest.SeekRate) = (false, EJudgeRating.Perfect, 0);
        live.Dispose();
    }

    [Fact]
    public void NotesStayWithWhatIsHeard()
    {
        // A single note at 110 seconds leaves the live undisturbed by misses until the last check,
        // which comes after 100.
        var context = live.Make(songSeconds: 112, notes: [110_000]);
        // With so late a first note there is no lead-in, so the song sounds from 0 and not from
        // -1.4.
        live.Cue(0);
        live.Play(context);
        live.Seconds(1);
        Check();

        live.GoBack();
        live.Seconds(2);
        live.Press("続ける");
        live.Until(() => context.GameState == EGameState.Playing);
        Check();

        live.Game.Stage.SetPaused(true);
        live.Seconds(1);
        live.Game.Stage.SetPaused(false);
        // The end of the stage's pause doesn't resume the live; the player has to press the button
        // here as well.
        live.Press("続ける");
        live.Until(() => context.GameState == EGameState.Playing);
        live.Until(() => context.ElapsedGameTime > 100);
        Check();

        void Check()
        {
            // What the device had taken before the pause has been heard long since; the rest takes its time to come out.
            live.Seconds(0.1);
            // A hundred frames in a row, so that a drift shows as well as a wrong start. The two
            // clocks may differ by 5 milliseconds.
            for (var i = 0; i < 100; i++)
            {
                live.Frames(1);
                Assert.Equal(live.Heard, context.ElapsedGameTime, 0.005);
            }
        }
    }

    /// <summary>The song is over before its one note: how far the notes have come tells how they stand to the sound.</summary>
    [Theory]
    [InlineData(30, 5.5)]
    [InlineData(-30, 6.5)]
    public void NotesComeLaterByThePlayersOffset(int frames, double end)
    {
        // The note at 20 seconds is never reached, so the live ends with its song of 6 seconds. An
        // offset of 30 frames is half a second: 6 - 0.5 = 5.5, and -30 gives 6.5.
        var context = live.Make(songSeconds: 6, notes: [20_000]);
        context.Options.TimingAdjust = frames;
        live.Play(context);
        live.Until(() => live.Scene == ESceneType.Result);
        Assert.Equal(end, context.ElapsedGameTime, 0.1);
    }

    [Fact]
    public void AClearedLiveLeadsToItsResult()
    {
        live.Play(live.Make());
        HitEveryNote();
        Assert.Equal(-LeadIn, live.Context.ElapsedGameTime, 0.05);
        live.Until(() => live.Context.IsLastNoteJudged);
        // One frame after the last judgement the result must be stored already, long before its
        // scene opens, so that a program ended during the captions loses nothing.
        live.Frames(1);
        Assert.True(OpenLive.Load());
        Assert.Equal(ESuspendedDataType.Result, OpenLive.DataType);
        // One caption and its jingle after the other.
        live.Until(() =>
        {
            Assert.InRange(Scenes.CurrentScene?.All<WordTelop>().Count() ?? 0, 0, 1);
            return live.Scene == ESceneType.Result;
        });
        var play = OpenLive.Result!.RequestParameter;
        Assert.Equal((4, 4, true, true, 1000), (play.ExcellentCount, play.Combo, play.FullCombo, play.FullExcellent, play.RemainingHp));
    }

    [Fact]
    public void ATrialBeginsWhereAndGoesAsItIsTold()
    {
        (LiveTest.IsAutoPlay, LiveTest.AutoJudgeRating, LiveTest.SeekRate) = (true, EJudgeRating.Great, 0.4f);
        live.Play(live.Make());
        // 0.4 of the song's 6 seconds.
        Assert.Equal(2.4, live.Context.ElapsedGameTime, 0.05);
        live.Until(() => live.Scene == ESceneType.Result);
        var play = new LiveRecorder(live.Context).CreateResultRequestParameter();
        // The notes at 1 and 2 seconds lie before the start and count neither as hit nor as
        // missed. The other two are judged Great, and a combo of 2 out of 4 notes isn't full.
        Assert.Equal((0, 2, 0, 2, false), (play.ExcellentCount, play.GreatCount, play.MissCount, play.Combo, play.FullCombo));
        // A trial leaves nothing behind to come back to.
        Assert.False(OpenLive.Load());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAbandonedLiveLeadsToMusicSelection(bool isFailed)
    {
        var context = live.Make();
        // Nobody plays, so with 1 HP the first missed note ends the live, and the button is that
        // of the failure, not of the pause.
        if (isFailed) context.HP = 1;
        live.Play(context);
        if (isFailed) live.Press("リタイア");
        else
        {
            // Backing out of the confirmation once must lead to the pause again, from where the
            // player can still retire.
            live.GoBack();
            live.Press("リタイア");
            live.Press("戻る");
            live.Press("リタイア");
        }
        live.Press("リタイアする");
        live.Until(() => live.Scene == ESceneType.MusicSelect);
        Assert.Equal(isFailed ? EGameState.Dead : EGameState.Stop, context.GameState);
    }

    [Fact]
    public void AContinueIsPaidBeforeItIsGranted()
    {
        using var api = new TestApi(live.Game);
        api.Client.OnTimeoutAction = static _ => Task.FromResult(false);
        var user = Player;
        (user.PaidDiamond.Value, user.FreeDiamond.Value) = (10, 50);
        var context = live.Make();
        context.HP = 1;
        live.Cue(-LeadIn);
        live.Play(context);

        // Without an answer the live stays dead and nothing is granted. The question can then be
        // opened again, which the second press does.
        api.Reply = static _ => Task.FromResult<ResponseBase?>(null);
        live.Press("続ける");
        live.Press("はい");
        live.Press("続ける");
        Assert.Equal((EGameState.Dead, 0), (context.GameState, context.ContinueNum));

        api.Reply = static _ => Task.FromResult<ResponseBase?>(new ContinueLiveResponse(10, 0) { success = true, connect_key = "key" });
        live.Press("はい");
        live.Until(() => context.GameState == EGameState.Playing);
        // The balances are those of the response, 10 and 0, not a sum worked out here, and HP is
        // filled up to MaxHP.
        Assert.Equal((1, 1000m, 10, 0), (context.ContinueNum, context.HP, user.PaidDiamond.Value, user.FreeDiamond.Value));
        live.Seconds(0.2);
        Assert.Equal(live.Heard, context.ElapsedGameTime, 0.005);
        // Nobody hits the notes that follow either, yet HP stays full: misses this soon after a
        // continue cost nothing.
        live.Until(() => context.NoteJudgeCounts[2] == 3);
        Assert.Equal(1000, context.HP);
    }

    [Fact]
    public void WhoeverBuysDiamondsForAContinueComesBackToIt()
    {
        using var api = new TestApi(live.Game);
        api.Reply = static request => Task.FromResult<ResponseBase?>(request switch
        {
            "get_birthday" => new GetBirthdayResponse(20000101) { success = true, connect_key = "key" },
            "get_payment" => new GetPaymentResponse([]) { success = true, connect_key = "key" },
            _ => new TestApi.Success(),
        });
        // A continue costs 10 and the player owns 9, so the way to the shop is offered in place of
        // the payment.
        Tables.DefineMaster.Set([new DefineMaster { Id = (int)EDefine.DiamondContinue, DefineValue = "10" }]);
        (Player.PaidDiamond.Value, Player.FreeDiamond.Value) = (0, 9);
        var context = live.Make();
        context.HP = 1;
        live.Cue(-LeadIn);
        live.Play(context);
        live.Press("続ける");
        live.Press("購入画面へ");
        live.Until(static () => Dialogs.IsOpen);
        live.Seconds(1);
        Player.PaidDiamond.Value = 500;
        _ = Dialogs.Close();
        // This press is the check: the question must be back after the shop is closed, now with a
        // balance that suffices, or the wait for its button throws.
        live.Press("はい");
    }

    [Fact]
    public void ALiveSurvivesTheEndOfTheProgram()
    {
        live.Play(live.Make());
        HitEveryNote();
        var scores = new Dictionary<float, decimal>();
        // Notes the score of each frame under its time as it waits, because it isn't known
        // beforehand at which frame the play was last stored.
        live.Until(() => (scores[live.Context.ElapsedGameTime] = live.Context.Score) > 0 && live.Context.ElapsedGameTime > 3.5);
        var running = OpenLive.Play;
        OpenLive.Load();
        var context = OpenLive.Play!;
        Assert.NotSame(running, context);
        // The stored time must be exactly that of a frame seen above, and the score that frame's
        // score, so both were written at the same moment.
        Assert.Equal((ESuspendedDataType.Suspend, scores[context.ElapsedGameTime]), (OpenLive.DataType, context.Score));
        Assert.InRange(context.ElapsedGameTime, 2.4, 3.6);

        TitleScene.Open();
        live.Until(() => live.Scene == ESceneType.Title && !Scenes.IsChanging);
        var place = context.ElapsedGameTime;
        live.Open(context);
        // The reopened live has a new PlayField, which doesn't play by itself until it is told to.
        HitEveryNote();
        live.Seconds(2);
        // Two seconds pass without a step forward: a live that comes back waits for the player.
        Assert.Equal((EGameState.Stop, place), (context.GameState, context.ElapsedGameTime));
        live.Cue(place);
        live.Press("続ける");
        live.Until(() => context.GameState == EGameState.Playing);
        live.Seconds(0.2);
        Assert.Equal(live.Heard, context.ElapsedGameTime, 0.005);
        live.Until(() => live.Scene == ESceneType.Result);
        // All four, so the notes hit before the end of the program are kept and none is judged
        // twice.
        Assert.Equal(4, OpenLive.Result!.RequestParameter.ExcellentCount);
    }

    /// <summary>Of the notes that the update has put before that place none is missed, and none after it is left out.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    public void ALiveGoesOnWithTheChartOfAnUpdate(int judged)
    {
        var context = live.Make();
        (context.IsReturned, context.GameState, context.TotalNoteCount, context.ElapsedGameTime) = (true, EGameState.Stop, 9, 2.5f);
        // The counts disagree with the chart on purpose: 9 notes in total, and 0 or 4 judged where
        // two lie before 2.5 seconds. The place decides, so just the notes at 3 and 4 seconds are
        // judged.
        context.NoteJudgeCounts[2] = judged;
        live.Open(context);
        live.Press("続ける");
        live.Until(() => live.Scene == ESceneType.Result);
        Assert.Equal(2, context.JudgeCount.Sum());
    }

    /// <summary>Fewer diamonds than were written down: the continue was paid, only its answer got lost.</summary>
    [Theory]
    [InlineData(60, 60, EGameState.Dead, 0)]
    [InlineData(60, 10, EGameState.Stop, 1)]
    public void AFailedLiveComesBackAsItWasPaid(int before, int now, EGameState state, int continues)
    {
        var user = Player;
        (user.PaidDiamond.Value, user.FreeDiamond.Value) = (now, 0);
        var context = live.Make();
        (context.IsReturned, context.GameState, context.HP, context.DiamondNum, context.ElapsedGameTime) = (true, EGameState.Dead, 0, before, 2.5f);
        context.NoteJudgeCounts[2] = 2;
        live.Open(context);
        live.Seconds(1);
        // From 60 to 60 diamonds nothing was paid, and the live stays dead with 0 HP. From 60 to
        // 10 one continue was paid, which gives 1000 HP and a stopped live at the same place.
        Assert.Equal((state, continues, continues * 1000m, 2.5f), (context.GameState, context.ContinueNum, context.HP, context.ElapsedGameTime));
        // The granted continue is stored at once, or it could be lost again; without one there is
        // nothing to load.
        Assert.Equal(continues > 0 ? state : null, OpenLive.Load() ? OpenLive.Play!.GameState : (EGameState?)null);
    }

    public static TheoryData<string, byte[]?, byte[]?> Backgrounds() => new()
    {
        { "a movie", TestMovie.Make([0, 1, 2]), null },
        { "a broken movie", [1, 2, 3], null },
        { "a broken picture", null, [1, 2, 3] },
        { "nothing", null, null },
    };

    [Theory]
    [MemberData(nameof(Backgrounds))]
    public void WhatLiesBehindTheNotesMayBeMissing(string what, byte[]? movie, byte[]? background)
    {
        live.Play(live.Make(movie: movie, background: background));
        live.Until(() => live.Scene == ESceneType.Result);
        Assert.True(live.Context.IsLastNoteJudged, what);
    }

    [Theory]
    [InlineData("notes")]
    [InlineData("pack")]
    public void WithoutNotesOrSongThePlayerReturnsToTheTitle(string file)
    {
        var context = live.Make();
        // Has to come after Make, which writes both files, and before Open, which reads them.
        File.WriteAllBytes(TestGame.FileOf(file), [1, 2, 3]);
        live.Open(context);
        live.Press("タイトルへ");
        live.Until(() => live.Scene == ESceneType.Title);
    }

    public enum Disturbance { Minimized, OtherWindow, Dialog }

    /// <summary>A movie alone needs no hands, and only a live that costs something is written down.</summary>
    [Theory]
    [InlineData(ELiveMode.Normal, Disturbance.Minimized, EGameState.Stop, EGameState.Stop)]
    [InlineData(ELiveMode.Normal, Disturbance.OtherWindow, EGameState.Stop, EGameState.Stop)]
    [InlineData(ELiveMode.Normal, Disturbance.Dialog, EGameState.Stop, EGameState.Stop)]
    [InlineData(ELiveMode.Tutorial, Disturbance.Minimized, EGameState.Stop, EGameState.Playing)]
    [InlineData(ELiveMode.TestLive, Disturbance.OtherWindow, EGameState.Stop, EGameState.Playing)]
    [InlineData(ELiveMode.TestLive, Disturbance.Dialog, EGameState.Stop, EGameState.Playing)]
    [InlineData(ELiveMode.Mv, Disturbance.Minimized, EGameState.Stop, EGameState.Stop)]
    [InlineData(ELiveMode.Mv, Disturbance.OtherWindow, EGameState.Playing, EGameState.Playing)]
    [InlineData(ELiveMode.Mv, Disturbance.Dialog, EGameState.Stop, EGameState.Playing)]
    public void ALiveWaitsForThePlayer(ELiveMode mode, Disturbance what, EGameState meanwhile, EGameState after)
    {
        var context = live.Make();
        context.LiveMode = mode;
        live.Play(context);
        Disturb(true);
        live.Seconds(1);
        Assert.Equal(meanwhile, context.GameState);
        Disturb(false);
        live.Seconds(1);
        // Only a normal live stays stopped after every disturbance, and only it can be loaded
        // again. A movie goes on behind another window but waits after being minimized.
        Assert.Equal((after, mode == ELiveMode.Normal), (context.GameState, OpenLive.DataType == ESuspendedDataType.Suspend));

        void Disturb(bool begins)
        {
            if (what == Disturbance.Minimized) live.Game.Stage.SetPaused(begins);
            else if (what == Disturbance.OtherWindow) live.Game.Stage.Attention.Set(isAway: begins);
            else _ = begins ? Dialogs.Tell("NoCards") : Dialogs.Close();
        }
    }

    /// <summary>It counts until the places are final, half an hour after the end.</summary>
    [Fact]
    public void APauseThatOutlastsTheEventSaysSo()
    {
        Clock.Set(1000);
        Tables.DefineMaster.Set([new DefineMaster { Id = (int)EDefine.EventRankingSummaryTime, DefineValue = "30" }]);
        Tables.EventMaster.Set([new EventMaster { Id = 4, EventName = "夜市", EndDate = 2000 }]);
        var context = live.Make();
        context.EventParameter = new() { EventId = 4 };
        live.Play(context);
        live.GoBack();
        // The event ends at 2000, and 30 minutes are 1800 seconds, so the places are final at
        // 3800. That very second counts as over.
        foreach (var (now, isSaid) in ((int, bool)[])[(3700, false), (3800, true)])
        {
            Clock.Set(now);
            live.Seconds(1);
            Assert.Equal(isSaid, Planes.All<Label>().Any(static label => label.Text.Contains("夜市")));
        }
        live.Press("続ける");
    }

    [Fact]
    public void BothHandsComeBackToTheirHoldsAfterAPause()
    {
        // Four records: a hold on lanes 2 and 3 at 1 second, and the release of each at 4.
        var context = live.Make(records: [.. from end in (int[])[1000, 4000] from lane in (int[])[2, 3]
            select new ImportNoteData(end, lane, end == 1000 ? ImportNoteType.Hold : ImportNoteType.Release, 0)]);
        live.Play(context);
        live.Until(() => context.ElapsedGameTime > 0.98);
        Hands(live.Game.Press);
        live.Until(() => context.ElapsedGameTime > 2);
        live.GoBack();
        // The fingers leave during the pause, which must not count as letting go. They are back a
        // second after the button, well before the release is due.
        Hands(live.Game.Release);
        live.Press("続ける");
        live.Seconds(1);
        Hands(live.Game.Press);
        live.Until(() => context.ElapsedGameTime > 3.98);
        Hands(live.Game.Release);
        // Two holds and two releases, each Perfect.
        Assert.Equal(4, context.JudgeCount[(int)EJudgeRating.Perfect]);

        void Hands(Action<Vector2, int> move)
        {
            move(new(-100, -245), 0);
            move(new(100, -245), 1);
            // The frame lets the live take in both fingers before the test goes on.
            live.Frames(1);
        }
    }

    [Theory]
    [InlineData(ELiveMode.Normal, "Return Left Down", EGameState.Playing, ESceneType.Live)]
    [InlineData(ELiveMode.Normal, "Tab Return", EGameState.Stop, ESceneType.Live)]
    [InlineData(ELiveMode.Mv, "Escape", EGameState.Stop, ESceneType.Live)]
    [InlineData(ELiveMode.Mv, "Return", EGameState.Stop, ESceneType.Live)]
    [InlineData(ELiveMode.TestLive, "Escape", EGameState.Stop, ESceneType.Result)]
    [InlineData(ELiveMode.Tutorial, "Escape", EGameState.Playing, ESceneType.Live)]
    [InlineData(ELiveMode.Tutorial, "Tab Return", EGameState.Stop, ESceneType.Adventure)]
    public void KeysStopAndLeaveALive(ELiveMode mode, string keys, EGameState state, ESceneType scene)
    {
        var context = live.Make();
        context.LiveMode = mode;
        live.Play(context);
        // Keys go one by one, for their order matters: Return alone leaves a normal live playing,
        // but after Tab it stops it.
        foreach (var key in keys.Split(' ')) live.Key(key);
        live.Seconds(1);
        Assert.Equal((state, scene), (context.GameState, live.Scene));
    }

    /// <summary>As by a player who can't be better; what the game plays by itself doesn't count.</summary>
    private static void HitEveryNote() => Planes.All<PlayField>().Single().IsAuto = true;
}

[Collection(nameof(LiveTest))]
public sealed class SilentLiveTests
{
    [Fact]
    public void ALiveNeedsNoSoundDevice()
    {
        // With no device there is no Heard to compare with; the live has to get through its song
        // and notes all the same.
        using var live = new TestLive(hasDevice: false);
        live.Play(live.Make());
        live.Until(() => live.Scene == ESceneType.Result);
        Assert.True(live.Context.IsLastNoteJudged);
    }
}
