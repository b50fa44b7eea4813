/*
 * Shows one goal of a song: its reward on top, and below it the rank, the value asked for and
 * whether it has been reached. The constructor does all the work from the table rows it is given.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>What a goal brings, and what it asks for.</summary>
public sealed class RewardDialog : DialogContent
{
    /// <summary>
    /// The type only picks the condition's text, by its name after "GoalCondition"; a new type
    /// needs a text under such a key. The caller decides whether the goal is reached, which sets
    /// the rank's look, the last line and its colour.
    /// </summary>
    public RewardDialog(ERankType type, LiveMaster.RankDetail goal, RankRewardMaster.RankDataDetail reward, bool isReached)
        : base("AchievementConfirmationDialog")
    {
        Size = new(480, 232);
        var icon = new RewardIcon(88);
        icon.Show(reward.DataType, reward.DataId);
        Content =
        [
            new Well().At(0, 0, 480, 112),
            icon.At(16, 12),
            new Label(GameTexts.GetDataTypeItemName(reward.DataType, reward.DataId, reward.DataNum), Skin.Title).At(120, 0, 336, 112),
            new Rank($"{goal.RankId}", 56, isReached).At(8, 144),
            new Label(Texts.Filled($"GoalCondition{type}", ("Value", $"{goal.RankValue:N0}")), Skin.Heading).At(84, 136, 396, 36),
            new Label(Texts[isReached ? "GoalReached" : "GoalOpen"], Skin.Strong.In(isReached ? Skin.GoodInk : Skin.Mist)).At(84, 172, 396, 32),
        ];
    }
}
