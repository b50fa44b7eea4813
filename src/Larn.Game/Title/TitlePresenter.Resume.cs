/*
 * Takes up a live left in the save data, or drops it and moves on to the requested scene.
 * CheckSuspendData loads it into the shared SuspendedData, IsOpen and IsValid judge whether it can
 * still be taken up, and Ask leaves the choice to the player. A yes leads to the result scene or,
 * after a download, to the live scene. The helpers read Former, so it has to be set before they
 * run.
 */
using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Data.Player;
using Larn.Game.Live;
using Larn.Game.Ui.Dialogs;
using Larn.Platform.Streams;
using R3;

namespace Larn.Game.Title;

/// <summary>A live that was cut off by the end of the program, or whose result never reached the server.</summary>
public sealed partial class TitlePresenter
{
    private static SuspendedData Former => LarnPlayData.Instance.SuspendedData;

    /// <summary>Before anything else the player decides about it; without one the way leads on.</summary>
    private async Task CheckSuspendData(ESceneType next)
    {
        if (LarnSaveData.LoadSuspendedData() is { } data)
        {
            Former.Set(data);
            // The player is asked last, so nobody is offered a live that can't be taken up. A
            // failed or cancelled request throws past the deletion below, and the saved live stays
            // for the next attempt.
            if (await IsOpen() && IsValid(Former) && await Ask(Question()))
            {
                if (Former.DataType == ESuspendedDataType.Result) SceneManager.Instance.ChangeScene(ESceneType.Result, Former.ResultSceneContext);
                else await ToLiveScene();
                return;
            }
            LarnSaveData.DeleteSuspendedData();
        }
        ToNextScene(next);
    }

    private async Task<bool> IsOpen()
    {
        // Nobody else knows of a trial, and its result goes nowhere.
        if (Former.RhythmGameDataContext is { IsTrial: true }) return Former.DataType != ESuspendedDataType.Result;
        if (!(await Answer(Network.GetLiveStatus(new()), 1)).exist_flag) return false;
        // A live saved without a type counts as suspended once the server confirms it, and that is
        // stored at once.
        if (Former.DataType == ESuspendedDataType.None)
        {
            Former.DataType = ESuspendedDataType.Suspend;
            LarnSaveData.SaveSuspendedData();
        }
        return true;
    }

    /// <summary>Nothing is missing that the play needs.</summary>
    private static bool IsValid(SuspendedData data) => data.DataType == ESuspendedDataType.Result
        ? data.ResultSceneContext != null
        : data.RhythmGameDataContext is { SupportMember: not null, LiveMaster: not null, MusicMaster: not null, PartyUnits: { } party } && !party.Contains(null);

    private static string Question()
    {
        var (live, running) = (Former.RhythmGameDataContext?.LiveMaster, Former.RhythmGameDataContext?.EventParameter.EventId ?? 0);
        // An event that isn't found makes the expression null, which is not equal to true, so the
        // question without an event is chosen.
        var isOfEvent = LarnGameDataManager.Instance.EventMaster.Search(running)?.LiveData.Any(one => one.LiveId == live?.Id) == true;
        return (Former.DataType, isOfEvent) switch
        {
            (ESuspendedDataType.Result, true) => "ResendResultConfirmEvent",
            (ESuspendedDataType.Result, false) => "ResendResultConfirm",
            (_, true) => "ResumeEventLiveConfirm",
            _ => "ResumeLiveConfirm",
        };
    }

    private async Task<bool> Ask(string question)
    {
        var answer = new Kept<bool>();
        var dialog = TextDialogBuilder.Create(question, buttonSet: EButtonSet.YesNo);
        (dialog.IsShowCloseButton, dialog.NeedsAnswer) = (false, true);
        dialog.CreateEvent = view =>
        {
            view.OnClickYesAsObservable.Subscribe(_ => answer.Set(true));
            view.OnClickNoAsObservable.Subscribe(_ => answer.Set(false));
        };
        GlobalMenuController.Instance.Add(dialog);
        // The first click ends the wait. A new way cancels the token, which ends it with an
        // exception instead of an answer.
        return await answer.FirstAsync(way.Token);
    }

    private async Task ToLiveScene()
    {
        var progress = new Subject<float>();
        // The scene may change only when the files are there; a failed download throws before
        // that.
        await Answer(LiveFiles.Download(Former, new Progress<float>(progress.OnNext)).ToObservable().ShowLoadingData(progress));
        SceneManager.Instance.ChangeScene(ESceneType.Live, Former.RhythmGameDataContext);
    }
}
