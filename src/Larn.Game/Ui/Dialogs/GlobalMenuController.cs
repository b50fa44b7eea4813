using Larn.Game.Core;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Ui.Dialogs;

/// <summary>
/// All dialogs: one is in front, behind a veil over everything else; the others wait, some of them still in sight under it.
/// </summary>
public sealed class GlobalMenuController : SingletonBehaviour<GlobalMenuController>
{
    public enum EPriority
    {
        /// <summary>In front at once; but a dialog that is coming or going is let finish first.</summary>
        Immediately,

        /// <summary>After the one in front.</summary>
        Next,

        /// <summary>After all others.</summary>
        Last,

        /// <summary>In front at once, whatever happens there.</summary>
        First,
    }

    private readonly List<DialogViewControllerBase> waiting = [];
    private readonly Node veil = new Painted(new Plain(Skin.Veil)) { Solid = true, Touchable = false, Alpha = 0 }.Fill();
    private DialogViewControllerBase? current;

    public GlobalMenuController()
    {
        Layers.Instance.Dialogs.Add(veil);
        Stage.BackPressed += GoBack;
        Own(Disposable.Create(() => Stage.BackPressed -= GoBack));
    }

    /// <summary>A dialog is open: whatever else listens to the way back leaves it to the dialog.</summary>
    public bool IsOpen => current != null;

    /// <param name="isTop">Also over a black screen, for what the player must know.</param>
    public void Add(DialogBuilderBase builder, bool isTop = false)
    {
        var comesAtOnce = current == null || builder.Priority == EPriority.First || builder.Priority == EPriority.Immediately && (isTop || !current.IsTransitioning);
        // Whoever holds all input may be waiting for this very answer. Guards that the dialog itself brings come later and hold.
        if (comesAtOnce) LetAnswer();
        var view = Create(builder);
        if (view == null) return;
        (isTop ? Layers.Instance.TopDialogs : Layers.Instance.Dialogs).Add(view).ToBack();
        view.OnHidedEveryTimesAsObservable.Subscribe(_ => Remove(view));
        builder.RaiseCreateEvent(view);
        if (comesAtOnce || current == null) Bring(view);
        else waiting.Insert(builder.Priority == EPriority.Last ? waiting.Count : 0, view);
    }

    /// <summary>Hides the dialog in front; delivers when it has hidden, at once when there is none.</summary>
    public Observable<Unit> PopDialog() => current?.Hide().Select(static _ => Unit.Default) ?? Observable.Return(Unit.Default);

    /// <summary>Drops the waiting ones too.</summary>
    public Observable<Unit> PopDialogAll()
    {
        DropWaiting();
        return PopDialog();
    }

    /// <summary>A dialog that can't be made must not hold up the others.</summary>
    private static DialogViewControllerBase? Create(DialogBuilderBase builder)
    {
        try
        {
            var view = builder.CreateView();
            view.Active = false;
            return view;
        }
        catch (KeyNotFoundException error)
        {
            Log.Error(error.Message);
            return null;
        }
    }

    private void Bring(DialogViewControllerBase view)
    {
        if (current != null)
        {
            current.IsInFront = false;
            waiting.Insert(0, current);
        }
        current = view;
        // Nothing that waits in sight may cover it.
        var top = Layers.Instance.TopDialogs;
        var plane = waiting.Exists(other => other.Active && other.Parent == top) ? top : view.Parent!;
        plane.Add(veil);
        plane.Add(view);
        view.IsInFront = true;
        if (view.State == UIViewController.EState.None) view.Show();
    }

    private void Remove(DialogViewControllerBase view)
    {
        view.Destroy();
        waiting.Remove(view);
        if (view != current) return;
        if (view.IsLast) DropWaiting();
        current = null;
        if (waiting.Count == 0) return;
        var next = waiting[0];
        waiting.RemoveAt(0);
        LetAnswer();
        Bring(next);
    }

    private void DropWaiting()
    {
        DialogViewControllerBase[] dropped = [.. waiting];
        waiting.Clear();
        foreach (var view in dropped) view.Hide(isImmediately: true);
    }

    private static void LetAnswer() => UIStateController.Instance.SetUIState(eUIGroup.Dialog, eUIState.Enable);

    private void GoBack() => current?.GoBack();

    protected override void Update()
    {
        var isVeiled = current != null && (waiting.Count > 0 || current.State != UIViewController.EState.Hiding);
        veil.Touchable = current != null;
        veil.Alpha = Math.Clamp(veil.Alpha + Stage.FrameSeconds / Skin.OutSeconds * (isVeiled ? 1 : -1), 0, 1);
    }
}
