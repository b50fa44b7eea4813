/*
 * Stops, resumes, fails, revives and ends a running live. A dialog's click reaches OnDialogClosed,
 * which opens the next dialog, calls leave, or starts one of the routines that spread a sequence
 * over frames. GameState ties this together: Tick judges only while it is Playing, so Fail and
 * Clear change it before their first wait. Coming back to Playing goes through SetPause, which
 * resumes the song and the effects together. Saves are taken after the state has changed, because
 * an interrupted live is later taken up by the state found in the context.
 */
using Larn.Game.Core;
using Larn.Game.Live.Dialog;
using Larn.Game.Menu.Settings;
using Larn.Game.Net;
using Larn.Game.Rhythm;
using Larn.Game.Shop.Diamonds;
using Larn.Platform.Input;
using Larn.Platform.Routines;
using Larn.Platform.Sound;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Game.Live.Dialog.EDialogClickKind;

namespace Larn.Game.Live;

// What can come between the first and the last note.
public sealed partial class LivePlay
{
    /// <summary>Of the next continue, however often the player has to ask for it.</summary>
    private long continueNumber = RequestBase.NewActionNumber();

    public void SetPause(bool pause, bool enableSuspendSave)
    {
        // Swaps only Playing and Stop. Any other state stays, so Fail can set Dead and then
        // silence everything here without losing it.
        if (GameState == (pause ? EGameState.Playing : EGameState.Stop)) GameState = pause ? EGameState.Stop : EGameState.Playing;
        if (pause) song.Pause();
        else song.Resume();
        sounds.SetPause(pause);
        // Last, so that what is written already says Stop instead of Playing.
        if (enableSuspendSave) recorder.SaveSuspendData();
    }

    private void Pause()
    {
        SetPause(true, enableSuspendSave: true);
        dialogs.OpenDialog(EDialogKind.Pause);
    }

    /// <summary>
    /// The first taker wins: an open dialog from elsewhere blocks the press, then the live's own
    /// dialogs get it, then a pause, then a test live's skip. In a tutorial the press does nothing.
    /// </summary>
    private void GoBack()
    {
        if (Dialogs.IsOpen) return;
        if (dialogs.IsActive) dialogs.GoBack();
        else if (pauseButton.IsEnabled || IsMovie && GameState == EGameState.Playing) Pause();
        else if (context.LiveMode == ELiveMode.TestLive && skipButton.IsEnabled) Skip();
    }

    private void OnAnyPress(Touch touch) => GiveWay();

    /// <summary>Captions make room for what follows, and a movie, which has no buttons, stops.</summary>
    private void GiveWay()
    {
        if (GameState is EGameState.None or EGameState.Ready) back.Hurry();
        if (GameState == EGameState.Finish) front.Hurry();
        if (IsMovie && GameState == EGameState.Playing) Pause();
    }

    /// <summary>The player can't play now. A movie asks for no hands, so it also runs beside another window.</summary>
    private bool IsLeftAlone => Stage.IsPaused || Dialogs.IsOpen || !IsMovie && Stage.Attention.IsAway;

    /// <summary>Stops while the player is kept away. Lives without a pause of their own go on by themselves.</summary>
    private void FollowPlayer()
    {
        if (GameState == EGameState.Playing && IsLeftAlone)
        {
            // Decides who ends the stop. A tutorial, a test live, or a movie with a dialog over it
            // is held and resumes by itself. A normal live, or a movie on a paused stage, gets the
            // pause dialog and waits for the player.
            isHeld = context.LiveMode is ELiveMode.Tutorial or ELiveMode.TestLive || IsMovie && !Stage.IsPaused;
            if (isHeld) SetPause(true, enableSuspendSave: false);
            else Pause();
        }
        else if (isHeld && !IsLeftAlone)
        {
            isHeld = false;
            SetPause(false, enableSuspendSave: false);
        }
    }

    /// <summary>Plays, unless nobody is looking any more.</summary>
    private void GoOn()
    {
        // SetPause only turns Stop into Playing, so states such as Revive have to pass through
        // Stop first.
        GameState = EGameState.Stop;
        SetPause(false, enableSuspendSave: false);
        SetPauseButtonInteractable(true);
        // Checked at once, so no frame is played if the player left during the countdown or the
        // opening.
        FollowPlayer();
    }

    /// <summary>
    /// The guarded cases must stand before their plain twins: a movie retires without being asked
    /// again, and a trial continues without paying.
    /// </summary>
    private void OnDialogClosed(EDialogClickKind click)
    {
        switch (click)
        {
            case PauseContinue:
                dialogs.SetEnableMask(false);
                if (context.Options.IsEnablePauseCount && context.LiveMode == ELiveMode.Normal) Run(CountDown(playVoice: false));
                else GoOn();
                break;
            case PauseSettings:
                AskSettings();
                break;
            case PauseRetire when IsMovie:
                leave(LiveScene.ENextScene.MusicSelect);
                break;
            case PauseRetire or LiveFailureRetire:
                dialogs.OpenDialog(EDialogKind.LiveRetire);
                break;
            case LiveRetireContinue:
                // The question can come from the pause or from the failure, so no fixed kind of
                // dialog is named here.
                dialogs.OpenBeforeDialog();
                break;
            case LiveRetireRetire:
                SetPauseButtonInteractable(false);
                leave(LiveScene.ENextScene.MusicSelect);
                break;
            case LiveFailureContinue when context.IsTrial:
                dialogs.SetEnableMask(false);
                Continue();
                break;
            case LiveFailureContinue:
                OpenContinueDialog();
                break;
            case ContinueOk:
                RequestContinue();
                break;
            case PurchaseOk:
                BuyDiamonds();
                break;
            case ContinueCancel or PurchaseNo:
                dialogs.OpenDialog(EDialogKind.LiveFailure);
                break;
            case PlayingBackToTitle:
                leave(LiveScene.ENextScene.Title);
                break;
        }
    }

    private async void AskSettings()
    {
        var isChanged = await SettingsDialog.Open(comeBack: null).WaitAsync(Life);
        // New settings need a new LivePlay, which the scene builds on the same context. Without a
        // change this one just returns to its pause.
        if (isChanged) leave(LiveScene.ENextScene.Again);
        else dialogs.OpenDialog(EDialogKind.Pause);
    }

    private IEnumerable<Wait?> CountDown(bool playVoice)
    {
        // Stays off until GoOn, or a pause could start in the middle of the count.
        SetPauseButtonInteractable(false);
        // Fingers come back to all the notes that they held.
        Stage.Touches.MultiTouch = true;
        yield return Wait.For(front.PlayRetryCount(playVoice));
        GoOn();
    }

    // ---- failure and continue

    private IEnumerable<Wait?> Fail()
    {
        // Set before the save below: TakeUp knows a failed live by Dead. It also keeps Tick from
        // judging the live again.
        GameState = EGameState.Dead;
        SetPauseButtonInteractable(false);
        field!.SetEnableInputArea(false);
        SetPause(true, enableSuspendSave: true);
        field.Shake(seconds: 0.5f, power: 14);
        back.MaskFadeIn();
        yield return Wait.For(front.PlayEnterFailedTelop());
        yield return Wait.Seconds(1);
        yield return Wait.For(front.PlayExitFailedTelop());
        dialogs.OpenDialog(EDialogKind.LiveFailure);
    }

    private void OpenContinueDialog()
    {
        var have = Player.Goods.Diamonds;
        // Having just enough is enough. With 50 in hand and a price of 50, left is 0 and the
        // continue is offered; with 30 it is -20 and the purchase comes up.
        var left = have - Tables.DefineMaster.ContinueDiamondNum;
        dialogs.SetDiamondNum(have, left);
        dialogs.OpenDialog(left < 0 ? EDialogKind.Purchase : EDialogKind.Continue);
    }

    /// <summary>Comes back to the question with what the player has then.</summary>
    private async void BuyDiamonds()
    {
        try { await DiamondShop.Open().WaitAsync(Life); }
        finally
        {
            // Runs after a cancelled wait or a failed shop too, hence the check that there is
            // still a scene to show the dialog in.
            if (!IsDestroyed && !Scenes.IsChanging) OpenContinueDialog();
        }
    }

    /// <summary>What the player has before paying is written down first: should the answer get lost, it tells that the continue was paid.</summary>
    private async void RequestContinue()
    {
        recorder.SaveSuspendData();
        dialogs.SetEnableMask(false);
        var stage = context.LiveMaster.StageData.ElementAtOrDefault((int)context.Difficulty);
        try
        {
            var request = new ContinueLiveRequest(context.LiveMaster.Id, stage?.StageId ?? 0, (int)context.ElapsedGameTime);
            // A repeated request carries the same number, as only Continue draws a new one.
            var paid = await Network.Send(request, continueNumber).Blocking(signAfter: 0).WaitAsync(Life);
            Player.PaidDiamond.Value = paid.paid_diamond;
            Player.FreeDiamond.Value = paid.free_diamond;
            Continue();
        }
        catch (RequestException error)
        {
            // The error leaves open whether the server charged. The player's goods are fetched
            // again, so that IsContinuePaid can compare them with the amount noted before: 100
            // then and 50 now means paid.
            if (error.MayBeDone) await Network.TryRecall().WaitAsync(Life);
            // The server may have sent the player elsewhere.
            if (IsDestroyed || Scenes.IsChanging) return;
            if (IsContinuePaid) Continue();
            else dialogs.OpenDialog(EDialogKind.LiveFailure);
        }
    }

    /// <summary>Only its answer got lost.</summary>
    private bool IsContinuePaid => Player.Goods.Diamonds < context.DiamondNum;

    private void Continue()
    {
        continueNumber = RequestBase.NewActionNumber();
        context.ContinueNum++;
        Revive();
        back.MaskFadeOut();
        // Must come before SaveProgress. That save notes the diamonds left after paying, so if it
        // still said Dead, TakeUp would find nothing paid and ask again.
        GameState = EGameState.Revive;
        SaveProgress();
        Run(CountDown(playVoice: true));
    }

    private void Revive()
    {
        // Counted in song time, which stands still in a pause. At 40 seconds with a guard of 3, it
        // lasts to 43.
        context.LiveContinueDamageGuardTime = context.ElapsedGameTime + PlayRules.LiveContinueDamageGuardSecond;
        field!.Revive();
        field.SetEnableInputArea(true);
    }

    private void SaveProgress()
    {
        // The last note can be the one that used up the HP, so a revived live may already have its
        // result.
        if (context.IsLastNoteJudged) recorder.SaveResultData();
        else recorder.SaveSuspendData();
    }

    // ---- the end

    private void Skip()
    {
        // Off first, so that a second press can't leave twice.
        skipButton.IsEnabled = false;
        SetPause(true, enableSuspendSave: false);
        leave(LiveScene.ENextScene.Result);
    }

    private IEnumerable<Wait?> Clear()
    {
        SetPauseButtonInteractable(false);
        GameState = EGameState.Finish;
        field?.SetEnableInputArea(false);
        // After End the song still plays and the last chord has had its time. If the song is over
        // or broken, the chart's own offset is waited out instead, in milliseconds: 1500 gives 1.5
        // seconds.
        if (sounds.MusicStatus != SoundStatus.Playing) yield return Wait.Seconds(live.Chart.Header!.EndFadeOffset / 1000.0);
        back.MaskFadeIn();
        // The first live of all goes on without HP, but there is nothing to cheer then.
        if (field != null && context.HP > 0) yield return Wait.For(front.PlayLiveClearTelop());
        leave(field == null ? LiveScene.ENextScene.MusicSelect : LiveScene.ENextScene.Result);
    }
}
