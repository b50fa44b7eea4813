using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Larn.Platform.Sound;

/// <summary>The system's sound device. SDL follows when the player switches to another one.</summary>
internal sealed unsafe class SdlOutput : ISoundOutput
{
    private const int Channels = 2;

    // What the device holds when it is full: short enough for a tap to sound at once, long enough never to run dry.
    private const int FirstFrames = 1024, MostFrames = 4096;

    /// <summary>Each piece passes through three threads of PulseAudio. Where processors are few, they wait while the game draws.</summary>
    private static readonly int FirstPulseFrames = Environment.ProcessorCount > 2 ? 1024 : 2048;

    private readonly Mixer mixer;
    private readonly Func<double> clock;
    private readonly GCHandle self;
    private SDL_AudioStream* stream;
    private Task growth = Task.CompletedTask;
    private float[] piece = new float[Channels * 4096];
    private double latency;
    private string? driver;
    private int held, refused;

    private SdlOutput(Mixer mixer, Func<double> clock)
    {
        (this.mixer, this.clock) = (mixer, clock);
        self = GCHandle.Alloc(this);
    }

    /// <summary>Null on a machine that knows no sound at all.</summary>
    public static SdlOutput? Open(Mixer mixer, Func<double> clock)
    {
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return new(mixer, clock);
        Log.Info($"The game stays silent: {SDL_GetError()}");
        return null;
    }

    private bool IsPulse => driver == "pulseaudio";

    public bool Check()
    {
        if (!growth.IsCompleted) return true;
        using var devices = SDL_GetAudioPlaybackDevices();
        var count = devices?.Count ?? 0;
        var isUseless = mixer.Line.IsEndless;
        if (isUseless) Close();
        // A device that can't be opened, as on a machine without a sound card, is not asked again until another one comes or goes.
        if (count == 0 || isUseless || (stream == null && (count == refused || !Start())))
        {
            refused = count;
            if (driver is "pulseaudio" or "pipewire" or "alsa") LookAnew();
            return false;
        }
        Measure();
        // A file is never too short, and would begin anew.
        if (mixer.Line.IsTooShort && held < MostFrames && driver != "disk") growth = Task.Run(Grow);
        return true;
    }

    public void Dispose()
    {
        growth.Wait();
        Close();
        self.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private bool Start()
    {
        driver = SDL_GetCurrentAudioDriver();
        held = Math.Max(held, IsPulse ? FirstPulseFrames : FirstFrames);
        // All others play one piece while the next one waits.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, $"{(IsPulse ? held : held / 2)}");
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = Channels, freq = Mixer.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(self));
        if (stream == null) return false;
        Measure();
        return SDL_ResumeAudioStreamDevice(stream);
    }

    private void Close()
    {
        if (stream != null) SDL_DestroyAudioStream(stream);
        stream = null;
    }

    /// <summary>Closing waits until the device has played what it holds, which no frame has time for.</summary>
    private void Grow()
    {
        held *= 2;
        Close();
        Start();
    }

    /// <summary>SDL doesn't notice that a sound server which ended is there again, or one that began after the game.</summary>
    private void LookAnew()
    {
        Close();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        // Otherwise it would take the card itself, and keep the server from it.
        if (driver != "alsa") SDL_SetHint(SDL_HINT_AUDIO_DRIVER, driver);
        SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        if (SDL_GetCurrentAudioDriver() != "alsa") refused = 0;
    }

    /// <summary>How much the device holds changes when the player switches to another one.</summary>
    private void Measure()
    {
        SDL_AudioSpec format;
        int frames;
        if (!SDL_GetAudioDeviceFormat(SDL_GetAudioStreamDevice(stream), &format, &frames) || format.freq <= 0) return;
        // PulseAudio tells of three quarters, and keeps the last one in the device.
        Volatile.Write(ref latency, (IsPulse ? 4 / 3.0 : 2) * frames / format.freq);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(IntPtr self, SDL_AudioStream* stream, int missing, int total)
    {
        if (missing > 0) ((SdlOutput)GCHandle.FromIntPtr(self).Target!).Feed(stream, missing);
    }

    private void Feed(SDL_AudioStream* to, int bytes)
    {
        var count = (bytes / sizeof(float) + Channels - 1) / Channels * Channels;
        if (count > piece.Length) piece = new float[count];
        mixer.Render(piece.AsSpan(0, count), clock(), Volatile.Read(ref latency));
        fixed (float* data = piece) SDL_PutAudioStreamData(to, (IntPtr)data, count * sizeof(float));
    }
}
