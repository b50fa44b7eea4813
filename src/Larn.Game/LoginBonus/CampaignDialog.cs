/*
 * Shows the reward of a campaign for today, with its picture in a well, its amount, the campaign's
 * news and a closing line. The constructor reads everything from the bonus once, and Yes is the
 * only way out.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.LoginBonus;

/// <summary>What today's stamp of a campaign has brought.</summary>
internal sealed class CampaignDialog : DialogContent
{
    public CampaignDialog(Bonus bonus) : base("CampaignBonusDialog")
    {
        (Buttons, CanClose) = (EButtonSet.Yes, false);
        Size = new(480, 228);
        // The places are worked out for the 480 of Size: the well runs from 176 to 304, so its
        // middle is 240, as is the icon's. An amount of zero or less leaves its label empty.
        Content =
        [
            new Well().At(176, 0, 128, 128),
            new RewardIcon((EDataType)bonus.Today.data_type, bonus.Today.data_id, 96).At(192, 8),
            new Label(bonus.Today.data_num > 0 ? $"×{bonus.Today.data_num:N0}" : "", Skin.Strong) { Align = TextAlign.Centre }.At(176, 98, 128, 28),
            new Label(bonus.News, Skin.Heading) { Align = TextAlign.Centre, Wraps = true }.At(0, 140, 480, 56),
            new Label(Texts["BonusWaits"], Skin.Small.In(Skin.Mist)) { Align = TextAlign.Centre }.At(0, 200, 480, 28),
        ];
    }
}
