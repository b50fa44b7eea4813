/*
 * Builds the body of a yes/no dialog that asks whether to spend diamonds on LP, with sample
 * amounts before and after written into the code.
 */
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Gallery;

/// <summary>What a purchase changes.</summary>
internal sealed class RecoveryContent : DialogContent
{
    public RecoveryContent() : base("Recovery")
    {
        Buttons = EButtonSet.YesNo;
        CanClose = false;
        // The parts are placed by hand within this height: two rows of 56 fill the well from 56 to
        // 168, and the note ends at 180 + 28 = 208.
        Size = new(480, 208);
        Content =
        [
            new Label("ダイヤを使ってLPを回復しますか？", new TextStyle(24, Skin.Ink)) { Align = TextAlign.Centre }.At(0, 8, 480, 32),
            new Well().At(0, 56, 480, 112),
            new Painted(new RowLine()).At(24, 56, 432, 56),
            new ChangeRow("ダイヤ", Mark.Diamond, 3250, 3200).At(24, 56),
            new ChangeRow("LP", Mark.Lp, 68, 158).At(24, 112),
            new Label("上限をこえた分も、そのまま使えます。", new TextStyle(18, Skin.Mist, Bold: false)) { Align = TextAlign.Centre }.At(0, 180, 480, 28),
        ];
    }
}
