/*
 * Lists the goals of one kind as rows, each with its medal and the value to reach. Whether a goal
 * is reached is asked once, when the rows are built; from then on the medal of each row holds that
 * state. Reach changes it later, and Explain reads it back from the rows for the reward dialog.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>The four goals of one kind on a stage; a tap on one shows what it brings. 232 x 304.</summary>
internal sealed class GoalLadder : Node
{
    public const float LadderWidth = 232, LadderHeight = 304;

    /// <summary>
    /// From one row's top to the next. Four rows from 48 on end at 48 + 3 * 64 + 56 = 296, which
    /// leaves 8 below within the height of 304.
    /// </summary>
    private const float Step = 64;

    private readonly LiveMaster.StageDataDetail stage;
    private readonly ERankType type;

    public GoalLadder(LiveMaster.StageDataDetail stage, ERankType type, Func<LiveMaster.RankDetail, bool> isReached)
    {
        (this.stage, this.type) = (stage, type);
        Size = new(LadderWidth, LadderHeight);
        Content = [new Well().Fill(), new Heading(Texts[$"GoalKind{type}"]).At(20, 16)];
        foreach (var (i, goal) in stage.GoalsOf(type).Index())
            Add(new Goal(goal, isReached(goal)) { Clicked = () => Explain(goal) }).At(8, 48 + i * Step, LadderWidth - 16, Step - 8);
    }

    /// <summary>Marks a goal that has just been reached.</summary>
    public void Reach(ELiveRank rank)
    {
        foreach (var goal in All<Goal>().Where(goal => goal.Rank == rank)) goal.Reach();
    }

    /// <summary>A goal without a reward has nothing to tell.</summary>
    private void Explain(LiveMaster.RankDetail goal)
    {
        if (Tables.RankRewardMaster.RewardsOf(stage.Difficulty, type, goal.RankId).FirstOrDefault() is not { } reward) return;
        // Taken from the row and not from the constructor's isReached, so a goal marked through
        // Reach since then counts as well.
        var isReached = All<Goal>().Any(one => one.Rank == goal.RankId && one.IsReached);
        _ = Dialogs.Show(new RewardDialog(type, goal, reward, isReached));
    }

    private sealed class Goal : Pressable
    {
        private readonly Painted ground = new();
        private readonly Rank medal;
        private readonly Label value;

        public Goal(LiveMaster.RankDetail goal, bool isReached)
        {
            Rank = goal.RankId;
            medal = new Rank($"{goal.RankId}", 40, isReached);
            value = new Label($"{goal.RankValue:N0}", Skin.Heading) { Align = TextAlign.Right };
            Content = [ground.Fill(), medal.At(8, 8), value.At(56, 0, 144, Step - 8)];
            // Comes after the medal and the label are made, since Dress uses both.
            Dress();
        }

        public ELiveRank Rank { get; }
        public bool IsReached => medal.IsReached;

        public void Reach()
        {
            // Set before Dress, which picks its colours by IsReached.
            medal.IsReached = true;
            Dress();
            this.Pop(from: 1.12f);
        }

        private void Dress()
        {
            ground.Look = new Plain(IsReached ? Skin.RoseVeil : Skin.White, 14);
            value.Style = Skin.Heading.In(IsReached ? Skin.RoseInk : Skin.Ink);
        }
    }
}
