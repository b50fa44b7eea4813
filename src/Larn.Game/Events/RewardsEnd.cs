using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;

namespace Larn.Game.Events;

/// <summary>Stands where the next reward for points would, once there is none.</summary>
internal sealed class RewardsEnd : Node
{
    private const float Stamp = 52;

    /// <param name="hasMore">The last one is still to come.</param>
    public RewardsEnd(bool hasMore = false)
    {
        var text = new Label(Texts[hasMore ? "EventRewardLast" : "EventRewardsDone"], Skin.Strong.In(Skin.RoseInk));
        Content =
        [
            new Well().Fill(),
            new Row
            {
                Spacing = Skin.Gap, Align = Anchors.Centre,
                Content = hasMore ? [text] : [new Painted(new StampShape()) { Size = new(Stamp, Stamp) }, text],
            }.Fill(),
        ];
    }
}
