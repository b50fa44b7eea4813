using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>The four goals of one kind on a stage; a tap on one shows what it brings. 232 x 304.</summary>
internal sealed class GoalLadder : Node
{
    public const float LadderWidth = 232, LadderHeight = 304;

    private const float Step = 64;

    public GoalLadder(SongStage stage, ERankType type, Action<LiveMaster.RankDetail> ask)
    {
        Size = new(LadderWidth, LadderHeight);
        Content = [new Well().Fill(), new Heading(Texts[$"GoalKind{type}"]).At(20, 16)];
        foreach (var (i, goal) in stage.GoalsOf(type).Index())
            Add(new Goal(goal, stage.RankOf(type) >= goal.RankId, ask)).At(8, 48 + i * Step, LadderWidth - 16, Step - 8);
    }

    private sealed class Goal : Pressable
    {
        public Goal(LiveMaster.RankDetail goal, bool isReached, Action<LiveMaster.RankDetail> ask)
        {
            Clicked = () => ask(goal);
            Content =
            [
                new Painted(new Plain(isReached ? Skin.RoseVeil : Skin.White, 14)).Fill(), new Rank($"{goal.RankId}", 40, isReached).At(8, 8),
                new Label($"{goal.RankValue:N0}", Skin.Heading.In(isReached ? Skin.RoseInk : Skin.Ink)) { Align = TextAlign.Right }.At(56, 0, 144, Step - 8),
            ];
        }
    }
}
