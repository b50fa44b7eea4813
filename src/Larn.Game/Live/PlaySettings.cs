/*
 * Lays out the live's settings as rows in two columns, each row pairing a label with a slider, a
 * switch or a button. The constructor gives each slider and switch the present value from the
 * shared settings and a callback that writes a new one straight back. A change also sets
 * isChanged, which OnHide reads to decide whether the server has to hear of it. AddRow counts the
 * rows, so the size can only be worked out after the last row is added.
 */
using Larn.Game.Live.Timing;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Requests;
using R3;

namespace Larn.Game.Live;

/// <summary>How a live looks, sounds and feels. Every change counts at once and is kept when the dialog closes.</summary>
public sealed class PlaySettings : DialogContent
{
    private const float RowHeight = 56, Column = 400, Gap = 48;

    private readonly Action back;
    private int rows;
    private bool isChanged;

    /// <param name="back">Leads back from measuring the timing.</param>
    public PlaySettings(Action back) : base("PlaySettings")
    {
        this.back = back;
        var config = Settings;
        AddNumber("SettingNoteSpeed", config.NotesSpeed, 1, 10, 0.1f, "0.0", value => config.NotesSpeed = value);
        AddNumber("SettingNoteSize", config.NoteSize, 50, 150, 5, "0'%'", value => config.NoteSize = (int)value);
        AddNumber("SettingLaneGap", config.InGameIconInterval, 80, 110, 1, "0'%'", value => config.InGameIconInterval = (int)value);
        AddNumber("SettingTiming", config.JudgeTimingOffset, -30, 30, 1, "+0;-0;0", value => config.JudgeTimingOffset = value);
        AddNumber("SettingBrightness", config.BackgroundBrightness, 0, 10, 1, "0", value => config.BackgroundBrightness = (int)value);
        AddNumber("SettingSongVolume", config.LiveBgmVolume, 0, 1, 0.05f, "0%", value => config.LiveBgmVolume = value);
        AddNumber("SettingEffectVolume", config.LiveSeVolume, 0, 1, 0.05f, "0%", value => config.LiveSeVolume = value);
        // The setting stores the opposite of what the switch shows: saving mode on means that the
        // movie is off, so the value is turned round both ways.
        AddSwitch("SettingBackMovie", !config.IsMovieModeSaving, isOn => config.IsMovieModeSaving = !isOn);
        AddSwitch("SettingEffects", config.IsEnableEffect, isOn => config.IsEnableEffect = isOn);
        AddSwitch("SettingSkillCutIns", config.IsEnableSkillCutin, isOn => config.IsEnableSkillCutin = isOn);
        AddSwitch("SettingCountDown", config.IsEnableCountRestart, isOn => config.IsEnableCountRestart = isOn);
        AddRow("SettingLatency").Add(new Button(Texts["SettingMeasure"], ButtonKind.Secondary) { Clicked = Measure }).At(Column - 140, 6, 140, 44);
        // Two rows share a line, and an odd last row still gets a line of its own. The 12 rows
        // here give (12 + 1) / 2 = 6 lines, 336 units high.
        Size = new(2 * Column + Gap, (rows + 1) / 2 * RowHeight);
    }

    protected internal override void OnHide()
    {
        // Saved even when nothing was touched; only the request depends on isChanged.
        Memory.Save();
        if (isChanged) _ = Network.Send(new SetLiveSettingRequest());
    }

    private void Measure()
    {
        Dialogs.Close();
        TimingAdjustScene.Open(back);
    }

    private void AddNumber(string textId, float value, float least, float most, float step, string format, Action<float> change)
    {
        var row = AddRow(textId);
        var number = row.Add(new Label(value.ToString(format), Skin.Strong) { Align = TextAlign.Right }).At(Column - 60, 0, 60, RowHeight);
        // The slider counts whole steps from 0, not values: 1 to 10 in steps of 0.1 makes 90.
        // Rounding takes away the float error of the division.
        var slider = row.Add(new Slider(MathF.Round((most - least) / step), isWhole: true)).At(168, 10, 160, 36);
        // Set before the handler is attached, so showing the stored value doesn't count as a
        // change.
        slider.Value = (value - least) / step;
        slider.Changed += steps =>
        {
            // Rounding to hundredths keeps float noise out of the settings: 45 steps of 0.1 from 1
            // give exactly what 5.5 parses to. A step finer than 0.01 would be lost here.
            var chosen = MathF.Round((least + steps * step) * 100) / 100;
            number.Text = chosen.ToString(format);
            change(chosen);
            isChanged = true;
        };
    }

    private void AddSwitch(string textId, bool isOn, Action<bool> change)
    {
        var toggle = AddRow(textId).Add(new Toggle(isOn)).At(Column - 76, 8);
        toggle.OnSwitchAsObservable().Subscribe(on =>
        {
            change(on);
            isChanged = true;
        });
    }

    private Node AddRow(string textId)
    {
        // Rows fill from left to right, then downwards: row 3 stands in the right column at x =
        // 448, on the second line at y = 56.
        var row = Add(new Node()).At(rows % 2 * (Column + Gap), rows / 2 * RowHeight, Column, RowHeight);
        rows++;
        row.Add(new Label(Texts[textId], Skin.Strong with { Bold = false })).At(0, 0, 200, RowHeight);
        return row;
    }
}
