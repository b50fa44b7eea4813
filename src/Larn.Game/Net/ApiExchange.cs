using System.Text;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;

namespace Larn.Game.Net;

/// <summary>One request to the game server and its answer, enciphered both ways.</summary>
/// <param name="keyOf">Finds a cipher key by its name in the key table.</param>
public sealed class ApiExchange(ServerList servers, Func<string, string?> keyOf)
{
    private const string WarningEnd = "<br />";

    /// <summary>
    /// The answer and the server's time in Unix seconds. Fails with a transport failure or, if it cannot be read, a
    /// <see cref="NetworkException"/>.
    /// </summary>
    public async Task<(T Response, int ServerTime)> Post<T>(RequestBase<T> request) where T : ResponseBase
    {
        var key = keyOf(request.KeyName) ?? throw new InvalidOperationException($"No cipher key for {request.KeyName}.");
        using var limit = new CancellationTokenSource(ServerList.Timeout);
        using var message = Message(request, key);
        using var answer = await Http.Client.SendAsync(message, limit.Token);
        answer.EnsureSuccessStatusCode();
        try
        {
            var response = ProtocolJson.Read<T>(Decipher(answer, await answer.Content.ReadAsStringAsync(limit.Token), key));
            return (response, (int)answer.Headers.Date!.Value.ToUnixTimeSeconds());
        }
        catch (Exception error)
        {
            throw new NetworkException(null, error);
        }
    }

    private HttpRequestMessage Message(RequestBase request, string key)
    {
        var iv = TextCipher.NewIv();
        var body = TextCipher.Encrypt(ProtocolJson.Write(request), key, iv);
        return new(HttpMethod.Post, $"{servers.Api}/{request.Endpoint.Version}/{request.Endpoint.Name}")
        {
            Content = new StringContent(body, Encoding.UTF8, "application/x-www-form-urlencoded"),
            Headers = { { "larn_iv", iv } },
        };
    }

    private static string Decipher(HttpResponseMessage answer, string text, string key)
    {
        // The server may print warnings before the answer itself.
        var warnings = text.LastIndexOf(WarningEnd, StringComparison.Ordinal);
        if (warnings >= 0) text = text[(warnings + WarningEnd.Length)..];
        return TextCipher.Decrypt(text, key, answer.Headers.GetValues("larn_IV").Single());
    }
}
