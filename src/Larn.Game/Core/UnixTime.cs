namespace Larn.Game.Core;

/// <summary>Server time to calendar and back. What players see is always Japan's time, nine hours ahead of UTC.</summary>
public static class UnixTime
{
    public const long JST = 9;

    public static readonly DateTime UnixEpoch = new(1970, 1, 1);
    public static readonly DateTime UnixEpochJST = UnixEpoch.AddHours(JST);

    public static DateTime GetUnixEpoch(bool isUtc) => isUtc ? UnixEpoch : UnixEpochJST;
    public static long DateTimeToUnixTime(DateTime time, bool isUtc = false) => (time - GetUnixEpoch(isUtc)).Ticks / TimeSpan.TicksPerSecond;
    public static DateTime UnixTimeToDateTime(long seconds, bool isUtc = false) => GetUnixEpoch(isUtc).AddSeconds(seconds);
}
