/*
 * Lists the player's goods in tabs, one shelf for each kind, with the parcels taken from
 * OwnedGoods. The constructor builds the shelves empty; ShowLogic then fills them, so the lists
 * are read anew when the screen is shown. A row's button calls back into Use, which refreshes the
 * first shelf after an item has been spent.
 */
using Larn.Game.Data;
using Larn.Game.Events;
using Larn.Game.Shop.Recovery;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Protocol.Goods;
using Larn.Protocol.Masters;

namespace Larn.Game.Menu.Items;

/// <summary>What the player has besides cards and money.</summary>
internal sealed class ItemScreen : Screen
{
    private readonly Shelf[] shelves;

    private ItemScreen()
    {
        EndsWhenLeft = true;
        // The order counts: Use refreshes shelves[0], and outside an event's held period the last
        // entry is cut off, which leaves two tabs.
        Shelf[] all = [new("ItemsForLp", OwnedGoods.ForLp, Use), new("ItemsForCards", OwnedGoods.ForCards, Use), new("ItemsForEvents", OwnedGoods.ForEvents, Use)];
        shelves = CurrentEvent.CheckHeldPeriod() ? all : all[..^1];
        var tabs = new TabPages([.. shelves.Select(static shelf => (Texts[shelf.TextId], (Node?)shelf.List))]);
        tabs.Size = new(200 * shelves.Length, 48);
        Content =
        [
            new Panel { Content = [tabs.At(24, 20), .. shelves.Select(static shelf => shelf.List.At(24, 88, 1192, 504))] }.At(24, 88, 1232, 608),
        ];
    }

    public static void Open() => Scenes.CurrentScene?.Push(new ItemScreen());

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("MenuItemListScreen");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Hide();
        foreach (var shelf in shelves) shelf.Refresh(keepsPlace: false);
    }

    private async void Use(ItemMaster item)
    {
        // Rows offer only recovery items for use, and those are on the first shelf. It keeps its
        // place, so the list doesn't jump after each use.
        if (await LpItems.Use(item)) shelves[0].Refresh(keepsPlace: true);
    }

    /// <summary>The things of one tab.</summary>
    private sealed class Shelf
    {
        private readonly Func<IEnumerable<Parcel>> find;
        private Parcel[] items = [];

        public Shelf(string textId, Func<IEnumerable<Parcel>> find, Action<ItemMaster> use)
        {
            (TextId, this.find) = (textId, find);
            // The row callback reads the field when a row is shown, so it finds the array of the
            // latest Refresh.
            List = new(OwnedItemRow.RowHeight, () => new OwnedItemRow(use), (row, i) => row.Show(items[i]), Texts.Of(textId, TextTable.Body));
        }

        public string TextId { get; }
        public RowList<OwnedItemRow> List { get; }

        public void Refresh(bool keepsPlace)
        {
            // The array has to be replaced before List.Show, whose rows index into it up to the
            // new length.
            items = [.. find()];
            List.Show(items.Length, keepsPlace);
        }
    }
}
