/*
 * Lays out the store's products for a payment list and sends each purchase through the one
 * checkout that it is given. The constructor splits the products by category: usual ones fill a
 * row list, and limited ones become plates on a scrolling shelf. A toggle shows or hides the
 * shelf, and ShowPacks moves the list to suit. Rows and plates share Buy, whose isBuying flag lets
 * one purchase run at a time.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.GetPaymentResponse;

namespace Larn.Game.Shop.Diamonds;

/// <summary>Diamonds from the store: packs for a time at the left, the usual ones at the right.</summary>
internal sealed class ProductList : DialogContent
{
    private const float ContentWidth = 1072, ListTop = 60, ListHeight = 416, PackWidth = 480;

    private readonly Checkout checkout;
    private readonly PaymentDataDetail[] usual;
    private readonly RowList<ProductRow> list;
    private readonly Node packs = new();
    private bool isBuying;

    public ProductList(PaymentDataDetail[] products, Checkout checkout) : base("ProductList")
    {
        this.checkout = checkout;
        // Usual products without a price above 0 are left out. The list refers to this array by
        // index, so its order is the order of the rows.
        usual = [.. products.Where(static product => product is { category: (int)EShopCategory.General, price: > 0 })];
        var limited = products.Where(static product => product.category == (int)EShopCategory.Campaign).ToArray();
        Size = new(ContentWidth, ListTop + ListHeight + 60);
        // The row hands over the product that it holds when it is clicked. Nothing waits for the
        // result here, unlike on a plate, which needs it for its count.
        list = new(ProductRow.RowHeight, () => new ProductRow(product => _ = Buy(product)), (row, item) => row.Show(usual[item]), "");
        var held = new Chip(Mark.Diamond, 200);
        // The amount follows both kinds of diamonds. It is shown between 0 and the most that a
        // player can hold, whatever the sum is.
        Player.PaidDiamond.CombineLatest(Player.FreeDiamond, static (paid, free) => paid + free)
            .Subscribe(amount => held.Text = $"{Math.Clamp(amount, 0, Tables.DefineMaster.MaxDiamondNum):N0}").AddTo(held);
        Content =
        [
            new Label(Texts["ProductHeld"], Skin.Small.In(Skin.Mist)) { Align = TextAlign.Right }.At(ContentWidth - 424, 0, 208, 44),
            held.At(ContentWidth - 200, 0),
            packs.At(0, 0, PackWidth, ListTop + ListHeight), list,
            new Label(Texts["ProductTest"], Skin.Small.In(Skin.GoodInk) with { Bold = true }).At(0, Height - 44, 500, 44),
            PageButton("TransactionDialog", WebViewPathTransaction).At(ContentWidth - 560, Height - 44, 284, 44),
            PageButton("SettlementDialog", WebViewPathSettlement).At(ContentWidth - 260, Height - 44, 260, 44),
        ];
        // This places the list in the middle, and it has to come before the return below, since
        // the list gets its place nowhere else.
        ShowPacks(false);
        if (limited.Length == 0) return;
        var toggle = new Toggle(isOn: true);
        toggle.OnSwitchAsObservable().Subscribe(ShowPacks);
        Add(new Heading(Texts["ProductLimited"])).At(0, 11);
        Add(toggle).At(132, 2);
        var shelf = packs.Add(new ScrollArea()).At(0, ListTop, PackWidth, ListHeight);
        foreach (var (i, pack) in limited.Index())
            shelf.Sheet.Add(new PackPlate(pack, () => Buy(pack), () => checkout.OnTheWay(pack))).At(0, i * (PackPlate.PlateHeight + 12));
        // Each plate takes its height of 200 and a gap of 12, but for the last one, which needs no
        // gap: two plates make 2 * 212 - 12 = 412.
        shelf.Sheet.Size = new(PackWidth, limited.Length * (PackPlate.PlateHeight + 12) - 12);
        ShowPacks(true);
    }

    protected internal override void OnShow() => list.Show(usual.Length);

    private async Task<bool> Buy(PaymentDataDetail product)
    {
        // A click during a purchase counts as not bought, so a plate keeps its count. The flag
        // falls in the finally, also when the checkout throws.
        if (isBuying) return false;
        isBuying = true;
        try { return await checkout.Buy(product); }
        finally { isBuying = false; }
    }

    private static Button PageButton(string textId, string page) =>
        new(Texts[textId], ButtonKind.Secondary) { Clicked = () => _ = WebPage.Open(page, Texts[textId]) };

    /// <summary>Without packs the usual products stand in the middle.</summary>
    private void ShowPacks(bool isShown)
    {
        // The list is 1072 - 480 - 32 = 560 wide either way. It starts at 512 beside the packs and
        // at (1072 - 560) / 2 = 256 without them.
        packs.Active = isShown;
        var width = ContentWidth - PackWidth - 32;
        list.At(isShown ? PackWidth + 32 : (ContentWidth - width) / 2, ListTop, width, ListHeight);
    }
}
