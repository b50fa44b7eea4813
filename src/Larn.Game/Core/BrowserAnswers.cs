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
    private const string Page = "<!doctype html><meta charset=\"utf-8\"><title>Larn</title><p>";

    private readonly Subject<IReadOnlyDictionary<string, string>> received = new();
    private TcpListener? listener;

    public Observable<IReadOnlyDictionary<string, string>> OnReceivedQuery => received;

    /// <summary>The address to send the player back to.</summary>
    public string Open()
    {
        Close();
        listener = new(IPAddress.Loopback, 0);
        listener.Start();
        _ = Listen(listener);
        return $"http://{listener.LocalEndpoint}/";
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
    private static async Task<string?> Answer(NetworkStream stream)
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
        var isOurs = Encoding.ASCII.GetString(buffer, 0, count).Split(' ', 3) is ["GET", ['/', '?', ..], _];
        var body = Encoding.UTF8.GetBytes(isOurs ? $"{Page}{Texts["BackToGame"]}</p>" : "");
        var head = $"HTTP/1.1 {(isOurs ? "200 OK" : "404 Not Found")}\r\n" +
            $"Content-Type: text/html; charset=utf-8\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n";
        await stream.WriteAsync((byte[])[.. Encoding.ASCII.GetBytes(head), .. body], limit.Token);
        return isOurs ? Encoding.ASCII.GetString(buffer, 0, count).Split(' ', 3)[1][2..] : null;
    }
}
