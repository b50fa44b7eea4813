/*
 * Serves the browser side of linking an account. The game opens the page with a scene, a token and
 * a return address in the query; Ask shows the matching question, and its form posts to the same
 * address. Confirm reads the query again, carries out the choice through LinkRules and redirects
 * to the game. A cookie holds the secret by which LinkRules knows the browser.
 */
using System.Net;
using System.Text;
using Larn.Server.Accounts;
using Larn.Server.Players;

namespace Larn.Server.Pages;

/// <summary>
/// Where players confirm in their browser that an account is linked, moved or released. It sends them back to the game. To move
/// to another device they take a code along.
/// </summary>
internal sealed class LinkPage(LinkRules rules, CodeTries tries, Texts texts)
{
    public const string Path = "/link/";

    private const string Cookie = "larn_link", CodeField = "code", Replacing = "replacing_code", WantsCode = "wants_code";
    private const int TokenDigits = 32, LongestCode = 40;

    /// <summary>
    /// Read once when the page object is made, so a changed template needs a new one.
    /// </summary>
    private readonly string frame = string.Join('\n', WebPages.Lines("link.html"));

    public void Map(WebApplication web)
    {
        web.MapGet(Path, Ask);
        // The cast picks the overload that writes out the result. Without it the method would also
        // fit RequestDelegate, because Task<IResult> is a Task, and the returned page would be
        // dropped.
        web.MapPost(Path, (Delegate)Confirm);
        web.MapGet(Path + "end", () => Page("End"));
    }

    private IResult Ask(HttpContext http)
    {
        if (Question.Read(http.Request.Query) is not { } question) return Unknown();
        var name = rules.NameOf(http.Request.Cookies[Cookie]);
        // The order matters: Start needs no known name, Change without one can only ask for a
        // code, and what remains after the null case is Release with a name.
        return question.Scene switch
        {
            LinkRules.Start => Page("Start", Form(Button("Start"))),
            LinkRules.Change when name == null => AskForCode(),
            LinkRules.Change => Page("Change", $"{Form(Button("Change"))}<details><summary>{Text("LinkOther")}</summary>{CodeForm()}</details>", name),
            _ when name == null => Page("Missing"),
            _ => Page("Release", Form(Button("Release", "class=\"second\"") + Button("Code", $"name=\"{WantsCode}\"")), name),
        };
    }

    private async Task<IResult> Confirm(HttpContext http)
    {
        if (Question.Read(http.Request.Query) is not { } question) return Unknown();
        var browser = http.Request.Cookies[Cookie];
        var form = await Read(http.Request);
        if (question.Scene == LinkRules.Release)
        {
            // Checked before Unlink, because the button for a code sits in the same form as the
            // release and must not release anything.
            if (form.ContainsKey(WantsCode)) return ShowCode(http, browser);
            rules.Unlink(browser);
            return Results.Redirect(question.Answer);
        }
        // The code comes from the input field or, after the question about replacing, from the
        // button. A missing field adds nothing, so an empty result means that the player goes on
        // with the account this browser has.
        if (question.Scene == LinkRules.Change && $"{form[CodeField]}{form[Replacing]}" is { Length: > 0 } code)
        {
            // Asked before the code is looked up, so that wrong codes count as tries too. Requests
            // without a known address share one entry.
            if (!tries.Allow(http.Connection.RemoteIpAddress ?? IPAddress.None)) return AskForCode("LinkTooMany", StatusCodes.Status429TooManyRequests);
            var former = browser;
            // The same again when the page is sent again, because its answer got lost.
            browser = Secret.Digest(MoveCode.Read(code) + question.Answer);
            // An overlong code is wrong without being looked up. Outcomes other than the two below
            // go on to the cookie.
            var outcome = code.Length > LongestCode ? CodeOutcome.Wrong : rules.TakeOver(code, browser, former, form.ContainsKey(Replacing));
            if (outcome == CodeOutcome.Wrong) return AskForCode("LinkWrongCode", StatusCodes.Status403Forbidden);
            // The cookie has not been changed yet, so the browser keeps its former account until
            // the player agrees.
            if (outcome == CodeOutcome.WouldReplace) return AskToReplace(code, rules.NameOf(former));
        }
        else if (question.Scene == LinkRules.Change && rules.NameOf(browser) == null) return Ask(http);
        // A browser without a cookie gets a new secret; a known one keeps its own and is granted
        // the same link.
        browser ??= Secret.New();
        http.Response.Cookies.Append(Cookie, browser, new CookieOptions
        {
            // Not stricter: the game's own address may lead here. What changes anything is only taken from this page.
            Path = Path, HttpOnly = true, SameSite = SameSiteMode.Lax, Secure = http.Request.IsHttps, MaxAge = TimeSpan.FromDays(400),
        });
        // Comes after TakeOver, so that the tokens belong to the account that was just moved.
        var given = rules.Grant(browser, question.Scene);
        return Results.Redirect($"{question.Answer}&link_user_id={given.LinkUserId}&oauth_token={given.OauthToken}&server_token={given.ServerToken}");
    }

    private static async Task<IFormCollection> Read(HttpRequest request)
    {
        // A body that is not a form counts as an empty one. A malformed form becomes a bad request
        // instead of a server error.
        try { return request.HasFormContentType ? await request.ReadFormAsync() : FormCollection.Empty; }
        catch (Exception error) when (error is InvalidDataException or NotSupportedException) { throw new BadHttpRequestException(error.Message, error); }
    }

    private IResult ShowCode(HttpContext http, string? browser)
    {
        // Without a code to give, the question for this browser is shown again.
        if (rules.MakeCode(browser) is not { } code) return Ask(http);
        http.Response.Headers.CacheControl = "no-store";
        return Page("Code", $"<output>{MoveCode.Show(code)}</output><p class=\"hint\">{Text("LinkCodeHint")}</p>");
    }

    private IResult AskForCode(string? fault = null, int status = StatusCodes.Status200OK) =>
        Page("Enter", (fault == null ? "" : $"<p class=\"fault\" role=\"alert\">{Text(fault)}</p>") + CodeForm(), status: status);

    private IResult AskToReplace(string code, string? name) =>
        Page("Replace", Form(Button("Change", $"name=\"{Replacing}\" value=\"{MoveCode.Read(code)}\"")), name);

    private IResult Unknown() => Page("Unknown", status: StatusCodes.Status400BadRequest);

    private string CodeForm() => Form(
        $"""<input name="{CodeField}" aria-label="{Text("LinkCodeTitle")}" placeholder="XXXX-XXXX-XXXX-XXXX" maxlength="{LongestCode}" required autocomplete="off" autocapitalize="characters" spellcheck="false">"""
        + Button("Change"));

    /// <summary>
    /// Without an action the browser posts to the address it is on, query included; Confirm needs
    /// that query to read the question.
    /// </summary>
    private static string Form(string content) => $"""<form method="post">{content}</form>""";

    private string Button(string kind, string attributes = "") => $"<button {attributes}>{Text($"Link{kind}Button")}</button>";

    private string Text(string id) => WebUtility.HtmlEncode(texts[id]);

    /// <param name="kind">Names the texts.</param>
    private IResult Page(string kind, string content = "", string? name = null, int status = StatusCodes.Status200OK)
    {
        // Encoding comes before the line breaks are put in, otherwise the br tags would be shown
        // as text. The name is encoded along with the text around it.
        var text = WebUtility.HtmlEncode(texts.Fill($"Link{kind}", ("Name", name ?? ""))).Replace("\n", "<br>");
        // What a player wrote comes last, so that nothing is filled into it.
        var page = frame.Replace("{title}", Text($"Link{kind}Title")).Replace("{content}", content).Replace("{text}", text);
        return Results.Text(page, "text/html", Encoding.UTF8, status);
    }

    /// <param name="Answer">Back to the game, with what it needs to know its own question again.</param>
    private sealed record Question(string Scene, string Answer)
    {
        /// <summary>
        /// Null unless the scene is known, the token is exactly 32 hexadecimal digits and the
        /// return address is on this machine. The answer is built anew from host and port, so path
        /// and query of the return address are dropped. It always has a query, to which Confirm can
        /// append with an ampersand.
        /// </summary>
        public static Question? Read(IQueryCollection query)
        {
            var (scene, token) = (query["scene"].ToString(), query["client_token"].ToString());
            return scene is LinkRules.Start or LinkRules.Change or LinkRules.Release
                && token.Length == TokenDigits && token.All(char.IsAsciiHexDigit)
                && Uri.TryCreate(query["return"], UriKind.Absolute, out var back) && IsThisMachine(back)
                ? new(scene, $"http://{back.Authority}/?client_token={token}&scene={scene}")
                : null;
        }

        /// <summary>By number: a name may lead anywhere.</summary>
        private static bool IsThisMachine(Uri back) =>
            back.Scheme == Uri.UriSchemeHttp && IPAddress.TryParse(back.Host, out var address) && IPAddress.IsLoopback(address);
    }
}
