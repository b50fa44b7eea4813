/*
 * Follows a new player through the first days: the daily stamp on the way home, and a tutorial
 * that is killed at every step. Each test drives its own PlayedGame from the title screen or from
 * sign-up. The tutorial test relies on the Kill helpers, which end the program and tap through the
 * title again, so that the next press only works if the game has come back to the same step.
 */
using Larn.Game.Core;
using Larn.Game.Home;
using Larn.Game.Rhythm;
using Larn.Protocol.Requests;
using Larn.Server.Transport;

namespace Larn.App.Tests;

public sealed class FirstDaysTests : IDisposable
{
    private readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void EveryDayBringsItsStampOnTheWayHome()
    {
        game.SignUp();
        Assert.Equal((ESceneType.Home, "ひなた", 1), (Scenes.CurrentSceneType, Player.Name.Value, Player.GetPushUnit()?.push));
        // Banners turn, and every page is a new picture.
        Assert.InRange(game.Allocations(300).Count(static bytes => bytes > 0), 0, 30);
        game.Restart();
        game.TapTitle();
        game.UntilInside();
        game.ChooseSongs();

        game.Time.Advance(TimeSpan.FromDays(1));
        game.Run(Network.Send(new HomeRequest()));
        HomeScene.Open();
        game.UntilShown("日付が変わりました");
        game.Press("タイトルへ");
        // It is given once, and seen even if its answer got lost.
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, "daily.php", 1);
        game.TapTitle();
        game.UntilShown("通信エラー");
        game.Kill();
        game.TapTitle();
        game.UntilShown("2日目");
        game.UntilInside();
    }

    /// <summary>The program is killed at each step, and the player finds that step again.</summary>
    [Fact]
    public void TheTutorialGoesOnWhereItWasCutOff()
    {
        game.TapTitle();
        game.FillInTheName();
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.Error, "update_tutorial.php", 1);
        game.Press("はじめる");
        game.UntilShown("うまくいきませんでした");
        // The account already exists although saving the tutorial's step failed. The last line
        // compares this id, so starting over with a new account would fail.
        var id = Account.UserId;
        Kill();
        game.FillInTheName();
        game.Press("はじめる");
        game.UntilShown("この子に決める");
        Kill();
        game.Press("この子に決める");
        game.Press("この子にする");
        game.UntilShown("はじめての舞台へ");
        Kill();
        SkipStory();
        Kill(ESceneType.MusicSelect);
        game.FollowTheGuide();
        Kill(ESceneType.Live);
        PlayLive();
        Kill(ESceneType.Result);
        SkipStory();
        Kill(ESceneType.LoginBonus);
        game.UntilInside();
        Assert.Equal((id, "ひなた"), (Account.UserId, Player.Name.Value));
    }

    /// <summary>Once the player is there.</summary>
    private void Kill(ESceneType scene)
    {
        // Killing during the change would test the step before instead of this one.
        game.Until(() => Scenes.CurrentSceneType == scene && !Scenes.IsChanging);
        Kill();
    }

    private void PlayLive()
    {
        for (var page = 0; page < 3; page++) game.Press("次へ");
        game.Press("閉じる");
        game.Until(static () => Planes.All<PlayField>().Any());
        // The field plays itself, so the live reaches its result without any taps.
        Planes.All<PlayField>().Single().IsAuto = true;
    }

    private void Kill()
    {
        // Downloads can't be killed within one process.
        game.Settle();
        game.Kill();
        game.TapTitle();
    }

    private void SkipStory()
    {
        game.Press("スキップ");
        game.Press("とばす");
    }
}
