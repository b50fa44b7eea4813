/*
 * Asks whether to go ahead with a power-up, showing its materials in centred rows of five and,
 * beneath them, the player's gold before and after the price. The constructor does all the layout
 * once, with the gold as it stands then.
 */
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>All that a power-up will use up, to be agreed to.</summary>
internal sealed class PowerUpDialog : DialogContent
{
    private const int Columns = 5;
    private const float SlotWidth = 100, Gap = 12;

    public PowerUpDialog(Feed feed, int price) : base("CardPowerUPDialog")
    {
        Buttons = EButtonSet.YesNo;
        // Rounds up: 7 materials need (7 + 4) / 5 = 2 rows. The rows are filled from
        // feed.Materials, so its length must agree with feed.Count.
        var rows = (feed.Count + Columns - 1) / Columns;
        var rowHeight = TallCard.HeightOf(SlotWidth) + Gap;
        Size = new(Columns * (SlotWidth + Gap) - Gap, rows * rowHeight + 4 + ChangeRow.RowHeight);
        foreach (var (row, materials) in feed.Materials.Chunk(Columns).Index())
        {
            // Centres a short row: 2 materials leave 3 places free, so they start at 3 * 112 / 2 =
            // 168.
            var left = (Columns - materials.Length) * (SlotWidth + Gap) / 2;
            foreach (var (i, material) in materials.Index())
                Add(new MaterialSlot(SlotWidth) { Material = material, Touchable = false }).At(left + i * (SlotWidth + Gap), row * rowHeight);
        }
        var gold = Player.Gold.Value;
        Add(new Well { Content = [new ChangeRow(Tables.Describe(EDataType.Gold).Name, Mark.Gold, gold, gold - price, Width - 32).At(16, 0)] })
            .At(0, Height - ChangeRow.RowHeight, Width, ChangeRow.RowHeight);
    }
}
