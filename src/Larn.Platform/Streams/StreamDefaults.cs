/*
 * Gives R3 one frame provider, one time provider and one handler for unhandled errors, which look
 * up the caller's stage when they are called, so that stages side by side keep their own frames
 * and time. Stage's static constructor installs them. Without a stage the frame count is 0,
 * registered callbacks and errors are dropped, and the system's clock serves.
 */
using R3;

namespace Larn.Platform.Streams;

/// <summary>R3's defaults hold for the whole process; these lead on to the stage that the caller belongs to.</summary>
internal static class StreamDefaults
{
    public static void Install()
    {
        ObservableSystem.DefaultFrameProvider = new StageFrames();
        ObservableSystem.DefaultTimeProvider = new StageTime();
        ObservableSystem.RegisterUnhandledExceptionHandler(static error => Stage.CurrentOrNull?.Report(error));
    }

    private sealed class StageFrames : FrameProvider
    {
        public override long GetFrameCount() => Stage.CurrentOrNull?.Frame ?? 0;

        public override void Register(IFrameRunnerWorkItem callback) => Stage.CurrentOrNull?.Frames.Register(callback);
    }

    private sealed class StageTime : TimeProvider
    {
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;
        public override TimeZoneInfo LocalTimeZone => Source.LocalTimeZone;

        private static TimeProvider Source => Stage.CurrentOrNull?.Time ?? System;

        /// <summary>
        /// Elapsed time since timestamp 0 converts the source's own frequency into the ticks that
        /// TimestampFrequency declares.
        /// </summary>
        public override long GetTimestamp() => Source.GetElapsedTime(0).Ticks;
        public override DateTimeOffset GetUtcNow() => Source.GetUtcNow();
        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
            Source.CreateTimer(callback, state, dueTime, period);
    }
}
