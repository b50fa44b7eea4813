using Larn.Game.Ui.Lists;
using Larn.Platform;

namespace Larn.Game.Enhance;

/// <summary>Items of which any number can be used up, for power-up and for skills.</summary>
internal sealed class ItemChoice : Node
{
    private readonly RowList<ItemRow> list;
    private readonly Func<int> room;
    private readonly Func<ItemStock, int> needed;
    private readonly string enoughTextId;
    private IReadOnlyList<ItemStock> items = [];

    /// <param name="room">How many more units may be chosen at all.</param>
    /// <param name="needed">How many more of this item are of any use.</param>
    /// <param name="enoughTextId">Tells that nothing more is needed.</param>
    public ItemChoice(Func<int> room, Func<ItemStock, int> needed, string enoughTextId)
    {
        (this.room, this.needed, this.enoughTextId) = (room, needed, enoughTextId);
        list = new(ItemRow.RowHeight, () => new ItemRow(Change), (row, item) => row.Show(items[item], room() > 0), Texts["NoItems"]);
        Add(list).Fill();
    }

    /// <summary>With how many of them are chosen.</summary>
    public IReadOnlyList<ItemStock> Items
    {
        get => items;
        set
        {
            items = value;
            list.Show(items.Count);
        }
    }

    public event Action? Changed;

    /// <summary>There may be room for more, or none.</summary>
    public void Refresh() => list.Show(items.Count, keepsPlace: true);

    private void Change(ItemStock item, int by)
    {
        if (by > 0)
        {
            var use = needed(item);
            if (use == 0) _ = Dialogs.Tell(enoughTextId);
            by = Math.Min(Math.Min(by, use), Math.Min(room(), item.Owned - item.Chosen));
        }
        var next = Math.Max(0, item.Chosen + by);
        if (next == item.Chosen) return;
        item.Chosen = next;
        Refresh();
        Changed?.Invoke();
    }
}
