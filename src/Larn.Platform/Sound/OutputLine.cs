namespace Larn.Platform.Sound;

/// <summary>
/// Which frame of the mix is being heard at a moment. The device plays steadily but asks for more in uneven steps; it is
/// only ever late in asking, so the earliest request of the last two seconds tells the truth for all of them.
/// </summary>
internal sealed class OutputLine
{
    private const double SpanSeconds = 0.25, GapSeconds = 0.1, SlackSeconds = 0.04;
    private const double SettlingSeconds = 0.05, ToleranceSeconds = 0.001, DrySeconds = 10, EndlessSeconds = 1;

    // Of each span of time, how early the device asked at best, and how late at worst.
    private readonly double[] leads = new double[8], lags = new double[8];
    private long span;
    private double latency, lead, latest, latestSeconds, begun;
    private double dry = double.NegativeInfinity;

    public OutputLine() => Forget();

    /// <summary>Frames handed to the device so far.</summary>
    public long Frames { get; private set; }

    /// <summary>Twice in a short time the device had nothing left to play. Once happens to every device, while a program starts.</summary>
    public bool IsTooShort { get; private set; }

    /// <summary>The device takes at once whatever it is given, as ALSA's null does: songs would fly past.</summary>
    public bool IsEndless => lead - leads.Where(double.IsFinite).DefaultIfEmpty(lead).Min() > EndlessSeconds;

    /// <summary>
    /// How much more the device holds than it owns up to: it still had sound when all should have been heard. After a stall of the
    /// computer it seems so, too, but only for a span. None before one is over, and without a device.
    /// </summary>
    public double? HiddenSeconds => Hidden?.Least;

    private (double Least, double Most)? Hidden
    {
        get
        {
            var (least, most) = (double.PositiveInfinity, 0.0);
            for (var i = 0; i < leads.Length; i++)
            {
                var late = leads[i] + lags[i];
                if (i == span % leads.Length || !double.IsFinite(late)) continue;
                (least, most) = (Math.Min(least, Math.Max(0, late)), Math.Max(most, late));
            }
            return latency > 0 && least < double.PositiveInfinity ? (least, most) : null;
        }
    }

    /// <summary>The device has taken this many frames, and so holds sound for <paramref name="latencySeconds"/> again.</summary>
    public void Deliver(int frames, double time, double latencySeconds)
    {
        var isAnother = latencySeconds != latency;
        var hasStalled = time - latest > latestSeconds + GapSeconds;
        var isDry = time + lead > Seconds(Frames) + Hidden?.Most + ToleranceSeconds;
        if (isAnother) (IsTooShort, dry) = (false, double.NegativeInfinity);
        else if (isDry && !hasStalled)
        {
            IsTooShort |= time - dry < DrySeconds;
            dry = time;
        }
        Enter((long)(time / SpanSeconds));
        // A device that begins, or begins again, first fills itself in haste.
        if (isAnother || hasStalled || isDry) begun = time;
        if (time - begun < SettlingSeconds) Forget();

        latency = latencySeconds;
        latest = time;
        latestSeconds = Seconds(frames);

        var now = span % leads.Length;
        lags[now] = Math.Max(lags[now], time - Seconds(Frames));
        Frames += frames;
        leads[now] = Math.Max(leads[now], Seconds(Frames) - latency - time);
        lead = leads.Max();
    }

    /// <summary>In frames. When the device stalls this runs on a little, then waits.</summary>
    public double HeardAt(double time) => Math.Min(time + lead, Seconds(Frames) + SlackSeconds) * Mixer.Rate;

    private void Enter(long now)
    {
        for (span = Math.Max(span, now - leads.Length); span < now;)
        {
            span++;
            leads[span % leads.Length] = lags[span % leads.Length] = double.NegativeInfinity;
        }
    }

    private void Forget()
    {
        Array.Fill(leads, double.NegativeInfinity);
        // Half a span says nothing about how late the device asks.
        Array.Fill(lags, double.PositiveInfinity);
        lead = double.NegativeInfinity;
    }

    private static double Seconds(long frames) => (double)frames / Mixer.Rate;
}
