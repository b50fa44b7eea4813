namespace Larn.Platform.Sound;

/// <summary>
/// Which frame of the mix is being heard at a moment. The device plays steadily but asks for more in uneven steps; it is
/// only ever late in asking, so the earliest request of the last two seconds tells the truth for all of them.
/// </summary>
internal sealed class OutputLine
{
    private const double SpanSeconds = 0.125, GapSeconds = 0.1, SlackSeconds = 0.04;

    private readonly double[] leads = new double[16];
    private long span;
    private double latency, lead, latest, latestSeconds;

    public OutputLine() => Forget();

    /// <summary>Frames handed to the device so far.</summary>
    public long Frames { get; private set; }

    /// <summary>How much more the device holds than it owns up to: it still had sound when all should have been heard.</summary>
    public double HiddenSeconds { get; private set; }

    /// <summary>The device has taken this many frames, and so holds sound for <paramref name="latencySeconds"/> again.</summary>
    public void Deliver(int frames, double time, double latencySeconds)
    {
        if (latencySeconds != latency || time - latest > latestSeconds + GapSeconds) Forget();
        else if (latency > 0) HiddenSeconds = Math.Max(HiddenSeconds, time + lead - Seconds(Frames));

        latency = latencySeconds;
        latest = time;
        latestSeconds = Seconds(frames);
        Frames += frames;

        var now = (long)(time / SpanSeconds);
        for (span = Math.Max(span, now - leads.Length); span < now;) leads[++span % leads.Length] = double.NegativeInfinity;
        ref var best = ref leads[now % leads.Length];
        best = Math.Max(best, Seconds(Frames) - latency - time);
        lead = leads.Max();
    }

    /// <summary>In frames. When the device stalls this runs on a little, then waits.</summary>
    public double HeardAt(double time) => Math.Min(time + lead, Seconds(Frames) + SlackSeconds) * Mixer.Rate;

    public void ForgetHidden() => HiddenSeconds = 0;

    private void Forget()
    {
        Array.Fill(leads, double.NegativeInfinity);
        lead = double.NegativeInfinity;
        HiddenSeconds = 0;
    }

    private static double Seconds(long frames) => (double)frames / Mixer.Rate;
}
