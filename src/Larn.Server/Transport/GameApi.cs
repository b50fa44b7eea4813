/*
 * Takes an encrypted request to its rule and sends the encrypted answer. Handle finds the route
 * and key, opens the body, and lets Answer check versions and call the session; Answer turns
 * exceptions into refusals that are encrypted like any other answer. Only an unknown endpoint or
 * an unreadable body gets a bare HTTP status. A fault drawn from the FaultSwitch can disturb the
 * exchange at several points on the way.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Larn.Protocol;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;
using Larn.Server.Storage;

namespace Larn.Server.Transport;

/// <summary>Carries a request from its envelope to its rule and the answer back. Neither bodies nor keys are ever logged.</summary>
internal sealed class GameApi(RuleBook rules, Session session, CryptKeys keys, FaultSwitch faults, Texts texts, ILogger log)
{
    private const string IvHeader = "larn_iv";

    /// <summary>Of the master tables; clients with another are sent to fetch them.</summary>
    public required int ListVersion { get; init; }

    /// <summary>The id of a text that answers every request when the server can't serve at all.</summary>
    public string? Closed { get; init; }

    public async Task Handle(HttpContext http, string endpoint)
    {
        if (rules.Find(endpoint) is not { } route)
        {
            http.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        // An endpoint without a key name of its own uses the name of its request record.
        var key = keys[route.Endpoint.KeyName ?? route.Request.Name];
        var iv = http.Request.Headers[IvHeader].ToString();
        // Taken once per request and before the body is read, so a body that can't be opened uses
        // up one of the switch's Times as well, while an unknown endpoint doesn't.
        var fault = faults.Take(endpoint);
        // Ends only when the client hangs up, and then by a cancellation exception, so nothing
        // below runs.
        if (fault == Fault.TimeOut) await Task.Delay(Timeout.Infinite, http.RequestAborted);
        using var reader = new StreamReader(http.Request.Body, Encoding.UTF8);
        if (Open(await reader.ReadToEndAsync(http.RequestAborted), key, iv, route.Request) is not { } request)
        {
            http.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }
        var answer = Answer(route, request, fault);
        // The rule has run by now and its changes are kept; only the answer is lost. That is why
        // Answer lets this fault pass.
        if (fault == Fault.LostAnswer)
        {
            http.Abort();
            return;
        }
        // Each answer gets a new IV, sent in the header because the client needs it to decrypt.
        var ownIv = TextCipher.NewIv();
        http.Response.Headers[IvHeader] = ownIv;
        await http.Response.WriteAsync(fault == Fault.Rubbish ? "<html>" : TextCipher.Encrypt(answer, key, ownIv));
    }

    /// <summary>
    /// Null stands for a body that doesn't decrypt or parse, which Handle answers with 400.
    /// </summary>
    private static RequestBase? Open(string body, string key, string iv, Type type)
    {
        try { return (RequestBase)ProtocolJson.Read(TextCipher.Decrypt(body, key, iv), type); }
        catch (Exception error) when (error is FormatException or CryptographicException or JsonException) { return null; }
    }

    private string Answer(RuleBook.Route route, RequestBase request, Fault fault)
    {
        try
        {
            if (Closed != null) throw new GameError(Closed, GameError.Refused, EErrorType.critical);
            if (fault is not (Fault.None or Fault.LostAnswer)) FaultSwitch.Throw(fault);
            if (request.application_version < ClientVersion.Oldest) throw GameError.OldClient();
            // A client that sends no list version, or 0, passes; with ListVersion 5, one that
            // sends 4 is refused.
            if (request.mstlist_version is > 0 and var known && known != ListVersion) throw GameError.OldTables();
            if (route.Handle == null) throw new GameError("NotYet");
            return session.Answer(route, request, Finish);
        }
        catch (GameError error)
        {
            return Refuse(new(error.Type.ToString(), error.Code, null, error.Text == "" ? null : texts.Fill(error.Text, ("Value", error.Value))));
        }
        catch (Exception error)
        {
            log.LogError(error, "{Endpoint} failed", route.Endpoint.Name);
            return Refuse(new(nameof(EErrorType.critical), GameError.Refused, null, texts[DiskTrouble.NameOf(error) ?? "Failure"]));
        }
    }

    /// <summary>
    /// The session calls this inside its transaction, so the finished text is what it keeps and
    /// gives again for a repeated action.
    /// </summary>
    private string Finish(ResponseBase answer)
    {
        answer.success = true;
        answer.mstlist_version = ListVersion;
        return ProtocolJson.Write(answer);
    }

    private string Refuse(ErrorDetail error) => ProtocolJson.Write(new Refusal { error_data = error, mstlist_version = ListVersion });

    private sealed record Refusal : ResponseBase;
}
