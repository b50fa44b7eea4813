/*
 * Walks through the commands of a story and hands them to the stage, the window, the curtain, the
 * title card or the sound. The owner awaits Load and then calls Begin, which starts Play as a
 * routine; Play either waits for a command's steps or lets them run beside the next ones. Taps,
 * the Return key and the auto button merely set flags, which Say reads while it shows a text. The
 * end of the list and a confirmed skip both lead to Finish.
 */
using Larn.Game.Core.Audio;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Keyboard;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Routines;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Story;

/// <summary>
/// Plays a story: line by line, at the player's pace. A tap completes a text, the next one goes on; the player may also let
/// it run by itself, or leave it out.
/// </summary>
public sealed class StoryPlay : Node, IKeyControl
{
    private const float CharacterSeconds = 3f / 60, RestSeconds = 1, ReadingSeconds = 0.045f;

    private readonly IReadOnlyList<StoryCommand> story;
    private readonly Action finished;
    private readonly StoryMaterial material = new();
    private readonly StoryStage stage;
    private readonly StoryWindow window = new();
    private readonly Painted dusk = new(new Dusk());
    private readonly StoryCurtain curtain = new();
    private readonly StoryTitleCard card = new();
    private readonly Button skip, auto;
    private Routine? play;
    private bool isTapped, isAutomatic, isOver;

    /// <param name="finished">Called once, however the story ends.</param>
    public StoryPlay(IReadOnlyList<StoryCommand> story, Action finished)
    {
        (this.story, this.finished) = (story, finished);
        Fill();
        stage = new(material);
        skip = new(Texts["Skip"], ButtonKind.Secondary, Icon.Skip) { Clicked = AskToSkip, Active = false };
        auto = new(Texts["Auto"], ButtonKind.Secondary, Icon.Next) { Clicked = SwitchAuto, Active = false };
        Content =
        [
            stage, curtain, dusk.At(0, 440, Stage.Width, 280), window.At(24, 512), card,
            auto.At(920, 24, 160, 44), skip.At(1096, 24, 160, 44),
        ];
        On(TouchKind.Click, _ => isTapped = true);
    }

    public bool IsMain => true;

    /// <summary>
    /// Return counts as a tap; other keys are reported as not taken. The flag is joined with "or",
    /// so that another key doesn't wipe out a tap that Say hasn't seen yet.
    /// </summary>
    public bool TakeKey(string key)
    {
        isTapped |= key == "Return";
        return key == "Return";
    }

    /// <summary>
    /// To be awaited before Begin: a picture that isn't there when the stage asks for it is left
    /// out, and not filled in later.
    /// </summary>
    public Task Load() => material.Load(story);

    public void Begin() => play = Run(Play());

    protected override void OnEnabled() => Stage.BackPressed += GoBack;
    protected override void OnDisabled() => Stage.BackPressed -= GoBack;

    /// <summary>
    /// This is also the gate for GoBack, which does nothing while the skip button is inactive.
    /// </summary>
    protected override void Update() => skip.Active = auto.Active = play != null && !isOver && !curtain.IsClosed && !curtain.IsMoving && !card.Active;

    protected override void LateUpdate() => dusk.Alpha = window.Alpha;

    // ---- lines

    private IEnumerable<Wait?> Play()
    {
        // Steps started without being waited for. Finished ones stay in the list and count as
        // over; an empty list lets a text begin at once.
        var running = new List<Routine>();
        foreach (var command in story)
        {
            // Nobody speaks before those who come have come, or while another text is still being read.
            if (command is StoryCommand.Say) yield return Wait.Until(() => running.TrueForAll(static line => line.IsOver));
            if (command.Waits) yield return Wait.For(StepsOf(command));
            else running.Add(Run(StepsOf(command)));
        }
        Finish();
    }

    /// <summary>
    /// Not an iterator itself: hiding the window, music and effects happen as soon as this is
    /// called, while Say and Speak do nothing until their routine takes its first step.
    /// </summary>
    private IEnumerable<Wait?> StepsOf(StoryCommand command)
    {
        if (command is StoryCommand.Curtain or StoryCommand.TitleCard or StoryCommand.Scenery) window.Hide();
        return command switch
        {
            StoryCommand.Say say => Say(say),
            StoryCommand.Enter enter => stage.Enter(enter),
            StoryCommand.Leave leave => stage.Leave(leave),
            StoryCommand.Curtain change => curtain.Move(change),
            StoryCommand.Voice voice => Speak(voice),
            StoryCommand.TitleCard title => card.Show(title),
            StoryCommand.Scenery scenery => stage.Show(scenery),
            StoryCommand.Music music => Play(music),
            StoryCommand.Effect effect => Play(effect),
            _ => throw new ArgumentException($"Nobody plays {command}.", nameof(command)),
        };
    }

    private IEnumerable<Wait?> Say(StoryCommand.Say say)
    {
        stage.Focus(say.Speaker);
        window.Say(say.Name, say.Text);
        if (say.ShakesWindow) window.Shake();
        // A tap from before this text must not complete it.
        isTapped = false;
        var begun = Stage.Time.Now;
        // Marks count too, which only lets a marked text rest a little longer.
        while (!isTapped && Stage.Time.Now - begun < say.Text.Length * CharacterSeconds)
        {
            // Counts from one, at 0.05 seconds a character: after 0.12 seconds, 1 + 2 = 3 are to
            // be seen. A text of 20 characters is whole after one second.
            window.Shown = 1 + (int)((Stage.Time.Now - begun) / CharacterSeconds);
            yield return Wait.Frame;
        }
        window.Shown = int.MaxValue;
        window.IsWaiting = true;
        // The tap that completed the text is used up here; otherwise it would also go on to the
        // next line.
        isTapped = false;
        // 20 characters get 1 + 20 * 0.045 = 1.9 seconds.
        var reading = RestSeconds + say.Text.Length * ReadingSeconds;
        var isRead = Stage.Time.Now + reading;
        yield return Wait.Until(() =>
        {
            // A pause starts the reading time over, so that an automatic story doesn't run on the
            // moment it ends.
            if (Stage.IsPaused) isRead = Stage.Time.Now + reading;
            // A tap goes on even while a voice speaks. Without one, the time must be up, the voice
            // silent and no dialog open.
            return isTapped || isAutomatic && Stage.Time.Now >= isRead && !Voices.IsSpeaking && !Dialogs.IsOpen;
        });
        window.IsWaiting = false;
        // A tap may come before the shake has ended.
        window.StopShake();
    }

    private IEnumerable<Wait?> Speak(StoryCommand.Voice voice)
    {
        // When this runs beside other commands, the next text is held back until the voice has
        // come, because Play waits for what is still running.
        yield return Wait.For(material.Voice(voice.GirlId));
        Voices.Play(voice.GirlId, voice.Line);
    }

    private static IEnumerable<Wait?> Play(StoryCommand.Music music)
    {
        Sounds.PlayBgm(music.IsSecond ? SoundManager.EBgmTable.bgm_menu_adv02 : SoundManager.EBgmTable.bgm_menu_adv01);
        return [];
    }

    private static IEnumerable<Wait?> Play(StoryCommand.Effect effect)
    {
        Sounds.PlaySe(effect.Sound);
        return [];
    }

    // ---- the player's ways

    private void SwitchAuto()
    {
        isAutomatic = !isAutomatic;
        auto.Kind = isAutomatic ? ButtonKind.Primary : ButtonKind.Secondary;
    }

    private async void AskToSkip()
    {
        if (await Dialogs.Ask("AdvSkip")) Finish();
    }

    private void GoBack()
    {
        if (skip.Active && skip.IsInteractive && !Dialogs.IsOpen && !Fade.Solid) AskToSkip();
    }

    private void Finish()
    {
        // The story can end while the question about skipping is still open, so this may be
        // reached twice. The flag keeps finished to one call.
        if (isOver) return;
        isOver = true;
        play?.Stop();
        window.Hide();
        finished();
    }

    /// <summary>Settles the window on the picture.</summary>
    private sealed record Dusk : Painting
    {
        public override float Bleed => 0;

        public override void Paint(SKCanvas canvas, SKRect area) =>
            canvas.Box(area, Brush.Down(area, Skin.Plum.Fade(0), Skin.Plum.Fade(0.9f), Skin.Plum));
    }
}
