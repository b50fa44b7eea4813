/*
 * Gives a panel its background and a long press: a press stores the touch and its time, and Update
 * watches it until it ends, turns into a drag or has lasted a second.
 */
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Bars;

/// <summary>A part of the player's state; a finger that rests on it opens the details.</summary>
internal abstract class StatusPanel : Node
{
    private const float HoldSeconds = 1;

    private Touch? finger;
    private double pressedAt;

    protected StatusPanel(float width)
    {
        Size = new(width, 56);
        Add(new Painted(new ChipShape())).Fill();
        On(TouchKind.Press, touch => (finger, pressedAt) = (touch, Stage.Time.Now));
    }

    protected override void Update()
    {
        if (finger == null) return;
        if (!finger.IsDown || finger.IsDragging || !IsInteractive) finger = null;
        else if (Stage.Time.Now - pressedAt >= HoldSeconds)
        {
            // Forgotten first, so a finger that stays down opens the details only once.
            finger = null;
            _ = Dialogs.Show(new StatusDetails());
        }
    }

    /// <summary>
    /// Otherwise a panel shown again could go on counting from the old press.
    /// </summary>
    protected override void OnDisabled() => finger = null;
}
