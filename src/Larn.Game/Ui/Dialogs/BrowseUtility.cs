/*
 * Asks a yes-or-no question through GlobalMenuController and passes the answer to the caller's
 * callbacks.
 */
using R3;

namespace Larn.Game.Ui.Dialogs;

public static class BrowseUtility
{
    /// <summary>Asks before the game sends the player to the system's browser.</summary>
    public static void ShowCheckBrowserDialog(Action okButtonClickEvent, Action? cancelButtonClickEvent = null)
    {
        var builder = TextDialogBuilder.Create("OutsideWarning", buttonSet: EButtonSet.YesNo);
        // Without the cross, the way back counts as No and reaches the cancel callback.
        builder.IsShowCloseButton = false;
        // The view exists only once Add makes it.
        builder.CreateEvent += view =>
        {
            view.OnClickYesAsObservable.Subscribe(_ => okButtonClickEvent());
            view.OnClickNoAsObservable.Subscribe(_ => cancelButtonClickEvent?.Invoke());
        };
        GlobalMenuController.Instance.Add(builder);
    }
}
