using R3;

namespace Larn.Game.Ui.Dialogs;

/// <summary>Dialogs that many screens share.</summary>
public static class OutGameDialogUtility
{
    public static void ShowChangedDateDialog(Action? onClickedOk = null) => ShowYesOnlyDialog("ChangeInTheDate", onClickedOk);

    /// <summary>After a request that failed.</summary>
    public static void ShowErrorReturnTitleDialog(Action? onClickedOk = null) => ShowYesOnlyDialog("ErrorReturnTitle", onClickedOk);

    /// <summary>Something the player must know: it shows over everything, also a black screen.</summary>
    public static void ShowYesOnlyDialog(string key, Action? onClickedOk = null)
    {
        var builder = TextDialogBuilder.Create(key);
        builder.IsShowCloseButton = false;
        builder.CreateEvent += view => view.OnClickYesAsObservable.Subscribe(_ => onClickedOk?.Invoke());
        GlobalMenuController.Instance.Add(builder, isTop: true);
    }
}
