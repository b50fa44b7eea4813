namespace Larn.Platform;

/// <summary>
/// The stage's clock: it stands still within a frame, and its timers fire on the stage's thread. Every delay,
/// time-out and interval of the game keeps it.
/// </summary>
public sealed class LoopTime(TimeProvider source) : TimeProvider
{
    private readonly List<LoopTimer> timers = [];
    private readonly long start = source.GetTimestamp();

    /// <summary>Seconds since the start, as of this frame.</summary>
    public double Now { get; private set; }

    /// <summary>The same, as of this moment; for the time stamps of touches.</summary>
    public double Exact => source.GetElapsedTime(start).TotalSeconds;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override TimeZoneInfo LocalTimeZone => source.LocalTimeZone;
    public override long GetTimestamp() => (long)(Now * TimeSpan.TicksPerSecond);
    public override DateTimeOffset GetUtcNow() => source.GetUtcNow();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new LoopTimer(this, callback, state);
        timer.Change(dueTime, period);
        lock (timers) timers.Add(timer);
        return timer;
    }

    internal void Advance() => Now = Exact;

    internal void FireTimers()
    {
        for (var i = 0; ; i++)
        {
            LoopTimer timer;
            lock (timers)
            {
                if (i >= timers.Count) return;
                timer = timers[i];
                if (timer.IsDisposed)
                {
                    timers.RemoveAt(i--);
                    continue;
                }
            }
            timer.FireIfDue(Now);
        }
    }

    private sealed class LoopTimer(LoopTime time, TimerCallback callback, object? state) : ITimer
    {
        private double due = double.PositiveInfinity;
        private TimeSpan every = Timeout.InfiniteTimeSpan;

        public bool IsDisposed { get; private set; }

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            if (IsDisposed) return false;
            due = dueTime == Timeout.InfiniteTimeSpan ? double.PositiveInfinity : time.Now + dueTime.TotalSeconds;
            every = period;
            return true;
        }

        public void FireIfDue(double now)
        {
            if (IsDisposed || now < due) return;
            due = every > TimeSpan.Zero ? Math.Max(due + every.TotalSeconds, now) : double.PositiveInfinity;
            callback(state);
        }

        public void Dispose() => IsDisposed = true;

        public ValueTask DisposeAsync()
        {
            Dispose();
            return default;
        }
    }
}
