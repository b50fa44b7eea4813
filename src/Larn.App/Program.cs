using System.Runtime.InteropServices;
using Larn.App;
using Larn.Platform.Hosting;

// A windowed program there has no terminal of its own; whoever starts it from one still reads what it says.
if (OperatingSystem.IsWindows()) _ = AttachConsole(Parent);
try
{
    var line = CommandLine.Parse(args);
    if (!line.WantsHelp) return await Run.Play(line);
    Console.WriteLine(CommandLine.Help);
    return 0;
}
catch (Exception error) when (error is FormatException or CannotStartException)
{
    Console.Error.WriteLine(error.Message);
    if (OperatingSystem.IsWindows()) Window.Tell("Larn", error.Message);
    return 2;
}

[DllImport("kernel32.dll")]
static extern int AttachConsole(int process);

internal static partial class Program
{
    private const int Parent = -1;
}
