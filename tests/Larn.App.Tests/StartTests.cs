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
        game.TapTitle();
        game.UntilShown("Lv.1　ひなた");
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
        game.UntilShown("Lv.1　ひなた");
        Assert.Equal(Account.UserId + 1, game.NextPlayerId);
    }

    [Theory]
    [InlineData(Fault.Maintenance, "メンテナンス中", true)]
    [InlineData(Fault.VersionMismatch, "新しいバージョン", true)]
    [InlineData(Fault.MasterList, "新しいデータ", true)]
    [InlineData(Fault.Error, "うまくいきませんでした", false)]
    [InlineData(Fault.SilentError, "問題が起こりました", false)]
    [InlineData(Fault.Rubbish, "問題が起こりました", false)]
    public void APlayerReadsWhyTheServerRefusesAndMayTryAgain(Fault fault, string message, bool leadsBack)
    {
        FillInTheName();
        (game.Server.Faults.Fault, game.Server.Faults.Times) = (fault, 1);
        game.Press("はじめる");
        game.UntilShown(message);
        game.Press("OK");
        if (leadsBack) FillInTheName();
        game.Press("はじめる");
        game.UntilShown("Lv.1　ひなた");
    }

    private void SignUp()
    {
        FillInTheName();
        game.Press("はじめる");
        game.UntilShown("Lv.1　ひなた");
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
}
