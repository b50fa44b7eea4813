using System.Net;
using System.Threading.RateLimiting;

namespace Larn.Server.Accounts;

/// <summary>
/// Keeps codes from being guessed: an address has few tries, and fewer still while many are trying. None are ever taken from
/// it by the tries of others, so that nobody can lock a player out.
/// </summary>
public sealed class CodeTries : IDisposable
{
    private const int Usual = 10, InACrowd = 2, Crowd = 1000;
    /// <summary>One customer has a whole network of the new addresses.</summary>
    private const int NetworkBytes = 8;

    private static readonly TimeSpan Window = TimeSpan.FromMinutes(10);

    private readonly PartitionedRateLimiter<IPAddress> usual = ByAddress(Usual), inACrowd = ByAddress(InACrowd);
    private readonly FixedWindowRateLimiter all = new(Limit(Crowd));

    public bool Allow(IPAddress address) => Take(usual.AttemptAcquire(address)) && (Take(all.AttemptAcquire()) || Take(inACrowd.AttemptAcquire(address)));

    public void Dispose()
    {
        usual.Dispose();
        inACrowd.Dispose();
        all.Dispose();
    }

    private static bool Take(RateLimitLease lease)
    {
        using (lease) return lease.IsAcquired;
    }

    private static PartitionedRateLimiter<IPAddress> ByAddress(int tries) =>
        PartitionedRateLimiter.Create<IPAddress, string>(address => RateLimitPartition.GetFixedWindowLimiter(CustomerOf(address), _ => Limit(tries)));

    private static string CustomerOf(IPAddress address)
    {
        var bytes = (address.IsIPv4MappedToIPv6 ? address.MapToIPv4() : address).GetAddressBytes();
        return Convert.ToHexString(bytes.AsSpan(0, Math.Min(bytes.Length, NetworkBytes)));
    }

    private static FixedWindowRateLimiterOptions Limit(int tries) => new() { PermitLimit = tries, Window = Window };
}
