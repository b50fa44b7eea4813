namespace Larn.Platform.Sound;

/// <summary>Adds up what all sources play. The sound device calls it on its own thread, about a hundred times a second.</summary>
internal sealed class Mixer
{
    /// <summary>The rate of our own content; the device converts to its own.</summary>
    public const int Rate = 44100;

    private const float Knee = 0.8f;

    private readonly List<SoundBus> buses = [];
    private readonly List<SoundSource> sources = [];
    private double lastAsked = double.NegativeInfinity;

    /// <summary>Held while mixing and for the few steps of a command, never while anything is read or decoded.</summary>
    public Lock Gate { get; } = new();
    public OutputLine Line { get; } = new();

    public void Add(SoundBus bus)
    {
        lock (Gate) buses.Add(bus);
    }

    public void Add(SoundSource source)
    {
        lock (Gate) sources.Add(source);
    }

    /// <summary>When a device last asked for sound.</summary>
    public double LastAsked => Volatile.Read(ref lastAsked);

    /// <summary>Fills the device's next piece, left and right in turn. The latency is what the device holds once it has it.</summary>
    public void Render(Span<float> output, double time, double latency)
    {
        Volatile.Write(ref lastAsked, time);
        output.Clear();
        Advance(output, output.Length / 2, time, latency);
        foreach (ref var value in output) value = Soften(value);
    }

    /// <summary>Lets time pass for all that plays, without a sound.</summary>
    public void Skip(int frames, double time) => Advance([], frames, time, 0);

    private void Advance(Span<float> output, int frames, double time, double latency)
    {
        lock (Gate)
        {
            foreach (var bus in buses) bus.Advance(frames);
            foreach (var source in sources) source.Mix(output, frames, Line.Frames);
            sources.RemoveAll(static source => source.IsOver);
            Line.Deliver(frames, time, latency);
        }
    }

    /// <summary>Moves the clocks of all that plays to this moment.</summary>
    public void Tick(double now)
    {
        lock (Gate)
        {
            var heard = Line.HeardAt(now);
            foreach (var source in sources) source.Tick(now, heard);
        }
    }

    /// <summary>Bends loud moments below full scale, where the device would cut them off.</summary>
    private static float Soften(float value)
    {
        var over = Math.Abs(value) - Knee;
        return over <= 0 ? value : MathF.CopySign(Knee + (1 - Knee) * over / (over + 1 - Knee), value);
    }
}
