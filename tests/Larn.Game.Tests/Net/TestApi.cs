/*
 * Lets the network client talk over loopback HTTP to a scripted server. The constructor points the
 * global Servers.Domain at a new TestServer, which hands each request to Answer. A request without
 * a body is looked up in Files; any other is decrypted, noted in LastBody and Calls, and answered
 * with the encrypted result of Reply. Reply, Files, Warnings and Now are read at each request, so
 * set them before the call they should shape.
 */
using System.Collections.Concurrent;
using System.Text;
using System.Text.Json.Nodes;
using Larn.Game.Data;
using Larn.Game.Net;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;

namespace Larn.Game.Tests.Net;

/// <summary>A client and the game server that it talks to. The server answers with plain successes unless told otherwise.</summary>
public sealed class TestApi : IDisposable
{
    private readonly TestServer server;
    /// <summary>
    /// Leads from the last part of a request's path to the name of its request type, under which
    /// its key is found. ToDictionary throws if two endpoints share a name.
    /// </summary>
    private readonly Dictionary<string, string> keyNames =
        EndpointAttribute.All.ToDictionary(static one => one.Endpoint.Name, static one => one.Request.Name);

    /// <param name="game">The one whose requests the server answers.</param>
    public TestApi(TestGame game)
    {
        Game = game;
        server = new() { Answer = Answer };
        Servers.Domain = server.Address;
        (Client.OnTimeoutAction, Client.OnErrorAction) = (null, null);
    }

    public TestGame Game { get; }
    public NetworkClient Client { get; } = Network;

    /// <summary>What arrived: "get_live", "initialize" ...</summary>
    public ConcurrentQueue<string> Calls { get; } = new();
    public JsonNode LastBody { get; private set; } = "";
    public DateTimeOffset Now { get; set; } = new(2019, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>Null hangs up.</summary>
    public Func<string, Task<ResponseBase?>> Reply { get; set; } = static _ => Task.FromResult<ResponseBase?>(new Success());

    /// <summary>What the resource server hands out, by path.</summary>
    public ConcurrentDictionary<string, byte[]> Files { get; } = [];

    /// <summary>Text in front of every answer.</summary>
    public string Warnings { get; set; } = "";

    public T Run<T>(Task<T> answer) => Game.Run(answer);

    public void Dispose() => server.Dispose();

    /// <summary>
    /// Taken once at construction, so the key table must be in place by then.
    /// </summary>
    private readonly CryptKeyTable keys = Tables.CryptKey;

    private async Task<byte[]?> Answer(string path, Dictionary<string, string> headers, string body)
    {
        if (body == "")
        {
            // The query stays in Calls but is cut off for the lookup; an unknown path gives null
            // and so hangs up.
            Calls.Enqueue(path);
            return Files.TryGetValue(path.Split('?')[0], out var content) ? TestServer.Reply(content) : null;
        }
        var file = path[(path.LastIndexOf('/') + 1)..];
        var name = Path.GetFileNameWithoutExtension(file);
        var key = keys.Search(keyNames[file])!;
        // Body and name are noted before Reply runs, so a test can still look at a request that
        // gets no answer.
        LastBody = JsonNode.Parse(TextCipher.Decrypt(body, key, headers["larn_iv"]))!;
        Calls.Enqueue(name);
        if (await Reply(name) is not { } response) return null;
        // The answer shares the request's key but has its own IV, sent in the larn_IV header;
        // Warnings go out unencrypted.
        var iv = TextCipher.NewIv();
        var text = Warnings + TextCipher.Encrypt(ProtocolJson.Write(response), key, iv);
        return TestServer.Reply(Encoding.UTF8.GetBytes(text), $"larn_IV: {iv}\r\nDate: {Now:R}\r\n");
    }

    public sealed record Success : ResponseBase
    {
        public Success() => (success, connect_key) = (true, "key");
    }
}
