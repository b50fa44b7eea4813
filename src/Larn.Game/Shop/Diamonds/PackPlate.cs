/*
 * Shows one pack with its picture, the number of purchases still open, the time left and a price
 * button. The constructor builds the nodes once, and Show then fills in the texts and the state of
 * the button. Update calls Show when the clock has moved on, and Buy calls it after each attempt.
 * How many purchases are left is counted here, while the owner tells through onTheWay how many are
 * paid and still to come.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Views;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.GetPaymentResponse;

namespace Larn.Game.Shop.Diamonds;

/// <summary>A pack that is on sale for a time, and so often for each player.</summary>
internal sealed class PackPlate : Node
{
    public const float PlateHeight = 200;

    private readonly PaymentDataDetail pack;
    private readonly Func<Task<bool>> buy;
    private readonly Func<int> onTheWay;
    private readonly Label times = new("", Skin.Note with { Bold = true }), until = new("", Skin.Note with { Bold = true });
    private readonly Button price;
    private int left, shownAt;

    /// <param name="buy">Tells whether the player has got it.</param>
    /// <param name="onTheWay">How many are paid and come later.</param>
    public PackPlate(PaymentDataDetail pack, Func<Task<bool>> buy, Func<int> onTheWay)
    {
        (this.pack, this.buy, this.onTheWay) = (pack, buy, onTheWay);
        Size = new(480, PlateHeight);
        // With a limit of 3 and 1 bought already, 2 are left.
        left = pack.restriction_count - pack.user_count;
        var picture = new Image();
        picture.Show(Downloads.GetPicture(EResourceType.ShopCampaignBanner, pack.resource_sub_id));
        price = new Button($"￥{pack.price:N0}") { Clicked = Buy };
        Content =
        [
            new Painted(new RowFace()).Fill(), new Node { Clip = true, ClipRadius = 12, Content = [picture.Fill()] }.At(12, 12, 232, 112),
            times.At(260, 32, 208, 28), until.At(260, 64, 208, 28),
            new Label(pack.article_name, Skin.Heading).At(20, 130, 290, 32), new Label(pack.description, Skin.Note).At(20, 162, 290, 24),
            price.At(324, 140, 140, 44),
        ];
        Show();
    }

    protected override void Update()
    {
        // Update compares the time first, so that the texts are built once for each value of the
        // clock.
        if (Clock.Now != shownAt) Show();
    }

    private async void Buy()
    {
        try
        {
            // Only a purchase that has arrived lowers the count. One that comes later is
            // subtracted in Show instead.
            if (await buy()) left--;
        }
        finally { Show(); }
    }

    private void Show()
    {
        shownAt = Clock.Now;
        var time = GameTexts.GetRemainTimeText(pack.end_date);
        var isForever = pack.end_date == 0;
        // With 2 left and 1 on the way, 1 is open. The count stops at 0 when more are on the way
        // than are left.
        var open = Math.Max(0, left - onTheWay());
        times.Text = Texts.Filled("ProductTimes", ("Count", open));
        until.Text = isForever ? Texts["ProductForever"] : time == "" ? Texts["ProductOver"] : Texts.Filled("ProductUntil", ("Time", time));
        // An end date of 0 means no end. With an end date, an empty time text means that the sale
        // is over.
        var canBuy = open > 0 && (isForever || time != "");
        if (price.IsEnabled != canBuy) price.IsEnabled = canBuy;
    }
}
