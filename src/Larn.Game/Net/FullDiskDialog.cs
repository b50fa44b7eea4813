/*
 * Tells the player of a full disk, one dialog at a time: a static flag goes up before the dialog
 * is queued and down when it is hidden.
 */
using Larn.Game.Ui.Dialogs;
using R3;

namespace Larn.Game.Net;

internal static class FullDiskDialog
{
    private static bool isShown;

    /// <summary>Once is enough, however many downloads fail.</summary>
    public static void Show()
    {
        if (isShown) return;
        isShown = true;
        var dialog = TextDialogBuilder.Create("FullDisk", GlobalMenuController.EPriority.First);
        dialog.IsShowCloseButton = false;
        dialog.CreateEvent = static view => view.OnHidedEveryTimesAsObservable.Subscribe(static _ => isShown = false);
        GlobalMenuController.Instance.Add(dialog);
    }
}
