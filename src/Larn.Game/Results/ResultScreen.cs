using Larn.Game.Core.Audio;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.Results;

/// <summary>Tells its part of the result step by step, then waits for the player. A tap finishes all steps at once.</summary>
internal abstract class ResultScreen : Screen
{
    private readonly TaskCompletionSource left = new();
    private readonly Telling telling = new();
    private readonly SoundLoop rattle = new(ESeTable.se_menu_countup01) { Active = false };
    private readonly Button next;

    /// <param name="title">Empty where the top bar has one.</param>
    protected ResultScreen(string title = "")
    {
        next = new Button(Texts["ResultNext"]) { Clicked = Leave, Active = false, Order = 1 };
        Content = [next.At(896, 632, 360, 64), telling, rattle];
        if (title != "") Add(new TitleRibbon(title)).At(0, 24);
    }

    /// <summary>Ends when the player has seen everything and goes on.</summary>
    public Task Left => left.Task;

    public void Leave() => left.TrySetResult();

    protected sealed override async void ShowLogic()
    {
        base.ShowLogic();
        Sounds.PlaySe(ESeTable.se_menu_result_display01);
        try { await Tell(); }
        finally
        {
            // Whatever went wrong, there is a way on.
            telling.Active = IsCounting = false;
            next.Active = true;
            next.Pop();
        }
    }

    protected abstract Task Tell();

    /// <summary>Numbers are running up, which is heard.</summary>
    protected bool IsCounting
    {
        set => rattle.Active = value;
    }

    /// <param name="pose">Shows the step at a part of its time.</param>
    protected Task Step(float seconds, Action<float> pose) => telling.Step(seconds, pose);
}
