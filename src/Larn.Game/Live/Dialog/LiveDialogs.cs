using Larn.Game.Core;
using Larn.Game.Core.Audio;
using Larn.Game.Rhythm;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Views;

namespace Larn.Game.Live.Dialog;

/// <summary>The dialogs of a live, one at a time in front of it. What an answer means is the live's to say.</summary>
public sealed class LiveDialogs : Node
{
    private readonly DialogContents contents;
    private readonly Node blackMask = new Painted(new Plain(Skin.Veil)) { Solid = true, Active = false };
    private EDialogKind beforeDialogKind = EDialogKind.None, dialogKind = EDialogKind.None;
    private DialogFrame? dialog;
    private bool isClosing;

    public LiveDialogs(PlayContext context)
    {
        contents = new(context) { SettingsAsked = () => Close(EDialogClickKind.PauseSettings) };
        Fill();
        Add(blackMask.Fill());
        Add(new Alarm(TellOfEvent) { At = contents.CountsUntil });
    }

    /// <summary>What a viewer of the movie can change in a pause.</summary>
    public MovieFilter? Filter
    {
        set => contents.Filter = value;
    }

    /// <summary>The veil covers the live.</summary>
    public bool IsActive => blackMask.Active;

    /// <summary>An answer, once its dialog has gone. The veil stays until <see cref="SetEnableMask"/> takes it away.</summary>
    public event Action<EDialogClickKind>? DialogClosed;

    public void SetEnableMask(bool enable) => blackMask.Active = enable;

    /// <summary>What the dialogs about a continue say: the player's diamonds, now and after paying.</summary>
    public void SetDiamondNum(int have, int left) => contents.SetDiamondNum(have, left);

    public void OpenDialog(EDialogKind kind)
    {
        SetEnableMask(true);
        (beforeDialogKind, dialogKind) = (dialogKind, kind);
        dialog?.Destroy();
        var (title, content, answers) = contents.Of(kind);
        dialog = Add(new DialogFrame(title, content, [.. answers.Select(answer => new Button(answer.Text, answer.Kind)
        {
            Sound = answer.Kind == ButtonKind.Primary ? SoundManager.ESeTable.se_menu_button_ok01 : SoundManager.ESeTable.se_menu_button_cancel01,
            Clicked = () => Close(answer.Click),
            Spends = answer.Click == EDialogClickKind.ContinueOk,
        })]));
        isClosing = false;
        var shown = dialog;
        shown.Tween("show", Skin.InSeconds, t => (shown.Alpha, shown.Scale) = (t, new(Ease.Mix(Skin.GrowFrom, 1, t))));
    }

    /// <summary>Its end came while the live was held.</summary>
    private void TellOfEvent()
    {
        if (dialog != null && !isClosing && dialogKind is EDialogKind.Pause or EDialogKind.LiveFailure) OpenDialog(dialogKind);
    }

    /// <summary>The one from which the player came to the current one.</summary>
    public void OpenBeforeDialog() => OpenDialog(beforeDialogKind);

    /// <summary>The answer that changes nothing, where there is one.</summary>
    public void GoBack()
    {
        if (dialog == null) return;
        var back = dialogKind switch
        {
            EDialogKind.Pause => EDialogClickKind.PauseContinue,
            EDialogKind.LiveRetire => EDialogClickKind.LiveRetireContinue,
            EDialogKind.Continue => EDialogClickKind.ContinueCancel,
            EDialogKind.Purchase => EDialogClickKind.PurchaseNo,
            _ => EDialogClickKind.None,
        };
        if (back != EDialogClickKind.None) Close(back);
    }

    private void Close(EDialogClickKind click)
    {
        if (isClosing) return;
        isClosing = true;
        var closed = dialog!;
        closed.Interactive = false;
        closed.FadeTo(0, Skin.OutSeconds).Then(() =>
        {
            closed.Destroy();
            dialog = null;
            DialogClosed?.Invoke(click);
        });
    }
}
