using Larn.Game.Ui.Dialog;
using Larn.Platform;
using R3;

namespace Larn.Game.Core;

public enum EConnectType { None, Start, Change, Release }

/// <summary>
/// Sends the player to the account service in the browser and waits for the answer. One question is open at a time; coming
/// back without an answer ends it.
/// </summary>
public sealed class AccountLink : Node
{
    private readonly BrowserAnswers receiver = new();
    private TaskCompletionSource<IReadOnlyDictionary<string, string>>? answer;
    private EConnectType type;
    private string clientToken = "";

    public AccountLink()
    {
        var attention = Stage.Attention;
        attention.Changed += Return;
        Own(Disposable.Create(() => attention.Changed -= Return));
        Own(receiver);
        receiver.OnReceivedQuery.Subscribe(End);
    }

    /// <summary>Links the account, moves it to this device, or releases the link. The answer has all that the service sent.</summary>
    public Task<IReadOnlyDictionary<string, string>> StartLink() => Begin(EConnectType.Start);
    public Task<IReadOnlyDictionary<string, string>> Change() => Begin(EConnectType.Change);
    public Task<IReadOnlyDictionary<string, string>> Release() => Begin(EConnectType.Release);

    public static bool IsValidQuery(IReadOnlyDictionary<string, string> query, EConnectType type, string token) =>
        query.GetValueOrDefault("client_token") == token && query.GetValueOrDefault("scene") == WordOf(type);

    private static string WordOf(EConnectType type) => type == EConnectType.None ? "" : type.ToString().ToLowerInvariant();

    private Task<IReadOnlyDictionary<string, string>> Begin(EConnectType next)
    {
        answer?.TrySetCanceled();
        (type, clientToken, answer) = (next, Guid.NewGuid().ToString("N"), new());
        var here = receiver.Open(back => $"{Servers.LinkPage}?scene={WordOf(next)}&client_token={clientToken}&return={Uri.EscapeDataString(back)}");
        _ = WebPage.Leave(receiver.Question, here);
        return answer.Task;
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
        if (IsValidQuery(query, type, clientToken)) asked?.SetResult(query);
        else asked?.SetException(new InvalidQueryException());
    }
}

public sealed class InvalidQueryException() : Exception("正常なクエリが取得できませんでした");
