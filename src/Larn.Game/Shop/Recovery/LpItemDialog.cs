/*
 * Lists the owned items that give LP and lets the player use them without leaving. Open shows the
 * dialog only if there is such an item. Each use goes through LpItems, after which the list is
 * read anew and the dialog closes once nothing more can be done.
 */
using Larn.Game.Menu.Items;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Lists;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;

namespace Larn.Game.Shop.Recovery;

/// <summary>The items that give LP, to use one after the other.</summary>
internal sealed class LpItemDialog : DialogContent
{
    private readonly RowList<OwnedItemRow> list;
    private Parcel[] items = [];

    private LpItemDialog() : base("ShopLPRecoveryScreen")
    {
        Size = new(800, 3 * (OwnedItemRow.RowHeight + 8));
        list = new(OwnedItemRow.RowHeight, () => new OwnedItemRow(Use), (row, i) => row.Show(items[i]), "");
        Content = [list.Fill()];
    }

    public static async Task Open()
    {
        if (OwnedGoods.ForLp().Any()) await Dialogs.Show(new LpItemDialog());
        else await Dialogs.Tell("LPItemShortage");
    }

    protected internal override void OnShow() => Refresh(keepsPlace: false);

    private void Refresh(bool keepsPlace)
    {
        // The rows look up their item by index, so the array has to be replaced before the list is
        // told its new length.
        items = [.. OwnedGoods.ForLp()];
        list.Show(items.Length, keepsPlace);
    }

    /// <summary>With full LP there is nothing left to do here.</summary>
    private async void Use(ItemMaster item)
    {
        // When no item was used, nothing has changed and the dialog stays as it is.
        if (!await LpItems.Use(item)) return;
        Refresh(keepsPlace: true);
        if (items.Length == 0 || Player.NowLp.Value >= Player.MaxLp.Value) Answer(EAnswer.None);
    }
}
