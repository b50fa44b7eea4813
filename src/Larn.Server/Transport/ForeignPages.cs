using System.Net;
using Larn.Server.Pages;

namespace Larn.Server.Transport;

/// <summary>
/// Other web pages that are open in the player's browser reach this machine too. What they send tells where it came from, or
/// calls the server by the name of a site that was made to lead here.
/// </summary>
internal static class ForeignPages
{
    /// <param name="isCommon">The server has a name of its own, by which everybody may call it.</param>
    public static bool Sent(HttpRequest request, bool isCommon) =>
        request.Headers.Origin.Count > 0 && !IsLinkPage(request)
        || !isCommon && IsLocal(request.HttpContext) && !IsLoopbackName(request.Host);

    /// <summary>The one page of ours that sends something.</summary>
    private static bool IsLinkPage(HttpRequest request) =>
        request.Path == LinkPage.Path
        && Uri.TryCreate(request.Headers.Origin, UriKind.Absolute, out var origin)
        && origin.Authority == request.Host.Value;

    private static bool IsLocal(HttpContext http) => http.Connection.LocalIpAddress is { } address && IPAddress.IsLoopback(address);

    private static bool IsLoopbackName(HostString host) => Uri.TryCreate($"http://{host}", UriKind.Absolute, out var uri) && uri.IsLoopback;
}
