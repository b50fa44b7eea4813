using System.Runtime.InteropServices;
using Larn.App;
using Larn.Platform;
using Larn.Platform.Hosting;

CommandLine? line = null;
AppDomain.CurrentDomain.UnhandledException += (_, crash) => Fail((Exception)crash.ExceptionObject);
try
{
    line = CommandLine.Parse(args);
    if (!line.IsPlayed) FindTerminal();
    // Waited for here, as some systems show windows and messages on the first thread alone.
    if (!line.WantsHelp) return Run.Play(line).GetAwaiter().GetResult();
    Console.WriteLine(CommandLine.Help);
    return 0;
}
catch (Exception error) when (error is FormatException or CannotStartException)
{
    FindTerminal();
    Console.Error.WriteLine(error.Message);
    Tell(error.Message);
    return 2;
}
catch (Exception error)
{
    Fail(error);
    return 3;
}

void Fail(Exception error)
{
    Log.Error($"The game broke down: {error}");
    Tell($"Larn can't go on: {error.GetBaseException().Message}\nThe file log.txt in its data folder tells more.");
}

// A windowed program there has no terminal of its own; whoever starts it from one still reads what it says. While it is played it keeps
// away from that, as it would end with it.
static void FindTerminal()
{
    if (OperatingSystem.IsWindows()) _ = AttachConsole(Parent);
}

// Whoever starts the game by its picture reads no terminal.
void Tell(string message)
{
    if (OperatingSystem.IsWindows() || line is { IsPlayed: true } && Console.IsErrorRedirected) Window.Tell("Larn", message);
}

[DllImport("kernel32.dll")]
static extern int AttachConsole(int process);

internal static partial class Program
{
    private const int Parent = -1;
}
