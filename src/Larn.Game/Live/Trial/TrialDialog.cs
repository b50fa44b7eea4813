/*
 * Lets a tester pick a live and its difficulty and set how it is played, then hands the choice to
 * TrialLive. The song and the difficulty are read only once the dialog is answered with Yes. The
 * other rows write to the static LiveTest at each change, so those values stay even when the
 * dialog is closed with No.
 */
using Larn.Game.MusicSelect;
using Larn.Game.Results;
using Larn.Game.Rhythm;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using R3;

namespace Larn.Game.Live.Trial;

/// <summary>
/// For trying out charts: which, who plays it, how well, and from where in the song. Such a live costs nothing and is not
/// recorded.
/// </summary>
public sealed class TrialDialog : DialogContent
{
    private const float RowWidth = 560, RowHeight = 64, FieldWidth = 300, Steps = 20;

    /// <summary>
    /// Both the names in the dropdown and the live that is opened come from this one array, so an
    /// index means the same in both.
    /// </summary>
    private readonly LiveMaster[] lives = [.. Tables.LiveMaster.Masters];
    private readonly Dropdown song, tab;
    /// <summary>
    /// The next free row: the order of the calls to Row is the order on the screen, and Size must
    /// leave room for them all.
    /// </summary>
    private int rows;

    public TrialDialog() : base("TrialSettings")
    {
        Buttons = EButtonSet.YesNo;
        Yes = Texts["LiveStart"];
        No = Texts["Close"];
        Size = new(RowWidth, 5 * RowHeight);
        song = Row("TrialSong").Add(new Dropdown([.. lives.Select(static live => live.LiveName)])).At(RowWidth - FieldWidth, 4, FieldWidth, 56);
        // Leaves out the last tab. The index is later cast to SongTab, which holds as long as its
        // values count up from 0 without gaps.
        tab = Row("TrialDifficulty").Add(new Dropdown([.. Enum.GetNames<SongTab>()[..^1]])).At(RowWidth - FieldWidth, 4, FieldWidth, 56);
        var auto = Row("TrialAuto").Add(new Toggle(LiveTest.IsAutoPlay)).At(RowWidth - 76, 12);
        auto.OnSwitchAsObservable().Subscribe(static isOn => LiveTest.IsAutoPlay = isOn);
        var judgement = Row("TrialJudgement")
            .Add(new Dropdown([.. JudgeTable.Judgements.Select(static one => one.Name)]) { Selected = (int)LiveTest.AutoJudgeRating })
            .At(RowWidth - FieldWidth, 4, FieldWidth, 56);
        judgement.Changed += static index => LiveTest.AutoJudgeRating = (EJudgeRating)index;
        var start = Row("TrialStart");
        var place = start.Add(new Label($"{LiveTest.SeekRate:0%}", Skin.Strong) { Align = TextAlign.Right }).At(RowWidth - 60, 0, 60, RowHeight);
        var slider = start.Add(new Slider(Steps - 1, isWhole: true) { Value = LiveTest.SeekRate * Steps })
            .At(RowWidth - FieldWidth, 14, FieldWidth - 72, 36);
        // Stores the rate and shows it in one go: step 7 of 20 gives 0.35 and "35%".
        slider.Changed += step => place.Text = $"{LiveTest.SeekRate = step / Steps:0%}";
    }

    public async Task Open()
    {
        if (await Dialogs.Show(this) == EAnswer.Yes) await TrialLive.Open(lives[song.Selected], (SongTab)tab.Selected);
    }

    private Node Row(string textId)
    {
        var row = Add(new Node()).At(0, rows++ * RowHeight, RowWidth, RowHeight);
        row.Add(new Label(Texts[textId], Skin.Strong with { Bold = false })).At(0, 0, 240, RowHeight);
        return row;
    }
}
