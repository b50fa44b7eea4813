using Larn.Platform.Animation;
using R3;

namespace Larn.Platform.Routines;

/// <summary>What a routine waits for; a plain null is the next frame.</summary>
public abstract class Wait
{
    public static readonly Wait? Frame;

    /// <summary>After the frame has been drawn.</summary>
    public static readonly Wait EndOfFrame = new AfterDrawing();

    /// <summary>Asked once a frame, from the next frame on.</summary>
    public abstract bool IsOver { get; }

    public static Wait Frames(int count)
    {
        var until = Stage.Current.Frame + count;
        return Until(() => Stage.Current.Frame >= until);
    }

    /// <summary>Steps of the fixed clock, fifty a second.</summary>
    public static Wait FixedSteps(int count)
    {
        var until = Stage.Current.FixedSteps + count;
        return Until(() => Stage.Current.FixedSteps >= until);
    }

    public static Wait Seconds(double seconds)
    {
        var until = Stage.Current.Time.Now + seconds;
        return Until(() => Stage.Current.Time.Now >= until);
    }

    public static Wait Until(Func<bool> condition) => new Condition(condition);

    public static Wait For(Routine routine) => Until(() => routine.IsOver);

    /// <summary>Finished, killed or gone with its node.</summary>
    public static Wait For(Tween tween) => Until(() => tween.IsOver);

    /// <summary>Runs other steps in place, as part of the same routine.</summary>
    public static Wait For(IEnumerable<Wait?> steps) => new Inner(steps.GetEnumerator());

    /// <summary>The stream's end, successful or not.</summary>
    public static Wait For<T>(Observable<T> stream) => new EndOf<T>(stream);

    public static Wait For(Task task) => Until(() => task.IsCompleted);

    private sealed class Condition(Func<bool> condition) : Wait
    {
        public override bool IsOver => condition();
    }

    private sealed class AfterDrawing : Wait
    {
        public override bool IsOver => false;
    }

    internal sealed class Inner(IEnumerator<Wait?> steps) : Wait
    {
        public IEnumerator<Wait?> Steps => steps;
        public override bool IsOver => true;
    }

    private sealed class EndOf<T> : Wait
    {
        private bool ended;

        public EndOf(Observable<T> stream) => stream.Subscribe(this, static (_, _) => { }, static (_, wait) => wait.ended = true);

        public override bool IsOver => ended;
    }
}
