/*
 * Builds a dialog with two rows, the time until LP is full and the experience missing to the next
 * level, over an Ok button. StatusPanel opens it after a long press.
 */
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Ui.Bars;

/// <summary>When LP will be full, and what the next level still asks for.</summary>
internal sealed class StatusDetails : DialogContent
{
    public StatusDetails() : base("StatusCheck")
    {
        Size = new(480, 200);
        Add(new Well()).At(0, 0, 480, 112);
        Add(new Painted(new RowLine())).At(24, 0, 432, 56);
        var (user, untilFull) = (Player, Line(Texts["LpUntilFull"], 0));
        // Only this row follows the player while the dialog is open; the experience below is
        // worked out once, here in the constructor.
        user.RecoveryRemainTime.Subscribe(_ => untilFull.Text = user.GetMaxLpRecoveryTime()).AddTo(this);
        Line(Texts["ExpUntilNext"], 56).Text = $"{ProfilePanel.WayToNext(Tables.PlayerLevelMaster, user.Level.Value, user.Exp.Value).Missing:N0}";
        // The answer carries no meaning, since StatusPanel drops the task that would bring it.
        Add(new Button(Texts["Ok"]) { Clicked = () => Answer(EAnswer.None) }).At(126, 136);
    }

    private Label Line(string name, float top)
    {
        Add(new Label(name, Skin.Strong with { Bold = false })).At(24, top, 240, 56);
        return Add(new Label("", Skin.Title) { Align = TextAlign.Right }).At(264, top, 192, 56);
    }
}
