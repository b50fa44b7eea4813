using System.Net;

namespace Larn.Game.Net;

internal static class Http
{
    /// <summary>Time limits are set for each request.</summary>
    public static readonly HttpClient Client = new(new SocketsHttpHandler
    {
        AllowAutoRedirect = false, UseCookies = false, Proxy = new SystemProxy(),
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>No connection, none any more, no answer in time, or an HTTP error status.</summary>
    public static bool IsTransportFailure(Exception error) => error is HttpRequestException or OperationCanceledException or IOException;

    /// <summary>The system's proxy, but never for the server on this machine.</summary>
    private sealed class SystemProxy : IWebProxy
    {
        public ICredentials? Credentials { get; set; }
        public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);
        public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);
    }
}
