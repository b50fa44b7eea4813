namespace Larn.Game.Core;

/// <summary>The server's time in Unix seconds: what its last answer said, plus the time since.</summary>
public sealed class GameClock(TimeProvider time)
{
    private int serverTime;
    private long stamp = time.GetTimestamp();
    private DateTimeOffset date = time.GetUtcNow();

    /// <summary>Seconds by which the server lets this player's clock differ from its own.</summary>
    public int Offset { get; set; }

    public int Now => serverTime + Offset + (int)Math.Max(Watched, Dated);

    /// <summary>Stands still while the computer sleeps.</summary>
    private double Watched => time.GetElapsedTime(stamp).TotalSeconds;

    /// <summary>Goes back when the computer's date is set back.</summary>
    private double Dated => (time.GetUtcNow() - date).TotalSeconds;

    public void Set(int seconds) => (serverTime, stamp, date) = (seconds, time.GetTimestamp(), time.GetUtcNow());
}
