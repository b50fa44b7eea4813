/*
 * Asks for one line of text about the player, a name or a comment, and sends it to the server.
 * ForName and ForComment supply the limits and a send function, which also updates the player's
 * data once the request is through. Decide awaits that function, then closes the dialog and tells
 * the player that it is done.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Menu.Profile;

/// <summary>Lets the player write something about themselves. It closes once the server has taken it.</summary>
internal sealed class WritingDialog : DialogContent
{
    private const float FieldWidth = 640;

    private readonly Field field;
    private readonly Func<string, Task> send;
    private readonly string doneId;

    private WritingDialog(string textId, string text, int limit, bool mayBeEmpty, Func<string, Task> send, string doneId) : base(textId)
    {
        (this.send, this.doneId) = (send, doneId);
        (CanClose, CanRefuse) = (false, true);
        field = new Field(limit: limit) { Text = text, IsRewritten = !mayBeEmpty };
        var decide = new Button(Texts["WritingApply"]) { Clicked = Decide };
        // A name of blanks only, such as "  ", disables the button; a comment may be empty, which
        // clears it.
        field.Input.Changed += written => decide.IsEnabled = mayBeEmpty || !string.IsNullOrWhiteSpace(written);
        // Both buttons are 280 wide with 24 between them: at 640 they span 28 to 308 and 332 to
        // 612.
        Size = new(FieldWidth, 184);
        Content =
        [
            field.At(0, 0, FieldWidth, 56),
            new Label(Texts.Filled("WritingLimit", ("Count", limit)), Skin.Note) { Align = TextAlign.Centre }.At(0, 64, FieldWidth, 24),
            new Button(Texts["SettingsCancel"], ButtonKind.Secondary) { Clicked = () => Answer(EAnswer.No) }.At(FieldWidth / 2 - 292, 120, 280, 64),
            decide.At(FieldWidth / 2 + 12, 120, 280, 64),
        ];
    }

    public static WritingDialog ForName() => new("MenuNicknameChange", Player.Name.Value, NicknameMaxLength, mayBeEmpty: false, static async name =>
    {
        // The server comes first: if the request throws, the name is neither changed nor saved.
        // Setting the value afterwards also updates labels that follow it.
        await Network.Change(new UpdateNicknameRequest(name));
        Player.Name.Value = name;
        Memory.Save();
    }, "MenuProdileNicknameChangeEnd");

    /// <param name="changed">Gets the new comment.</param>
    public static WritingDialog ForComment(Action<string> changed) =>
        new("MenuCommentChange", Player.UserGameStructure.introduction, CommentMaxLength, mayBeEmpty: true, async comment =>
        {
            // The local comment changes only after the request has succeeded, and the caller gets
            // the same text to show.
            await Network.Change(new UpdateIntroductionRequest(comment));
            changed(Player.UserGameStructure.introduction = comment);
        }, "CommentChangeEnd");

    protected internal override void OnShow() => field.Input.Focus();

    private async void Decide()
    {
        // A failed send throws here, before the answer, so the dialog stays open with the text.
        // Cancelling Life ends the waiting, not the request itself.
        await send(field.Text).WaitAsync(Life);
        Answer(EAnswer.Yes);
        await Dialogs.Tell(doneId);
    }
}
