using R3;

namespace Larn.Game.Core;

/// <summary>The server's time in Unix seconds: what its last answer said, plus the time since.</summary>
public static class GameClock
{
    private static int serverTime;
    private static long answeredAt = Time.GetTimestamp();

    /// <summary>Seconds by which the server lets this player's clock differ from its own.</summary>
    public static int Offset { get; set; }

    public static int Now => serverTime + Offset + (int)Time.GetElapsedTime(answeredAt).TotalSeconds;

    private static TimeProvider Time => ObservableSystem.DefaultTimeProvider;

    public static void Set(int seconds) => (serverTime, answeredAt) = (seconds, Time.GetTimestamp());
}
