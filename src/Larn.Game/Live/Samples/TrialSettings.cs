/*
 * Builds three rows of controls that start from the static values in LiveTest and write each
 * change straight back there, so nothing is gathered or confirmed at the end. The toggle and the
 * slider go through Change, which raises Changed once the new value is stored.
 */
using Larn.Game.Results;
using Larn.Game.Rhythm;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Live.Samples;

/// <summary>For trying out charts: who plays, how well, and from where in the song.</summary>
public sealed class TrialSettings : DialogContent
{
    private const float RowWidth = 480, RowHeight = 64, Steps = 20;

    public TrialSettings() : base("TrialSettings")
    {
        Size = new(RowWidth, 3 * RowHeight + 40);
        var auto = Row(0, "オートプレイ").Add(new Toggle(LiveTest.IsAutoPlay)).At(RowWidth - 76, 12);
        auto.OnSwitchAsObservable().Subscribe(isOn => Change(() => LiveTest.IsAutoPlay = isOn));
        var judgement = Row(1, "オートの判定").Add(new Dropdown([.. JudgeTable.Judgements.Select(static one => one.Name)]) { Selected = (int)LiveTest.AutoJudgeRating }).At(RowWidth - 240, 4, 240, 56);
        // The index is cast to the rating, so the names must stand in the order of EJudgeRating's
        // values, counted from 0.
        judgement.Changed += static index => LiveTest.AutoJudgeRating = (EJudgeRating)index;
        var start = Row(2, "はじめる位置");
        var place = start.Add(new Label($"{LiveTest.SeekRate:0%}", Skin.Strong) { Align = TextAlign.Right }).At(RowWidth - 60, 0, 60, RowHeight);
        // Whole steps up to 19 of 20 keep the start below the song's end: step 5 stores 5 / 20 and
        // shows 25%, and the last step gives 95%.
        var slider = start.Add(new Slider(Steps - 1, isWhole: true) { Value = LiveTest.SeekRate * Steps }).At(RowWidth - 240, 14, 172, 36);
        slider.Changed += step => Change(() => place.Text = $"{LiveTest.SeekRate = step / Steps:0%}");
        Add(new Label("おためしのライブは、LPを使わず、記録にものこりません。", Skin.Note) { Align = TextAlign.Centre }).At(0, 3 * RowHeight + 12, RowWidth, 24);
    }

    public Action? Changed { get; init; }

    private void Change(Action change)
    {
        change();
        Changed?.Invoke();
    }

    private Node Row(int index, string name)
    {
        var row = Add(new Node()).At(0, index * RowHeight, RowWidth, RowHeight);
        row.Add(new Label(name, Skin.Strong with { Bold = false })).At(0, 0, 220, RowHeight);
        return row;
    }
}
