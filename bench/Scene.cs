/*
 * Opens a named scene or a live against a server of its own and reports two stretches of the same
 * run. The first covers the opening, the input script if there is one, and ten seconds of
 * settling; the second goes on from there without input for twenty. Both use one stage and one
 * clock, so the order of the two runs matters.
 */
using Larn.Game;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Hosting;
using Larn.Protocol;
using Larn.Server;

namespace Larn.Bench;

/// <summary>What a scene costs once it has settled, and its worst frame on the way there. A script of input leads on into its screens.</summary>
internal static class Scene
{
    private const double Settling = 10, Measuring = 20;

    public static void Run(string[] args)
    {
        if (args is not [var name, .. var rest])
        {
            Console.Error.WriteLine("scene NAME [INPUT], as for the game's --scene and --input; ID:DIFFICULTY names a live that plays itself.");
            return;
        }
        var folder = Directory.CreateTempSubdirectory("larn-bench").FullName;
        var server = Task.Run(() => GameServer.Start(new ServerOptions { DataFolder = Path.Combine(folder, "server") })).Result;
        var clock = new HandClock();
        using (var stage = new Stage(Fonts.Load(Path.Combine(ContentFolder.App, "fonts")), clock))
        {
            stage.Failed += static error => Log.Error(error.ToString());
            // A colon tells a live from a scene, as in 12:Easy. Just one of scene and live is set,
            // and a live also plays itself.
            var isLive = name.Contains(':', StringComparison.Ordinal);
            var (scene, live) = isLive ? (null, name) : (name, (string?)null);
            GameStart.Begin(stage, new() { DataFolder = folder, Host = Task.FromResult(server.Address), Scene = scene, Live = live, Auto = isLive });
            var input = rest is [var file] ? InputScript.Read(file) : null;
            // The script's own length comes on top, so settling begins after its last input.
            var opening = new Offscreen(clock) { Input = input }.Run(stage, (input?.Seconds ?? 0) + Settling);
            Print("opening", opening);
            Print("settled", new Offscreen(clock).Run(stage, Measuring));
        }
        Task.Run(async () => await server.DisposeAsync()).Wait();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The argument is a share of the sorted frames: 0.5 gives the middle one and 1 the worst.
    /// </summary>
    private static void Print(string when, RunStats stats)
    {
        Console.WriteLine($"{when}_update_ms {stats.Update(0.5):0.000} worst {stats.Update(1):0.000}");
        Console.WriteLine($"{when}_draw_ms {stats.Draw(0.5):0.000} worst {stats.Draw(1):0.000}");
        Console.WriteLine($"{when}_alloc_bytes {stats.Allocated(0.5):0} worst {stats.Allocated(1):0}");
    }
}
