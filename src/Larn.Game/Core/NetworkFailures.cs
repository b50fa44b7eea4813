using Larn.Game.Net;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialogs;
using Larn.Platform;
using Larn.Protocol.Requests;
using R3;

namespace Larn.Game.Core;

/// <summary>
/// What the player sees of a failed request, whoever made it. The one who made it hears of the failure only when the
/// player has answered.
/// </summary>
internal sealed class NetworkFailures
{
    private int shown;

    private NetworkFailures() { }

    public static void Watch(LarnNetworkManager network)
    {
        var failures = new NetworkFailures();
        (network.OnTimeoutAction, network.OnErrorAction) = (failures.AskForRetry, failures.Tell);
    }

    /// <summary>In this dialog "yes" gives up and "no" tries again; so say its buttons.</summary>
    private async Task<bool> AskForRetry(bool canRetry)
    {
        var dialog = TextDialogBuilder.Create("SignalError", GlobalMenuController.EPriority.First, canRetry ? EButtonSet.YesNo : EButtonSet.Yes);
        dialog.IsNoPreferred = canRetry;
        return await Show(dialog) == ESelection.No;
    }

    private async Task Tell(NetworkException error)
    {
        var dialog = TextDialogBuilder.Create("Error", GlobalMenuController.EPriority.First);
        if (error.HttpError.userMessage is { Length: > 0 } message) dialog.BodyText = message;
        var way = WayOut(error);
        if (way != null) dialog.SelectionToHideAllDialog = ESelection.All;
        if (way == ESceneType.DataDL) dialog.TitleText = "";
        await Show(dialog);
        if (error is VersionMisMatchException) Stage.Current.Browser.Open(NetworkConfiguration.StorePage);
        if (way is { } scene) SceneManager.Instance.ChangeScene(scene);
    }

    /// <summary>Null when the player can stay.</summary>
    private static ESceneType? WayOut(NetworkException error) => error switch
    {
        VersionMisMatchException or MaintenanceException => ESceneType.Title,
        _ when error.Is(EErrorType.mstlist_versionup) => ESceneType.DataDL,
        _ => null,
    };

    /// <summary>None when the dialog was taken away without an answer.</summary>
    private async Task<ESelection> Show(TextDialogBuilder builder)
    {
        var answer = new TaskCompletionSource<ESelection>();
        builder.IsShowCloseButton = false;
        builder.CreateEvent = dialog =>
        {
            dialog.OnClickYesAsObservable.Subscribe(_ => answer.TrySetResult(ESelection.Yes));
            dialog.OnClickNoAsObservable.Subscribe(_ => answer.TrySetResult(ESelection.No));
            // An answer, if there is one, follows within the same call.
            dialog.OnHidedEveryTimesAsObservable.Subscribe(_ => Stage.Current.Post(() => answer.TrySetResult(ESelection.None)));
        };
        UIStateController.Instance.PushState();
        ConnectView.Instance.SetFourceDeactive(++shown > 0);
        GlobalMenuController.Instance.Add(builder, isTop: true);
        var chosen = await answer.Task;
        UIStateController.Instance.PopState();
        ConnectView.Instance.SetFourceDeactive(--shown > 0);
        return chosen;
    }
}
