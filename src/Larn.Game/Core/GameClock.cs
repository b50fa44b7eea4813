using R3;

namespace Larn.Game.Core;

/// <summary>The server's time in Unix seconds: what its last answer said, plus the time since.</summary>
public sealed class GameClock
{
    private int serverTime;
    private long answeredAt = Time.GetTimestamp();

    /// <summary>Seconds by which the server lets this player's clock differ from its own.</summary>
    public int Offset { get; set; }

    public int Now => serverTime + Offset + (int)Time.GetElapsedTime(answeredAt).TotalSeconds;

    private static TimeProvider Time => ObservableSystem.DefaultTimeProvider;

    public void Set(int seconds) => (serverTime, answeredAt) = (seconds, Time.GetTimestamp());
}
