using System.Diagnostics;

namespace Larn.Content.Build;

/// <summary>Tells how far a build has come; a quick one says nothing.</summary>
public sealed class Progress : IDisposable
{
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(2);

    private readonly int whole;
    private readonly Stopwatch watch = Stopwatch.StartNew();
    private readonly Lock guard = new();
    private readonly StreamWriter? terminal = OpenTerminal();
    private TimeSpan next = Pause;
    private int done;

    public Progress(IEnumerable<Step> steps) => whole = steps.Sum(Weight);

    public void Dispose()
    {
        if (next > Pause) Tell("\r\u001b[K");
        terminal?.Dispose();
    }

    public void Add(IEnumerable<Step> finished)
    {
        lock (guard)
        {
            done += finished.Sum(Weight);
            if (watch.Elapsed < next) return;
            next = watch.Elapsed + Pause;
            Tell($"\rMaking the game's pictures, songs and films: {100 * done / whole} %");
        }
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
