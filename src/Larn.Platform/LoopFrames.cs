/*
 * Runs R3's per-frame work items, each once per call of Run, and keeps an item until its MoveNext
 * returns false or throws.
 */
using R3;

namespace Larn.Platform;

/// <summary>What streams want done in each frame of one stage.</summary>
internal sealed class LoopFrames(Stage stage) : FrameProvider
{
    private readonly List<IFrameRunnerWorkItem?> items = [];

    public override long GetFrameCount() => stage.Frame;

    public override void Register(IFrameRunnerWorkItem callback)
    {
        lock (items) items.Add(callback);
    }

    public void Run()
    {
        // Items registered during the run lie beyond this count and wait for the next run.
        int count;
        lock (items) count = items.Count;
        for (var i = 0; i < count; i++)
        {
            IFrameRunnerWorkItem? item;
            lock (items) item = items[i];
            var goesOn = false;
            try { goesOn = item?.MoveNext(stage.Frame) ?? false; }
            catch (Exception error) { stage.Report(error); }
            if (goesOn) continue;
            // Blanked, not removed, so that the indexes still to come stay valid.
            lock (items) items[i] = null;
        }
        lock (items) items.RemoveAll(static item => item == null);
    }
}
