using Larn.Game.Ui.Keyboard;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Input;

namespace Larn.Game.Ui;

/// <summary>
/// Lies over a screen while it tells something step by step. A tap anywhere, or a key, finishes the steps up to the next pause
/// and means nothing else.
/// </summary>
public sealed class Telling : Node, IKeyControl
{
    private Action? finishStep;
    private bool isFinished;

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
        if (!IsHurried) await Run(seconds, pose);
        pose(1);
    }

    /// <summary>Lets the player look until the next tap, or for so long. What is told after it takes its time again.</summary>
    public async Task Pause(float seconds = float.PositiveInfinity)
    {
        if (isFinished) return;
        Calm();
        await Run(seconds, static _ => { });
        Calm();
    }

    /// <summary>The next step takes its time, however the player hurried the last one.</summary>
    public void Calm() => IsHurried = isFinished;

    public void Hurry()
    {
        IsHurried = true;
        finishStep?.Invoke();
    }

    /// <summary>Nothing of what is left takes any time, pauses included.</summary>
    public void Finish()
    {
        isFinished = true;
        Hurry();
    }

    /// <summary>For something new to be told.</summary>
    public void Begin()
    {
        isFinished = false;
        Calm();
    }

    private async Task Run(float seconds, Action<float> pose)
    {
        var over = new TaskCompletionSource();
        var motion = this.Tween("step", seconds, pose, Ease.Linear).Then(() => over.TrySetResult());
        finishStep = () =>
        {
            finishStep = null;
            motion.Kill();
            over.TrySetResult();
        };
        await over.Task;
        finishStep = null;
    }

    bool IKeyControl.IsMain => true;

    /// <summary>Tab leads to what skips the whole.</summary>
    bool IKeyControl.TakeKey(string key)
    {
        if (key == "Tab") return false;
        Hurry();
        return true;
    }
}
