/*
 * Shows one product with its name, description and price in a list whose rows are filled through
 * Show. The row remembers the product shown last, and its button passes that one to the callback
 * from the constructor.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Views;
using static Larn.Protocol.Requests.GetPaymentResponse;

namespace Larn.Game.Shop.Diamonds;

/// <summary>An amount of diamonds with its price.</summary>
internal sealed class ProductRow : Node
{
    public const float RowHeight = 76;

    private readonly Label name = new("", Skin.Heading), about = new("", Skin.Note);
    private readonly Button price;
    private PaymentDataDetail product = new();

    public ProductRow(Action<PaymentDataDetail> buy)
    {
        // The click reads the field and not a product fixed at construction, so a row that is
        // filled anew sells what it shows now.
        price = new Button("", ButtonKind.Secondary)
        {
            Anchor = Anchors.Right, Pivot = Anchors.Right, Position = new(-16, 0), Size = new(132, 44),
            Clicked = () => buy(product),
        };
        Content =
        [
            new Painted(new RowFace()).Fill(), new Painted(Mark.Diamond).At(16, 16, 44, 44),
            name.At(76, 10, 290, 32), about.At(76, 42, 290, 24), price,
        ];
    }

    public void Show(PaymentDataDetail shown)
    {
        product = shown;
        (name.Text, about.Text, price.Text) = (shown.article_name, shown.description, $"￥{shown.price:N0}");
    }
}
