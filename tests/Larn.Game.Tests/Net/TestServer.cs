using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Larn.Game.Tests.Net;

/// <summary>Just enough of a web server to answer what no real one would.</summary>
public sealed class TestServer : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public TestServer()
    {
        listener.Start();
        // Not on the test's thread, which would wait for what is still on its way when the test is over.
        _ = Task.Run(Accept);
    }

    public string Address => $"http://{listener.LocalEndpoint}";

    /// <summary>Path, headers and body in, a whole answer with its head out; null hangs up.</summary>
    public required Func<string, Dictionary<string, string>, string, Task<byte[]?>> Answer { get; init; }

    public static byte[] Reply(byte[] body, string headers = "", int? length = null) =>
        [.. Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: {length ?? body.Length}\r\n{headers}\r\n"), .. body];

    public void Dispose() => listener.Dispose();

    private async Task Accept()
    {
        try
        {
            while (true) _ = Serve(await listener.AcceptTcpClientAsync());
        }
        catch (Exception error) when (error is SocketException or ObjectDisposedException) { }
    }

    private async Task Serve(TcpClient client)
    {
        using (client)
        {
            var stream = client.GetStream();
            using var reader = new StreamReader(stream, Encoding.ASCII);
            var path = (await reader.ReadLineAsync())!.Split(' ')[1];
            var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
            while (await reader.ReadLineAsync() is { Length: > 0 } line) headers[line[..line.IndexOf(':')]] = line[(line.IndexOf(':') + 1)..].Trim();
            var body = new char[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
            if (body.Length > 0) await reader.ReadBlockAsync(body);
            if (await Answer(path, headers, new string(body)) is { } answer) await stream.WriteAsync(answer);
        }
    }
}
