/*
 * Checks how AccountLink asks a question on a web page and takes the answer on a local address.
 * The stage's browser opener is replaced by one that keeps the page's address, from which Part
 * reads the return address and the client token. Visit then plays the browser coming back, while
 * the test goes on running the stage's frames.
 */
using System.Net;
using Larn.Game.Core;

namespace Larn.Game.Tests.Core;

public sealed class AccountLinkTests : IDisposable
{
    private readonly TestGame stage = new();
    private readonly AccountLink links;
    /// <summary>
    /// Address of the page opened last; empty until a question is asked.
    /// </summary>
    private string page = "";

    public AccountLinkTests()
    {
        links = Linking;
        stage.Stage.Browser.Opener = address =>
        {
            page = address;
            return true;
        };
        Servers.Domain = "http://127.0.0.1:1";
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Both the client token and the scene must fit the question, otherwise it fails. In the good
    /// case the token stays escaped as "a%2Fb", the first of two equal keys wins, and three entries
    /// are left of six parts.
    /// </summary>
    [Theory]
    [InlineData("client_token=TOKEN&scene=start&oauth_token=a%2Fb&oauth_token=c&empty&two=1=2", "a%2Fb")]
    [InlineData("client_token=TOKEN&scene=change&oauth_token=a", null)]
    [InlineData("client_token=other&scene=start&oauth_token=a", null)]
    public void OnlyTheAnswerToTheQuestionCounts(string query, string? token)
    {
        stage.Frames(1);
        var answer = links.StartLink();
        // Neither a request for another path nor one without a query ends the question.
        Assert.Equal(HttpStatusCode.NotFound, Visit("favicon.ico"));
        Assert.Equal(HttpStatusCode.SeeOther, Visit(""));
        Assert.Equal(HttpStatusCode.SeeOther, Visit("?" + query.Replace("TOKEN", Part("client_token"))));

        if (token == null) Assert.IsType<InvalidQueryException>(answer.Exception!.InnerException);
        else Assert.Equal((token, 3), (stage.Run(answer)["oauth_token"], stage.Run(answer).Count));
        // Once answered, nobody listens any more.
        Assert.Null(Visit("?"));
    }

    /// <summary>
    /// A second question cancels the first. Returning to the game without an answer then fails the
    /// second.
    /// </summary>
    [Fact]
    public void ComingBackWithoutAnAnswerEndsTheLatestQuestion()
    {
        stage.Frames(1);
        var (first, second) = (links.StartLink(), links.Change());
        stage.Stage.Attention.Set(isAway: true);
        stage.Stage.Attention.Set(isAway: false);

        Assert.True(first.IsCanceled);
        Assert.IsType<InvalidQueryException>(second.Exception!.InnerException);
    }

    /// <summary>Null when nobody listens there.</summary>
    private HttpStatusCode? Visit(string path)
    {
        var address = Part("return") + path;
        // The request runs on another thread because the frames must go on meanwhile. Redirects
        // are not followed, so SeeOther itself can be checked.
        var visit = Task.Run(async () =>
        {
            using var browser = new HttpClient(new SocketsHttpHandler { UseProxy = false, AllowAutoRedirect = false });
            try { return (HttpStatusCode?)(await browser.GetAsync(address)).StatusCode; }
            catch (HttpRequestException) { return null; }
        });
        while (!visit.IsCompleted) stage.Frames(1);
        stage.Frames(2);
        return visit.Result;
    }

    private string Part(string key)
    {
        // Throws when the key is missing or stands there twice.
        var part = page.Split('?', 2)[1].Split('&').Single(part => part.StartsWith(key + "=", StringComparison.Ordinal));
        return Uri.UnescapeDataString(part[(key.Length + 1)..]);
    }
}
