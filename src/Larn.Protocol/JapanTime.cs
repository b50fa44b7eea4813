namespace Larn.Protocol;

/// <summary>The game's calendar: wherever player and server are, days, weeks and hours are Japan's. Moments are Unix seconds.</summary>
public static class JapanTime
{
    public const int HourSeconds = 60 * 60, DaySeconds = 24 * HourSeconds;

    /// <summary>Days are counted from 1970; the first Monday was its fifth.</summary>
    private const int FirstMonday = 4;

    private static readonly TimeSpan Zone = TimeSpan.FromHours(9);

    /// <summary>What the clocks show.</summary>
    public static DateTime At(long seconds) => DateTime.UnixEpoch.Add(Zone).AddSeconds(seconds);

    /// <summary>The moment when the clocks show that time.</summary>
    public static long SecondsOf(DateTime time) => new DateTimeOffset(DateTime.SpecifyKind(time, DateTimeKind.Unspecified), Zone).ToUnixTimeSeconds();

    public static int DayOf(long seconds) => (int)((seconds + (long)Zone.TotalSeconds) / DaySeconds);

    /// <summary>Weeks begin on Monday.</summary>
    public static int WeekOf(long seconds) => (DayOf(seconds) - FirstMonday) / 7;

    /// <summary>When the next day begins.</summary>
    public static int NextDay(long seconds) => StartOf(DayOf(seconds) + 1);

    /// <summary>When the next week begins.</summary>
    public static int NextWeek(long seconds) => StartOf((WeekOf(seconds) + 1) * 7 + FirstMonday);

    /// <summary>The midnight with which a day begins.</summary>
    public static int StartOf(int day) => (int)((long)day * DaySeconds - (long)Zone.TotalSeconds);
}
