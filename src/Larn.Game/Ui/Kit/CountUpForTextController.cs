using Larn.Platform;
using Larn.Platform.Routines;

namespace Larn.Game.Ui.Kit;

/// <summary>The rolling numbers of the results: one count at a time, shown by every action that was added.</summary>
public sealed class CountUpForTextController(Node host)
{
    private readonly List<Action<int>> actions = [];
    private Action? finished;
    private int now, last;

    /// <summary>The running count, to wait for.</summary>
    public Routine? CountUpRoutine { get; private set; }

    public void AddUpdateAction(Action<int> show) => actions.Add(show);
    public void ClearUpdateAction() => actions.Clear();

    /// <summary>Where the next count begins; shown at once.</summary>
    public void SetInitCount(int value)
    {
        now = value;
        CountUpAction(value);
    }

    public void SetLastCount(int value) => last = value;

    public void CountUpAction(int value)
    {
        foreach (var show in actions) show(value);
    }

    /// <summary>Counts to the number set by <see cref="SetLastCount"/>; a count that is on its way there goes on.</summary>
    public void CountUpStart(int frames, Action? soundEnd = null, Action? finish = null)
    {
        if (CountUpRoutine != null && now == last) finished += finish;
        else CountUpStart(frames, now, last, soundEnd, finish);
    }

    public void CountUpStart(int frames, int from, int to, Action? soundEnd = null, Action? finish = null)
    {
        End();
        (now, last, finished) = (to, to, finish);
        var routine = host.Run(CountUpForText.CountUpRoutine(frames, from, to, CountUpAction, soundEnd, End));
        CountUpRoutine = routine.IsOver ? null : routine;
    }

    /// <summary>Shows the last number at once.</summary>
    public void StopCountUp()
    {
        End();
        CountUpAction(last);
    }

    private void End()
    {
        CountUpRoutine?.Stop();
        CountUpRoutine = null;
        var finish = finished;
        finished = null;
        finish?.Invoke();
    }
}
