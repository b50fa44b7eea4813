using Larn.Game.Data;
using Larn.Platform;
using Larn.Platform.Streams;
using Larn.Protocol;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;
using R3;

namespace Larn.Game.Net;

/// <summary>What is asked and told outside the queue of the game's requests.</summary>
public static class SimpleApiUtility
{
    /// <summary>The host list. Fails with a <see cref="DomainException"/> when it refuses this client.</summary>
    public static Observable<GetDomainResponse> GetDomain() => Kept.Of(() => Stage.Current.InBackground(async () =>
    {
        await NetworkConfiguration.Found;
        var address = $"{NetworkConfiguration.DomainServerHost}/get_domain.php?application_version={ClientVersion.Number}&store_id={LarnNetworkManager.GetStoreId()}";
        using var limit = new CancellationTokenSource(NetworkConfiguration.Timeout);
        using var answer = await Http.Client.PostAsync(address, null, limit.Token);
        answer.EnsureSuccessStatusCode();
        var key = LarnGameDataManager.Instance.CryptKey.Search("GetDomainRequest") ?? throw new InvalidOperationException("No cipher key for the host list.");
        var hosts = ProtocolJson.Read<GetDomainResponse>(TextCipher.DecryptEcb(await answer.Content.ReadAsStringAsync(limit.Token), key));
        return hosts.error ? throw new DomainException(hosts.error_user_msg ?? "") : hosts;
    }));

    /// <summary>Reports a master file that is not the one that the master list describes. Nobody waits for an answer.</summary>
    public static void WarningHash(int userId, string mstName, int mstVersion, string responseHash, string cachedHash)
    {
        var values = $"user_id={userId}&mst_name={Uri.EscapeDataString(mstName)}&mst_version={mstVersion}"
            + $"&response_hash={Uri.EscapeDataString(responseHash)}&cached_hash={Uri.EscapeDataString(cachedHash)}";
        _ = Task.Run(() => Tell($"{NetworkConfiguration.ApiServerHost}/1.0/warning_hash.php?{values}"));
    }

    private static async Task Tell(string address)
    {
        using var limit = new CancellationTokenSource(NetworkConfiguration.Timeout);
        try { (await Http.Client.GetAsync(address, limit.Token)).Dispose(); }
        catch (Exception error) when (Http.IsTransportFailure(error)) { Log.Warn($"A report did not arrive: {error.Message}"); }
    }
}
