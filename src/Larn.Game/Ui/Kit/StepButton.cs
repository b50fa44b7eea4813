using Larn.Platform.Input;

namespace Larn.Game.Ui.Kit;

/// <summary>Does its step on a tap, and goes on by itself while it is held. 44 high.</summary>
public sealed class StepButton : Button
{
    private const double FirstWait = 0.4, NextWait = 0.08;

    private readonly Action step;
    private Touch? finger;
    private double next;

    public StepButton(string text, Action step) : base(text, ButtonKind.Secondary)
    {
        this.step = step;
        Size = new(68, 44);
        On(TouchKind.Press, touch => (finger, next) = (touch, Stage.Time.Now + FirstWait));
        On(TouchKind.Click, _ => step());
    }

    protected override void Update()
    {
        base.Update();
        if (finger is not { IsDown: true } || !IsInteractive) finger = null;
        if (finger == null || Stage.Time.Now < next) return;
        next += NextWait;
        // It was no tap after all.
        finger.Take();
        step();
    }
}
