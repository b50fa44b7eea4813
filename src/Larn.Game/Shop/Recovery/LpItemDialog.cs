using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Shop.Recovery;

/// <summary>The items that give LP, to use one after the other.</summary>
internal sealed class LpItemDialog : DialogContent
{
    private readonly RowList<ItemRow> list;
    private (ItemMaster Master, int Number)[] items = [];

    private LpItemDialog() : base("ShopLPRecoveryScreen")
    {
        Size = new(720, 3 * (ItemRow.RowHeight + 8));
        list = new(ItemRow.RowHeight, () => new ItemRow(Use), (row, i) => row.Show(items[i].Master, items[i].Number), "");
        Content = [list.Fill()];
    }

    public static async Task Open()
    {
        if (LpItems.Owned().Any()) await Dialogs.Show(new LpItemDialog());
        else await Dialogs.Tell("LPItemShortage");
    }

    protected internal override void OnShow() => Refresh(keepsPlace: false);

    private void Refresh(bool keepsPlace)
    {
        items = [.. LpItems.Owned()];
        list.Show(items.Length, keepsPlace);
    }

    /// <summary>With full LP there is nothing left to do here.</summary>
    private async void Use(ItemMaster item)
    {
        if (!await LpItems.Use(item)) return;
        Refresh(keepsPlace: true);
        if (items.Length == 0 || Player.NowLp.Value >= Player.MaxLp.Value) Answer(EAnswer.None);
    }

    private sealed class ItemRow : Node
    {
        public const float RowHeight = 104;

        private readonly RewardIcon icon = new(80);
        private readonly Label name = new("", Skin.Heading), about = new("", Skin.Note) { Wraps = true, FromTop = true };
        private ItemMaster item = new();

        public ItemRow(Action<ItemMaster> use) => Content =
        [
            new Painted(new RowFace()).Fill(), icon.At(12, 12), name.At(108, 16, 424, 32), about.At(108, 50, 424, 48),
            new Button(Texts["Use"]) { Clicked = () => use(item) }.At(548, 30, 128, 44),
        ];

        public void Show(ItemMaster shown, int number)
        {
            item = shown;
            (name.Text, about.Text) = (shown.ItemName, shown.Description);
            icon.Show(EDataType.Item, shown.Id, number);
        }
    }
}
