/*
 * Shows a product with its price and offers four buttons, one for each way in which the purchase
 * can end. Each button stores its choice and closes the dialog, and Ask then returns what was
 * stored.
 */
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using static Larn.Protocol.Requests.GetPaymentResponse;

namespace Larn.Game.Shop.Diamonds;

/// <summary>
/// Cancel comes first and so is the default: a dialog that ends without a choice counts as
/// cancelled. The names are also part of the text keys, as in TestStoreRefuse, so renaming one
/// needs a new text.
/// </summary>
internal enum EStoreAnswer { Cancel, Buy, Refuse, Delay }

/// <summary>Where a real store would ask for the money.</summary>
internal sealed class TestStoreDialog : DialogContent
{
    private EStoreAnswer answer;

    public TestStoreDialog(PaymentDataDetail product) : base("TestStore")
    {
        Size = new(480, 312);
        Content =
        [
            new Label(Texts.Of("TestStore", TextTable.Body), Skin.Strong.In(Skin.GoodInk)) { Align = TextAlign.Centre, Wraps = true }.At(0, 0, 480, 56),
            new Well().At(0, 72, 480, 72),
            new Painted(Mark.Diamond).At(20, 86, 44, 44),
            new Label(product.article_name, Skin.Heading).At(80, 72, 260, 72),
            new Label($"￥{product.price:N0}", Skin.Title) { Align = TextAlign.Right }.At(320, 72, 140, 72),
            Choice(EStoreAnswer.Cancel, 0, 172, 228, 64), Choice(EStoreAnswer.Buy, 252, 172, 228, 64),
            Choice(EStoreAnswer.Refuse, 0, 268, 228, 44), Choice(EStoreAnswer.Delay, 252, 268, 228, 44),
        ];
    }

    public async Task<EStoreAnswer> Ask()
    {
        // The dialog's own answer is ignored, since it can't tell four choices apart. The field
        // holds the real one.
        await Dialogs.Show(this);
        return answer;
    }

    private Button Choice(EStoreAnswer choice, float x, float y, float width, float height) =>
        new Button(Texts[$"TestStore{choice}"], choice == EStoreAnswer.Buy ? ButtonKind.Primary : ButtonKind.Secondary)
        {
            Clicked = () =>
            {
                // The choice has to be stored before Answer ends the dialog, because Ask reads it
                // afterwards.
                answer = choice;
                Answer(EAnswer.None);
            },
            Spends = choice == EStoreAnswer.Buy,
        }.At(x, y, width, height);
}
