namespace Larn.Platform.Sound;

public enum LatencyStatus { Stop, Processing, Done, Error }

/// <summary>
/// Listens to the device for half a second to find out how much later it sounds than it says. What it says is already
/// part of every position that a playback reports. Always ends, with a result or an error.
/// </summary>
public sealed class LatencyEstimator(SoundSystem sounds)
{
    private const double Duration = 0.5;

    private double end;
    private LatencyStatus status;

    public LatencyStatus Status
    {
        get
        {
            if (status == LatencyStatus.Processing && sounds.Now >= end) Finish();
            return status;
        }
    }

    public int Milliseconds { get; private set; }

    public void Start()
    {
        status = LatencyStatus.Processing;
        end = sounds.Now + Duration;
        Milliseconds = 0;
    }

    public void Stop() => status = LatencyStatus.Stop;

    private void Finish()
    {
        status = sounds.IsInterrupted ? LatencyStatus.Error : LatencyStatus.Done;
        if (status == LatencyStatus.Error) return;
        lock (sounds.Mixer.Gate) Milliseconds = (int)Math.Round((sounds.Mixer.Line.HiddenSeconds ?? 0) * 1000);
    }
}
