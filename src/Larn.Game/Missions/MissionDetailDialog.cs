/*
 * Lays out one mission's name, progress and reward at fixed places, all taken from the
 * ListedMission when the dialog is built, so a later change of the mission doesn't show. The bar
 * gets progress divided by need, 30 of 40 giving 0.75, and a need of 0 counts as 1 to keep the
 * division valid.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Missions;

/// <summary>What is left to do, and what comes of it.</summary>
internal sealed class MissionDetailDialog : DialogContent
{
    private const float ContentWidth = 512;

    public MissionDetailDialog(ListedMission mission) : base("MissionDetailDialog")
    {
        // Type and id choose the icon; the name below takes the number as well.
        var (type, id, number) = mission.Reward;
        // The well ends at 136 + 120 = 256, which leaves 8 below it.
        Size = new(ContentWidth, 264);
        Content =
        [
            new Label(mission.Name, Skin.Heading) { Align = TextAlign.Centre, Wraps = true }.At(0, 0, ContentWidth, 72),
            new Progress(height: 16) { Amount = mission.Progress / (float)Math.Max(1, mission.Needed) }.At(0, 88, 376, 16),
            new Label($"{mission.Progress:N0}/{mission.Needed:N0}", Skin.Strong) { Align = TextAlign.Right }.At(384, 80, 128, 32),
            new Well
            {
                Content =
                [
                    new RewardIcon(type, id, 88).At(24, 16),
                    new Label(Texts["MissionBrings"], Skin.Small.In(Skin.RoseInk) with { Bold = true }).At(136, 24, 352, 28),
                    new Label(GameTexts.GetDataTypeItemName(type, id, number, isDetail: true), Skin.Heading).At(136, 54, 352, 40),
                ],
            }.At(0, 136, ContentWidth, 120),
        ];
    }
}
