using Larn.Platform;
using Larn.Protocol;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;

namespace Larn.Game.Net;

/// <summary>What is asked and told outside the queue of the game's requests.</summary>
public static class HostList
{
    /// <summary>Names the servers, once a run. Fails with a <see cref="DomainException"/> when the list refuses this client.</summary>
    public static async Task Load()
    {
        var servers = Servers;
        if (servers.Hosts != null) return;
        await servers.Find();
        var key = Tables.CryptKey.Search("GetDomainRequest") ?? throw new InvalidOperationException("No cipher key for the host list.");
        var address = $"{servers.Domain}/get_domain.php?application_version={ClientVersion.Number}&store_id={NetworkClient.GetStoreId()}";
        servers.Hosts = await Stage.Current.InBackground(() => Ask(address, key));
    }

    /// <summary>Reports a master file that is not the one that the master list describes. Nobody waits for an answer.</summary>
    public static void WarnOfHash(int userId, MstlistDetail master, string hash)
    {
        var address = $"{Servers.Api}/1.0/warning_hash.php?user_id={userId}&mst_name={Uri.EscapeDataString(master.file)}"
            + $"&mst_version={master.version}&response_hash={Uri.EscapeDataString(master.hash)}&cached_hash={Uri.EscapeDataString(hash)}";
        _ = Task.Run(() => Tell(address));
    }

    /// <summary>Reports a scene whose pictures don't come.</summary>
    public static void WarnOfScene(int userId, string scene)
    {
        var address = $"{Servers.Api}/1.0/warning.php?user_id={userId}&scene={scene}&file={scene}";
        _ = Task.Run(() => Tell(address));
    }

    private static async Task<GetDomainResponse> Ask(string address, string key)
    {
        using var limit = new CancellationTokenSource(ServerList.Timeout);
        using var answer = await Http.Client.PostAsync(address, null, limit.Token);
        answer.EnsureSuccessStatusCode();
        var hosts = ProtocolJson.Read<GetDomainResponse>(TextCipher.DecryptEcb(await answer.Content.ReadAsStringAsync(limit.Token), key));
        return hosts.error ? throw new DomainException(hosts.error_user_msg ?? "") : hosts;
    }

    private static async Task Tell(string address)
    {
        using var limit = new CancellationTokenSource(ServerList.Timeout);
        try { (await Http.Client.GetAsync(address, limit.Token)).Dispose(); }
        catch (Exception error) when (Http.IsTransportFailure(error)) { Log.Warn($"A report did not arrive: {error.Message}"); }
    }
}
