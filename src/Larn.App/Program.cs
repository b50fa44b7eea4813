using System.Diagnostics;
using Larn.App;
using Larn.Game;
using Larn.Game.Core;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Hosting;
using Larn.Protocol;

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
var clock = line.Offscreen ? new HandClock() : null;
using var window = line.Offscreen ? null : new Window("Larn");
using var stage = new Stage(Fonts.Load(Path.Combine(ContentFolder.App, "fonts")), clock, isSilent: line.Offscreen);
stage.Failed += static error => Log.Error(error.ToString());
LarnGame.Start(stage, new GameOptions { DataFolder = line.DataFolder, Host = line.Host, Scene = line.Scene, Live = line.Live, Auto = line.Auto });
var started = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
var stats = window?.Run(stage, line.Until ?? double.PositiveInfinity) ?? PlayOffscreen(clock!);
if (line.Stats)
    foreach (var figure in (string[])[.. stats.Lines(), $"start_ms {started:0}"]) Console.WriteLine(figure);
return Log.Errors == 0 ? 0 : 1;

RunStats PlayOffscreen(HandClock time)
{
    var run = new Offscreen(time) { Input = line.Input == null ? null : InputScript.Read(line.Input), Shots = line.Shots };
    return run.Run(stage, line.Until ?? 0);
}
