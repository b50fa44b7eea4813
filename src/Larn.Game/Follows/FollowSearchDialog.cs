using Larn.Game.Core;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Requests;

namespace Larn.Game.Follows;

/// <summary>Finds another player by the number that players tell each other.</summary>
internal sealed class FollowSearchDialog : DialogContent
{
    private const int IdLength = 9;

    private readonly Field id = new(Texts["FollowSearchHint"], IdLength);

    public FollowSearchDialog() : base("FollowSearch_Dialog")
    {
        Size = new(480, 248);
        var own = Player.UserGameStructure.friend_id;
        Content =
        [
            id.At(0, 0, 480, 56),
            new Button(Texts["FollowSearchStart"], icon: Icon.Zoom) { Clicked = Search }.At(100, 72, 280, 64),
            new Well
            {
                Content =
                [
                    new Label(Texts["FollowOwnId"], Skin.Small.In(Skin.Mist) with { Bold = true }).At(20, 10, 200, 28),
                    new Label(own, Skin.Title).At(20, 38, 240, 40),
                    new Button(Texts["ProfileCopy"], ButtonKind.Secondary) { Clicked = () => Copy(own) }.At(340, 22, 120, 44),
                ],
            }.At(0, 160, 480, 88),
        ];
    }

    protected internal override void OnShow() => id.Input.Focus();

    private async void Search()
    {
        if (id.Text == "") return;
        var answer = await Network.Send(new SearchFollowRequest(id.Text)).Blocking(0);
        if (answer.other_user_structure is { } found) await Following.Begin(found);
    }

    private static void Copy(string own)
    {
        Stage.Current.TextInput.WriteClipboard(own);
        _ = Dialogs.Tell("MenuProfileIDCopy");
    }
}
