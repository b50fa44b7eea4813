using System.Collections.Concurrent;

namespace Larn.Content.Build;

/// <summary>
/// Tells how far a build has come; a quick one says nothing. It does so beside the work: a terminal that takes no output, as while
/// somebody selects text in it, must not hold up a build. One that gets nowhere is ended with the names of what it hangs at.
/// </summary>
public sealed class Progress : IDisposable
{
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(2), Patience = TimeSpan.FromMinutes(20);

    private readonly int whole;
    private readonly StreamWriter? terminal = OpenTerminal();
    private readonly ConcurrentDictionary<string, Step> running = new();
    private readonly Timer timer;
    private long latest = Environment.TickCount64;
    private int done, telling, hasTold;

    public Progress(IEnumerable<Step> steps)
    {
        whole = steps.Sum(Weight);
        timer = new(_ => Look(), null, Pause, Pause);
    }

    public void Dispose()
    {
        timer.Dispose();
        if (hasTold != 0 && Interlocked.Exchange(ref telling, 1) == 0) Tell("\r\u001b[K");
    }

    public void Begin(Step step) => running[step.Name] = step;

    public void Add(IEnumerable<Step> finished)
    {
        foreach (var step in finished)
        {
            running.TryRemove(step.Name, out _);
            Interlocked.Add(ref done, Weight(step));
        }
        Volatile.Write(ref latest, Environment.TickCount64);
    }

    private void Look()
    {
        if (!running.IsEmpty && Environment.TickCount64 - Volatile.Read(ref latest) > Patience.TotalMilliseconds) GiveUp();
        if (Interlocked.Exchange(ref telling, 1) != 0) return;
        hasTold = 1;
        Tell($"\rMaking the game's pictures, songs and films: {100L * done / Math.Max(1, whole)} %");
        telling = 0;
    }

    private void GiveUp()
    {
        Console.Error.WriteLine($"error CONTENT: nothing was finished for {Patience.TotalMinutes:0} minutes. Still being made: {string.Join(", ", running.Keys)}");
        Environment.Exit(1);
    }

    /// <summary>Long steps take some fifteen times as long as others.</summary>
    private static int Weight(Step step) => step.Long ? 15 : 1;

    /// <summary>"dotnet run" swallows what its build prints, and would leave a new player waiting before an empty screen.</summary>
    private static StreamWriter? OpenTerminal()
    {
        try
        {
            return new(File.Open(OperatingSystem.IsWindows() ? @"\\.\CONOUT$" : "/dev/tty", FileMode.Open, FileAccess.Write, FileShare.ReadWrite));
        }
        catch (Exception none) when (none is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            return null;
        }
    }

    private void Tell(string text)
    {
        try
        {
            terminal?.Write(text);
            terminal?.Flush();
        }
        catch (IOException)
        {
            // The terminal has been closed; the build goes on.
        }
    }
}
