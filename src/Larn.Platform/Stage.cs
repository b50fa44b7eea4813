using System.Collections.Concurrent;
using System.Numerics;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Routines;
using Larn.Platform.Sound;
using Larn.Platform.Streams;

namespace Larn.Platform;

/// <summary>
/// The world of 1280 x 720 units and its frame. A host (the window, the offscreen run, a test) steps it 60 times a second
/// of its own time. A program has one; tests have one each, side by side.
/// </summary>
public sealed class Stage : IDisposable
{
    public const float Width = 1280, Height = 720;
    public const int FramesPerSecond = 60, FixedPerSecond = 50;
    public const float FrameSeconds = 1f / FramesPerSecond;

    /// <summary>Goes along into workers and whatever is awaited.</summary>
    private static readonly AsyncLocal<Stage?> Running = new();

    private readonly ConcurrentQueue<Action> posted = new();
    private readonly List<Node> frame = [];
    private readonly List<Node> doomed = [];
    private readonly SynchronizationContext? formerContext = SynchronizationContext.Current;
    private int busy;

    static Stage()
    {
        StreamDefaults.Install();
    }

    /// <param name="isSilent">For tests and runs without a window: sounds take their time, unheard.</param>
    public Stage(Fonts fonts, TimeProvider? time = null, bool isSilent = true) : this(fonts, time, clock => new SoundSystem(clock, isSilent)) { }

    internal Stage(Fonts fonts, TimeProvider? time, Func<Func<double>, SoundSystem> openSounds)
    {
        Running.Value = this;
        Fonts = fonts;
        Frames = new LoopFrames(this);
        Time = new LoopTime(time ?? TimeProvider.System);
        Sounds = openSounds(() => Time.Exact);
        Root = new Node { Size = new(Width, Height), Name = "Root" };
        Root.Enter();
        SynchronizationContext.SetSynchronizationContext(new LoopContext(this));
    }

    /// <summary>The stage that the caller belongs to.</summary>
    public static Stage Current => Running.Value ?? throw new InvalidOperationException("There is no stage yet.");
    internal static Stage? CurrentOrNull => Running.Value;

    public Node Root { get; }
    public Fonts Fonts { get; }
    public LoopTime Time { get; }
    public Touches Touches { get; } = new();
    public Keys Keys { get; } = new();
    public TextInput TextInput { get; } = new();
    public Tweens Tweens { get; } = new();
    public RoutineRunner Routines { get; } = new();
    public Paintings Paintings { get; } = new();
    public Browser Browser { get; } = new();
    public Attention Attention { get; } = new();
    public SoundSystem Sounds { get; }
    internal LoopFrames Frames { get; }

    /// <summary>The running game: reached from nodes as the stage is, and disposed of with it, after the last node.</summary>
    public IDisposable? Game { get; set; }

    /// <summary>Frames since the start.</summary>
    public long Frame { get; private set; }
    public long FixedSteps { get; private set; }

    /// <summary>Runs before anything else of a frame: the place to read the song's clock.</summary>
    public event Action? FrameBegan;

    /// <summary>The application is in the background, where nobody sees it.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>The application went to the background (true) or came back (false).</summary>
    public event Action<bool>? Paused;

    /// <summary>The player asked for the way back: Esc, or the mouse's back button.</summary>
    public event Action? BackPressed;

    /// <summary>Closes what lies open in front of everything, as a list of choices. While it is set, the way back leads there alone.</summary>
    public Action? CloseFirst { get; set; }

    /// <summary>Errors that no caller could catch, each reported once; the game goes on.</summary>
    public event Action<Exception>? Failed;

    /// <summary>The game's own answer to an error that nobody caught. What it returns false for has failed.</summary>
    public Func<Exception, bool>? Excuse { get; set; }

    /// <summary>Nothing can go on before work in the outer world is done; the offscreen run holds its own, faster time until then.</summary>
    public bool IsWaiting => Volatile.Read(ref busy) > 0 && posted.IsEmpty;

    /// <summary>One sixtieth of a second.</summary>
    public void Step()
    {
        Running.Value = this;
        Frame++;
        Time.Advance();
        Sounds.Update();
        Guard(FrameBegan);
        while (posted.TryDequeue(out var action)) Guard(action);
        Touches.Dispatch(Root);
        Keys.Dispatch();

        frame.Clear();
        Root.Collect(frame);
        Each(static node => node.Step());
        Each(static node => node.StepUpdate());
        for (; FixedSteps < Frame * FixedPerSecond / FramesPerSecond; FixedSteps++) Each(static node => node.StepFixed());
        Frames.Run();
        Time.FireTimers();
        Routines.Step();
        Tweens.Step(FrameSeconds);

        // What appeared meanwhile is posed and placed before it is first drawn.
        frame.Clear();
        Root.Collect(frame);
        Each(static node => node.Step());
        Each(static node => node.StepAnimation(FrameSeconds));
        Each(static node => node.StepLate());
    }

    /// <summary>Draws the frame and then lets go of what was destroyed in it.</summary>
    public void Draw(Painter painter)
    {
        Paintings.SetScale(painter.PixelScale);
        Root.Render(painter, Matrix3x2.Identity, 1);
        Routines.EndFrame();
        Sweep();
    }

    /// <summary>Ends the frame without a picture.</summary>
    public void SkipDraw()
    {
        Routines.EndFrame();
        Sweep();
    }

    private void Sweep()
    {
        for (var i = 0; i < doomed.Count; i++)
        {
            try { doomed[i].DestroyNow(); }
            catch (Exception error) { Report(error); }
        }
        doomed.Clear();
        Paintings.Sweep(Root, Frame);
    }

    private void Each(Action<Node> step)
    {
        for (var i = 0; i < frame.Count; i++)
        {
            try { step(frame[i]); }
            catch (Exception error) { Report(error); }
        }
    }

    internal void Guard(Action? action)
    {
        try { action?.Invoke(); }
        catch (Exception error) { Report(error); }
    }

    public void Report(Exception error)
    {
        if (error is OperationCanceledException || Excuse?.Invoke(error) == true) return;
        if (Failed == null) throw new InvalidOperationException("Unhandled error in the frame.", error);
        Failed(error);
    }

    internal bool IsRoot(Node node) => node == Root;
    internal void DestroyLater(Node node) => doomed.Add(node);

    /// <summary>From any thread: runs the action at the start of the next frame.</summary>
    public void Post(Action action) => posted.Enqueue(action);

    /// <summary>Loads or decodes on a worker; awaited on the stage's thread it goes on there.</summary>
    public async Task<T> InBackground<T>(Func<T> work)
    {
        using (Busy()) return await Task.Run(work);
    }

    public async Task InBackground(Action work)
    {
        using (Busy()) await Task.Run(work);
    }

    /// <summary>The same for work that waits itself, such as a download.</summary>
    public async Task<T> InBackground<T>(Func<Task<T>> work)
    {
        using (Busy()) return await Task.Run(work);
    }

    /// <summary>Tells the offscreen run to let the outer world catch up until the result is disposed of.</summary>
    public IDisposable Busy()
    {
        Interlocked.Increment(ref busy);
        return new Release(this);
    }

    public void SetPaused(bool paused)
    {
        if (IsPaused == paused) return;
        IsPaused = paused;
        Paused?.Invoke(paused);
    }

    public void GoBack() => Guard(CloseFirst ?? BackPressed);

    public void Dispose()
    {
        Root.DestroyNow();
        Game?.Dispose();
        Sounds.Dispose();
        Paintings.Dispose();
        SynchronizationContext.SetSynchronizationContext(formerContext);
        if (Running.Value == this) Running.Value = null;
    }

    private sealed class Release(Stage stage) : IDisposable
    {
        private int done;

        public void Dispose()
        {
            if (Interlocked.Exchange(ref done, 1) == 0) Interlocked.Decrement(ref stage.busy);
        }
    }

    /// <summary>Lets an awaited result go on in a frame.</summary>
    private sealed class LoopContext(Stage stage) : SynchronizationContext
    {
        /// <summary>What waits for a stage that is gone stays undone: its game is gone too.</summary>
        public override void Post(SendOrPostCallback callback, object? state) => stage.Post(() => callback(state));

        public override SynchronizationContext CreateCopy() => this;
    }
}
