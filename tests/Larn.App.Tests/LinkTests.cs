using Larn.Game.Core;
using Larn.Platform;
using Larn.Protocol.Requests;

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
        var answer = Confirm(static links => links.StartLink());
        Wait(Network.Send(new AuthOrvikRequest(answer["link_user_id"], answer["oauth_token"], answer["server_token"], false)));
        Assert.NotEqual(0, Wait(Network.Send(new GetUserRequest(0))).user_game_structure.orvik_id);

        game.ChangeDevice();
        game.Until(static () => Servers.Hosts != null);
        Assert.False(Account.IsExistData);
        answer = Confirm(static links => links.Change());
        var moved = Wait(Network.Send(new DoModelChangeRequest(answer["link_user_id"], answer["oauth_token"], answer["server_token"])));
        Assert.Equal(id, moved.user_id);
        Assert.NotEqual(token, moved.user_token);

        (Account.UserId, Account.UserToken, Account.PublicUserId) = (moved.user_id, moved.user_token, moved.friend_id);
        Account.Save();
        game.Restart();
        game.TapTitle();
        game.Press("ダウンロード");
        game.UntilInside();
        Assert.Equal("ひなた", Player.UserGameStructure.nickname);
    }

    /// <summary>Presses the page's only button, as the player does in the browser.</summary>
    private IReadOnlyDictionary<string, string> Confirm(Func<AccountLink, Task<IReadOnlyDictionary<string, string>>> ask)
    {
        var page = "";
        Stage.Current.Browser.Opener = address => (page = address) != "";
        var answer = ask(Linking);
        var visit = Task.Run(async () =>
        {
            Assert.Contains("<form method=\"post\"><button>", await browser.GetStringAsync(page));
            using var request = new HttpRequestMessage(HttpMethod.Post, page);
            request.Headers.Add("Origin", game.Server.Address.GetLeftPart(UriPartial.Authority));
            using var end = await browser.SendAsync(request);
            Assert.Contains("ゲームに戻ってください", await end.Content.ReadAsStringAsync());
        });
        game.Until(() => visit.IsCompleted && answer.IsCompleted);
        visit.GetAwaiter().GetResult();
        return answer.Result;
    }

    private T Wait<T>(Task<T> answer)
    {
        game.Until(() => answer.IsCompleted);
        return answer.Result;
    }
}
