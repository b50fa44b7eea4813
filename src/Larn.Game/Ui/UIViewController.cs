using Larn.Platform;
using Larn.Platform.Routines;
using Larn.Platform.Streams;
using R3;

namespace Larn.Game.Ui;

/// <summary>
/// A screen, dialog or panel that comes and goes. Where its animator has the states "Show" and "Hide" it moves; otherwise
/// both are over within the call.
/// </summary>
public class UIViewController : Node
{
    public enum EState { None, Showing, Showed, Hiding, Hided }

    private readonly ReactiveProperty<EState> state = new();
    private readonly Subject<UIViewController> showed = new();
    private readonly Subject<UIViewController> hided = new();
    private Kept<UIViewController>? showing;
    private Kept<UIViewController>? hiding;
    private Routine? motion;

    public UIViewController()
    {
        Fill();
        FadesAsOne = true;
        // Whoever waits for a screen that is taken away waits no longer.
        Own(Disposable.Create(() =>
        {
            showing?.End();
            hiding?.End();
        }));
    }

    public EState State => state.Value;
    public Observable<EState> StateAsObservable => state;
    public bool IsTransitioning => State is EState.Showing or EState.Hiding;

    /// <summary>At the end of every show, and of every hide; nothing is replayed.</summary>
    public Observable<UIViewController> OnShowedEveryTimesAsObservable => showed;
    public Observable<UIViewController> OnHidedEveryTimesAsObservable => hided;

    /// <summary>Once, when the scene is created.</summary>
    public virtual void Initialize() { }

    /// <summary>Delivers the screen when it has shown; ends without it when it was hidden instead.</summary>
    public Observable<UIViewController> Show()
    {
        Active = true;
        var result = showing ??= new();
        if (State == EState.Showing) return result;
        state.Value = EState.Showing;
        ShowLogic();
        return result;
    }

    /// <summary>Delivers the screen when it has hidden; ends without it when it was shown instead.</summary>
    public Observable<UIViewController> Hide(bool isImmediately = false)
    {
        var result = hiding ??= new();
        if (isImmediately) FinishHiding();
        else if (State != EState.Hiding)
        {
            Active = true;
            state.Value = EState.Hiding;
            HideLogic();
        }
        return result;
    }

    protected virtual void ShowLogic() => Play("Show", FinishShowing);

    /// <summary>An override may call the base later, as after a question to the player.</summary>
    protected virtual void HideLogic()
    {
        if (State == EState.Hided) FinishHiding();
        else Play("Hide", FinishHiding);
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

    public void FinishShowing() => Finish(EState.Showed, showed, ref showing, ref hiding);

    public void FinishHiding()
    {
        Active = false;
        Finish(EState.Hided, hided, ref hiding, ref showing);
    }

    private void Finish(EState end, Subject<UIViewController> everyTime, ref Kept<UIViewController>? done, ref Kept<UIViewController>? overtaken)
    {
        motion?.Stop();
        // Taken first: a listener may show or hide the screen again.
        var (answered, dropped) = (done, overtaken);
        done = overtaken = null;
        state.Value = end;
        everyTime.OnNext(this);
        answered?.Set(this);
        dropped?.End();
    }
}
