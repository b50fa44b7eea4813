/*
 * Asks for consent by showing each material in rows of five and, if there is a price, the player's
 * gold before and after. The constructor does all the work and sizes the dialog by its rows.
 */
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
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
        // Not run until the rows below go through it; a second pass would build a second set of
        // slots.
        var slots = materials.Select(static material => new MaterialSlot(SlotWidth) { Material = material, Touchable = false });
        Column rows = new()
        {
            Spacing = Gap, Align = Anchors.Top, Content = slots.Chunk(Columns).Select(static line => new Row { Spacing = Gap, Content = line }),
        };
        // Needs the finished rows for their height. The last gap in a line doesn't count: 5 * 112
        // - 12 = 548.
        Size = new(Columns * (SlotWidth + Gap) - Gap, rows.Height + Gap + (price == null ? 0 : 4 + ChangeRow.RowHeight));
        Add(rows).At(0, 0, Width, rows.Height);
        if (price == null) return;
        var gold = Player.Gold.Value;
        Add(new Well { Content = [new ChangeRow(Tables.Describe(EDataType.Gold).Name, Mark.Gold, gold, gold - price.Value, Width - 32).At(16, 0)] })
            .At(0, Height - ChangeRow.RowHeight, Width, ChangeRow.RowHeight);
    }
}
