/*
 * Shows the player's friend_id under a caption, with a button that writes it to the clipboard and
 * then tells the player so.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;

namespace Larn.Game.Menu.Profile;

/// <summary>The number by which others find the player, to be copied.</summary>
internal sealed class OwnId : Node
{
    public OwnId(string textId)
    {
        // Read once: the label and the copy button share this value, so what is copied is what is
        // shown.
        var id = Player.UserGameStructure.friend_id;
        Content =
        [
            new Well().Fill(),
            new Label(Texts[textId], Skin.Small.In(Skin.Mist) with { Bold = true }).At(20, 10, 200, 28), new Label(id, Skin.Title).At(20, 38, 200, 40),
            new Button(Texts["ProfileCopy"], ButtonKind.Secondary)
            {
                Anchor = Anchors.Right, Pivot = Anchors.Right, Position = new(-16, 0), Size = new(100, 44), Clicked = () => Copy(id),
            },
        ];
    }

    private static void Copy(string id)
    {
        Stage.Current.TextInput.WriteClipboard(id);
        _ = Dialogs.Tell("MenuProfileIDCopy");
    }
}
