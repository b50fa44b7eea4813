using System.Net;
using System.Net.Sockets;
using System.Text;
using Larn.Platform;
using R3;

namespace Larn.Game.Core;

/// <summary>
/// Takes answers that a page in the browser sends back to the game. It does so by an address of this machine alone, which
/// exists only while an answer is awaited.
/// </summary>
public sealed class BrowserAnswers : IDisposable
{
    private const int LongestRequest = 8192;

    private readonly Subject<IReadOnlyDictionary<string, string>> received = new();
    private TcpListener? listener;

    /// <summary>The page that the player is asked on. The address of this machine leads there too.</summary>
    public string Question { get; private set; } = "";

    public Observable<IReadOnlyDictionary<string, string>> OnReceivedQuery => received;

    /// <param name="question">The page, by the address that it sends the player back to.</param>
    /// <returns>That address.</returns>
    public string Open(Func<string, string> question)
    {
        Close();
        listener = new(IPAddress.Loopback, 0);
        listener.Start();
        var here = $"http://{listener.LocalEndpoint}/";
        Question = question(here);
        _ = Listen(listener);
        return here;
    }

    public void Close()
    {
        listener?.Dispose();
        listener = null;
    }

    public void Dispose() => Close();

    /// <summary>Keys and values count as they are written, and of a key that comes twice the first.</summary>
    public void ReceiveQuery(string? query)
    {
        var values = new Dictionary<string, string>();
        foreach (var piece in (query ?? "").Split('&'))
            if (piece.Split('=') is [var key, var value]) values.TryAdd(key, value);
        received.OnNext(values);
    }

    private async Task Listen(TcpListener source)
    {
        while (source == listener)
        {
            try
            {
                using var visitor = await source.AcceptTcpClientAsync();
                if (await Answer(visitor.GetStream()) is not { } query || source != listener) continue;
                ReceiveQuery(query);
                Stage.Current.Attention.Raise();
            }
            catch (Exception error) when (error is SocketException or IOException or ObjectDisposedException or OperationCanceledException) { }
        }
    }

    /// <summary>The query, unless the browser asks for something else, such as an icon.</summary>
    private async Task<string?> Answer(NetworkStream stream)
    {
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(5));
        var buffer = new byte[LongestRequest];
        var count = 0;
        while (count < buffer.Length && !buffer.AsSpan(0, count).Contains((byte)'\n'))
        {
            var more = await stream.ReadAsync(buffer.AsMemory(count), limit.Token);
            if (more == 0) break;
            count += more;
        }
        var path = Encoding.ASCII.GetString(buffer, 0, count).Split(' ', 3) is ["GET", var asked, _] ? asked : "";
        var query = path.StartsWith("/?", StringComparison.Ordinal) ? path[2..] : null;
        var next = query != null ? Servers.LinkEndPage : path == "/" ? Question : null;
        var head = next == null ? "404 Not Found" : $"303 See Other\r\nLocation: {next}";
        await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {head}\r\nContent-Length: 0\r\nConnection: close\r\n\r\n"), limit.Token);
        return query;
    }
}
