using Larn.Game.Core;
using Larn.Game.Data.Player;
using Larn.Server.Transport;

namespace Larn.App.Tests;

public sealed class StartTests : IDisposable
{
    private readonly PlayedGame game = new();

    private static NetworkData Account => LarnPlayData.Instance.NetworkData;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ANewPlayerIsAskedForANameOnce()
    {
        SignUp();
        var id = Account.UserId;
        game.Restart();
        Assert.Equal(id, Account.UserId);
        game.UntilShown("ひなた");
        game.TapTitle();
        UntilInside();
        Assert.Equal("ひなた", LarnPlayData.Instance.UserData.UserGameStructure.nickname);
    }

    [Fact]
    public void ALostServerIsToldOfAndTheRetryGoesThrough()
    {
        FillInTheName();
        game.PullServerAway();
        game.Press("はじめる");
        game.UntilShown("通信に失敗しました");
        game.BringServerBack();
        game.Press("再試行");
        UntilInside();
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
        SignUp();
        game.Restart();
        (game.Server.Faults.Fault, game.Server.Faults.Times) = (fault, 1);
        game.TapTitle();
        game.UntilShown(message);
        game.Press("OK");
        if (!goesOnByItself) game.TapTitle();
        UntilInside();
    }

    private void SignUp()
    {
        FillInTheName();
        game.Press("はじめる");
        UntilInside();
    }

    private void FillInTheName()
    {
        game.TapTitle();
        game.Write("ひなた");
        game.Press("はじめる");
        game.UntilShown("チェックしてください");
        game.Press("OK");
        game.SwitchOn();
    }

    private void UntilInside() => game.Until(static () =>
        !SceneManager.Instance.IsChanging && SceneManager.Instance.CurrentSceneType is not (ESceneType.Boot or ESceneType.Title or ESceneType.DataDL));
}
