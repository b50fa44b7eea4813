using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Live;
using Larn.Game.MusicSelect;
using Larn.Game.Net;
using Larn.Game.Results;
using Larn.Game.Rhythm;
using Larn.Game.Ui.Dialog;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Title;

/// <summary>A live that was cut off by the end of the program, or whose result never reached the server.
/// Before anything else the player decides about it.</summary>
internal sealed class LeftOpenLive(CancellationToken cancel)
{
    /// <summary>False when there is none, or when the player gave it up.</summary>
    public async Task<bool> TakeUp()
    {
        await LiveSettlement.CancelUnplayed().Blocking().WaitAsync(cancel);
        if (!OpenLive.Load()) return false;
        if (await IsOpen() && IsWhole())
        {
            var answer = await Dialogs.Show(Question()).WaitAsync(cancel);
            if (answer == EAnswer.None) return true;
            if (answer == EAnswer.Yes)
            {
                if (OpenLive.DataType == ESuspendedDataType.Result) ResultScene.Open(OpenLive.Result!);
                else await GoOn();
                return true;
            }
            await GiveUp().Blocking().WaitAsync(cancel);
            return false;
        }
        if (await ShowTaken()) return true;
        OpenLive.Delete();
        return false;
    }

    /// <summary>For a start that asks nothing. False when there is no result that the server still has to hear of.</summary>
    public async Task<bool> SendResult()
    {
        if (!OpenLive.Load() || OpenLive.DataType != ESuspendedDataType.Result || !IsWhole()) return false;
        if (!await IsOpen()) return await ShowTaken();
        ResultScene.Open(OpenLive.Result!);
        return true;
    }

    /// <summary>A result that the server has, while the player has not seen what it brought. There is nothing to decide about it.</summary>
    private async Task<bool> ShowTaken()
    {
        if (OpenLive is not { DataType: ESuspendedDataType.Result, Result: { } taken }) return false;
        try { await ResultScene.OpenTaken(taken).Blocking().WaitAsync(cancel); }
        catch (NetworkException) { return false; }
        return true;
    }

    private async Task<bool> IsOpen() => (await Network.Send(new GetLiveStatusRequest()).Blocking().WaitAsync(cancel)).exist_flag;

    /// <summary>Nothing is missing that the play needs.</summary>
    private static bool IsWhole() => OpenLive.DataType == ESuspendedDataType.Result
        ? OpenLive.Result != null
        : OpenLive.Play is { SupportMember: not null, LiveMaster: not null, MusicMaster: not null, PartyUnits: { } party } && !party.Contains(null);

    private static TextContent Question()
    {
        var liveId = OpenLive.Play?.LiveMaster?.Id ?? 0;
        var held = Tables.EventMaster.Search(OpenLive.Play?.EventParameter.EventId ?? 0);
        var textId = (OpenLive.DataType, held?.Lists(liveId)) switch
        {
            (ESuspendedDataType.Result, true) => "ResendResultConfirmEvent",
            (ESuspendedDataType.Result, _) => "ResendResultConfirm",
            (_, true) => "ResumeEventLiveConfirm",
            _ => "ResumeLiveConfirm",
        };
        return new(textId)
        {
            Buttons = EButtonSet.YesNo, NeedsAnswer = true, Words = new TextReplacer().Add("Paid", LivePrice.UnitOf(liveId, held)),
        };
    }

    /// <summary>The server hears of it as of any live that the player leaves. One that it believed open could still give back what it cost.</summary>
    private static Task GiveUp()
    {
        var left = OpenLive.Result ?? new LiveRecorder(OpenLive.Play!).CreateResult();
        return LiveSettlement.Settle(new(left.LiveMaster.Id, left.Difficulty.ToGame(), ELiveResult.Retire, left.RequestParameter));
    }

    private async Task GoOn()
    {
        await Waiting.ShowProgress(static progress => LiveFiles.Download(OpenLive, progress)).GuardAllInput().WaitAsync(cancel);
        LiveScene.Open(OpenLive.Play!);
    }
}
