using Larn.Game.Core;
using Larn.Game.Download;
using Larn.Game.Net;
using Larn.Game.Title;
using Larn.Game.Ui;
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
        // That is a question, which its asker puts to the player.
        if (error is AlreadyAuthedOrvikException) return;
        // Nothing can be done for a live that the server has forgotten.
        if (error.HttpError.status_code == ErrorCode.UnknownResult) return;
        var way = WayOut(error);
        var notice = new TextContent("Error") { IsLast = way != null };
        if (error.HttpError.userMessage is { Length: > 0 } message) notice.Body = message;
        if (way == ESceneType.DataDL) notice.Title = "";
        await Show(notice);
        if (error is VersionMismatchException)
        {
            using (Loading.Forbid()) await WebPage.Leave(Servers.StorePage);
        }
        if (way == ESceneType.DataDL) FirstDownloadScene.Open();
        else if (way != null) TitleScene.Open();
    }

    /// <summary>What was refused or did not come, and had nobody to answer to it, ends what the player was doing and nothing else.</summary>
    public bool Excuse(Exception error)
    {
        if (error is not (HttpRequestException or TimeoutException)) return error is RequestException or DiskException;
        Log.Warn(error.Message);
        _ = Dialogs.TellOnce("DownloadMiss");
        return true;
    }

    /// <summary>Null when the player can stay.</summary>
    private static ESceneType? WayOut(NetworkException error) => error switch
    {
        VersionMismatchException or MaintenanceException => ESceneType.Title,
        _ when error.HttpError.status_code == ErrorCode.MovedAccount => ESceneType.Title,
        _ when error.Is(EErrorType.mstlist_versionup) => ESceneType.DataDL,
        _ => null,
    };

    private static async Task<EAnswer> Show(TextContent content)
    {
        content.Priority = EPriority.First;
        content.IsOnTop = true;
        // Whatever is or gets locked for requests must not keep the player from this answer: they wait for it.
        using (Input.KeepOpen(EInputGroup.Dialog))
        using (Loading.Forbid()) return await Dialogs.Show(content);
    }
}
