using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Events;

/// <summary>Stands where the next reward for points would, once there is none.</summary>
internal sealed class RewardsEnd : Node
{
    /// <param name="hasMore">The last one is still to come.</param>
    public RewardsEnd(bool hasMore = false) => Content =
    [
        new Well().Fill(),
        new Label(Texts[hasMore ? "EventRewardLast" : "EventRewardsDone"], Skin.Strong.In(Skin.RoseInk)) { Align = TextAlign.Centre }.Fill(),
    ];
}
