/*
 * Shows the numbered steps for moving an account, with one button to cancel and one to start.
 * Bring and Link are the ways to make it; they differ in their text and in the task behind the
 * start button. Starting gives no answer to the dialog, so it stays until something else closes
 * it.
 */
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Title;

/// <summary>Tells how an account moves from device to device, and starts it. It stays open while the player is in the browser.</summary>
internal sealed class TakeOverDialog : DialogContent
{
    private const float StepHeight = 72;

    private TakeOverDialog(string textId, Func<Task> start) : base(textId)
    {
        (CanClose, CanRefuse) = (false, true);
        // Each line of the text becomes a step, so the text alone sets their number and the
        // height: three lines give 3 * 72 + 88 = 304, with the 64 high buttons 24 below the last
        // step.
        var steps = Texts.Of(textId, TextTable.Body).Split('\n');
        Size = new(560, steps.Length * StepHeight + 88);
        Content =
        [
            new Column { Content = steps.Select(static (step, i) => Step(i + 1, step)) }.At(0, 0),
            new Button(Texts["TakeOverCancel"], ButtonKind.Secondary) { Clicked = () => Answer(EAnswer.No) }.At(0, Height - 64, 268, 64),
            new Button(Texts["TakeOverStart"]) { Clicked = () => _ = start() }.At(292, Height - 64, 268, 64),
        ];
    }

    /// <summary>On the new device.</summary>
    public static TakeOverDialog Bring() => new("NoticeOfTakeOverDialog", AccountMove.TakeOver);

    /// <summary>On the device that has the account.</summary>
    public static TakeOverDialog Link() => new("FlowOfTakeOverDialog", static async () =>
    {
        // Only a link that reports success closes the dialogs; otherwise the steps stay for
        // another try.
        if (await AccountMove.Link()) await Dialogs.CloseAll();
    });

    private static Row Step(int number, string text)
    {
        var disc = new Painted(new Plain(Skin.Rose, 20)) { Size = new(40, 40) };
        disc.Add(new Label($"{number}", Skin.OnRose(22)) { Align = TextAlign.Centre }).Fill();
        return new Row { Size = new(560, StepHeight), Spacing = Skin.Gap, Content = [disc, new Label(text, Skin.Body) { Grow = 1, Wraps = true }] };
    }
}
