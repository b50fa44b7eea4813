/*
 * Plays lives on the real stage against a server of its own, and checks what becomes of one that
 * is interrupted, fails to start, is given up or is continued. The tests sign up a new player,
 * reach the start through GoToFormation, and then compare the client's static state in Player and
 * OpenLive with the server's answers. PlayedGame runs frames until a condition holds, so an
 * expected text or scene that never comes ends in a timeout. A fault must be set before the press
 * whose request it is to hit.
 */
using Larn.Game;
using Larn.Game.Core;
using Larn.Game.Live;
using Larn.Game.MusicSelect;
using Larn.Game.Rhythm;
using Larn.Game.Title;
using Larn.Game.Ui.Kit;
using Larn.Protocol.Definitions;
using Larn.Protocol.Requests;
using Larn.Server.Transport;

namespace Larn.App.Tests;

public sealed class LiveTests : IDisposable
{
    private readonly PlayedGame game = new();

    /// <summary>
    /// Null until a live has been started or loaded, so wait for OpenLive.Play first, as PlayUntil
    /// does.
    /// </summary>
    private static PlayContext Live => OpenLive.Play!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AWholeLiveOutlivesTheProgramAndReachesTheServer()
    {
        Settings.IsMovieModeSaving = true;
        game.SignUp();
        GoToFormation();
        game.Press("ライブスタート");
        PlayUntil(static () => Live.ElapsedGameTime > 20);
        // Kill puts the files back as they were before the stage was disposed, so only what was
        // saved during play survives.
        game.Kill();

        Assert.True(OpenLive.Load());
        var saved = OpenLive.Play!;
        // Play was stopped just past 20, and the save may be about a second older than that: 19.0
        // passes, 18.5 doesn't.
        Assert.InRange(saved.ElapsedGameTime, 18.9, 20.1);
        // Neither a live that doesn't count nor a question without an answer ends it.
        game.Kill(live: "2:Easy");
        game.Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.Live);
        game.Kill();
        game.TapTitle();
        game.UntilShown("途中のライブがあります");
        game.Run(Dialogs.CloseAll());
        game.TapTitle();
        game.UntilShown("途中のライブがあります");
        game.Press("続ける");
        game.UntilShown("ポーズ");
        // Read while the pause is still shown, before the second press lets the live run on, so
        // the values must equal the saved ones exactly.
        Assert.Equal((saved.ElapsedGameTime, saved.Score, saved.Combo), (Live.ElapsedGameTime, Live.Score, Live.Combo));
        game.Press("続ける");
        // The restarted program has a new PlayField, so the automatic play has to be switched on
        // again. Killing as soon as the type is Result leaves the result for the title to offer.
        PlayUntil(static () => OpenLive.DataType == ESuspendedDataType.Result);
        game.Kill();

        game.TapTitle();
        game.UntilShown("まだ届いていないライブの結果");
        game.Press("送る");
        game.UntilShown("LIVE CLEAR!");
        game.UntilShown("FULL EXCELLENT");
        game.UntilShown("NEW RECORD!");
        // A result that was still held as open would bring its question back after this start, and
        // home would never be reached.
        game.Restart();
        game.TapTitle();
        game.UntilInside();
        Assert.Equal(ESceneType.Home, Scenes.CurrentSceneType);
    }

    [Fact]
    public void AnInterruptedLiveThatIsNotWholeIsNotTakenUp()
    {
        Settings.IsMovieModeSaving = true;
        game.SignUp();
        GoToFormation();
        game.Press("ライブスタート");
        game.Until(static () => OpenLive.Play?.GameState == EGameState.Playing);
        // The hole goes into the saved file, which Kill keeps. UntilInside answers no question
        // about a live, so it times out if the title offers this one.
        Live.PartyUnits[0] = null!;
        OpenLive.Save();
        game.Kill();
        game.TapTitle();
        game.UntilInside();
        Assert.Equal(ESceneType.Home, Scenes.CurrentSceneType);
    }

    /// <summary>One that it held for open could give back what it cost.</summary>
    [Fact]
    public void TheServerHearsOfALiveThatIsGivenUpAtTheTitle()
    {
        Settings.IsMovieModeSaving = true;
        game.SignUp();
        GoToFormation();
        game.Press("ライブスタート");
        game.Until(static () => OpenLive.Play?.GameState == EGameState.Playing);
        // Taken after the start was paid. The same value at the end shows that giving up returns
        // nothing, and exist_flag that the server has closed the live.
        var lp = Player.NowLp.Value;
        game.Kill();
        game.TapTitle();
        game.Press("リタイア");
        game.UntilInside();
        Assert.Equal((false, lp), (game.Run(Network.Send(new GetLiveStatusRequest())).exist_flag, Player.NowLp.Value));
    }

    /// <summary>
    /// The last case doubles the factor between the lost start and the second try: the server must
    /// then hold the live at 2 * FullRate, not at the rate it was first asked for.
    /// </summary>
    [Theory]
    [InlineData(Fault.Error, "OK", 1)]
    [InlineData(Fault.LostAnswer, "閉じる", 1)]
    [InlineData(Fault.LostAnswer, "閉じる", 2)]
    public void AStartThatFailedIsPaidOnceAndAsChosenAtLast(Fault fault, string button, int factor)
    {
        Settings.IsMovieModeSaving = true;
        game.SignUp();
        GoToFormation();
        var lp = Player.NowLp.Value;
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (fault, "start_live.php", 1);
        game.Press("ライブスタート");
        game.Press(button);
        // The client books the price only with an answer, so its own LP are unchanged even where
        // the server has already charged them.
        Assert.Equal(lp, Player.NowLp.Value);

        Memory.Of<MusicSelectMemory>().LpFactor = factor;
        game.Press("ライブスタート");
        game.Until(static () => Scenes.CurrentSceneType == ESceneType.Live);
        var open = game.Run(Network.Send(new GetLiveStatusRequest()));
        Assert.Equal(factor * LivePrice.FullRate, open.dec_lp_rate);
        var price = open.dec_lp;
        // Had the failed start been charged as well, the server would have less than lp - price.
        Assert.Equal(lp - price, game.Run(Network.Send(new GetUserRequest(0))).user_game_structure.now_lp);

        // What the server says to a live given up counts, whatever the game believed.
        Player.NowLp.Value = 0;
        game.Until(static () => OpenLive.Play?.GameState == EGameState.Playing);
        game.Tap<RoundButton>();
        game.Press("リタイア");
        game.Press("リタイアする");
        game.Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.MusicSelect);
        Assert.Equal(lp - price, Player.NowLp.Value);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoLeavesAfterALostStartHasAllLpAgain(bool endsProgram)
    {
        Settings.IsMovieModeSaving = true;
        game.SignUp();
        GoToFormation();
        var lp = Player.NowLp.Value;
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, "start_live.php", 1);
        game.Press("ライブスタート");
        game.Press("閉じる");
        // With the answer lost, the client still shows the full LP. Taking over the server's lower
        // number first makes the last assertion prove a refund, not just an untouched value.
        Player.UserGameStructure = game.Run(Network.Send(new GetUserRequest(0))).user_game_structure;
        Assert.InRange(Player.NowLp.Value, 0, lp - 1);
        if (endsProgram)
        {
            game.Kill();
            game.TapTitle();
            game.UntilInside();
        }
        else
        {
            // Going home and back to the songs must bring the LP back just as a new start of the
            // program does.
            SceneCatalogue.Open(ESceneType.Home);
            game.ChooseSongs();
        }
        Assert.Equal(lp, Player.NowLp.Value);
    }

    /// <param name="lost">How many answers. When the server can't say either what the player has now, the player asks again.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AContinueWhoseAnswerGotLostIsPaidOnceAndGranted(int lost)
    {
        Settings.IsMovieModeSaving = true;
        game.SignUp();
        GoToFormation();
        game.Press("ライブスタート");
        game.Until(static () => OpenLive.Play?.GameState == EGameState.Playing);
        // Nobody hits the notes here, since IsAuto stays off, so the live soon fails and offers to
        // continue.
        Live.HP = 1;
        var diamonds = Player.Goods.Diamonds;
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, "", lost);
        game.Press("続ける");
        game.Press("はい");
        game.Press("閉じる");
        if (lost > 1)
        {
            game.Press("閉じる");
            game.Press("続ける");
            game.Press("はい");
        }
        game.Until(static () => Live.GameState == EGameState.Playing);
        // One continue for 10 diamonds, also when two answers were lost and the player agreed
        // twice.
        Assert.Equal((1, diamonds - 10), (Live.ContinueNum, Player.Goods.Diamonds));
    }

    [Fact]
    public void OneKeyLeadsANewPlayerThroughTheFirstLive()
    {
        game.SignUp();
        var lp = Player.NowLp.Value;
        // Signing up skips the first live, so the test returns to the title and opens the tutorial
        // by hand.
        TitleScene.Open();
        game.UntilShown("TAP TO START");
        MusicSelectScene.OpenTutorial(game.Run(Network.Send(new GetSupporterRequest(1, 11))).supporter_data[0]);
        game.FollowTheGuide();
        Assert.Equal(LarnDefines.TutorialLiveId, Live.LiveMaster.Id);
        // The first live costs no LP.
        Assert.Equal(lp, Player.NowLp.Value);
    }

    /// <summary>
    /// Leaves the game where the live can be started. Tap takes the last supporter within reach,
    /// whichever that is.
    /// </summary>
    private void GoToFormation()
    {
        game.ChooseSongs();
        game.Press("決定");
        game.Tap<SupporterPlate>();
    }

    /// <summary>Every note is hit, as by a player who can't be better.</summary>
    private void PlayUntil(Func<bool> isSo)
    {
        // The field is looked up only once the live is running, and there must be exactly one. It
        // also means that isSo may use Live without a check for null.
        game.Until(static () => OpenLive.Play?.GameState == EGameState.Playing);
        Planes.All<PlayField>().Single().IsAuto = true;
        game.Until(isSo);
    }
}
