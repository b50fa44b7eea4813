using Larn.Game.Net;
using Larn.Platform.Streams;
using R3;

namespace Larn.Game.Core;

public enum EConnectType { None, Start, Change, Release }

/// <summary>
/// Sends the player to the account service in the browser and waits for the answer. One question is open at a time; coming
/// back without an answer ends it.
/// </summary>
public sealed class OrvikConnectionManager : SingletonBehaviour<OrvikConnectionManager>
{
    private readonly URLSchemeReceiver receiver = new();
    private Kept<IReadOnlyDictionary<string, string>>? answer;
    private EConnectType type;
    private string clientToken = "";

    public OrvikConnectionManager()
    {
        var attention = Stage.Attention;
        attention.Changed += Return;
        Own(Disposable.Create(() => attention.Changed -= Return));
        Own(receiver);
        receiver.OnReceivedQuery.Subscribe(End);
    }

    /// <summary>Links the account, moves it to this device, or releases the link. The answer has all that the service sent.</summary>
    public Observable<IReadOnlyDictionary<string, string>> StartLink() => Begin(EConnectType.Start);
    public Observable<IReadOnlyDictionary<string, string>> Change() => Begin(EConnectType.Change);
    public Observable<IReadOnlyDictionary<string, string>> Release() => Begin(EConnectType.Release);

    public static bool IsValidQuery(IReadOnlyDictionary<string, string> query, EConnectType type, string token) =>
        query.GetValueOrDefault("client_token") == token && query.GetValueOrDefault("scene") == WordOf(type);

    private static string WordOf(EConnectType type) => type == EConnectType.None ? "" : type.ToString().ToLowerInvariant();

    private Kept<IReadOnlyDictionary<string, string>> Begin(EConnectType next)
    {
        answer?.Dispose();
        (type, clientToken, answer) = (next, Guid.NewGuid().ToString("N"), new());
        var back = Uri.EscapeDataString(receiver.Open());
        Stage.Browser.Open($"{NetworkConfiguration.LinkPage}?scene={WordOf(next)}&client_token={clientToken}&return={back}");
        return answer;
    }

    private void Return(bool isAway)
    {
        if (!isAway && answer != null) receiver.ReceiveQuery(null);
    }

    private void End(IReadOnlyDictionary<string, string> query)
    {
        var asked = answer;
        answer = null;
        receiver.Close();
        if (IsValidQuery(query, type, clientToken)) asked?.Set(query);
        else asked?.Fail(new InvalidQueryException());
    }
}

public sealed class InvalidQueryException() : Exception("正常なクエリが取得できませんでした");
