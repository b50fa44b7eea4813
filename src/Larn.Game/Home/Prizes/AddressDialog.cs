using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Home.Prizes;

/// <summary>Asks a winner for the mail address at which the prize can be arranged.</summary>
internal sealed class AddressDialog : DialogContent
{
    private readonly Field input = new(Texts["MailAddressField"]);

    /// <param name="about">What has been won, in which event and until when there is time.</param>
    public AddressDialog(string about, string address) : base("MailAddress_Dialog")
    {
        Size = new(560, 296);
        input.Text = address;
        Content =
        [
            new Label(about, Skin.Body) { Align = TextAlign.Centre, Wraps = true }.At(0, 0, 560, 136),
            input.At(40, 144, 480, 56),
            new Button(Texts["MailAddressNext"]) { Clicked = Check }.At(140, 232, 280, 64),
        ];
    }

    public string Address => input.Text;

    private void Check()
    {
        if (string.IsNullOrWhiteSpace(Address)) _ = Dialogs.Tell("AddressEmpty");
        else Answer(EAnswer.Yes);
    }
}
