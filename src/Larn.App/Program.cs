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
using var stage = new Stage(Fonts.Load(Path.Combine(ContentFolder.App, "fonts")), clock);
stage.Failed += static error => Log.Error(error.ToString());
var options = new GameOptions { DataFolder = line.DataFolder, Host = line.Host, Scene = line.Scene, Live = line.Live, Auto = line.Auto };
var stats = clock == null ? PlayInWindow() : PlayOffscreen(clock);
if (line.Stats)
    foreach (var figure in stats) Console.WriteLine(figure);
return Log.Errors == 0 ? 0 : 1;

IEnumerable<string> PlayInWindow()
{
    using var window = new Window("Larn");
    LarnGame.Start(stage, options);
    var started = SinceStart();
    return [.. window.Run(stage, line.Until ?? double.PositiveInfinity).Lines(), started];
}

IEnumerable<string> PlayOffscreen(HandClock time)
{
    LarnGame.Start(stage, options);
    var started = SinceStart();
    var run = new Offscreen(time) { Input = line.Input == null ? null : InputScript.Read(line.Input), Shots = line.Shots };
    return [.. run.Run(stage, line.Until ?? 0).Lines(), started];
}

static string SinceStart() => $"start_ms {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0}";
