/*
 * Sets one GoalLadder beside another for the kinds of ERankType, each with the player's best value
 * beneath it.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>The goals of a stage: for its score, for its longest combo and for the number of its clears.</summary>
internal sealed class GoalsDialog : DialogContent
{
    private const float Gap = 16;

    public GoalsDialog(Song song, SongStage stage) : base("AchievementDialog")
    {
        // Three ladders and two gaps make 3 * 232 + 2 * 16 = 728. The 104 added to the height are
        // 56 for title and pill above and 48 below for the best values. The width counts on three
        // kinds in ERankType.
        Size = new(3 * GoalLadder.LadderWidth + 2 * Gap, GoalLadder.LadderHeight + 104);
        var pill = new DifficultyPill(stage.Master.Difficulty, 36);
        Content = [new Label(song.Live.LiveName, Skin.Title).At(0, 0, Width - pill.Width - Gap, 40), pill.At(Width - pill.Width, 2)];
        foreach (var (i, type) in Enum.GetValues<ERankType>().Index())
        {
            var left = i * (GoalLadder.LadderWidth + Gap);
            // Ranks are compared by order, so the rank held also marks the goals of lower ranks as
            // reached.
            Add(new GoalLadder(stage.Master, type, goal => stage.RankOf(type) >= goal.RankId)).At(left, 56);
            Add(new Label(Texts[$"GoalBest{type}"], Skin.Note)).At(left + 12, Height - 40, 96, 40);
            Add(new Label($"{stage.BestOf(type):N0}", Skin.Heading) { Align = TextAlign.Right })
                .At(left + 100, Height - 40, GoalLadder.LadderWidth - 112, 40);
        }
    }
}
