/*
 * Starts the game as a new, a returning, a damaged or a forgotten player and checks what the title
 * and the first requests lead to. Each test drives its own PlayedGame: Restart and Kill end the
 * program and start it again, while the account it saved stays. Faults are set just before the tap
 * or press that sends the request they are meant for. Two tests carry on to the choice of songs,
 * to see how a refusal ends when it comes further inside.
 */
using Larn.Game.Core;
using Larn.Game.Live;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Server.Transport;

namespace Larn.App.Tests;

public sealed class StartTests : IDisposable
{
    private readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ANewPlayerIsAskedForANameOnce()
    {
        game.SignUp();
        var id = Account.UserId;
        game.Restart();
        Assert.Equal(id, Account.UserId);
        game.UntilShown("ひなた");
        game.TapTitle();
        game.UntilInside();
        Assert.Equal("ひなた", Player.UserGameStructure.nickname);
    }

    [Fact]
    public void NothingTakesThePlaceOfADamagedAccountUnasked()
    {
        game.SignUp();
        game.SpoilAccount();
        game.Kill();
        game.TapTitle();
        // Going back must leave the damaged account as it is. A new one is begun once the player
        // has chosen はじめから遊ぶ.
        game.Press("戻る");
        Assert.True(Account.IsDamaged);
        game.TapTitle();
        game.Press("はじめから遊ぶ");
        game.FillInTheName();
    }

    [Fact]
    public void WhoeverTheServerHasLostBeginsAnew()
    {
        game.SignUp();
        // Leaves a suspended result behind for the old player, which must not pass to the new one:
        // Load has to find nothing further down.
        OpenLive.DataType = ESuspendedDataType.Result;
        OpenLive.Save();
        game.Restart();
        game.LosePlayers();
        game.TapTitle();
        game.UntilShown("見つかりません");
        game.Press("OK");
        game.Press("はじめから遊ぶ");
        game.ChooseAMember();
        Assert.False(OpenLive.Load());
        game.Press("とばす");
        game.UntilInside();
        Assert.Equal("ひなた", Player.UserGameStructure.nickname);
    }

    [Fact]
    public void AnAccountWhoseAnswerGotLostIsFoundAgain()
    {
        game.TapTitle();
        game.FillInTheName();
        game.Press("はじめる");
        // The kill follows as soon as the UUID is set, without waiting for the next screen, so the
        // game has to find its player again by what it has saved.
        game.Until(static () => Account.UUID != "");
        game.Kill();
        game.TapTitle();
        game.FillInTheName();
        // The player's id must be the last one given out, so the next free one follows it
        // directly.
        Assert.Equal(Account.UserId + 1, game.NextPlayerId);
    }

    [Fact]
    public void ALostServerIsToldOfAndTheRetryGoesThrough()
    {
        game.TapTitle();
        game.FillInTheName();
        game.PullServerAway();
        game.Press("はじめる");
        // The failure is waited for before the server comes back; otherwise the request might get
        // through at the first try and no retry would be offered.
        game.UntilShown("通信に失敗しました");
        game.BringServerBack();
        game.Press("再試行");
        game.UntilShown("この子に決める");
        Assert.Equal(Account.UserId + 1, game.NextPlayerId);
    }

    [Theory]
    [InlineData(Fault.Maintenance, "メンテナンス中")]
    [InlineData(Fault.VersionMismatch, "新しいバージョン")]
    [InlineData(Fault.Error, "うまくいきませんでした")]
    [InlineData(Fault.SilentError, "問題が起こりました")]
    [InlineData(Fault.Rubbish, "問題が起こりました")]
    [InlineData(Fault.MasterList, "新しいデータ", true)]
    public void APlayerReadsWhyTheServerRefusesAndGoesOn(Fault fault, string message, bool goesOnByItself = false)
    {
        game.SignUp();
        game.Restart();
        // A version mismatch leads to a web page. The opener is replaced so that no real browser
        // opens during the test.
        Stage.Current.Browser.Opener = static _ => true;
        // What the game asked for before its end may still be on its way.
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (fault, "initialize.php", 1);
        game.TapTitle();
        game.UntilShown(message);
        game.Press("OK");
        // After new master data the game goes in without another tap; the other refusals leave the
        // player at the title, who has to tap again.
        if (!goesOnByItself) game.TapTitle();
        game.UntilInside();
    }

    [Fact]
    public void ARefusedNameCanBeSentAgain()
    {
        game.TapTitle();
        game.FillInTheName();
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.Error, "update_tutorial.php", 1);
        // The fault strikes once: the first はじめる is refused, OK closes the message, and the same
        // form must still be there to send the name a second time.
        game.Press("はじめる");
        game.Press("OK");
        game.Press("はじめる");
        game.UntilShown("この子に決める");
    }

    [Fact]
    public void TheFirstTapHoldsTheTitleUntilItHasLedAway()
    {
        game.SignUp();
        game.Restart();
        game.TapTitle();
        // The assertion runs at every check, not just at the end. From the tap until the scene
        // begins to change, input has to be disabled, or a second tap could reach the title.
        game.Until(static () =>
        {
            Assert.True(Scenes.IsChanging || Input.GetState(EInputGroup.None) == EInputState.Disable);
            return Scenes.IsChanging;
        });
        game.UntilInside();
    }

    [Fact]
    public void AnOrdinaryRefusalIsToldOnceAndLeavesTheScreen()
    {
        game.SignUp();
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.Error, "get_supporter.php", 1);
        Settings.IsMovieModeSaving = true;
        game.ChooseSongs();
        game.Press("決定");
        game.Press("OK");
        // The same button must work again after the refusal, which shows that the scene was
        // neither left nor blocked.
        game.Press("決定");
        game.Until(static () => !Dialogs.IsOpen && Planes.All<ScrollBar>().Any());
        Assert.Equal(ESceneType.MusicSelect, Scenes.CurrentSceneType);
    }

    [Theory]
    [InlineData(Fault.Maintenance, ESceneType.Title, "")]
    [InlineData(Fault.VersionMismatch, ESceneType.Title, "/webview/update/")]
    [InlineData(Fault.MasterList, ESceneType.DataDL, "")]
    public void ARefusalLeadsOutOfAnySceneAndBackIn(Fault fault, ESceneType expected, string page)
    {
        game.SignUp();
        var opened = "";
        // Paths are added up instead of replaced, so a page opened twice would read
        // /webview/update//webview/update/ and fail the comparison. An absolute path has at least
        // its slash, so the opener reports success.
        Stage.Current.Browser.Opener = address => (opened += new Uri(address).AbsolutePath) != "";
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (fault, "get_supporter.php", 1);
        Settings.IsMovieModeSaving = true;
        game.ChooseSongs();
        game.Press("決定");
        game.Press("OK");
        game.Until(() => Scenes.CurrentSceneType == expected);
        Assert.Equal(page, opened);
        Assert.False(Dialogs.IsOpen);
        // The data download goes on by itself; from the title the player has to tap.
        if (expected == ESceneType.Title) game.TapTitle();
        game.UntilInside();
    }
}
