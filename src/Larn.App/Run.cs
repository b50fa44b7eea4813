/*
 * Builds up everything a run needs, in order: the claimed folder, the log, the local server, the
 * window, the stage and the game on it; then it stays in the window's loop or the offscreen one
 * until that ends. Nothing is awaited before that, so all of it happens on the thread that called
 * Play. The using declarations undo it backwards: the server ends before the folder is let go, so
 * a second program can't take the data while it is still in use.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Larn.Game;
using Larn.Game.Core;
using Larn.Game.Net;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Files;
using Larn.Platform.Hosting;
using Larn.Protocol;
using Larn.Server.Transport;

namespace Larn.App;

/// <summary>One run of the game, from the data folder's claim to the closed window.</summary>
internal static class Run
{
    /// <returns>The program's exit code: not 0 when an error was logged.</returns>
    /// <exception cref="CannotStartException">Something is in the way.</exception>
    public static async Task<int> Play(CommandLine line)
    {
        // An offscreen run doesn't give way to a running game; it fails at once if the folder is
        // taken.
        using var folder = ClaimedFolder.Claim(line.DataFolder ?? DataFolder.Default ?? throw Homeless(), givesWay: !line.Offscreen);
        if (folder == null)
        {
            Console.WriteLine("Larn was running already, and has come to the front.");
            return 0;
        }
        // Only after the claim, as the log file lies in the folder.
        KeepLog(folder);
        await using var server = line.Host == null
            ? new LocalServer(Path.Combine(folder.Path, "server"), line.Fault, isGenerous: line.Gifts.Count > 0, line.Event) : null;
        // Nobody wants to sit through a minute to see what follows.
        if (line.Fault.Kind == Fault.TimeOut) ServerList.Timeout = TimeSpan.FromSeconds(2);
        // Exists exactly when there is no window, which is what the clock! below relies on.
        var clock = line.Offscreen ? new HandClock() : null;
        using var window = line.Offscreen ? null : Open();
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var stage = new Stage(Fonts.Load(Path.Combine(ContentFolder.App, "fonts")), clock, isSilent: line.Offscreen);
        stage.Failed += static error => Log.Error(error.ToString());
        // The host goes in as a task that may still be running; the game begins without waiting
        // for it.
        Begin(stage, new()
        {
            DataFolder = folder.Path,
            Host = server?.Address ?? Task.FromResult(line.Host!),
            Scene = line.Scene,
            Live = line.Live,
            Auto = line.Auto,
            Gifts = line.Gifts,
        });
        if (window != null) folder.ShowWhenAsked(stage);
        // Taken before the loop, so it counts from the start of the process to the first chance to
        // draw.
        var started = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
        var stats = window?.Run(stage, line.Until ?? double.PositiveInfinity) ?? PlayOffscreen(stage, clock!, line);
        if (line.Stats)
            foreach (var figure in (string[])[.. stats.Lines(), $"start_ms {started:0}"]) Console.WriteLine(figure);
        // Errors that were logged but didn't end the game still show here, such as a local server
        // that failed to start.
        return Log.Errors == 0 ? 0 : 1;

        void End(PosixSignalContext signal)
        {
            // With a window, the signal's usual effect is cancelled and the loop is asked to end,
            // so that Play still disposes of everything. Offscreen, the signal ends the process.
            signal.Cancel = window != null;
            window?.Close();
        }
    }

    private static void KeepLog(ClaimedFolder folder)
    {
        // The earlier writer is kept in print before Log.Write is replaced; calling Log.Write
        // inside the new one would never come to an end.
        var (file, print) = (new LogFile(Path.Combine(folder.Path, "log.txt")), Log.Write);
        Log.Write = line =>
        {
            print(line);
            file.Add(line);
        };
    }

    private static CannotStartException Homeless() => new("There is no home folder to keep the game's data in. Name one: --data FOLDER");

    private static Window Open()
    {
        // Turned into the exception that Program reports as a plain message, without calling it a
        // breakdown.
        try { return new Window("Larn", ClientVersion.Text, Path.Combine(ContentFolder.App, "Images", "app_icon.png")); }
        catch (InvalidOperationException error) { throw new CannotStartException(error.Message); }
    }

    private static void Begin(Stage stage, GameOptions options)
    {
        try { GameStart.Begin(stage, options); }
        catch (ArgumentException error) { throw new CannotStartException(error.Message); }
    }

    private static RunStats PlayOffscreen(Stage stage, HandClock clock, CommandLine line)
    {
        var run = new Offscreen(clock) { Input = line.Input == null ? null : InputScript.Read(line.Input), Shots = line.Shots };
        return run.Run(stage, line.Until ?? 0);
    }
}
