using Larn.Platform;
using Larn.Platform.Routines;

namespace Larn.Game.Ui;

/// <summary>
/// A screen, dialog or panel that comes and goes. Where its animator has the states "Show" and "Hide" it moves; otherwise
/// both are over within the call.
/// </summary>
public class View : Node
{
    public enum EState { None, Showing, Showed, Hiding, Hided }

    private TaskCompletionSource? moving;
    private Routine? motion;

    public View()
    {
        Fill();
        FadesAsOne = true;
    }

    /// <summary>The view is made for one visit: when the player goes back from it, it is taken away.</summary>
    public bool EndsWhenLeft { get; init; }

    public EState State { get; private set; }
    public bool IsTransitioning => State is EState.Showing or EState.Hiding;

    public event Action? StateChanged;

    /// <summary>At the end of every hide, whoever asked for it.</summary>
    public event Action? Hidden;

    /// <summary>Ends when the view has shown, or is hidden instead.</summary>
    public Task Show() => Move(EState.Showing, EState.Showed, ShowLogic);

    /// <summary>Ends when the view has hidden, or is shown instead.</summary>
    public Task Hide() => Move(EState.Hiding, EState.Hided, HideLogic);

    public void HideAtOnce()
    {
        if (State != EState.Hided) FinishHiding();
    }

    protected virtual void ShowLogic() => Play("Show", FinishShowing);

    /// <summary>An override may call the base later, as after a question to the player.</summary>
    protected virtual void HideLogic() => Play("Hide", FinishHiding);

    private Task Move(EState way, EState end, Action begin)
    {
        if (State == end) return Task.CompletedTask;
        if (State == way) return moving!.Task;
        var (overtaken, mine) = (moving, new TaskCompletionSource());
        moving = mine;
        Active = true;
        Enter(way);
        overtaken?.TrySetResult();
        if (moving == mine) begin();
        return mine.Task;
    }

    private void Play(string name, Action finish)
    {
        motion?.Stop();
        if (!ActiveInTree || !HasAnimator || !Animator.Has(name))
        {
            finish();
            return;
        }
        Animator.Play(name);
        motion = Run(Steps());

        IEnumerable<Wait?> Steps()
        {
            yield return new WaitForAnimation(this, isWaitForNextAnimation: true);
            finish();
        }
    }

    private void FinishShowing()
    {
        var done = End(EState.Showed);
        done?.SetResult();
    }

    private void FinishHiding()
    {
        Active = false;
        var done = End(EState.Hided);
        Hidden?.Invoke();
        done?.SetResult();
    }

    private TaskCompletionSource? End(EState state)
    {
        motion?.Stop();
        // Taken first: a listener may show or hide the view again.
        var done = moving;
        moving = null;
        Enter(state);
        return done;
    }

    private void Enter(EState state)
    {
        State = state;
        StateChanged?.Invoke();
    }

    /// <summary>Whoever waits for a view that is taken away waits no longer.</summary>
    protected override void OnDestroyed() => moving?.TrySetResult();
}
