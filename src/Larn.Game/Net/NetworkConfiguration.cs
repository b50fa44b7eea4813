using Larn.Protocol.Requests;

namespace Larn.Game.Net;

/// <summary>Which servers the client talks to. All addresses carry their scheme and end without a slash.</summary>
public static class NetworkConfiguration
{
    private static string domainServerHost = "";
    private static GetDomainResponse? domainResponse;

    /// <summary>The one address that must be known beforehand; it names the others and stands in for them until then.</summary>
    public static string DomainServerHost
    {
        get => domainServerHost;
        set => domainServerHost = Checked(value);
    }

    /// <summary>Ends when that address is set: a server on this machine takes a moment to start.</summary>
    public static Task Found { get; set; } = Task.CompletedTask;

    /// <summary>The host list, kept for the rest of the run.</summary>
    public static GetDomainResponse? DomainResponse
    {
        get => domainResponse;
        set => domainResponse = value == null ? null : value with
        {
            api_access_domain = Checked(value.api_access_domain),
            resource_access_domain = Checked(value.resource_access_domain),
            web_access_domain = Checked(value.web_access_domain),
        };
    }

    public static string ApiServerHost => DomainResponse?.api_access_domain ?? DomainServerHost;
    public static string ResourceServerHost => DomainResponse?.resource_access_domain ?? DomainServerHost;
    public static string WebViewServerHost => DomainResponse?.web_access_domain ?? DomainServerHost;

    /// <summary>Where players find the newest version of the game.</summary>
    public static string StorePage => WebViewServerHost + "/webview/update/";

    /// <summary>Where the account service asks who the player is.</summary>
    public static string LinkPage => WebViewServerHost + "/link/";

    /// <summary>Whether requests and answers are enciphered.</summary>
    public static bool IsEnableEncrypt { get; set; } = true;

    /// <summary>For one request, until its whole answer is there.</summary>
    public static TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(60);

    /// <summary>Tokens travel in these requests, so plain http is for this machine alone.</summary>
    private static string Checked(string host)
    {
        var isSafe = Uri.TryCreate(host, UriKind.Absolute, out var uri)
            && (uri.Scheme == Uri.UriSchemeHttps || uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback);
        return isSafe ? host.TrimEnd('/') : throw new ArgumentException($"\"{host}\" is no https address.");
    }
}
