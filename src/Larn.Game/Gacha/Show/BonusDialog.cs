/*
 * Shows one bonus of a draw, its icon above name and amount, in a dialog that DrawScene opens for
 * each bonus in turn and awaits before the next.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Goods;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha.Show;

/// <summary>Something that came on top of the cards.</summary>
internal sealed class BonusDialog : DialogContent
{
    public BonusDialog(DoGachaResponse.BonusItemDetail bonus) : base("GachaBonusItemDialog")
    {
        (Buttons, CanClose, Priority) = (EButtonSet.Yes, false, EPriority.Last);
        Size = new(480, 168);
        var icon = new RewardIcon(104);
        // Icon and name are both looked up by this type together with the id.
        var type = (EDataType)bonus.data_type;
        icon.Show(type, bonus.data_id);
        Content =
        [
            icon.Around(240, 56),
            new Label($"{Tables.Describe(type, bonus.data_id).Name} ×{bonus.data_num:N0}", Skin.Heading) { Align = TextAlign.Centre }
                .At(0, 124, 480, 36),
        ];
    }
}
