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

    public SoldDialog(int goldBefore, int pointsBefore) : base("SellFinish")
    {
        (Buttons, CanClose, Priority) = (EButtonSet.Yes, false, EPriority.Last);
        Size = new(Wide, 56 + MoneyWell.UsualHeight);
        Content =
        [
            new Label(Texts.Of("SellFinish", TextTable.Body), Skin.Body) { Align = TextAlign.Centre }.At(0, 0, Wide, 32),
            new MoneyWell((goldBefore, Player.Gold.Value), (pointsBefore, Player.CraftPoint.Value), Wide).At(0, 56),
        ];
    }
}
