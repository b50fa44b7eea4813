namespace Larn.Platform.Sound;

/// <summary>
/// All that sounds. It belongs to the main thread, which calls <see cref="Update"/> once a frame; a worker decodes and the
/// device's own thread mixes. While there is no device, songs go on silently with the clock.
/// </summary>
public sealed class SoundSystem : IDisposable
{
    private const double Patience = 0.5, CheckSeconds = 1;

    private readonly Func<double> clock;
    private readonly ISoundOutput? output;
    private readonly Dictionary<string, CueSheet> sheets = [];
    private readonly Dictionary<string, SoundBus> buses = [];
    private readonly HashSet<(string, string)> missing = [];
    private readonly bool isWanted;
    private bool hasDevice;
    private double passed, nextCheck;
    private long uses;

    /// <summary>The clock gives seconds, on any thread. A silent system is for tests and runs without a window.</summary>
    public SoundSystem(Func<double> clock, bool silent = false) : this(clock, silent ? null : SdlOutput.Open) { }

    internal SoundSystem(Func<double> clock, Func<Mixer, Func<double>, ISoundOutput?>? open)
    {
        this.clock = clock;
        passed = nextCheck = clock();
        isWanted = open != null;
        output = open?.Invoke(Mixer, clock);
        if (output != null) CheckDevice(passed);
    }

    /// <summary>The device is gone, or does not answer. What plays goes on unheard.</summary>
    public bool IsInterrupted { get; private set; }

    /// <summary>Nothing can be heard, though somebody listens.</summary>
    public bool IsMute => isWanted && (output == null || IsInterrupted);

    public double Now => clock();

    internal Mixer Mixer { get; } = new();

    public SoundBus Bus(string name)
    {
        if (buses.TryGetValue(name, out var bus)) return bus;
        Mixer.Add(bus = new());
        return buses[name] = bus;
    }

    /// <summary>The bus is a volume shared with other sources, made when first named.</summary>
    public SoundSource AddSource(string bus, int voices = 1)
    {
        var source = new SoundSource(this, Bus(bus), voices);
        Mixer.Add(source);
        return source;
    }

    /// <summary>Registers a sheet under a name, unless the name is taken. False when it cannot be read.</summary>
    public bool AddSheet(string name, string path) => AddSheet(name, () => CueSheet.Open(path));

    public bool AddSheet(string name, byte[] file) => AddSheet(name, () => CueSheet.Open(file));

    /// <summary>The same for a sheet that a worker has opened.</summary>
    public bool AddSheet(string name, CueSheet sheet) => AddSheet(name, () => sheet);

    /// <summary>What plays of it plays on.</summary>
    public void RemoveSheet(string name) => sheets.Remove(name);

    public bool HasCue(string sheet, string cue) => sheets.TryGetValue(sheet, out var found) && found.Has(cue);

    /// <summary>Moves the clocks of all sounds to this frame.</summary>
    public void Update()
    {
        var now = clock();
        if (output != null && now >= nextCheck) CheckDevice(now);

        var isHeard = output != null && now - Mixer.LastAsked < Patience;
        IsInterrupted = output != null && !(hasDevice && isHeard);
        // Time in which the program stood still, as in a sleep, has passed for no sound.
        if (isHeard || now - passed > Patience) passed = now;
        if (!isHeard) PassUnheard(now);
        Mixer.Tick(now);
    }

    public void Dispose() => output?.Dispose();

    internal long NextUse() => ++uses;

    internal Recording? Find(string sheet, string cue)
    {
        var found = sheets.TryGetValue(sheet, out var cues) ? cues.Find(cue) : null;
        if (found == null && missing.Add((sheet, cue))) Log.Warn($"There is no sound {cue} in {sheet}.");
        return found;
    }

    /// <summary>Without a device nothing is worth decoding: lengths are enough.</summary>
    internal void Prepare(Recording? recording)
    {
        if (output != null) recording?.Load();
    }

    private bool AddSheet(string name, Func<CueSheet> open)
    {
        if (sheets.ContainsKey(name)) return true;
        try
        {
            var sheet = sheets[name] = open();
            if (output != null) sheet.Preload();
            return true;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warn($"The sounds of {name} cannot be read: {error.Message}");
            return false;
        }
    }

    private void CheckDevice(double now)
    {
        hasDevice = output!.Check();
        nextCheck = now + CheckSeconds;
    }

    private void PassUnheard(double now)
    {
        var frames = (int)((now - passed) * Mixer.Rate);
        passed += (double)frames / Mixer.Rate;
        Mixer.Skip(frames, passed);
    }
}
