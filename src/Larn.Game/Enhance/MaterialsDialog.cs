using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>All that will be used up for a card, to be agreed to.</summary>
internal sealed class MaterialsDialog : DialogContent
{
    private const int Columns = 5;
    private const float SlotWidth = 100, Gap = 12;

    /// <param name="price">In gold; without one there is no word of it.</param>
    public MaterialsDialog(string textId, IReadOnlyCollection<Material> materials, int? price = null) : base(textId)
    {
        (Buttons, CanClose, Spends) = (EButtonSet.YesNo, false, true);
        var rows = (materials.Count + Columns - 1) / Columns;
        var rowHeight = TallCard.HeightOf(SlotWidth) + Gap;
        Size = new(Columns * (SlotWidth + Gap) - Gap, rows * rowHeight + (price == null ? 0 : 4 + ChangeRow.RowHeight));
        foreach (var (row, line) in materials.Chunk(Columns).Index())
        {
            var left = (Columns - line.Length) * (SlotWidth + Gap) / 2;
            foreach (var (i, material) in line.Index())
                Add(new MaterialSlot(SlotWidth) { Material = material, Touchable = false }).At(left + i * (SlotWidth + Gap), row * rowHeight);
        }
        if (price == null) return;
        var gold = Player.Gold.Value;
        Add(new Well { Content = [new ChangeRow(Tables.Describe(EDataType.Gold).Name, Mark.Gold, gold, gold - price.Value, Width - 32).At(16, 0)] })
            .At(0, Height - ChangeRow.RowHeight, Width, ChangeRow.RowHeight);
    }
}
