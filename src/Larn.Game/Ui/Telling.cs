using Larn.Game.Ui.Keyboard;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Input;

namespace Larn.Game.Ui;

/// <summary>
/// Lies over a screen while it tells something step by step. A tap anywhere, or a key, finishes all steps at once and means
/// nothing else.
/// </summary>
public sealed class Telling : Node, IKeyControl
{
    private Action? finishStep;
    private TaskCompletionSource? tapped;

    public Telling()
    {
        Order = 1;
        this.Fill();
        On(TouchKind.Press, _ => Hurry());
    }

    public bool IsHurried { get; private set; }

    /// <param name="pose">Shows the step at a part of its time; always at the whole of it in the end.</param>
    public async Task Step(float seconds, Action<float> pose)
    {
        if (!IsHurried)
        {
            var over = new TaskCompletionSource();
            var motion = this.Tween("step", seconds, pose, Ease.Linear).Then(() => over.TrySetResult());
            finishStep = () =>
            {
                motion.Kill();
                over.TrySetResult();
            };
            await over.Task;
            finishStep = null;
        }
        pose(1);
    }

    /// <summary>Lets the player look until the next tap. What is told after it takes its time again.</summary>
    public async Task Tap()
    {
        tapped = new TaskCompletionSource();
        await tapped.Task;
        tapped = null;
        IsHurried = false;
    }

    public void Hurry()
    {
        // What follows the step runs at once, up to where it waits for a tap of its own.
        var waiting = tapped;
        IsHurried = true;
        finishStep?.Invoke();
        waiting?.TrySetResult();
    }

    bool IKeyControl.IsMain => true;

    bool IKeyControl.TakeKey(string key)
    {
        Hurry();
        return true;
    }
}
