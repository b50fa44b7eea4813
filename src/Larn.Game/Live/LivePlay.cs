/*
 * Builds the parts of a live, opens it and drives it frame by frame. The constructor sets a fresh
 * context to its start or takes a returned one as it stands, and creates the song paused. Once
 * IsReady holds, the owner runs Open, which goes through Begin to play or through TakeUp to a
 * dialog. Tick then passes the song's position to the field and picks failure, end or autosave.
 * Progress and GameState live in the shared context, not here, so a new LivePlay can replace this
 * one midway.
 */
using Larn.Game.Core.Resources;
using Larn.Game.Live.Captions;
using Larn.Game.Live.Dialog;
using Larn.Game.Live.Timing;
using Larn.Game.Rhythm;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Keyboard;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Routines;
using Larn.Platform.Sound;

namespace Larn.Game.Live;

/// <summary>
/// A live from its title card to its end. The song's clock drives all of it: it starts in the silence before the song, and
/// notes and movie follow it through pauses and continues, so nothing can drift apart.
/// </summary>
public sealed partial class LivePlay : Node, IKeyControl
{
    private const double AutosaveSeconds = 1, LastChordSeconds = 0.6;

    private readonly PlayContext context;
    private readonly LoadedLive live;
    private readonly LiveSounds sounds;
    private readonly LiveDialogs dialogs;
    private readonly Action<LiveScene.ENextScene> leave;
    private readonly LiveRecorder recorder;
    private readonly LiveMovie movies;
    private readonly BackCaptions back;
    private readonly FrontCaptions front;
    private readonly PlayField? field;
    private readonly RoundButton pauseButton, skipButton;
    private readonly Playback song;

    /// <summary>By how much notes come later than the song's clock says.</summary>
    private readonly double totalDelay;
    /// <summary>
    /// Two different clocks: nextAutosave is in stage time, endAt in song position. An endAt of 0
    /// means that the last note has not been seen as judged yet.
    /// </summary>
    private double nextAutosave, endAt;
    /// <summary>
    /// True while FollowPlayer has stopped the live without a dialog, and so has to resume it
    /// itself.
    /// </summary>
    private bool isHeld;

    public LivePlay(PlayContext context, LoadedLive live, LiveSounds sounds, LiveDialogs dialogs, Action<LiveScene.ENextScene> leave)
    {
        (this.context, this.live, this.sounds, this.dialogs, this.leave) = (context, live, sounds, dialogs, leave);
        var option = context.Options;
        recorder = new(context);
        totalDelay = Memory.Of<LatencyMemory>().Seconds + PlayHelpers.GetTimingAdjustSec(option.TimingAdjust);
        // Read before SetToStart, which sets IsReturned and would make every live look resumed.
        IsResumed = context.IsReturned;
        if (!IsResumed) SetToStart();
        // An update has brought another chart since.
        else if (context.TotalNoteCount != live.Chart.TotalNoteCount) SkipTo(context.ElapsedGameTime);
        // Tick takes totalDelay off again, so it is added here: with 10 seconds elapsed and a
        // delay of 0.1 the song starts at 10.1 and the notes stand at 10. A movie starts from 0
        // even when it is taken up again.
        song = sounds.PlayMusic(IsMovie ? 0 : context.ElapsedGameTime + totalDelay, paused: true);

        Fill();
        Solid = true;
        movies = Add(new LiveMovie(context, live.Archive, () => song.Position));
        back = Add(new BackCaptions(context, live.Jacket));
        front = new FrontCaptions(sounds);
        if (IsMovie) dialogs.Filter = movies.Filter;
        else field = Add(MakeField(option));
        var hasSkip = context.LiveMode is ELiveMode.Tutorial or ELiveMode.TestLive;
        pauseButton = Add(new RoundButton(Icon.Pause, radius: 36)
        {
            IsEnabled = false, Active = !IsMovie && !hasSkip, Clicked = Pause,
        }).Around(1220, 56);
        skipButton = Add(new RoundButton(Icon.Next, radius: 36) { IsEnabled = false, Active = hasSkip, Clicked = Skip }).Around(1220, 56);
        // A fresh live hides the buttons until Begin fades them in; a resumed one has no such
        // opening.
        pauseButton.Alpha = skipButton.Alpha = IsResumed ? 1 : 0;
        if (field != null && LiveTest.IsOn) Add(new AutoPlaySign(field)).At(Skin.Margin, 104, 416, 28);
        Add(front);
        dialogs.DialogClosed += OnDialogClosed;
    }

    /// <summary>It goes on from where it was interrupted.</summary>
    private bool IsResumed { get; }

    /// <summary>There is something to see.</summary>
    public bool IsReady => movies.IsReady;

    private bool IsMovie => context.LiveMode == ELiveMode.Mv;

    public bool IsMain => true;

    /// <summary>Hands that are busy with the lanes leave no live by mistake: only Tab leads to the button in the corner.</summary>
    public bool TakeKey(string key)
    {
        if (key == "Return") GiveWay();
        return key != "Tab";
    }

    public EGameState GameState
    {
        get => context.GameState;
        private set
        {
            context.GameState = value;
            // Each change of state sets this anew, so CountDown has to switch it on after the
            // state is set.
            Stage.Touches.MultiTouch = value == EGameState.Playing;
        }
    }

    /// <summary>
    /// GoBack asks the same flag, so this also decides whether the back key may pause a normal
    /// live.
    /// </summary>
    public void SetPauseButtonInteractable(bool interactable) => pauseButton.IsEnabled = interactable && context.LiveMode == ELiveMode.Normal;

    /// <summary>
    /// Not called for a movie, whose field stays null; hence the null checks on field elsewhere.
    /// </summary>
    private PlayField MakeField(PlayOptions option)
    {
        var made = new PlayField(live.Chart.NoteModels!, context, live.Party, enableUI: true)
        {
            Alpha = 0, IsAuto = LiveTest.IsAutoPlay, AutoJudgeRating = LiveTest.AutoJudgeRating,
        };
        made.SetEnabledProgressBar(option.IsEnableMusicProgressBar, sounds.MusicSeconds);
        made.NoteSounded += sounds.PlayNoteSe;
        made.SkillActivated += _ => sounds.PlaySe(LiveSounds.ESeTable.Skill);
        made.FullComboReached += isExcellent => Run(isExcellent ? front.PlayFullExcellentTelop() : front.PlayFullComboTelop());
        return made;
    }

    /// <summary>Seconds before the song: no more than the first note needs to come down the runway.</summary>
    private float LeadIn
    {
        get
        {
            // Takes the first note of each lane as its earliest, so lanes must be sorted by time.
            // DefaultIfEmpty gives 0 for a chart without notes, where Min alone would throw.
            var firstNote = live.Chart.NoteModels!
                .Where(static lane => lane.Length > 0).Select(static lane => lane[0].JustTimeSec).DefaultIfEmpty().Min();
            var needed = PlayHelpers.GetNoteMoveSec(context.Options.NoteSpeed) - firstNote;
            // If a note moves for 2 seconds and the first is due at 0.5, 1.5 are needed, but an
            // offset of 1000 allows only 1. A first note at 3 needs none.
            return Math.Clamp(needed, 0, live.Chart.Header!.GameStartOffset / 1000f);
        }
    }

    private void SetToStart()
    {
        // From here on the context counts as begun, and the next LivePlay made from it resumes.
        context.IsReturned = true;
        context.TotalNoteCount = live.Chart.TotalNoteCount;
        // Below 0 the song's clock first runs through that much silence.
        context.ElapsedGameTime = IsMovie ? 0 : -LeadIn;
        if (LiveTest.SeekRate > 0) SkipTo(LiveTest.SeekRate * sounds.MusicSeconds);
        // After the seek, so that it is measured from the final start. One second back means that
        // no guard is running.
        context.LiveContinueDamageGuardTime = context.ElapsedGameTime - 1;
    }

    /// <summary>Leaves out the notes up to there. A hold is skipped with its end.</summary>
    private void SkipTo(float seconds)
    {
        // Without notes nothing changes, not even the elapsed time.
        if (live.Chart.NoteModels is not { } notes) return;
        (context.ElapsedGameTime, context.TotalNoteCount) = (seconds, live.Chart.TotalNoteCount);
        for (var lane = 0; lane < notes.Length; lane++)
        {
            // With notes at 1, 2 and 3 seconds and a seek to 2.5, the last passed index is 1, so 2
            // are passed. If none is, -1 becomes 0. A note exactly at the seek time is still to be
            // played.
            var passed = Array.FindLastIndex(notes[lane], note => note.JustTimeSec < seconds) + 1;
            // The end of a hold is the next note in its lane. If the note at 2 is a hold, the one
            // at 3 goes with it and passed becomes 3.
            if (passed > 0 && notes[lane][passed - 1].GimmickType == ENoteGimmickType.Hold) passed++;
            context.NoteJudgeCounts[lane] = passed;
        }
    }

    protected override void OnStarted()
    {
        // A fresh live is brought in step by step by Begin instead.
        if (!IsResumed) return;
        if (song.Position >= BeginFadeOutOffset) back.SkipMaskFade();
        if (field == null) return;
        field.Alpha = 1;
        field.SkipEnter();
        // Tick moves no notes until the state is Playing, so they are placed here to be right
        // behind the pause dialog.
        field.UpdateMusicTime(context.ElapsedGameTime);
    }

    protected override void OnEnabled()
    {
        Stage.FrameBegan += Tick;
        Stage.BackPressed += GoBack;
        Stage.Touches.AnyPress += OnAnyPress;
    }

    protected override void OnDisabled()
    {
        Stage.FrameBegan -= Tick;
        Stage.BackPressed -= GoBack;
        Stage.Touches.AnyPress -= OnAnyPress;
        // The program ends in the middle of the song.
        if (GameState == EGameState.Playing) recorder.SaveSuspendData();
        // The scene's dialogs outlive this play. Were it still subscribed, a click meant for its
        // successor would be answered twice.
        dialogs.DialogClosed -= OnDialogClosed;
    }

    // ---- opening

    public IEnumerable<Wait?> Open() => IsResumed ? TakeUp() : Begin();

    private IEnumerable<Wait?> Begin()
    {
        if (!context.IsTrial) yield return Wait.For(Sounds.TellOfSilence());
        sounds.PlayMe(LiveSounds.EMeTable.Opening);
        yield return Wait.For(back.PlayEnterIntroTelop());
        if (field != null)
        {
            foreach (var part in (Node[])[field, pauseButton, skipButton]) part.FadeTo(1, Skin.InSeconds);
            yield return Wait.For(field.StartEnter());
            yield return Wait.For(field.WaitEnter());
        }
        if (context.LiveMode == ELiveMode.Tutorial)
        {
            yield return Wait.For(HelpPages.Explain(EHelpPages.InGameTutorial));
            yield return Wait.For(front.PlayRetryCount(playVoice: false));
        }
        // Only now, so that a skip can't cut into the opening or the tutorial's pages.
        skipButton.IsEnabled = true;
        GoOn();
    }

    /// <summary>Always paused at first. A failed live whose continue was paid before the interruption comes back alive.</summary>
    private IEnumerable<Wait?> TakeUp()
    {
        // Kept before the state is overwritten below.
        var wasDead = GameState == EGameState.Dead;
        if (wasDead && !IsContinuePaid)
        {
            dialogs.OpenDialog(EDialogKind.LiveFailure);
            yield break;
        }
        // Also ahead of SaveProgress, which must not store Dead for a live that has just been
        // revived.
        GameState = EGameState.Stop;
        if (wasDead)
        {
            context.ContinueNum++;
            Revive();
            SaveProgress();
        }
        SetPauseButtonInteractable(true);
        dialogs.OpenDialog(EDialogKind.Pause);
    }

    /// <summary>The caption comes with the last chord, not with the silence after it.</summary>
    private void End()
    {
        // Called every frame until Clear takes over, but written once: after a result the recorder
        // ignores further saves.
        recorder.SaveResultData();
        // Fixed on the first call. A last note judged at 90 seconds ends the live at 90.6, unless
        // the song stops earlier and Tick clears it by its status.
        if (endAt == 0) endAt = song.Position + LastChordSeconds;
        if (song.Position >= endAt) Run(Clear());
    }

    // ---- the clock

    private double BeginFadeOutOffset => live.Chart.Header!.BeginFadeOffset / 1000.0;

    /// <summary>Before the frame's touches are judged, so that they find the notes where they are now.</summary>
    private void Tick()
    {
        // Before the check of the state, since a held live is in Stop and could otherwise never
        // resume.
        FollowPlayer();
        if (GameState != EGameState.Playing) return;
        if (!back.IsFirstOuted && song.Position >= BeginFadeOutOffset) back.MaskFadeOut();
        field?.UpdateMusicTime((float)(song.Position - totalDelay));
        switch (sounds.MusicStatus)
        {
            // Only a live with notes reports the error. A movie falls to the next case and ends as
            // if its song were over.
            case SoundStatus.Error when field != null:
                SetPause(true, enableSuspendSave: true);
                dialogs.OpenDialog(EDialogKind.PlayingError);
                break;
            case SoundStatus.Error or SoundStatus.PlayEnd:
                Run(Clear());
                break;
            // Other modes neither fail nor end by their notes; they run until the song does.
            case SoundStatus.Playing when context.LiveMode == ELiveMode.Normal:
                // Asked before the last note, so HP used up on that very note is a failure and not
                // a clear.
                if (context.HP <= 0) Run(Fail());
                else if (context.IsLastNoteJudged) End();
                else if (Stage.Time.Now >= nextAutosave)
                {
                    nextAutosave = Stage.Time.Now + AutosaveSeconds;
                    recorder.Autosave();
                }
                break;
        }
    }
}
