using Larn.Game.Core;
using Larn.Game.Events;
using Larn.Game.Net;
using Larn.Platform.Streams;
using R3;

namespace Larn.Game.Ui.Dialogs;

/// <summary>Dialogs that many screens share.</summary>
public static class OutGameDialogUtility
{
    public static void ShowChangedDateDialog(Action? onClickedOk = null) => ShowYesOnlyDialog("ChangeInTheDate", onClickedOk);

    /// <summary>After a request that failed.</summary>
    public static void ShowErrorReturnTitleDialog(Action? onClickedOk = null) => ShowYesOnlyDialog("ErrorReturnTitle", onClickedOk);

    /// <summary>Lists what helps in the event. Delivers false instead when there is none any more, once the player has read so.</summary>
    public static Observable<bool> ShowBoostList()
    {
        if (EventMasterController.GetNowEventMaster() is { } master)
            return LarnNetworkManager.Instance.GetItemShop(new(master.Id)).GuardAllInput().ShowLoading(0).Select(static shop =>
            {
                var list = RichDialogBuilder.Create("BoostItemListDialog");
                list.Configuration = shop;
                GlobalMenuController.Instance.Add(list);
                return true;
            });
        var read = new Kept<bool>();
        ShowYesOnlyDialog("EndEventPeriod", () => read.Set(false));
        return read;
    }

    /// <summary>Something the player must know: it shows over everything, also a black screen.</summary>
    public static void ShowYesOnlyDialog(string key, Action? onClickedOk = null)
    {
        var builder = TextDialogBuilder.Create(key);
        builder.IsShowCloseButton = false;
        builder.CreateEvent += view => view.OnClickYesAsObservable.Subscribe(_ => onClickedOk?.Invoke());
        GlobalMenuController.Instance.Add(builder, isTop: true);
    }
}
