using R3;

namespace Larn.Platform;

/// <summary>Ties R3's frame and time operators to the stage. Its defaults are global, hence the one stage at a time.</summary>
internal sealed class LoopFrames : FrameProvider
{
    private static readonly LoopFrames Instance = new();

    private readonly List<IFrameRunnerWorkItem?> items = [];
    private Stage? stage;

    public static void Install(Stage stage)
    {
        Instance.stage = stage;
        lock (Instance.items) Instance.items.Clear();
        ObservableSystem.DefaultFrameProvider = Instance;
        ObservableSystem.DefaultTimeProvider = stage.Time;
        ObservableSystem.RegisterUnhandledExceptionHandler(static error => Instance.stage?.Report(error));
    }

    public static void Uninstall(Stage stage)
    {
        if (Instance.stage == stage) Instance.stage = null;
    }

    public override long GetFrameCount() => stage?.Frame ?? 0;

    public override void Register(IFrameRunnerWorkItem callback)
    {
        lock (items) items.Add(callback);
    }

    public static void Run(long frame) => Instance.RunItems(frame);

    private void RunItems(long frame)
    {
        int count;
        lock (items) count = items.Count;
        for (var i = 0; i < count; i++)
        {
            IFrameRunnerWorkItem? item;
            lock (items) item = items[i];
            var goesOn = false;
            try { goesOn = item?.MoveNext(frame) ?? false; }
            catch (Exception error) { stage?.Report(error); }
            if (goesOn) continue;
            lock (items) items[i] = null;
        }
        lock (items) items.RemoveAll(static item => item == null);
    }
}
