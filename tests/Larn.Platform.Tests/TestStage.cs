using System.Numerics;
using Larn.Platform.Drawing;
using Larn.Platform.Hosting;
using Larn.Platform.Input;
using Larn.Platform.Sound;

namespace Larn.Platform.Tests;

/// <summary>A stage whose time the test moves by hand; an error in a frame fails the test.</summary>
public class TestStage : IDisposable
{
    private static readonly Fonts Fonts = Fonts.Load(FindFonts());

    private readonly HandClock clock = new();

    private readonly SynchronizationContext? loop;

    public TestStage() : this(static time => new SoundSystem(time, silent: true)) { }

    internal TestStage(Func<Func<double>, SoundSystem> openSounds)
    {
        Stage = new Stage(Fonts, clock, openSounds);
        loop = SynchronizationContext.Current;
    }

    public Stage Stage { get; }
    public Node Root => Stage.Root;

    public T Add<T>(T node) where T : Node => Root.Add(node);

    public void Frames(int count)
    {
        // The test framework puts a context of its own around each test, and would wait for all that the stage still has to do.
        SynchronizationContext.SetSynchronizationContext(loop);
        for (var i = 0; i < count; i++)
        {
            clock.Advance(1.0 / Stage.FramesPerSecond);
            Stage.Step();
            Stage.SkipDraw();
        }
    }

    public void Seconds(double seconds) => Frames((int)Math.Round(seconds * Stage.FramesPerSecond));

    /// <summary>Lets much time pass in one frame.</summary>
    public void Skip(TimeSpan time)
    {
        clock.Advance(time.TotalSeconds);
        Frames(1);
    }

    public void Press(Vector2 place, int finger = 0) => Stage.Touches.Press(finger, place, Stage.Time.Exact);
    public void Move(Vector2 place, int finger = 0) => Stage.Touches.Move(finger, place, Stage.Time.Exact);
    public void Release(Vector2 place, int finger = 0) => Stage.Touches.Release(finger, place, Stage.Time.Exact);

    /// <summary>One key after the other, by their names.</summary>
    public void Type(string keys)
    {
        foreach (var key in keys.Split(' '))
        {
            foreach (var isDown in (bool[])[true, false])
            {
                Stage.Keys.Push(key, isDown, Stage.Time.Exact);
                Frames(2);
            }
        }
    }

    /// <summary>Nothing lies between it and a finger.</summary>
    public static bool IsWithinReach(Node node)
    {
        for (var hit = Touches.Find(MiddleOf(node)); hit != null; hit = hit.Parent)
            if (hit == node) return node.IsInteractive;
        return false;
    }

    private static Vector2 MiddleOf(Node node) => node.ToWorld((Anchors.Centre - node.Pivot) * node.Size);

    public void Tap(Node node)
    {
        var place = MiddleOf(node);
        Press(place);
        Frames(1);
        Release(place);
        Frames(1);
    }

    public virtual void Dispose()
    {
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }

    private static string FindFonts()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Path.Combine(folder.FullName, "content", "fonts") is var fonts && File.Exists(Path.Combine(fonts, "Mplus1-Bold.otf"))) return fonts;
        throw new DirectoryNotFoundException("No fonts above the tests.");
    }
}
