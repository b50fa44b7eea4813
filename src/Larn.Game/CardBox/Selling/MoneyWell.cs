using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.CardBox.Selling;

/// <summary>Gold and points before and after a sale. Gold that finds no room in the purse waits among the presents, and a note says so.</summary>
internal sealed class MoneyWell : Node
{
    private const float UsualHeight = 2 * ChangeRow.RowHeight;

    /// <param name="waiting">The gold that goes to the presents.</param>
    public MoneyWell((int Before, int After) gold, (int Before, int After) points, int waiting, float width)
    {
        Size = new(width, UsualHeight + (waiting > 0 ? 40 : 0));
        Content =
        [
            new Well().At(0, 0, width, UsualHeight),
            new ChangeRow(Tables.Describe(EDataType.Gold).Name, Mark.Gold, gold.Before, gold.After, width - 48).At(24, 0),
            new ChangeRow(Tables.Describe(EDataType.CraftPoint).Name, Mark.Point, points.Before, points.After, width - 48).At(24, ChangeRow.RowHeight),
        ];
        if (waiting > 0) Add(new Label(Texts.Filled("GoldWaits", ("Gold", waiting)), Skin.Small) { Align = TextAlign.Centre }).At(0, UsualHeight + 12, width, 28);
    }
}
