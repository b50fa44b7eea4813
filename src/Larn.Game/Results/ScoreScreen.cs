/*
 * Plays the first part of a result in a fixed order: score, judgement rows, combo medal, score
 * medal, and a voice at the end. The constructor lays out every part from the report, and Tell
 * then moves them through the steps of ResultScreen. Each step hands a part of its time to a pose,
 * so the parts keep no clock of their own. The medals stay unseen until Land drops them.
 */
using Larn.Game.Live;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>What the live was like: the score counts up, the judgements follow, and the ranks fall into their places.</summary>
internal sealed class ScoreScreen : ResultScreen
{
    private const float CountSeconds = 0.9f, RowSeconds = 0.06f, MedalSeconds = 0.25f;

    private readonly LiveReport report;
    private readonly ScoreCount score;
    private readonly JudgeTable judgements;
    private readonly RankMedal combo, rank;

    public ScoreScreen(LiveReport report) : base(report.Play.RemainingHp > 0 ? "LIVE CLEAR!" : "LIVE END")
    {
        this.report = report;
        var (play, answer) = (report.Play, report.Answer);
        int[] rankScores = [.. report.Stage.ScoreRank.Select(static goal => goal.RankValue)];
        // A new record is the best score itself; otherwise the best comes from the answer.
        score = new ScoreCount(672, play.Score, rankScores, answer.highscore_flag ? play.Score : answer.highscore, answer.highscore_flag);
        judgements = new JudgeTable(296, play);
        rank = new RankMedal($"{report.ScoreRank}", Texts["GoalKindScore"], 200);
        combo = new RankMedal($"{report.ComboRank}", Texts["GoalKindCombo"], 136);
        Content =
        [
            new SongPlate(report).At(520, 24, 736, 88),
            new Panel { Content = [score.At(32, 24)] }.At(520, 128, 736, 184),
            new Panel { Content = [judgements.At(32, 26)] }.At(520, 328, 360, 280),
            rank.Around(372, 464), combo.Around(428, 630),
        ];
        // Without a lent card there is no box, as SupporterBox relies on having one.
        if (report.Live.SupportMember is { support_unit_structure: not null } supporter) Add(new SupporterBox(supporter)).At(896, 328, 360, 280);
    }

    protected override async Task Tell()
    {
        IsCounting = true;
        await Step(CountSeconds, part => score.Count(Ease.OutCubic(part)));
        IsCounting = false;
        // Long enough for the last row to start late and still come in fully; ShowRows must use
        // the same sum.
        await Step(JudgeTable.Rows * RowSeconds + Skin.InSeconds, ShowRows);
        await Land(combo);
        await Land(rank);
        // The lower of the two ranks decides: score A with combo B counts as B and gives voice 4.
        Voices.Play(Player.PushGirlId, VoiceOf(report.ScoreRank, report.ComboRank));
    }

    /// <summary>What the player's favourite says to it.</summary>
    public static int VoiceOf(ELiveRank score, ELiveRank combo) => (ELiveRank)Math.Min((int)score, (int)combo) switch
    {
        >= ELiveRank.A => 3,
        ELiveRank.B => 4,
        _ => 2,
    };

    private void ShowRows(float part)
    {
        // Turns the part back into seconds, so that rows overlap: row 3 starts at 0.18 seconds,
        // whether or not row 2 is done.
        var now = part * (JudgeTable.Rows * RowSeconds + Skin.InSeconds);
        score.ShowRecord(Ease.OutQuint(Ease.Part(now, 0, Skin.InSeconds)));
        for (var row = 0; row < JudgeTable.Rows; row++) judgements.Show(row, Ease.Part(now, row * RowSeconds, row * RowSeconds + Skin.InSeconds));
    }

    /// <summary>
    /// The sound and the shake wait for the fall to end, so they mark the moment of landing.
    /// </summary>
    private async Task Land(RankMedal medal)
    {
        await Step(MedalSeconds, medal.Fall);
        Sounds.PlaySe(ESeTable.se_menu_result_achieve01);
        medal.Shake(MedalSeconds, power: 6);
    }
}
