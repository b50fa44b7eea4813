using Larn.Game.Core.Audio;
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.CardBox.Selling;

/// <summary>Thanks the cards that went, and counts what they have brought.</summary>
internal sealed class SoldDialog : DialogContent
{
    private const float Wide = 480;

    /// <param name="waiting">The gold that went to the presents.</param>
    public SoldDialog(int goldBefore, int pointsBefore, int waiting) : base("SellFinish")
    {
        (Buttons, CanClose, Priority, Sound) = (EButtonSet.Yes, false, EPriority.Last, SoundManager.ESeTable.se_menu_card_sale01);
        var money = new MoneyWell((goldBefore, Player.Gold.Value), (pointsBefore, Player.CraftPoint.Value), waiting, Wide);
        Size = new(Wide, 56 + money.Height);
        Content =
        [
            new Label(Texts.Of("SellFinish", TextTable.Body), Skin.Body) { Align = TextAlign.Centre }.At(0, 0, Wide, 32),
            money.At(0, 56),
        ];
    }
}
