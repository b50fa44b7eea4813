using System.Diagnostics;
using System.Runtime.InteropServices;
using Larn.App;
using Larn.Game;
using Larn.Game.Core;
using Larn.Game.Net;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Hosting;
using Larn.Protocol;
using Larn.Server.Transport;

CommandLine line;
try { line = CommandLine.Parse(args); }
catch (FormatException error)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}
if (line.WantsHelp)
{
    Console.WriteLine(CommandLine.Help);
    return 0;
}

Directory.CreateDirectory(line.DataFolder);
await using var server = line.Host == null ? new LocalServer(Path.Combine(line.DataFolder, "server"), line.Fault) : null;
// Nobody wants to sit through a minute to see what follows.
if (line.Fault.Kind == Fault.TimeOut) ServerList.Timeout = TimeSpan.FromSeconds(2);
var clock = line.Offscreen ? new HandClock() : null;
using var window = line.Offscreen ? null : new Window("Larn");
using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
using var stage = new Stage(Fonts.Load(Path.Combine(ContentFolder.App, "fonts")), clock, isSilent: line.Offscreen);
stage.Failed += static error => Log.Error(error.ToString());
try { GameStart.Begin(stage, new GameOptions { DataFolder = line.DataFolder, Host = server?.Address ?? Task.FromResult(line.Host!), Scene = line.Scene, Live = line.Live, Auto = line.Auto }); }
catch (ArgumentException error)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}
var started = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
var stats = window?.Run(stage, line.Until ?? double.PositiveInfinity) ?? PlayOffscreen(clock!);
if (line.Stats)
    foreach (var figure in (string[])[.. stats.Lines(), $"start_ms {started:0}"]) Console.WriteLine(figure);
return Log.Errors == 0 ? 0 : 1;

void End(PosixSignalContext signal)
{
    signal.Cancel = window != null;
    window?.Close();
}

RunStats PlayOffscreen(HandClock time)
{
    var run = new Offscreen(time) { Input = line.Input == null ? null : InputScript.Read(line.Input), Shots = line.Shots };
    return run.Run(stage, line.Until ?? 0);
}
