/*
 * Sets up one ladder for each kind of goal, side by side, with the best value below it, and keeps
 * each ladder with its GoalProgress in kinds. The ladders are given WasReached, which leaves out
 * goals reached for the first time in this live. Tell then marks those itself, kind by kind and
 * from the lowest, and tells the rewards of the three rank lists together at the end.
 */
using Larn.Game.Cards;
using Larn.Game.MusicSelect;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>The goals of the stage. Those reached for the first time are marked one after the other, and then their rewards are told.</summary>
internal sealed class GoalsScreen : ResultScreen
{
    private const float FirstSeconds = 0.4f, MarkSeconds = 0.28f, Edge = 12, Gap = 8;

    private readonly LiveReport report;
    private readonly List<(GoalProgress Progress, GoalLadder Ladder)> kinds = [];

    public GoalsScreen(LiveReport report) : base(Texts["ResultGoals"])
    {
        this.report = report;
        var panel = Add(new Panel());
        panel.At(520, 128, 736, 384);
        // The enum's order sets the places from left to right. Another value would add a ladder,
        // need its own GoalBest text, and be counted as clears by GoalProgress.Of.
        foreach (var (i, type) in Enum.GetValues<ERankType>().Index())
        {
            var (progress, left) = (GoalProgress.Of(type, report.Answer), Edge + i * (GoalLadder.LadderWidth + Gap));
            var ladder = panel.Add(new GoalLadder(report.Stage, type, progress.WasReached)).At(left, Edge);
            panel.Add(new Label(Texts[$"GoalBest{type}"], Skin.Note)).At(left + 12, 324, 96, 48);
            panel.Add(new Amount(Skin.Heading, progress.Best)).At(left + 100, 324, GoalLadder.LadderWidth - 112, 48);
            kinds.Add((progress, ladder));
        }
        Add(new SongPlate(report)).At(520, 24, 736, 88);
    }

    protected override async Task Tell()
    {
        // A step that does nothing is a pause, so the old state can be seen before the first mark.
        await Step(FirstSeconds, static _ => { });
        foreach (var (progress, ladder) in kinds)
        {
            foreach (var rank in progress.New)
            {
                ladder.Reach(rank);
                Sounds.PlaySe(ESeTable.se_menu_result_achieve01);
                await Step(MarkSeconds, static _ => { });
            }
        }
        var answer = report.Answer;
        var ranks = answer.score_rank.Concat(answer.combo_rank).Concat(answer.clear_rank);
        await RewardsDialog.Tell("GoalRewards", ranks.SelectMany(static rank => rank.reward_data));
    }
}
