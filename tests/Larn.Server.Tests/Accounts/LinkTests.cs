/*
 * Checks how a player is linked to an account on the server's /link/ page, and how that link
 * brings the player to another device. A browser, here a plain HttpClient, posts the page for a
 * scene and is redirected to an address whose query holds three credentials. Confirm reads them,
 * Link or Change puts them into a request, and a TestClient sends it. The server remembers
 * players, links, codes and tries, so the order of calls within a test matters.
 */
using System.Net;
using System.Text.RegularExpressions;
using Larn.Protocol.Requests;
using Larn.Server.Accounts;

namespace Larn.Server.Tests.Accounts;

public sealed class LinkTests : IAsyncLifetime
{
    /// <summary>
    /// Nothing has to listen at Back, since the redirects to it are read and not followed.
    /// </summary>
    private const string Token = "0123456789abcdef0123456789abcdef", Back = "http://127.0.0.1:9/";

    /// <summary>
    /// xUnit makes a new instance for each test, so a test starts with its own server, no links and
    /// two browsers that nobody knows yet.
    /// </summary>
    private readonly TestServer server = new();
    private readonly HttpClient browser = NewBrowser(), otherBrowser = NewBrowser();

    public Task InitializeAsync() => server.Start(isCommon: true);

    public async Task DisposeAsync()
    {
        browser.Dispose();
        otherBrowser.Dispose();
        await server.DisposeAsync();
    }

    [Fact]
    public async Task ALinkMovesToAnotherPlayerOnlyWhenAskedToAndCredentialsServeOnce()
    {
        using var first = await SignUp("first");
        using var second = await SignUp("second");
        Assert.True((await first.Send(Link(await Confirm("start")))).success);
        var id = await OrvikId(first);
        Assert.NotEqual(0, id);

        // The same browser confirms again, so these credentials stand for the account that the
        // first player already holds.
        var answer = await Confirm("start");
        Assert.Equal(ErrorCode.AlreadyAuthedOrvik, (await second.Send(Link(answer))).error_data?.code);
        // The refusal before did not use up the credentials, so the same answer works once the
        // player agrees to move the link. After that it is spent, as the last try by the first
        // player shows.
        Assert.True((await second.Send(Link(answer, update: true))).success);
        Assert.Equal((0, id), (await OrvikId(first), await OrvikId(second)));
        Assert.False((await first.Send(Link(answer, update: true))).success);

        Assert.True((await second.Send(new DeleteOrvikRequest())).success);
        Assert.Equal(0, await OrvikId(second));
        // With the link deleted the browser has no player to bring over: it gets the page again
        // instead of a redirect.
        Assert.Equal(HttpStatusCode.OK, (await Post("change")).StatusCode);
    }

    [Fact]
    public async Task ATakeoverShutsTheOldDeviceOut()
    {
        using var old = await SignUp("device");
        await old.Send(Link(await Confirm("start")));
        // Credentials are good for less than ten minutes, so these are too old by the time they
        // are sent.
        var late = await Confirm("change");
        server.Pass(TimeSpan.FromMinutes(10));
        using var device = server.Connect();
        Assert.False((await device.Send(Change(late))).success);
        // Credentials also belong to their scene: those from start cannot take over a player.
        Assert.False((await device.Send(Change(await Confirm("start")))).success);

        // The action number marks a repeated request. Sent again with it, the takeover gives the
        // same answer even an hour later, though the credentials are spent and too old by then;
        // without it the request is refused.
        var (answer, action) = (await Confirm("change"), RequestBase.NewActionNumber());
        Assert.True((await device.Send(Change(answer), action)).success);
        server.Pass(TimeSpan.FromHours(1));
        // As if that answer had got lost.
        var moved = await device.Send(Change(answer), action);
        Assert.Equal(old.UserId, moved.user_id);
        Assert.False((await device.Send(Change(answer))).success);
        Assert.False((await old.Send(new GetUserRequest(0))).success);
        Assert.False((await old.LogIn()).success);
        // The old device is no longer tied to the player, so signing up with the same device name
        // makes a new one.
        Assert.NotEqual(old.UserId, (await old.Send(new CreateIdRequest("", "", "", "", "", "", "device"))).user_id);
        device.UserId = moved.user_id;
        Assert.True((await device.LogIn(moved.user_token)).success);
        // Once the new device has logged in, the answer has plainly arrived and is not repeated
        // any more.
        Assert.False((await device.Send(Change(answer), action)).success);

        // The release scene ends the link itself and so hands out no credentials.
        Assert.DoesNotContain("oauth_token", (await Confirm("release")).Keys);
        Assert.Equal(0, await OrvikId(device));
    }

    [Fact]
    public async Task ACodeTakesTheLinkToAnotherBrowserOnce()
    {
        using var old = await SignUp("device");
        await old.Send(Link(await Confirm("start")));
        // Asking for a new code ends the one before, so the first of the two is refused at once.
        var replaced = await NewCode();
        var code = await NewCode();
        Assert.Equal(HttpStatusCode.Forbidden, await Enter(replaced));
        Assert.Equal(HttpStatusCode.Forbidden, await Enter("0000-0000-0000-0000"));
        // A code is over after 24 hours but still good after 23, which the next one shows.
        server.Pass(TimeSpan.FromHours(24));
        Assert.Equal(HttpStatusCode.Forbidden, await Enter(code));

        code = await NewCode();
        server.Pass(TimeSpan.FromHours(23));
        // Types the code as a hurried player might: without dashes, in small letters, with o for 0
        // and in full-width signs. The shift maps a to ａ, for example.
        var typed = string.Concat(code.Replace("-", "").ToLowerInvariant().Replace('0', 'o').Select(static sign => (char)(sign - '!' + '！')));
        // The first answer gets lost, and the browser sends the page again.
        using (var unheard = NewBrowser()) Assert.Equal(HttpStatusCode.Redirect, (await Post("change", from: unheard, code: typed)).StatusCode);
        var answer = Read(await Post("change", from: otherBrowser, code: typed));
        // The code may be repeated with the client token that used it first, but not with another
        // one.
        Assert.Equal(HttpStatusCode.Forbidden, (await Post("change", Token.Replace('0', '1'), from: otherBrowser, code: code)).StatusCode);
        // The link has left the first browser, which therefore gets the page and no redirect.
        Assert.Equal(HttpStatusCode.OK, (await Post("change")).StatusCode);
        using var device = server.Connect();
        Assert.Equal(old.UserId, (await device.Send(Change(answer))).user_id);
        // The takeover spends the code for good, even for the token that used it. The other
        // browser now holds the link itself and needs no code in the next step.
        Assert.Equal(HttpStatusCode.Forbidden, await Enter(code));
        Assert.Equal(HttpStatusCode.Redirect, (await Post("change", from: otherBrowser)).StatusCode);

        // Seven posts with a code went before, counting the accepted ones and those made before
        // the clock was moved. These three make ten, and the eleventh is turned away.
        for (var tries = 7; tries < 10; tries++) Assert.Equal(HttpStatusCode.Forbidden, await Enter("wrong"));
        Assert.Equal(HttpStatusCode.TooManyRequests, await Enter("wrong"));
    }

    [Fact]
    public async Task ACodeEndsAnotherPlayersLinkOnlyWhenAskedTo()
    {
        using var old = await SignUp("device");
        await old.Send(Link(await Confirm("start")));
        using var other = await SignUp("other");
        await other.Send(Link(Read(await Post("start", from: otherBrowser))));
        var (code, id) = (await NewCode(), await OrvikId(other));
        // This browser already has a link to another player, so the page asks first and changes
        // nothing. Sending the code as replacing_code is the consent, and it costs the other
        // player the link.
        Assert.Equal(HttpStatusCode.OK, await Enter(code));
        Assert.Equal(id, await OrvikId(other));
        using var device = server.Connect();
        Assert.Equal(old.UserId, (await device.Send(Change(Read(await Post("change", from: otherBrowser, code: code, field: "replacing_code"))))).user_id);
        Assert.Equal(0, await OrvikId(other));
    }

    /// <summary>
    /// A thousand addresses with one guess apiece must not lock others out, but they leave fewer
    /// tries for everyone: two here, against ten in the test above. IPv6 addresses that share their
    /// first 64 bits count as one guesser, so the third is refused, while 2001:db8:0:1::1 lies in
    /// another block.
    /// </summary>
    [Fact]
    public void ManyWhoGuessLeaveEverybodyATry()
    {
        using var tries = new CodeTries();
        for (var guess = 0; guess < 1000; guess++) Assert.True(tries.Allow(new IPAddress([10, 0, (byte)(guess >> 8), (byte)guess])));
        Assert.Equal([true, true, false], Enumerable.Range(1, 3).Select(guess => tries.Allow(IPAddress.Parse($"2001:db8::{guess}"))));
        Assert.True(tries.Allow(IPAddress.Parse("2001:db8:0:1::1")));
    }

    [Theory]
    [InlineData("start", Token, "https://127.0.0.1:9/")]
    [InlineData("start", Token, "http://example.com/")]
    [InlineData("start", Token, "http://127.0.0.1@example.com/")]
    [InlineData("start", Token, "http://127.0.0.1.example.com/")]
    [InlineData("start", Token, "javascript:alert(1)")]
    [InlineData("start", "<script>", Back)]
    [InlineData("other", Token, Back)]
    public async Task ThePageLeadsNowhereElse(string scene, string token, string back) =>
        Assert.Equal(HttpStatusCode.BadRequest, (await Post(scene, token, back)).StatusCode);

    /// <summary>
    /// The origin has the right host but another port, which already makes it another page.
    /// </summary>
    [Fact]
    public async Task AnotherPageCannotConfirm() =>
        Assert.Equal(HttpStatusCode.Forbidden, (await Post("start", origin: "http://127.0.0.1:9")).StatusCode);

    [Theory]
    [InlineData("multipart/form-data")]
    [InlineData("application/x-www-form-urlencoded; charset=utf-7")]
    public async Task AFormThatNobodyCanReadIsRefused(string type)
    {
        // One form type lacks its boundary and the other names a charset that cannot be decoded.
        // Both must end in a plain 400 and not in a server error.
        using var content = new ByteArrayContent([1]);
        content.Headers.TryAddWithoutValidation("Content-Type", type);
        using var answer = await browser.PostAsync(Address("change", Token, Back), content);
        Assert.Equal(HttpStatusCode.BadRequest, answer.StatusCode);
    }

    [Fact]
    public async Task ANameIsTextToThePage()
    {
        using var player = await SignUp("device");
        await player.Send(new UpdateNicknameRequest("<b>&"));
        await player.Send(Link(await Confirm("start")));
        Assert.Contains("「&lt;b&gt;&amp;」", await browser.GetStringAsync(Address("change", Token, Back)));
    }

    private async Task<TestClient> SignUp(string device)
    {
        var client = server.Connect();
        await client.SignUp(device);
        return client;
    }

    private static async Task<int> OrvikId(TestClient player) => (await player.Send(new GetUserRequest(0))).user_game_structure.orvik_id;

    private static AuthOrvikRequest Link(Dictionary<string, string> answer, bool update = false) =>
        new(answer["link_user_id"], answer["oauth_token"], answer["server_token"], update);

    private static DoModelChangeRequest Change(Dictionary<string, string> answer) =>
        new(answer["link_user_id"], answer["oauth_token"], answer["server_token"]);

    /// <summary>
    /// The credentials are in the Location header, so redirects must not be followed. The handler
    /// keeps cookies by default, which makes every client a browser of its own.
    /// </summary>
    private static HttpClient NewBrowser() => new(new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = false });

    private async Task<string> NewCode()
    {
        var page = await (await Post("release", field: "wants_code")).Content.ReadAsStringAsync();
        return Regex.Match(page, "<output>(.*)</output>").Groups[1].Value;
    }

    private async Task<HttpStatusCode> Enter(string code) => (await Post("change", from: otherBrowser, code: code)).StatusCode;

    private async Task<Dictionary<string, string>> Confirm(string scene) => Read(await Post(scene));

    /// <summary>
    /// Works for redirects only, since Location is null on a page. The values are taken as they
    /// stand, without unescaping.
    /// </summary>
    private static Dictionary<string, string> Read(HttpResponseMessage answer)
    {
        var back = answer.Headers.Location!;
        Assert.StartsWith(Back, back.AbsoluteUri);
        return back.Query[1..].Split('&').Select(piece => piece.Split('=')).ToDictionary(pair => pair[0], pair => pair[1]);
    }

    /// <summary>
    /// Sends the form as the server's own page would, with its origin, unless a test names another.
    /// An empty code counts as none, and field chooses the key under which the code goes.
    /// </summary>
    private async Task<HttpResponseMessage> Post(string scene, string token = Token, string back = Back, string? origin = null,
        HttpClient? from = null, string code = "", string field = "code")
    {
        // SendAsync reads the whole answer before it returns, so the request can be disposed while
        // the caller still uses the answer.
        using var request = new HttpRequestMessage(HttpMethod.Post, Address(scene, token, back));
        request.Headers.Add("Origin", origin ?? server.Running.Address.GetLeftPart(UriPartial.Authority));
        request.Content = new FormUrlEncodedContent(new Dictionary<string, string> { [field] = code });
        return await (from ?? browser).SendAsync(request);
    }

    private Uri Address(string scene, string token, string back) =>
        new(server.Running.Address, $"/link/?scene={scene}&client_token={Uri.EscapeDataString(token)}&return={Uri.EscapeDataString(back)}");
}
