using Larn.Platform;
using Larn.Platform.Routines;

namespace Larn.Game.Ui;

/// <summary>Plays a node's animations by their triggers, as steps of a routine, and hurries them to their end when the player taps.</summary>
public sealed class AnimationSteps(Node node, params IReadOnlyList<string> triggers)
{
    private bool isPlaying;

    /// <summary>All of them end before a wait does.</summary>
    public IReadOnlyList<int> Layers { get; init; } = [0];

    /// <summary>Starts at once; the steps only wait for the end.</summary>
    public IEnumerable<Wait?> PlayWaitForAnimation(int trigger = 0, Action? finish = null) => PlayWaitForAnimation(triggers[trigger], finish);

    public IEnumerable<Wait?> PlayWaitForAnimation(string trigger, Action? finish = null)
    {
        node.Animator.Trigger(trigger);
        isPlaying = true;
        return Steps([.. Layers.Select(layer => new WaitForAnimation(node, layer, isWaitForNextAnimation: true))]);

        IEnumerable<Wait?> Steps(WaitForAnimation[] ends)
        {
            foreach (var end in ends) yield return end;
            isPlaying = false;
            finish?.Invoke();
        }
    }

    /// <summary>Shows the last picture of what plays, or of this trigger's animation when nothing does.</summary>
    public IEnumerable<Wait?> StopLastFrame(Action? finish = null, int trigger = 0) => Stop([this], finish, trigger);

    public static IEnumerable<Wait?> StopAnimationWaitCoroutine(IReadOnlyList<AnimationSteps> controllers, Action? finish = null) =>
        Stop(controllers, finish, 0);

    private static IEnumerable<Wait?> Stop(IReadOnlyList<AnimationSteps> controllers, Action? finish, int trigger)
    {
        foreach (var controller in controllers) controller.Begin(trigger);
        // A trigger takes effect in the next animation step, which may be the next frame's.
        yield return Wait.Frames(2);
        foreach (var controller in controllers) controller.End();
        finish?.Invoke();
    }

    private void Begin(int trigger)
    {
        if (!isPlaying) node.Animator.Trigger(triggers[trigger]);
    }

    private void End()
    {
        node.Animator.Finish();
        isPlaying = false;
    }
}
