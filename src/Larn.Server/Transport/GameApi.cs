using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Larn.Protocol;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Storage;

namespace Larn.Server.Transport;

/// <summary>Carries a request from its envelope to its rule and the answer back. Neither bodies nor keys are ever logged.</summary>
internal sealed class GameApi(Dispatcher dispatcher, PlayerStore store, Tables tables, CryptKeys keys, FaultSwitch faults, TimeProvider time, int listVersion, ILogger log)
{
    private const string IvHeader = "larn_iv";

    public async Task Handle(HttpContext http, string endpoint)
    {
        if (dispatcher.Find(endpoint) is not { } route)
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        var key = keys[route.Endpoint.KeyName ?? route.Request.Name];
        var iv = http.Request.Headers[IvHeader].ToString();
        var fault = faults.Take(endpoint);
        if (fault == Fault.TimeOut) await Task.Delay(Timeout.Infinite, http.RequestAborted);
        using var reader = new StreamReader(http.Request.Body, Encoding.UTF8);
        if (Open(await reader.ReadToEndAsync(http.RequestAborted), key, iv, route.Request) is not { } request)
        {
            http.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        var ownIv = TextCipher.NewIv();
        http.Response.Headers[IvHeader] = ownIv;
        await http.Response.WriteAsync(fault == Fault.Rubbish ? "<html>" : TextCipher.Encrypt(Answer(route, request, fault), key, ownIv));
    }

    private static RequestBase? Open(string body, string key, string iv, Type type)
    {
        try { return (RequestBase)ProtocolJson.Read(TextCipher.Decrypt(body, key, iv), type); }
        catch (Exception error) when (error is FormatException or CryptographicException or JsonException) { return null; }
    }

    private string Answer(Dispatcher.Route route, RequestBase request, Fault fault)
    {
        try
        {
            if (fault != Fault.None) FaultSwitch.Throw(fault);
            if (request.application_version < ClientVersion.Oldest) throw GameError.OldClient();
            if (request.mstlist_version is > 0 and var known && known != listVersion) throw GameError.OldTables();
            if (route.Handle is not { } handle) throw new GameError("この機能はまだ使えません。");
            return store.InTransaction(() => route.Endpoint.IsLogin ? Finish(handle(request, null)) : AnswerPlayer(route, handle, request));
        }
        catch (GameError error)
        {
            return Refuse(new(error.Type.ToString(), error.Code, null, error.Message == "" ? null : error.Message));
        }
        catch (Exception error)
        {
            log.LogError(error, "{Endpoint} failed", route.Endpoint.Name);
            return Refuse(new(nameof(EErrorType.critical), GameError.Refused, null, "サーバーでエラーが起きました。"));
        }
    }

    private string AnswerPlayer(Dispatcher.Route route, Func<RequestBase, Player?, ResponseBase> handle, RequestBase request)
    {
        var state = store.Find(request.user_id ?? 0);
        if (state == null || !Secret.Fits(request.connect_key, state.ConnectionDigest)) throw GameError.BadConnection();

        // What changes something and comes again, as after a lost answer, is answered alike and done once.
        (request.connect_key, request.mstlist_version) = (null, null);
        var asked = Secret.Digest(route.Endpoint.Name + ProtocolJson.Write(request));
        if (state.LastAnswer?.Request == asked) return state.LastAnswer.Answer;

        var player = new Player(state, tables, (int)time.GetUtcNow().ToUnixTimeSeconds());
        player.SettleLp();
        var before = PlayerStore.Write(state);
        var answer = Finish(handle(request, player));
        if (PlayerStore.Write(state) == before) return answer;
        // The login bonus knows by itself whether it was given today; tomorrow's request looks the same.
        state.LastAnswer = route.Endpoint.CanRetry && request is not DailyRequest ? new(asked, answer) : null;
        store.Save(state);
        return answer;
    }

    private string Finish(ResponseBase answer)
    {
        answer.success = true;
        answer.mstlist_version = listVersion;
        return ProtocolJson.Write(answer);
    }

    private string Refuse(ErrorDetail error) => ProtocolJson.Write(new Refusal { error_data = error, mstlist_version = listVersion });

    private sealed record Refusal : ResponseBase;
}
