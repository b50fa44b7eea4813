using Larn.Game.Core;
using Larn.Game.Download;
using Larn.Game.Net;
using Larn.Game.Title;
using Larn.Game.Ui.Dialog;
using Larn.Platform;
using Larn.Protocol.Requests;

namespace Larn.Game;

/// <summary>
/// What the player sees of a failed request, whoever made it. The one who made it hears of the failure only when the
/// player has answered.
/// </summary>
internal sealed class RequestFailures
{
    /// <summary>In this dialog "yes" gives up and "no" tries again; so say its buttons.</summary>
    public async Task<bool> AskForRetry(bool canRetry) =>
        await Show(new TextContent("SignalError") { Buttons = canRetry ? EButtonSet.YesNo : EButtonSet.Yes, IsNoPreferred = canRetry }) == EAnswer.No;

    public async Task Tell(NetworkException error)
    {
        var way = WayOut(error);
        var notice = new TextContent("Error") { IsLast = way != null };
        if (error.HttpError.userMessage is { Length: > 0 } message) notice.Body = message;
        if (way == ESceneType.DataDL) notice.Title = "";
        await Show(notice);
        if (error is VersionMismatchException) Stage.Current.Browser.Open(Servers.StorePage);
        if (way == ESceneType.DataDL) FirstDownloadScene.Open();
        else if (way != null) TitleScene.Open();
    }

    /// <summary>A request that failed where nobody had an answer to it ends at the title, unless the player is on the way elsewhere.</summary>
    public bool Excuse(Exception error)
    {
        if (error is not (NetworkException or GivenUpException)) return false;
        if (error is NetworkException known && WayOut(known) != null) return true;
        _ = ReturnToTitle();
        return true;
    }

    private static async Task ReturnToTitle()
    {
        await Dialogs.TellOnce("ErrorReturnTitle");
        if (!Scenes.IsChanging) TitleScene.Open();
    }

    /// <summary>Null when the player can stay.</summary>
    private static ESceneType? WayOut(NetworkException error) => error switch
    {
        VersionMismatchException or MaintenanceException => ESceneType.Title,
        _ when error.Is(EErrorType.mstlist_versionup) => ESceneType.DataDL,
        _ => null,
    };

    private static async Task<EAnswer> Show(TextContent content)
    {
        content.Priority = EPriority.First;
        content.IsOnTop = true;
        // Whatever was locked for the request must not keep the player from this answer.
        Input.PushState();
        using (Loading.Forbid())
        {
            try { return await Dialogs.Show(content); }
            finally { Input.PopState(); }
        }
    }
}
