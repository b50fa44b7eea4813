using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Title;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Requests;

namespace Larn.Game.Menu;

/// <summary>For a player whose account can be taken to another device already: the page with the code for it, and the way out.</summary>
internal sealed class LinkedDialog : DialogContent
{
    private const float TextWidth = 600;

    public LinkedDialog() : base("AlreadyLinkedOrvikDialog")
    {
        Size = new(TextWidth, 184);
        Content =
        [
            new Label(Texts.Of("AlreadyLinkedOrvikDialog", TextTable.Body), Skin.Body) { Align = TextAlign.Centre, Wraps = true }.At(0, 0, TextWidth, 96),
            new Button(Texts["LinkRelease"], ButtonKind.Secondary) { Clicked = Release }.At(8, 120, 280, 64),
            new Button(Texts["LinkPage"]) { Clicked = OpenPage }.At(312, 120, 280, 64),
        ];
    }

    private async void Release()
    {
        if (await AccountMove.Unlink()) await Dialogs.CloseAll();
    }

    /// <summary>The player may have released the link there.</summary>
    private async void OpenPage()
    {
        try { await Linking.Release().WaitAsync(Life); }
        catch (InvalidQueryException) { }
        var user = (await Network.Send(new GetUserRequest(0)).Blocking().WaitAsync(Life)).user_game_structure;
        Player.UserGameStructure.orvik_id = user.orvik_id;
        if (user.orvik_id == 0) Answer(EAnswer.Yes);
    }
}
