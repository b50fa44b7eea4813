using Larn.Protocol;

namespace Larn.Server.Transport;

/// <summary>The answer to a request that has changed something, until it is known to have arrived.</summary>
/// <param name="Request">A digest.</param>
/// <param name="Connection">The digest of the connection that it went out by.</param>
/// <param name="Date">Unix seconds.</param>
public sealed record GivenAnswer(string Request, string Answer, string Connection, int Date)
{
    private const int Minutes = 10 * 60;

    /// <summary>Another day begins anew with the same questions, but for one that midnight fell into.</summary>
    public bool IsOutdated(int now) => now - Date >= Minutes && JapanTime.DayOf(now) != JapanTime.DayOf(Date);
}
