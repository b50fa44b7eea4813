using SkiaSharp;

namespace Larn.Platform.Movies;

/// <summary>
/// Decodes the pictures of a movie on a worker, a few ahead of the one that is shown, and leaves out those that come too
/// late. Frames count on when the movie repeats.
/// </summary>
internal sealed class PictureReel : IDisposable
{
    private const int Ahead = 6;

    private readonly MovieFile movie;
    private readonly Func<IDisposable>? busy;
    private readonly Queue<(long Frame, SKImage Image)> ready = new();
    private readonly SemaphoreSlim room = new(Ahead);
    private readonly CancellationTokenSource end = new();
    private readonly Task worker;
    private long wanted;

    /// <summary>The picture of the first frame is there already.</summary>
    public PictureReel(MovieFile movie, int firstFrame, Func<IDisposable>? busy)
    {
        (this.movie, this.busy) = (movie, busy);
        worker = movie.IsStill ? Task.CompletedTask : Task.Run(() => DecodeAsync(firstFrame, end.Token));
    }

    public bool IsDamaged => worker.IsFaulted;

    /// <summary>The newest picture due at this frame, which then belongs to the caller; null when the one before stays.</summary>
    public SKImage? Take(long frame)
    {
        Volatile.Write(ref wanted, frame);
        SKImage? newest = null;
        lock (ready)
        {
            while (ready.TryPeek(out var next) && next.Frame <= frame)
            {
                newest?.Dispose();
                newest = ready.Dequeue().Image;
                room.Release();
            }
        }
        return newest;
    }

    public void Dispose()
    {
        end.Cancel();
        lock (ready)
        {
            while (ready.TryDequeue(out var left)) left.Image.Dispose();
        }
    }

    private async Task DecodeAsync(long frame, CancellationToken cancel)
    {
        var picture = movie.PictureOf(frame);
        while (true)
        {
            await room.WaitAsync(cancel);
            using var work = busy?.Invoke();
            frame = Math.Max(frame + 1, Volatile.Read(ref wanted));
            while (movie.PictureOf(frame) == picture) frame++;
            picture = movie.PictureOf(frame);
            var image = movie.Decode(picture);
            lock (ready)
            {
                if (!cancel.IsCancellationRequested) ready.Enqueue((frame, image));
                else image.Dispose();
            }
        }
    }
}
