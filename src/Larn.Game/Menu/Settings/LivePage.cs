/*
 * Sets up the rows for the settings of a live. Each row gets a pair of functions, one that takes
 * its value from a GameSettings and one that puts it back; SettingsDialog has all rows read when
 * it opens or resets, and written when the player agrees or leaves for a while. The two actions
 * lead out of the dialog and are null where the player can't come back.
 */
using Larn.Game.Ui.Kit;
using Larn.Platform.Views;

namespace Larn.Game.Menu.Settings;

/// <summary>How a live looks and feels.</summary>
internal sealed class LivePage : SettingsPage
{
    /// <param name="measure">Finds the player's timing by taps.</param>
    /// <param name="tryOut">Plays a short live with these settings.</param>
    public LivePage(Action? measure, Action? tryOut)
    {
        var design = new NoteDesignChoice();
        Add("SettingNoteDesign", design, settings => design.Chosen = settings.NotesDesignId, settings => settings.NotesDesignId = design.Chosen);
        // Speed keeps its fraction, so unlike the whole-number settings below it is stored without
        // a cast.
        AddNumber("SettingNoteSpeed", new((0.5f, 10), 0.1m, 1, "0.0"),
            static settings => settings.NotesSpeed, static (settings, value) => settings.NotesSpeed = value);
        AddTiming(measure);
        // The percent sign is quoted to be plain text. Unquoted, .NET would multiply by 100 and
        // show 100 as 10000%.
        AddNumber("SettingNoteSize", new((60, 120), 1, 10, "0'%'"),
            static settings => settings.NoteSize, static (settings, value) => settings.NoteSize = (int)value);
        AddNumber("SettingBrightness", new((0, 10), 1),
            static settings => settings.BackgroundBrightness, static (settings, value) => settings.BackgroundBrightness = (int)value);
        AddNumber("SettingLaneGap", new((80, 110), 1, 10, "0'%'"),
            static settings => settings.InGameIconInterval, static (settings, value) => settings.InGameIconInterval = (int)value);
        // The setting says the opposite of the switch, so both directions negate it. With only one
        // negated, reading and writing back would flip it.
        AddSwitch("SettingBackMovie", static settings => !settings.IsMovieModeSaving, static (settings, isOn) => settings.IsMovieModeSaving = !isOn);
        AddSwitch("SettingEffects", static settings => settings.IsEnableEffect, static (settings, isOn) => settings.IsEnableEffect = isOn);
        AddSwitch("SettingSkillCutIns",
            static settings => settings.IsEnableSkillCutin, static (settings, isOn) => settings.IsEnableSkillCutin = isOn);
        AddSwitch("SettingProgress",
            static settings => settings.IsShowLiveProgressBar, static (settings, isOn) => settings.IsShowLiveProgressBar = isOn);
        AddSwitch("SettingCountDown",
            static settings => settings.IsEnableCountRestart, static (settings, isOn) => settings.IsEnableCountRestart = isOn);
        // Without a way back the whole row is left out, while the timing row only loses its
        // button.
        if (tryOut != null)
            AddRow("TrialSettings", new Button(Texts["SettingTrial"], ButtonKind.Secondary) { Size = new(180, 44), Clicked = tryOut });
    }

    private void AddTiming(Action? measure)
    {
        var stepper = new Stepper((-30, 30), 1);
        var measured = new Row { Spacing = 8 };
        if (measure != null) measured.Add(new Button(Texts["SettingMeasure"], ButtonKind.Secondary) { Size = new(104, 44), Clicked = measure });
        measured.Add(stepper);
        // Only the stepper holds the value, from -30 to 30; the button beside it just starts the
        // measuring.
        Add("SettingTiming", measured,
            settings => stepper.Value = settings.JudgeTimingOffset, settings => settings.JudgeTimingOffset = stepper.Value);
    }
}
