/*
 * Lays out one row of a reward list: the goal on top, its rewards side by side below, and a stamp
 * over a faded row once received.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Goods;

namespace Larn.Game.Events;

/// <summary>What has to be reached, and what that gives. 572 x 120.</summary>
internal sealed class EventRewardPlate : Painted
{
    private const float Wide = 572, High = 120, Stamp = 64;

    public EventRewardPlate(string goal, Parcel[] rewards, bool isReceived) : base(new RowFace())
    {
        Size = new(Wide, High);
        // A received row keeps room for the stamp. Two rewards are (556 - 16) / 2 = 270 apart, or
        // (484 - 16) / 2 = 234 when stamped.
        var left = isReceived ? Wide - Stamp - 24 : Wide - 16;
        var pitch = (left - 16) / Math.Max(1, rewards.Length);
        Add(new Label(goal, Skin.Heading.In(Skin.RoseInk))).At(20, 6, left - 20, 32);
        foreach (var (i, reward) in rewards.Index())
        {
            Add(new RewardPicture(reward with { DataNum = 1 }, 64)).At(20 + i * pitch, 44);
            var name = reward.DataNum == 1
                ? Tables.Describe(reward.DataType, reward.DataId).Name : GameTexts.GetDataTypeItemName(reward.DataType, reward.DataId, reward.DataNum);
            Add(new Label(name, Skin.Small) { Wraps = true }).At(96 + i * pitch, 44, pitch - 84, 64);
        }
        if (!isReceived) return;
        // The stamp is added after the fading, so it keeps its full strength.
        foreach (var part in Children) part.Alpha = 0.55f;
        Add(new Painted(new StampShape()) { Size = new(Stamp, Stamp) }).Around(Wide - 20 - Stamp / 2, High / 2);
    }
}
