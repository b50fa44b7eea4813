/*
 * Runs the adjustment as one routine, started when the scene is revealed: Adjust goes through
 * Listen, Measure and Confirm, and Confirm may run Try as often as the player likes. Each step
 * opens its own TimingDialog and polls its Answer or the music's position, as the dialog calls
 * nothing back. Taps come in beside the routine, from the veil and the keys, and reach the current
 * TimingMeasure through Tap. The fields song, measure and dialog hold what belongs to the latest
 * step. The setting is written only when Confirm ends with Enter.
 */
using Larn.Game.Core;
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Charts;
using Larn.Game.Rhythm.Lanes;
using Larn.Game.Ui;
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
    private const double MeasureSeconds = TimingMeasure.Beats * TimingMeasure.Period, TestSeconds = 10, UnseenSeconds = 0.5;

    private readonly LiveSounds sounds;
    private readonly PlayContext live = new() { Options = new(Settings, staticMode: false, mvMode: false) };
    private readonly PlayField field;
    private readonly Node veil = new Painted(new Plain(Skin.Veil)) { Solid = true };
    private readonly double estimatedSec = Memory.Of<LatencyMemory>().Seconds;
    private readonly Action back;
    private Playback song;
    private TimingMeasure? measure;
    private TimingDialog? dialog;

    private TimingAdjustScene(Action back)
    {
        this.back = back;
        sounds = Own(new LiveSounds());
        sounds.SetVolume(live.Options.InGameMusicVolume, live.Options.InGameSeVolume);
        sounds.SetNoteSeIndex(live.Options.NoteSeId);
        sounds.SetTimingAdjustMusicCueSheet();
        live.LiveMode = ELiveMode.TestLive;
        // One note on each beat of the trial.
        field = new([[], [Note(7.5f)], [Note(3.5f)], [Note(5.5f)], [Note(9.5f)], []], live, null, enableUI: false);
        field.NoteSounded += sounds.PlayNoteSe;
        Content = [new DuskScene(), field, veil.Fill()];
        veil.On(TouchKind.Press, touch => Tap(touch.Time));

        // The times above are beats of TimingMeasure, 1.5 + 2n for n from 1 to 4, written out as
        // numbers; they must change along with Period and Beat, and stay below TestSeconds.
        static NoteModel Note(float time) => new(ENoteGimmickType.None, 0, time, false);
    }

    /// <param name="back">Opens the place that the player came from.</param>
    public static void Open(Action back) => Scenes.Change(ESceneType.TimingAdjust, () => new TimingAdjustScene(back));

    /// <summary>Seconds of the music as the player hears it.</summary>
    private double Time => song.Position - estimatedSec;

    protected internal override Task Prepare()
    {
        TopBar.Hide();
        BottomBar.Hide();
        Sparkles.IsEnable = false;
        return Task.CompletedTask;
    }

    protected internal override void OnRevealed()
    {
        field.SkipEnter();
        Run(Adjust());
    }

    protected override void OnEnabled()
    {
        Stage.Paused += SetPaused;
        Stage.BackPressed += GoBack;
        Stage.Keys.Pressed += Press;
    }

    protected override void OnDisabled()
    {
        Stage.Paused -= SetPaused;
        Stage.BackPressed -= GoBack;
        Stage.Keys.Pressed -= Press;
        // Try switches this off itself, but not if the scene is left in the middle of a trial.
        Stage.Touches.MultiTouch = false;
        Sparkles.IsEnable = true;
    }

    private void GoBack()
    {
        // During a trial the dialog is inactive, so the way back does nothing then.
        if (dialog?.Active == true) dialog.Cancel();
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
            // Without a tap that counts, the tuning begins at the saved offset instead of a
            // measured one.
            yield return Wait.For(Confirm(measure!.Average ?? (int)Settings.JudgeTimingOffset));
            if (dialog!.Answer != ETimingAnswer.Retry) break;
        }
        back();
    }

    /// <summary>The beat shows itself while it sounds, until the player is ready.</summary>
    private IEnumerable<Wait?> Listen()
    {
        Open(TimingDialog.Listen());
        song = sounds.PlayMusic();
        var beats = 0;
        while (dialog!.Answer == ETimingAnswer.None)
        {
            // Counts the beats already shown, so each shows once: the first at 1.5 seconds, the
            // next at 3.5, then 5.5.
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
        // Four periods of 2 seconds as heard: with a latency of 0.1 the music stops once its
        // position has passed 8.1.
        yield return Wait.Until(() => Time > MeasureSeconds);
        sounds.StopMusic();
    }

    /// <summary>Those that one plays or presses with; the veil keeps them from the lanes.</summary>
    private void Press(string key)
    {
        if (key is "Return" or "Space" or "Keypad Enter" || TouchLanes.Keys.Contains(key)) Tap(Stage.Keys.Time);
    }

    private void Tap(double time)
    {
        // After a retry the old measure is still there while the player listens again; the kind of
        // dialog keeps taps out of it.
        if (measure == null || dialog?.Kind != ETimingDialog.Measure) return;
        // Takes the position at the moment of the touch, not of this call, so a late frame doesn't
        // count as a late tap. A tap that the measure refuses still gets its beat, but no dot.
        measure.Tap(song.PositionAt(time) - estimatedSec);
        dialog.ShowCount(measure.Count);
        Beat();
    }

    private void Beat()
    {
        dialog!.ShowBeat();
        sounds.PlayNoteSe(LiveSounds.ENoteSeTable.Tap);
    }

    private IEnumerable<Wait?> Confirm(int frames)
    {
        while (true)
        {
            Open(TimingDialog.Confirm(frames));
            // Whoever still taps along hasn't seen the result yet.
            dialog!.Interactive = false;
            yield return Wait.Seconds(UnseenSeconds);
            dialog.Interactive = true;
            yield return Wait.Until(() => dialog!.Answer != ETimingAnswer.None);
            // Kept across the loop, so that the dialog after a trial opens with the tuned number.
            frames = dialog!.Frames;
            if (dialog.Answer != ETimingAnswer.Try) break;
            yield return Wait.For(Try(PlayHelpers.GetTimingAdjustSec(frames)));
        }
        if (dialog.Answer != ETimingAnswer.Enter) yield break;
        Settings.JudgeTimingOffset = frames;
        Memory.Save();
    }

    /// <summary>
    /// Plays the notes with the offset taken off the heard time: with a latency of 0.05 and an
    /// offset of 0.1, the note at 3.5 is due at position 3.65. The veil must go first, or it would
    /// keep the touches from the lanes; the next Open brings it back.
    /// </summary>
    private IEnumerable<Wait?> Try(float offset)
    {
        dialog!.Active = veil.Active = false;
        field.ResetNotes();
        song = sounds.PlayMusic();
        live.GameState = EGameState.Playing;
        Stage.Touches.MultiTouch = true;
        while (Time - offset <= TestSeconds)
        {
            field.UpdateMusicTime((float)(Time - offset));
            yield return null;
        }
        live.GameState = EGameState.None;
        Stage.Touches.MultiTouch = false;
        sounds.StopMusic();
    }

    private void Open(TimingDialog next)
    {
        // The old answer goes with the old dialog, so callers read it before they open the next.
        dialog?.Destroy();
        veil.Active = true;
        dialog = Add(next);
    }
}
