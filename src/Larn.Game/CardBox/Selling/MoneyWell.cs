using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.CardBox.Selling;

/// <summary>Gold and points before and after a sale.</summary>
internal sealed class MoneyWell : Node
{
    public const float UsualHeight = 2 * ChangeRow.RowHeight;

    public MoneyWell((int Before, int After) gold, (int Before, int After) points, float width)
    {
        Size = new(width, UsualHeight);
        Content =
        [
            new Well().Fill(),
            new ChangeRow(Tables.Describe(EDataType.Gold).Name, Mark.Gold, gold.Before, gold.After, width - 48).At(24, 0),
            new ChangeRow(Tables.Describe(EDataType.CraftPoint).Name, Mark.Point, points.Before, points.After, width - 48).At(24, ChangeRow.RowHeight),
        ];
    }
}
