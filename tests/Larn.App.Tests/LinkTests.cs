/*
 * Links an account to a web login and moves it to another device, with HTTP clients standing in
 * for the player's browser. When the game opens a page, its Opener hands the address to Send,
 * which fetches the page and posts its form in the background. The test meanwhile goes on in the
 * game and waits for what it shows. The class's own game is made with isCommon, and one test uses
 * a plain game, where no move is offered.
 */
using System.Text.RegularExpressions;
using Larn.Game.Menu;
using Larn.Game.Title;
using Larn.Platform;
using Larn.Server.Transport;

namespace Larn.App.Tests;

public sealed class LinkTests : IDisposable
{
    private readonly PlayedGame game = new(isCommon: true);
    /// <summary>
    /// Each handler keeps its own cookies, so the two act as separate browsers, and the new device
    /// can't lean on the first one's session.
    /// </summary>
    private readonly HttpClient browser = new(new SocketsHttpHandler { UseProxy = false }), otherBrowser = new(new SocketsHttpHandler { UseProxy = false });
    /// <summary>
    /// Filled by Send in the background when an answer contains an output element. Tests wait for
    /// it to become non-empty before using it.
    /// </summary>
    private string code = "";

    public void Dispose()
    {
        browser.Dispose();
        otherBrowser.Dispose();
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
        game.UntilShown("アカウントを連携しました");
        Assert.NotEqual(0, Player.UserGameStructure.orvik_id);
        game.Press("OK");
        game.PressOn("データ引き継ぎ");
        game.Press("コードを出す");
        game.Until(() => code != "");

        game.ChangeDevice();
        // From here on an opened page gets the code instead of a plain confirmation, and through
        // the other browser.
        Stage.Current.Browser.Opener = page => Send(otherBrowser, page, new("code", code));
        game.OpenTitleMenu();
        game.Press("データ引き継ぎ");
        game.Press("進む");
        (game.Server.Faults.Fault, game.Server.Faults.Endpoint, game.Server.Faults.Times) = (Fault.LostAnswer, "do_model_change.php", 1);
        game.Press("ページを開く");
        game.Press("再試行");
        game.UntilShown("引き継ぎが終わりました");
        Assert.Equal(id, Account.UserId);
        // The id stays but the token is replaced, even though the first answer was lost. That is
        // why the first device is turned away further down.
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
        // The account is already linked to the first player, so the game asks before moving it.
        // Refusing must leave orvik_id at 0.
        _ = AccountMove.Link();
        game.Press("やめる");
        game.Until(static () => !Dialogs.IsOpen);
        Assert.Equal(0, Player.UserGameStructure.orvik_id);
        var linked = AccountMove.Link();
        game.Press("連携し直す");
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

    [Fact]
    public void WithoutABrowserThePlayerGetsAnAddressThatLeadsThere()
    {
        game.SignUp();
        var page = "";
        // Catches the address that the game copies, so the test can open it by hand where no
        // Opener has been set.
        Stage.Current.TextInput.WriteClipboard = text => page = text;
        var linked = AccountMove.Link();
        game.Press("コピー");
        game.Until(() => page != "");
        Send(browser, page, new("", ""));
        game.Press("OK");
        Assert.True(game.Run(linked));
    }

    [Fact]
    public void ThePlayersOwnServerOffersNoMove()
    {
        using var alone = new PlayedGame();
        alone.OpenTitleMenu();
        alone.UntilShown("お問い合わせ");
        Assert.DoesNotContain("データ引き継ぎ", alone.Texts);
        _ = Dialogs.CloseAll();
        alone.SignUp();
        // Must finish with true by itself, as nothing is pressed here to answer an offer.
        Assert.True(alone.Run(AccountMove.OfferLink()));
        MenuScene.Open();
        alone.UntilShown("ヘルプ");
        Assert.DoesNotContain("データ引き継ぎ", alone.Texts);
    }

    /// <summary>Presses the button of the page that the game opens, as the player does.</summary>
    private void ConfirmInBrowser() => Stage.Current.Browser.Opener = page => Send(browser, page, new("wants_code", ""));

    /// <summary>
    /// Returns at once, which tells the game that a browser has opened, while the exchange goes on.
    /// Its end is noticed only through the game or through the code field.
    /// </summary>
    private bool Send(HttpClient from, string page, KeyValuePair<string, string> field)
    {
        _ = Task.Run(async () =>
        {
            using var shown = await from.GetAsync(page);
            // Posts to the address at which the first request ended, after any redirects, and not
            // to the one the game opened.
            using var request = new HttpRequestMessage(HttpMethod.Post, shown.RequestMessage!.RequestUri);
            request.Headers.Add("Origin", game.Server.Address.GetLeftPart(UriPartial.Authority));
            request.Content = new FormUrlEncodedContent([field]);
            using var end = await from.SendAsync(request);
            var text = await end.Content.ReadAsStringAsync();
            if (Regex.Match(text, "<output>(.*)</output>") is { Success: true } found) code = found.Groups[1].Value;
        });
        return true;
    }
}
