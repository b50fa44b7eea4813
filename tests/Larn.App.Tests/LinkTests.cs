using Larn.Game.Menu;
using Larn.Game.Title;
using Larn.Platform;

namespace Larn.App.Tests;

public sealed class LinkTests : IDisposable
{
    private readonly PlayedGame game = new();
    private readonly HttpClient browser = new(new SocketsHttpHandler { UseProxy = false });


    public void Dispose()
    {
        browser.Dispose();
        game.Dispose();
    }

    [Fact]
    public void ALinkedAccountGoesOnOnANewDevice()
    {
        game.SignUp();
        var (id, token) = (Account.UserId, Account.UserToken);
        ConfirmInBrowser();
        MenuScene.Open();
        game.PressOn("データ引き継ぎ");
        game.Press("設定する");
        game.Press("ページを開く");
        game.UntilShown("アカウントをつなぎました");
        Assert.NotEqual(0, Player.UserGameStructure.orvik_id);

        game.ChangeDevice();
        ConfirmInBrowser();
        game.OpenTitleMenu();
        game.Press("データ引き継ぎ");
        game.Press("進む");
        game.Press("ページを開く");
        game.UntilShown("引き継ぎが終わりました");
        Assert.Equal(id, Account.UserId);
        Assert.NotEqual(token, Account.UserToken);
        game.Press("OK");
        game.Restart();
        game.TapTitle();
        game.Press("ダウンロード");
        game.UntilInside();
        Assert.Equal("ひなた", Player.Name.Value);

        game.UseDevice(0);
        game.TapTitle();
        game.UntilShown("ほかの端末に引き継がれました");
        game.Press("OK");
        game.UntilShown("はじめから遊びますか");
        game.Press("戻る");
        game.OpenTitleMenu();
    }

    [Fact]
    public void ALinkMovesHereOnlyWhenThePlayerWantsIt()
    {
        ConfirmInBrowser();
        game.SignUp();
        LinkAccount();
        game.ChangeDevice();
        ConfirmInBrowser();
        game.SignUp();
        _ = AccountMove.Link();
        game.Press("やめる");
        game.Until(static () => !Dialogs.IsOpen);
        Assert.Equal(0, Player.UserGameStructure.orvik_id);
        var linked = AccountMove.Link();
        game.Press("つなぎ直す");
        game.Press("OK");
        Assert.True(game.Run(linked));
        Assert.NotEqual(0, Player.UserGameStructure.orvik_id);

        void LinkAccount()
        {
            var first = AccountMove.Link();
            game.Press("OK");
            Assert.True(game.Run(first));
        }
    }

    /// <summary>Presses the only button of the page that the game opens, as the player does.</summary>
    private void ConfirmInBrowser() => Stage.Current.Browser.Opener = page =>
    {
        _ = Task.Run(async () =>
        {
            Assert.Contains("<form method=\"post\"><button>", await browser.GetStringAsync(page));
            using var request = new HttpRequestMessage(HttpMethod.Post, page);
            request.Headers.Add("Origin", game.Server.Address.GetLeftPart(UriPartial.Authority));
            using var end = await browser.SendAsync(request);
            Assert.Contains("ゲームに戻ってください", await end.Content.ReadAsStringAsync());
        });
        return true;
    };
}
