using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Larn.Platform.Sound;

/// <summary>The system's sound device. SDL follows when the player switches to another one.</summary>
internal sealed unsafe class SdlOutput : ISoundOutput
{
    private const int Channels = 2;

    private readonly Mixer mixer;
    private readonly Func<double> clock;
    private readonly GCHandle self;
    private SDL_AudioStream* stream;
    private float[] piece = new float[Channels * 4096];
    private double latency;
    private int refused;

    private SdlOutput(Mixer mixer, Func<double> clock)
    {
        (this.mixer, this.clock) = (mixer, clock);
        self = GCHandle.Alloc(this);
    }

    /// <summary>Null on a machine that knows no sound at all.</summary>
    public static SdlOutput? Open(Mixer mixer, Func<double> clock)
    {
        // About 12 ms: short enough for a tap to sound at once, long enough for every system.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "512"u8);
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return new(mixer, clock);
        Log.Info($"The game stays silent: {SDL_GetError()}");
        return null;
    }

    public bool Check()
    {
        using var devices = SDL_GetAudioPlaybackDevices();
        if (devices is not { Count: > 0 }) return false;
        // A device that can't be opened, as on a machine without a sound card, is not asked again until another one comes or goes.
        if (stream == null && (devices.Count == refused || !Start()))
        {
            refused = devices.Count;
            return false;
        }
        Measure();
        return true;
    }

    public void Dispose()
    {
        if (stream != null) SDL_DestroyAudioStream(stream);
        stream = null;
        self.Free();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private bool Start()
    {
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = Channels, freq = Mixer.Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Feed, GCHandle.ToIntPtr(self));
        return stream != null && SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>How much the device holds changes when the player switches to another one.</summary>
    private void Measure()
    {
        SDL_AudioSpec format;
        int frames;
        // One piece is playing while the next one waits.
        if (SDL_GetAudioDeviceFormat(SDL_GetAudioStreamDevice(stream), &format, &frames) && format.freq > 0)
            Volatile.Write(ref latency, 2.0 * frames / format.freq);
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
