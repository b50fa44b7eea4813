/*
 * Names the dialogs and their answers; each answer carries its dialog's name, so a listener to
 * LiveDialogs.DialogClosed needs only the click kind.
 */
namespace Larn.Game.Live.Dialog;

public enum EDialogKind { None = -1, Pause, LiveRetire, LiveFailure, Continue, Purchase, LoadingError, PlayingError }

/// <summary>The answers to the dialogs of a live.</summary>
public enum EDialogClickKind
{
    None = -1, PauseContinue, PauseRetire, PauseSettings, LiveRetireContinue, LiveRetireRetire, LiveFailureContinue, LiveFailureRetire,
    ContinueOk, ContinueCancel, PurchaseOk, PurchaseNo, LoadingBackToTitle, PlayingBackToTitle,
}
