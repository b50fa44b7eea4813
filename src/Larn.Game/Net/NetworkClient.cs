using Larn.Protocol;
using Larn.Protocol.Requests;

namespace Larn.Game.Net;

/// <summary>
/// The game's client: every request of every screen goes through it. It fails with an exception of this folder, of which the
/// player has been told by then. After any failure the next request logs in again first.
/// </summary>
/// <param name="keyOf">Finds a cipher key by its name in the key table.</param>
/// <param name="login">Makes the login of the account kept on this device.</param>
public sealed class NetworkClient(ServerList servers, Func<string, string?> keyOf, Func<InitializeRequest> login) : RequestTransport(servers, keyOf)
{
    private readonly ResponseCache cache = new();
    private string connectKey = "";
    private int userId;
    private int responseMslistVersion;
    private bool needsLogin;

    /// <summary>A request timed out, and neither presents nor event items were asked for since.</summary>
    public bool IsTimeOutErr { get; private set; }

    /// <summary>The version of the masters that this client has; the server compares it with its own.</summary>
    public int MslistVersion { get; private set; }

    /// <summary>Which store the client came from; desktops have none.</summary>
    public static int GetStoreId() => 0;

    public void SetUserId(int id)
    {
        if (id != userId) cache.Clear();
        userId = id;
    }

    public void SetInitializeMasterVersion(int version) => MslistVersion = version;

    /// <summary>The masters are now those that the server last spoke of.</summary>
    public void SetResponseMasterVersion() => MslistVersion = responseMslistVersion;

    /// <param name="action">The number of what the player wanted before a restart, so that the server does it once; else it gets a new one.</param>
    public async Task<T> Send<T>(RequestBase<T> request, long? action = null) where T : ResponseBase
    {
        if (!needsLogin && cache.Find(request) is T kept)
        {
            await Task.Yield();
            return kept;
        }
        if (request is ReceivePresentboxRequest or GetEventItemRequest) IsTimeOutErr = false;
        request.action_number = action ?? RequestBase.NewActionNumber();
        var response = await Request(request);
        cache.Add(request, response);
        return response;
    }

    protected override InitializeRequest? NextLogin() => needsLogin ? login() : null;

    protected override void OnSending(RequestBase request) =>
        request.AddCommonParam(ClientVersion.Number, GetStoreId(), connectKey, userId, MslistVersion);

    protected override void OnAnswer(RequestBase request, ResponseBase response)
    {
        if (response.mstlist_version > 0) responseMslistVersion = response.mstlist_version;
        if (!response.success) return;
        connectKey = response.connect_key ?? connectKey;
        if (request.Endpoint.IsLogin) needsLogin = false;
    }

    protected override void OnFailure(bool isTimeout)
    {
        needsLogin = true;
        IsTimeOutErr |= isTimeout;
    }
}
