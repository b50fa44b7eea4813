using System.Diagnostics;
using Larn.Platform.Sound;
using Larn.Platform.Tests;

namespace Larn.Game.Tests;

/// <summary>A whole game of the test's own, with a player of whom nothing is kept yet and a server that isn't there.</summary>
public class TestGame : TestStage
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly string folder = Directory.CreateTempSubdirectory("larn").FullName;

    public TestGame() => Begin();

    internal TestGame(Func<Func<double>, SoundSystem> openSounds) : base(openSounds) => Begin();

    /// <summary>Starts the game again on the files that this one leaves.</summary>
    public void Begin()
    {
        Root.DestroyChildren();
        Stage.SkipDraw();
        _ = new LarnGame(Stage, folder, Task.FromResult(new Uri("http://127.0.0.1:1")));
    }

    /// <summary>The path of a saved file.</summary>
    public static string FileOf(string name) => Folders.Saves + name;

    /// <summary>Steps until the work is done.</summary>
    public T Run<T>(Task<T> work)
    {
        Until(() => work.IsCompleted);
        return work.GetAwaiter().GetResult();
    }

    public void Run(Task work)
    {
        Until(() => work.IsCompleted);
        work.GetAwaiter().GetResult();
    }

    public void Until(Func<bool> isSo)
    {
        var begun = Stopwatch.GetTimestamp();
        while (!isSo())
        {
            if (Stopwatch.GetElapsedTime(begun) > Patience) throw new TimeoutException("It never came to this.");
            if (Stage.IsWaiting) Thread.Yield();
            else Frames(1);
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
