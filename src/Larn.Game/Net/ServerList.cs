using Larn.Platform;
using Larn.Protocol.Requests;

namespace Larn.Game.Net;

/// <summary>Which servers the client talks to. All addresses carry their scheme and end without a slash.</summary>
/// <param name="found">The one address that must be known beforehand; a server on this machine takes a moment to start.</param>
public sealed class ServerList(Task<Uri> found)
{
    private GetDomainResponse? hosts;
    private string domain = "";

    /// <summary>For one request, until its whole answer is there.</summary>
    public static TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(60);

    /// <summary>Names the others, and stands in for them until then.</summary>
    public string Domain
    {
        get => domain;
        set => domain = Checked(value);
    }

    /// <summary>The host list, kept for the rest of the run.</summary>
    public GetDomainResponse? Hosts
    {
        get => hosts;
        set => hosts = value == null ? null : value with
        {
            api_access_domain = Checked(value.api_access_domain),
            resource_access_domain = Checked(value.resource_access_domain),
            web_access_domain = Checked(value.web_access_domain),
        };
    }

    public string Api => Hosts?.api_access_domain ?? Domain;
    public string Resources => Hosts?.resource_access_domain ?? Domain;
    public string Web => Hosts?.web_access_domain ?? Domain;

    /// <summary>Where players find the newest version of the game.</summary>
    public string StorePage => Web + "/webview/update/";

    /// <summary>Where the account service asks who the player is.</summary>
    public string LinkPage => Web + "/link/";

    /// <summary>What the browser shows when it has answered.</summary>
    public string LinkEndPage => LinkPage + "end";

    /// <summary>Ends when the first address is known.</summary>
    public async Task Find()
    {
        if (domain == "") Domain = (await Stage.Current.InBackground(() => found)).AbsoluteUri;
    }

    /// <summary>Tokens travel in these requests, so plain http is for this machine alone.</summary>
    private static string Checked(string host)
    {
        var isSafe = Uri.TryCreate(host, UriKind.Absolute, out var uri)
            && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback);
        return isSafe ? host.TrimEnd('/') : throw new ArgumentException($"\"{host}\" is no https address.");
    }
}
