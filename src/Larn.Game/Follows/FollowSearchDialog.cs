/*
 * Sends the typed number to the server and, when the answer holds a player, hands them to
 * Following.Begin, which asks before it follows. The dialog also shows the player's own number to
 * pass on.
 */
using Larn.Game.Core;
using Larn.Game.Menu.Profile;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Requests;

namespace Larn.Game.Follows;

/// <summary>Finds another player by the number that players tell each other.</summary>
internal sealed class FollowSearchDialog : DialogContent
{
    private const int IdLength = 9;

    private readonly Field id = new(Texts["FollowSearchHint"], IdLength, isInteger: true);

    public FollowSearchDialog() : base("FollowSearch_Dialog")
    {
        Size = new(480, 248);
        Content =
        [
            id.At(0, 0, 480, 56),
            new Button(Texts["FollowSearchStart"], icon: Icon.Zoom) { Clicked = Search }.At(100, 72, 280, 64),
            new OwnId("FollowOwnId").At(0, 160, 480, 88),
        ];
    }

    /// <summary>
    /// Lets the player type without tapping the field first.
    /// </summary>
    protected internal override void OnShow() => id.Input.Focus();

    private async void Search()
    {
        // Nothing is sent for an empty field, and the dialog stays open.
        if (id.Text == "") return;
        var answer = await Network.Send(new SearchFollowRequest(id.Text)).Blocking(0);
        if (answer.other_user_structure is { } found) await Following.Begin(found);
    }
}
