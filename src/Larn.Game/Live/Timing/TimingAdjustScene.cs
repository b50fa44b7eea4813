using Larn.Game.Core;
using Larn.Game.Data.Player;
using Larn.Game.Menu;
using Larn.Game.MusicSelect;
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Charts;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Routines;
using Larn.Platform.Sound;
using Larn.Platform.Views;

namespace Larn.Game.Live.Timing;

/// <summary>
/// Finds out by how much the player taps early or late against what this device sounds: first a beat to listen to, then four
/// to tap along with, then the result, to be tuned by frames and tried on a few notes.
/// </summary>
public sealed class TimingAdjustScene : SceneBase
{
    private const double MeasureSeconds = TimingMeasure.Beats * TimingMeasure.Period, TestSeconds = 10;

    private readonly InGameSoundManager sounds;
    private readonly RhythmGameDataContext live = new();
    private readonly RhythmGameLayerController field;
    private readonly Node veil = new Painted(new Plain(Skin.Veil)) { Solid = true };
    private readonly double estimatedSec = LarnPlayData.Instance.UserData.SavingUserData.EstimatedLatencySec;
    private Playback song;
    private TimingMeasure? measure;
    private TimingDialog? dialog;

    public TimingAdjustScene()
    {
        sounds = Own(new InGameSoundManager());
        sounds.SetVolume(live.RhythmGameOption.InGameMusicVolume, live.RhythmGameOption.InGameSeVolume);
        sounds.SetNoteSeIndex(live.RhythmGameOption.NoteSeId);
        sounds.SetTimingAdjustMusicCueSheet();
        live.LiveMode = ELiveMode.TestLive;
        // One note on each beat of the trial.
        field = new([[], [Note(7.5f)], [Note(3.5f)], [Note(5.5f)], [Note(9.5f)], []], live, null, enableUI: false);
        field.NoteSounded += sounds.PlayNoteSe;
        Content = [new DuskScene(), field, veil.Fill()];
        veil.On(TouchKind.Press, Tap);

        static NoteModel Note(float time) => new(ENoteGimmickType.None, 0, time, false);
    }

    private new TimingAdjustSceneContext SceneContext => (TimingAdjustSceneContext)base.SceneContext!;

    /// <summary>Seconds of the music as the player hears it.</summary>
    private double Time => song.Position - estimatedSec;

    public override void OnCreateScene(SceneContext? context)
    {
        base.OnCreateScene((TimingAdjustSceneContext?)context ?? new TimingAdjustSceneContext(ESceneType.MusicSelect, 0, null));
        TopUIPresenter.Instance.Hide();
        GlobalNavigationPresenter.Instance.Hide();
        TouchEffect.Instance.IsEnable = false;
    }

    public override void OnFinishedFadeIn()
    {
        field.SkipEnter();
        Run(Adjust());
    }

    protected override void OnEnabled() => Stage.Paused += SetPaused;

    protected override void OnDisabled()
    {
        Stage.Paused -= SetPaused;
        Stage.Touches.MultiTouch = false;
        if (TouchEffect.InstanceOrNull is { } effect) effect.IsEnable = true;
    }

    private void SetPaused(bool isAway)
    {
        if (isAway) song.Pause();
        else song.Resume();
    }

    private IEnumerable<Wait?> Adjust()
    {
        while (true)
        {
            yield return Wait.For(Listen());
            if (dialog!.Answer == ETimingAnswer.Cancel) break;
            yield return Wait.For(Measure());
            yield return Wait.For(Confirm(TimingMeasure.Clamp(measure!.Average)));
            if (dialog!.Answer != ETimingAnswer.Retry) break;
        }
        Return();
    }

    /// <summary>The beat shows itself while it sounds, until the player is ready.</summary>
    private IEnumerable<Wait?> Listen()
    {
        Open(TimingDialog.Listen());
        song = sounds.PlayMusic();
        var beats = 0;
        while (dialog!.Answer == ETimingAnswer.None)
        {
            if (song.Position >= beats * TimingMeasure.Period + TimingMeasure.Beat)
            {
                beats++;
                Beat();
            }
            yield return null;
        }
        sounds.StopMusic();
    }

    private IEnumerable<Wait?> Measure()
    {
        Open(TimingDialog.Measure());
        measure = new();
        song = sounds.PlayMusic();
        yield return Wait.Until(() => Time > MeasureSeconds);
        sounds.StopMusic();
    }

    private void Tap(Touch touch)
    {
        if (measure == null || dialog?.Kind != ETimingDialog.Measure) return;
        measure.Tap(song.PositionAt(touch.Time) - estimatedSec);
        dialog.ShowCount(measure.Count);
        Beat();
    }

    private void Beat()
    {
        dialog!.ShowBeat();
        sounds.PlayNoteSe(InGameSoundManager.ENoteSeTable.Tap);
    }

    private IEnumerable<Wait?> Confirm(int frames)
    {
        while (true)
        {
            Open(TimingDialog.Confirm(frames));
            yield return Wait.Until(() => dialog!.Answer != ETimingAnswer.None);
            frames = dialog!.Frames;
            if (dialog.Answer != ETimingAnswer.Try) break;
            yield return Wait.For(Try(RhythmGameUtility.GetTimingAdjustSec(frames)));
        }
        if (dialog.Answer != ETimingAnswer.Enter) yield break;
        LarnPlayData.Instance.ConfigData.JudgeTimingOffset = frames;
        LarnSaveData.SaveOptionalData();
    }

    private IEnumerable<Wait?> Try(float offset)
    {
        dialog!.Active = veil.Active = false;
        field.ResetNotes();
        song = sounds.PlayMusic();
        (live.GameState, Stage.Touches.MultiTouch) = (EGameState.Playing, true);
        while (Time - offset <= TestSeconds)
        {
            field.UpdateMusicTime((float)(Time - offset));
            yield return null;
        }
        (live.GameState, Stage.Touches.MultiTouch) = (EGameState.None, false);
        sounds.StopMusic();
    }

    private void Open(TimingDialog next)
    {
        dialog?.Destroy();
        veil.Active = true;
        dialog = Add(next);
    }

    private void Return() => SceneManager.Instance.ChangeScene(SceneContext.PreSceneType, SceneContext.PreSceneType == ESceneType.MusicSelect
        ? new MusicSelectSceneContext(SceneContext.PreScreenType, SceneContext.PopContext)
        : new MenuSceneContext(SceneContext.PreScreenType, SceneContext.PopContext));
}
