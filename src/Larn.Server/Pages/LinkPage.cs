using System.Net;
using System.Text;
using Larn.Server.Accounts;
using Larn.Server.Players;

namespace Larn.Server.Pages;

/// <summary>Where players confirm in their browser that an account is linked, moved or released. It sends them back to the game.</summary>
internal sealed class LinkPage(LinkRules rules, Texts texts)
{
    public const string Path = "/link/";

    private const string Cookie = "larn_link";
    private const int TokenDigits = 32;

    public void Map(WebApplication web)
    {
        web.MapGet(Path, Ask);
        web.MapPost(Path, Confirm);
    }

    private IResult Ask(HttpContext http)
    {
        if (Question.Read(http.Request.Query) is not { } question) return Unknown();
        var name = rules.NameOf(http.Request.Cookies[Cookie]);
        if (question.Scene != LinkRules.Start && name == null) return Page("Missing");
        return Page(question.Scene switch { LinkRules.Start => "Start", LinkRules.Change => "Change", _ => "Release" }, name);
    }

    private IResult Confirm(HttpContext http)
    {
        if (Question.Read(http.Request.Query) is not { } question) return Unknown();
        var browser = http.Request.Cookies[Cookie];
        if (question.Scene == LinkRules.Release)
        {
            rules.Unlink(browser);
            return Results.Redirect(question.Answer);
        }
        if (question.Scene == LinkRules.Change && rules.NameOf(browser) == null) return Ask(http);
        browser ??= Secret.New();
        http.Response.Cookies.Append(Cookie, browser, new CookieOptions
        {
            Path = Path, HttpOnly = true, SameSite = SameSiteMode.Strict, Secure = http.Request.IsHttps, MaxAge = TimeSpan.FromDays(400),
        });
        var given = rules.Grant(browser, question.Scene);
        return Results.Redirect($"{question.Answer}&link_user_id={given.LinkUserId}&oauth_token={given.OauthToken}&server_token={given.ServerToken}");
    }

    private IResult Unknown() => Page("Unknown", status: StatusCodes.Status400BadRequest);

    /// <param name="kind">Names the texts, of which the button's may be absent.</param>
    private IResult Page(string kind, string? name = null, int status = StatusCodes.Status200OK)
    {
        var (title, text, button) = (texts[$"Link{kind}Title"], texts.Fill($"Link{kind}", ("Name", name ?? "")), $"Link{kind}Button");
        var form = texts.Has(button) ? $"""<form method="post"><button>{WebUtility.HtmlEncode(texts[button])}</button></form>""" : "";
        return Results.Text($$"""
            <!doctype html>
            <html lang="ja">
            <meta charset="utf-8">
            <meta name="viewport" content="width=device-width">
            <title>Larn</title>
            <style>
              body { margin: 0; min-height: 100vh; display: grid; place-items: center; font: 18px/1.7 sans-serif;
                     color: #2c2350; background: linear-gradient(#4a3390, #e883a8) fixed }
              main { box-sizing: border-box; width: min(480px, 92vw); padding: 32px; border-radius: 24px; text-align: center; background: #fff7f2 }
              h1 { margin: 0; font-size: 26px }
              button { padding: 12px 48px; border: 0; border-radius: 32px; font: bold 20px sans-serif; color: #fff;
                       background: #d02f65; cursor: pointer }
            </style>
            <main><h1>{{WebUtility.HtmlEncode(title)}}</h1><p>{{WebUtility.HtmlEncode(text)}}</p>{{form}}</main>
            </html>
            """, "text/html", Encoding.UTF8, status);
    }

    /// <param name="Answer">Back to the game, with what it needs to know its own question again.</param>
    private sealed record Question(string Scene, string Answer)
    {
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
