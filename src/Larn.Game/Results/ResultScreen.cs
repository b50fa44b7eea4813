using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;

namespace Larn.Game.Results;

/// <summary>Tells its part of the result step by step, then waits for the player. A tap finishes all steps at once.</summary>
internal abstract class ResultScreen : Screen
{
    private readonly TaskCompletionSource left = new();
    private readonly Telling telling = new();
    private readonly Button next;

    protected ResultScreen(string title)
    {
        next = new Button(Texts["ResultNext"]) { Clicked = () => left.TrySetResult(), Active = false };
        Content = [new TitleRibbon(title).At(0, 24), next.At(896, 632, 360, 64), telling];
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
            telling.Active = false;
            next.Active = true;
            next.Pop();
        }
    }

    protected abstract Task Tell();

    /// <param name="pose">Shows the step at a part of its time.</param>
    protected Task Step(float seconds, Action<float> pose) => telling.Step(seconds, pose);
}
