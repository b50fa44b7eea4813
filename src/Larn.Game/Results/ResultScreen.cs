using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;

namespace Larn.Game.Results;

/// <summary>Tells its part of the result step by step, then waits for the player. A tap finishes all steps at once.</summary>
internal abstract class ResultScreen : Screen
{
    private readonly TaskCompletionSource left = new();
    private readonly TapLayer taps;
    private readonly Button next;
    private Action? finishStep;
    private bool isHurried;

    protected ResultScreen(string title)
    {
        taps = new TapLayer(Hurry);
        next = new Button(Texts["ResultNext"]) { Clicked = () => left.TrySetResult(), Active = false };
        Content = [new TitleRibbon(title).At(0, 24), next.At(896, 632, 360, 64), taps];
    }

    /// <summary>Ends when the player has seen everything and goes on.</summary>
    public Task Left => left.Task;

    protected sealed override async void ShowLogic()
    {
        base.ShowLogic();
        try { await Tell(); }
        finally
        {
            // Whatever went wrong, there is a way on.
            taps.Active = false;
            next.Active = true;
            next.Pop();
        }
    }

    protected abstract Task Tell();

    /// <param name="pose">Shows the step at a part of its time.</param>
    protected async Task Step(float seconds, Action<float> pose)
    {
        if (!isHurried)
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

    private void Hurry()
    {
        if (isHurried) return;
        isHurried = true;
        finishStep?.Invoke();
    }
}
