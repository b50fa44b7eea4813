namespace Larn.Platform.Sound;

/// <summary>
/// Plays the cues of a sheet with a fixed number of voices of its own. When all of them sound, a new cue takes the oldest;
/// a source with one voice is a channel for music, which no other source can take away.
/// </summary>
public sealed class SoundSource : IDisposable
{
    private const float LastFadeSeconds = 0.4f;

    private readonly SoundSystem system;
    private readonly SoundBus bus;
    private readonly Voice[] voices;
    private Voice? newest;
    private Recording? prepared;
    private bool failed, isDisposed;

    internal SoundSource(SoundSystem system, SoundBus bus, int voiceCount)
    {
        (this.system, this.bus) = (system, bus);
        voices = new Voice[voiceCount];
        for (var i = 0; i < voiceCount; i++) voices[i] = new(this);
    }

    public string Sheet { get; set; } = "";

    /// <summary>What <see cref="Play()"/> starts. It is decoded from now on, so set the sheet first.</summary>
    public string Cue
    {
        get;
        set
        {
            field = value;
            prepared = system.Find(Sheet, value);
            system.Prepare(prepared);
        }
    } = "";

    public bool Loop { get; set; }
    public float Volume { get; set; } = 1;
    public float FadeInSeconds { get; set; }
    public float FadeOutSeconds { get; set; }

    /// <summary>Where the next sound begins; used once. Below 0, its clock runs through so much silence first.</summary>
    public double StartSeconds { get; set; }

    /// <summary>The status of the sound started last.</summary>
    public SoundStatus Status => failed ? SoundStatus.Error : newest?.Status ?? SoundStatus.Stop;

    /// <summary>The length of the current cue; 0 when there is none.</summary>
    public long CueMilliseconds => (long)((prepared?.Seconds ?? 0) * 1000);

    internal float Gain => Volume * bus.Gain / short.MaxValue;

    public bool HasCue(string cue) => system.HasCue(Sheet, cue);

    public Playback Play(bool paused = false) => Play(Cue, paused);

    /// <summary>A cue that is missing stays silent; the log tells.</summary>
    public Playback Play(string cue, bool paused = false) => Play(system.Find(Sheet, cue), paused);

    public Playback Play(Recording? recording, bool paused = false)
    {
        failed = recording == null;
        if (recording == null) return default;
        system.Prepare(recording);
        lock (system.Mixer.Gate)
        {
            newest = Choose();
            newest.Start(recording, system.NextUse(), StartSeconds, Loop, paused);
        }
        StartSeconds = 0;
        return new(this, newest);
    }

    public void Pause() => SetAllPaused(true);
    public void Resume() => SetAllPaused(false);

    public void Stop()
    {
        failed = false;
        lock (system.Mixer.Gate)
        {
            foreach (var voice in voices) voice.Stop();
        }
    }

    /// <summary>What still sounds fades away.</summary>
    public void Dispose()
    {
        FadeOutSeconds = Math.Max(FadeOutSeconds, LastFadeSeconds);
        Stop();
        lock (system.Mixer.Gate) isDisposed = true;
    }

    /// <summary>Nothing will ever be heard of it again.</summary>
    internal bool IsOver => isDisposed && Array.TrueForAll(voices, static voice => voice.IsFree);

    internal void SetPaused(Voice? voice, bool paused)
    {
        lock (system.Mixer.Gate) voice?.SetPaused(paused);
    }

    internal void Stop(Voice? voice)
    {
        lock (system.Mixer.Gate) voice?.Stop();
    }

    internal void Mix(Span<float> output, int frames, long now)
    {
        foreach (var voice in voices) voice.Mix(output, frames, now);
    }

    internal void Tick(double now, double heardFrame)
    {
        foreach (var voice in voices) voice.Tick(now, heardFrame);
    }

    private void SetAllPaused(bool paused)
    {
        lock (system.Mixer.Gate)
        {
            foreach (var voice in voices) voice.SetPaused(paused);
        }
    }

    private Voice Choose()
    {
        var best = voices[0];
        foreach (var voice in voices)
        {
            if (voice.IsFree) return voice;
            if (voice.Use < best.Use) best = voice;
        }
        return best;
    }
}
