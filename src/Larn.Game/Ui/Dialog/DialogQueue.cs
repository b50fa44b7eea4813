using Larn.Game.Data;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Ui.Dialog;

/// <summary>
/// All dialogs: one is in front, before a veil over everything else; the others wait, some of them open but out of sight.
/// </summary>
public sealed class DialogQueue : Node
{
    private readonly List<DialogView> waiting = [];
    private readonly HashSet<string> told = [];
    /// <summary>Whoever asks the next question does so within these.</summary>
    private const float PauseSeconds = 0.05f;

    private readonly Node veil = new Painted(new Plain(Skin.Veil)) { Solid = true, Touchable = false, Alpha = 0 }.Fill();
    private DialogView? current;
    private double lastOpen = double.NegativeInfinity;

    public DialogQueue()
    {
        Planes.Dialogs.Add(veil);
        Stage.BackPressed += GoBack;
        Own(Disposable.Create(() => Stage.BackPressed -= GoBack));
    }

    /// <summary>A dialog is open: whatever else listens to the way back leaves it to the dialog.</summary>
    public bool IsOpen => current != null;

    /// <summary>Asks a question whose texts stand in the table. False also when the dialog was taken away.</summary>
    /// <param name="spends">"Yes" gives something away that doesn't come back by itself.</param>
    public async Task<bool> Ask(string textId, TextReplacer? words = null, bool spends = false) =>
        await Show(new TextContent(textId) { Buttons = EButtonSet.YesNo, Words = words ?? new(), Spends = spends }) == EAnswer.Yes;

    /// <summary>Tells something that the player must know: it shows over everything, also a black screen. Ends when it was read.</summary>
    public Task Tell(string textId, TextReplacer? words = null) => Show(new TextContent(textId) { Words = words ?? new(), IsOnTop = true });

    /// <summary>The same, unless it is being told already.</summary>
    public async Task TellOnce(string textId)
    {
        if (!told.Add(textId)) return;
        try { await Tell(textId); }
        finally { told.Remove(textId); }
    }

    /// <summary>Opens the dialog, or lets it wait for those before it. Ends when it has gone and the next one is in front.</summary>
    public Task<EAnswer> Show(DialogContent content)
    {
        var isUrgent = content.Priority == EPriority.First
            || content.Priority == EPriority.Immediately && (content.IsOnTop || current?.IsTransitioning == false);
        var comesAtOnce = current == null || isUrgent;
        // Whoever holds all input may be waiting for this very answer. Guards that the dialog itself brings come later and hold.
        if (comesAtOnce) LetAnswer();
        var view = new DialogView(content) { Active = false };
        (content.IsOnTop ? Planes.TopDialogs : Planes.Dialogs).Add(view).ToBack();
        view.Hidden += () => Remove(view);
        if (comesAtOnce) Bring(view);
        else waiting.Insert(content.Priority == EPriority.Last ? waiting.Count : 0, view);
        return view.Answered.Task;
    }

    /// <summary>Hides the dialog in front without an answer; ends when it has hidden.</summary>
    public Task Close()
    {
        if (current is not { } view) return Task.CompletedTask;
        view.Answer(EAnswer.None);
        return view.Answered.Task;
    }

    /// <summary>Drops the waiting ones too.</summary>
    public Task CloseAll()
    {
        DropWaiting();
        return Close();
    }

    private void Bring(DialogView view)
    {
        if (current != null)
        {
            current.IsInFront = false;
            waiting.Insert(0, current);
        }
        current = view;
        // Nothing that waits in sight may cover it.
        var plane = waiting.Exists(static other => other.Active && other.Parent == Planes.TopDialogs) ? Planes.TopDialogs : view.Parent!;
        plane.Add(veil);
        plane.Add(view);
        view.IsInFront = true;
        if (view.State == View.EState.None) view.Show();
    }

    private void Remove(DialogView view)
    {
        view.Destroy();
        waiting.Remove(view);
        if (view == current)
        {
            if (view.IsLast) DropWaiting();
            current = null;
            if (waiting.Count > 0) BringNext();
        }
        view.Answered.TrySetResult(view.Given);
    }

    private void BringNext()
    {
        var next = waiting[0];
        waiting.RemoveAt(0);
        LetAnswer();
        Bring(next);
    }

    private void DropWaiting()
    {
        DialogView[] dropped = [.. waiting];
        waiting.Clear();
        foreach (var view in dropped) view.HideAtOnce();
    }

    private static void LetAnswer() => Input.Enable(EInputGroup.Dialog);

    private void GoBack() => current?.GoBack();

    protected override void Update()
    {
        if (current != null) lastOpen = Stage.Time.Now;
        // Between two dialogs the stage would flash.
        var isVeiled = Stage.Time.Now - lastOpen < PauseSeconds;
        veil.Touchable = current != null;
        veil.Alpha = Math.Clamp(veil.Alpha + Stage.FrameSeconds / Skin.OutSeconds * (isVeiled ? 1 : -1), 0, 1);
    }
}
