using System.Diagnostics;
using Larn.Platform;
using Larn.Platform.Drawing;
using SkiaSharp;

namespace Larn.Game.Tests;

/// <summary>Frames without a picture, so that code of the game's thread runs as it does in the game.</summary>
public sealed class GameLoop : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly Stage stage = new(new Fonts(SKTypeface.Default, SKTypeface.Default));

    /// <summary>Steps until the work is done.</summary>
    public T Run<T>(Task<T> work)
    {
        Until(() => work.IsCompleted);
        return work.GetAwaiter().GetResult();
    }

    public void Until(Func<bool> isSo)
    {
        var begun = Stopwatch.GetTimestamp();
        while (!isSo())
        {
            if (Stopwatch.GetElapsedTime(begun) > Patience) throw new TimeoutException("It never came to this.");
            stage.Step();
            stage.SkipDraw();
            Thread.Yield();
        }
    }

    public void Dispose() => stage.Dispose();
}
