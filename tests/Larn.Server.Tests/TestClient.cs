/*
 * Plays the part of the game against a running server: each request gets the common parameters, is
 * encrypted, posted, and its answer decrypted and read. Send is the typed way in and Ask the raw
 * one beneath it. Three things carry over between calls: the connect key, which Send takes from
 * the answers, and the user id and token, which SignUp stores for LogIn.
 */
using System.Net.Http.Headers;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;

namespace Larn.Server.Tests;

/// <summary>Speaks the protocol as a client does.</summary>
internal sealed class TestClient(Uri address) : IDisposable
{
    private readonly HttpClient http = new() { BaseAddress = address };
    private string? connectKey;

    public int UserId { get; set; }
    public string Token { get; set; } = "";
    public int MstlistVersion { get; set; }

    /// <summary>The answer, or the record with nothing but the error.</summary>
    /// <param name="action">The number of something asked for before.</param>
    public async Task<T> Send<T>(RequestBase<T> request, long? action = null) where T : ResponseBase
    {
        // Passing a number used before repeats a request under the same action; otherwise each one
        // gets a fresh number.
        request.action_number = action ?? RequestBase.NewActionNumber();
        var record = ProtocolJson.Read<T>(await Ask(request));
        // An answer without a key leaves the last one in force.
        connectKey = record.connect_key ?? connectKey;
        return record;
    }

    public async Task<string> Ask(RequestBase request)
    {
        request.AddCommonParam(10402, 0, connectKey ?? "", UserId, MstlistVersion);
        // Pads with dashes and cuts to 32 characters, the same rule by which TestContent writes
        // keys.json; the two must change together.
        var key = request.KeyName.PadRight(32, '-')[..32];
        var iv = TextCipher.NewIv();
        using var content = new StringContent(TextCipher.Encrypt(ProtocolJson.Write(request), key, iv));
        content.Headers.ContentType = new MediaTypeHeaderValue("application/x-www-form-urlencoded");
        content.Headers.Add("larn_iv", iv);
        using var answer = await http.PostAsync($"/1.0/{request.Endpoint.Name}", content);
        answer.EnsureSuccessStatusCode();
        // The answer is encrypted with the request's key but an IV of its own, sent in a header;
        // header names ignore case.
        return TextCipher.Decrypt(await answer.Content.ReadAsStringAsync(), key, answer.Headers.GetValues("larn_IV").Single());
    }

    /// <summary>A new player with a full first deck.</summary>
    public async Task SignUp(string device)
    {
        // Has to come first, because the tutorial steps are sent under the id that it returns.
        var made = await Send(new CreateIdRequest("Japanese", "", "", "", "", "", device));
        (UserId, Token) = (made.user_id, made.user_token);
        await Send(new UpdateTutorialStep1Request("ちまり"));
        await Send(new UpdateTutorialStep2Request(2));
    }

    public Task<InitializeResponse> LogIn(string? token = null) => Send(new InitializeRequest(token ?? Token, "", "", "", "", "", "", null));

    public Task<StartLiveResponse> StartLive(int rate = 10000) =>
        Send(new StartLiveRequest(TestContent.LiveId, TestContent.StageId, 1, 0, rate, null, 0, 0, 0, 0, 0));

    public Task<FinishLiveResponse> FinishLive(int score, long? action = null) => Send(new FinishLiveRequest(
        TestContent.LiveId, TestContent.StageId, 1, 0, score, 90, 100, 40, 0, 0, 0, 0, [], [], 40, true, true, []), action);

    public void Dispose() => http.Dispose();
}
