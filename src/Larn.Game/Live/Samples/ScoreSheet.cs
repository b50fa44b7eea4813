/*
 * Shows the result of a live as one timed sequence in a dialog. The constructor places all the
 * parts and registers an animator state that turns its progress into seconds for Pose; OnShow
 * plays it, and a press finishes it early. Pose derives the look of each part from the time alone,
 * so it can be called for any moment. The one exception is the landing of the medal, which depends
 * on the time of the pose before.
 */
using Larn.Game.Results;
using Larn.Game.Rhythm;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using Larn.Protocol.Requests;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.Live.Samples;

/// <summary>What the player has just reached: the score counts up, the judgements follow, and the rank falls into its place.</summary>
public sealed class ScoreSheet : DialogContent
{
    /// <summary>
    /// Each time builds on the one before: the count takes 0.9 seconds, then the rows start 0.06
    /// apart, and the medal waits 0.2 beyond the last row's slot. Changing one moves all that
    /// follows.
    /// </summary>
    private const float SheetWidth = 760, CountFrom = Skin.InSeconds, RowsFrom = CountFrom + 0.9f, RowSeconds = 0.06f, MedalFrom = RowsFrom + JudgeTable.Rows * RowSeconds + 0.2f, MedalSeconds = 0.25f;
    private const float Seconds = MedalFrom + MedalSeconds;

    private readonly ScoreCount score;
    private readonly JudgeTable judgements;
    private readonly RankMedal medal;
    /// <summary>
    /// The moment of the last pose, by which the next one can tell that the end has just been
    /// crossed.
    /// </summary>
    private float time;

    /// <param name="answer">What the server says to it; nothing when the live doesn't count.</param>
    public ScoreSheet(FinishedLive result, FinishLiveResponse? answer) : base("LiveResult")
    {
        (Buttons, CanClose, Sound) = (EButtonSet.Yes, false, ESeTable.se_menu_result_display01);
        var play = result.RequestParameter;
        // The difficulty is the index into StageData. The score count and the rank below both work
        // from these same thresholds.
        int[] rankScores = [.. result.LiveMaster.StageData[(int)result.Difficulty].ScoreRank.Select(static rank => rank.RankValue)];
        Size = new(SheetWidth, 412);
        Add(new Label(result.MusicMaster.MusicName, Skin.Title)).At(0, 0, 540, 40);
        var pill = Add(new DifficultyPill(result.Difficulty.ToGame(), 36));
        pill.At(SheetWidth - pill.Width, 2);
        score = Add(new ScoreCount(SheetWidth, play.Score, rankScores, answer is { highscore_flag: true })).At(0, 52);
        judgements = Add(new JudgeTable(320, play)).At(0, 208);
        Add(Gains(answer)).At(560, 216, 200, 184);
        var reached = ScoreBar.AmountOf(play.Score, rankScores);
        // Takes the last rank on the bar whose place has been reached, which needs OnBar to run
        // from low to high. Below the first place it is a D.
        medal = Add(new RankMedal(Rank.OnBar.LastOrDefault(rank => reached >= rank.Place, ("D", 0)).Letter)).Around(442, 308);
        Animator.State("closed").State("show", Seconds, part => Pose(part * Seconds));
        // Puts every part into its starting look, since the animation doesn't begin until OnShow.
        Pose(0);
        On(TouchKind.Press, _ => Animator.Finish());
    }

    protected internal override void OnShow()
    {
        Sounds.PlaySe(ESeTable.se_menu_countup01);
        Animator.Play("show");
    }

    private static Well Gains(FinishLiveResponse? answer)
    {
        var well = new Well();
        // No answer means that nothing was gained, so a note takes the place of the three amounts.
        if (answer == null)
        {
            well.Add(new Label("おためしなので\n記録には\nのこりません", Skin.Small.In(Skin.Mist)) { Align = TextAlign.Centre, Wraps = true }).Fill(8, 48, 8, 48);
            return well;
        }
        (string Name, int Amount)[] gains = [("EXP", answer.get_player_exp.Sum(static one => one.total_player_exp)), ("ゴールド", answer.get_gold.Sum(static one => one.total_gold)), ("メダル", answer.get_medal.Sum(static one => one.total_medal))];
        well.Add(new Heading("獲得")).At(16, 16);
        for (var i = 0; i < gains.Length; i++)
        {
            well.Add(new Label(gains[i].Name, Skin.Small.In(Skin.Mist))).At(16, 56 + i * 40, 88, 36);
            well.Add(new Label($"+{gains[i].Amount:N0}", Skin.Heading) { Align = TextAlign.Right }).At(92, 56 + i * 40, 92, 36);
        }
        return well;
    }

    private void Land()
    {
        Sounds.PlaySe(ESeTable.se_menu_result_achieve01);
        medal.Shake(MedalSeconds, power: 6);
    }

    private void Pose(float now)
    {
        score.Count(Ease.OutCubic(Ease.Part(now, CountFrom, RowsFrom)));
        score.ShowRecord(Ease.OutQuint(Ease.Part(now, RowsFrom, RowsFrom + Skin.InSeconds)));
        // The rows overlap: row 3 starts 0.18 seconds after row 0, whether or not the earlier ones
        // are done.
        for (var row = 0; row < JudgeTable.Rows; row++) judgements.Show(row, Ease.Part(now, RowsFrom + row * RowSeconds, RowsFrom + row * RowSeconds + Skin.InSeconds));
        medal.Fall(Ease.Part(now, MedalFrom, Seconds));
        // True only for the step from before the end to the end or past it, so sound and shake
        // come once. Further poses at the end find time already there. This is why time is stored
        // last.
        if (time < Seconds && now >= Seconds) Land();
        time = now;
    }
}
