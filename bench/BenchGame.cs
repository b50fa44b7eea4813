using Larn.Game;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Hosting;
using Larn.Protocol;

namespace Larn.Bench;

/// <summary>The game on a stage whose time runs as fast as the machine can, with a data folder of its own.</summary>
internal sealed class BenchGame : IDisposable
{
    private readonly string? ownFolder;

    public BenchGame(string? folder = null)
    {
        folder ??= ownFolder = Directory.CreateTempSubdirectory("larn-bench").FullName;
        Stage = new(Fonts.Load(Path.Combine(ContentFolder.App, "fonts")), Clock);
        _ = new LarnGame(Stage, folder, Task.FromResult(new Uri("http://127.0.0.1:1")));
    }

    public HandClock Clock { get; } = new();
    public Stage Stage { get; }

    public void Dispose()
    {
        Stage.Dispose();
        if (ownFolder != null) Directory.Delete(ownFolder, recursive: true);
    }
}
