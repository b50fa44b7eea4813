namespace Larn.Platform.Sound;

/// <summary>One sound that was started. The default value stands for none, and everything may be asked of it.</summary>
public readonly struct Playback
{
    private readonly SoundSource? source;
    private readonly Voice? voice;
    private readonly long use;

    internal Playback(SoundSource source, Voice voice)
    {
        (this.source, this.voice) = (source, voice);
        use = voice.Use;
    }

    /// <summary>From the start until it ended or was stopped, pauses included.</summary>
    public bool IsPlaying => Own is { IsFree: false };

    public SoundStatus Status => Own?.Status ?? SoundStatus.Stop;

    /// <summary>Seconds from the beginning of the sound, as they are heard; stays where it is after the end.</summary>
    public double Position => Own?.Clock.Position ?? 0;

    /// <summary>-1 when nothing plays.</summary>
    public long Milliseconds => IsPlaying ? (long)(Position * 1000) : -1;

    private Voice? Own => voice?.Use == use ? voice : null;

    /// <summary>The position at another moment of the system's clock, such as the time stamp of a touch.</summary>
    public double PositionAt(double moment) => Own?.Clock.PositionAt(moment) ?? 0;

    public void Pause() => source?.SetPaused(Own, true);
    public void Resume() => source?.SetPaused(Own, false);
    public void Stop() => source?.Stop(Own);
}
