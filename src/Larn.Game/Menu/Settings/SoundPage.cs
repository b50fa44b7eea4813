/*
 * Builds a slider row for each volume and one row for the sounds of notes, and lets every change
 * by the player be heard before anything is saved. A change goes through Rest, which applies the
 * page's present values by way of a draft, and then through the row's listen delegate, which plays
 * or adjusts something at that volume. Note samples go through PlayNote, which hands the same
 * draft to the page's own LiveSounds.
 */
using Larn.Game.Core.Audio;
using Larn.Game.Data.Records;
using Larn.Game.Live;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Menu.Settings;

/// <summary>How loud everything is, from 0 to 10, and how notes sound. What the player changes is heard at once.</summary>
internal sealed class SoundPage : SettingsPage
{
    private const int Most = 10, Usual = 5, Greeting = 2;

    private readonly LiveSounds notes;

    public SoundPage()
    {
        notes = Own(new LiveSounds());
        AddVolume("SettingMenuMusic",
            static settings => settings.SystemBgmVolume, static (settings, value) => settings.SystemBgmVolume = value, static _ => { });
        AddVolume("SettingMenuEffects",
            static settings => settings.SystemSeVolume, static (settings, value) => settings.SystemSeVolume = value,
            static _ => Sounds.PlaySe(SoundManager.ESeTable.se_menu_button_ok01));
        AddVolume("SettingLiveMusic",
            static settings => settings.LiveBgmVolume, static (settings, value) => settings.LiveBgmVolume = value, static volume =>
            {
                Sounds.SetBgmVolume(volume);
                Previews.SetSoundVolume(volume);
            });
        AddVolume("SettingLiveEffects",
            static settings => settings.LiveSeVolume, static (settings, value) => settings.LiveSeVolume = value,
            _ => PlayNote(LiveSounds.ENoteSeTable.Tap));
        AddVolume("SettingVoices",
            static settings => settings.VoiceVolume, static (settings, value) => settings.VoiceVolume = value,
            static _ => Voices.Play(Player.PushGirlId, Greeting));
        var sets = new Tabs(["SE1", "SE2"]) { Size = new(240, 48) };
        var choice = new Row
        {
            Spacing = 12,
            Content = [Sample("SettingTapSound", LiveSounds.ENoteSeTable.Tap), Sample("SettingFlickSound", LiveSounds.ENoteSeTable.Flick), sets],
        };
        // Only 0 and 1 have a tab, so a stored 5 selects the second one, and the next Write stores
        // 1 in its place.
        Add("SettingNoteSounds", choice, settings => sets.Selected = Math.Clamp(settings.NotesSeId, 0, 1), settings => settings.NotesSeId = sets.Selected);
    }

    protected override int Columns => 1;

    /// <summary>Lets the menu sound as the player has set it so far.</summary>
    public GameSettings Rest()
    {
        // The draft begins as a copy of the current settings, so that what this page has no
        // control for keeps its value when the volumes are applied.
        var draft = LarnGame.Settings.Copy();
        Write(draft);
        draft.ApplyVolumes();
        return draft;
    }

    private void PlayNote(LiveSounds.ENoteSeTable sound)
    {
        // LiveSounds gets its volume and its set from the draft before each note, or the sample
        // would ignore what was changed since the last one.
        var draft = Rest();
        notes.SetVolume(draft.LiveBgmVolume, draft.LiveSeVolume);
        notes.SetNoteSeIndex(draft.NotesSeId);
        notes.PlayNoteSe(sound);
    }

    private Button Sample(string textId, LiveSounds.ENoteSeTable sound) =>
        new(Texts[textId], ButtonKind.Secondary, Ui.Brushes.Icon.Note) { Size = new(148, 44), Sound = null, Clicked = () => PlayNote(sound) };

    private void AddVolume(string textId, Func<GameSettings, float> read, Action<GameSettings, float> write, Action<float> listen)
    {
        var number = new Label("0", Skin.Heading) { Align = TextAlign.Centre, Size = new(48, 44) };
        var slider = new Slider(Most, isWhole: true) { Width = 440 };
        slider.Changed += value =>
        {
            number.Text = $"{value}";
            // The number above has to follow in either case, but while the page is being read the
            // later rows aren't filled yet: Rest would apply a mixture, and each row would sound.
            if (IsReading) return;
            Rest();
            // Comes after Rest, so that the sample is heard at the new volume. A slider at 7 hands
            // over 0.7.
            listen(value / Most);
        };
        var row = new Row
        {
            Spacing = 16,
            Content =
            [
                new StepButton("−", () => slider.Value--) { Sound = null }, slider,
                new StepButton("+", () => slider.Value++) { Sound = null }, number,
                new Button(Texts["SettingVolumeReset"], ButtonKind.Secondary)
                {
                    Size = new(88, 44), Sound = null, Clicked = () => slider.Value = Usual,
                },
            ],
        };
        // Settings hold a volume as a fraction and the slider as whole steps: 0.7 is read as 7 and
        // written back as 0.7.
        Add(textId, row, settings => slider.Value = read(settings) * Most, settings => write(settings, slider.Value / Most));
    }
}
