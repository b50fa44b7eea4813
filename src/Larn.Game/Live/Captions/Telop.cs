/*
 * Runs a caption through the animator states Reset, Enter, Loop and Exit, while subclasses supply
 * the poses. Enter and Exit each trigger a state and wait for the one that follows it; Play chains
 * them around a timed hold that Hurry can end.
 */
using Larn.Platform;
using Larn.Platform.Routines;

namespace Larn.Game.Live.Captions;

/// <summary>Something that comes, stays for a while and goes. Between its shows it is switched off.</summary>
public abstract class Telop : Node
{
    private bool isHurried;

    protected Telop(float enterSeconds, float exitSeconds)
    {
        Touchable = false;
        Active = false;
        Animator
            .State("Reset")
            .State("Enter", enterSeconds, EnterPose, next: "Loop")
            .State("Loop")
            .State("Exit", exitSeconds, ExitPose, next: "Reset")
            .On("Enter", "Enter")
            .On("Exit", "Exit");
    }

    /// <summary>From nothing (0) to the whole (1).</summary>
    protected abstract void EnterPose(float t);

    protected virtual void ExitPose(float t) => Alpha = 1 - t;

    public IEnumerable<Wait?> Enter()
    {
        Active = true;
        Alpha = 1;
        // Sets the starting pose before the animator moves, so the end of an earlier show doesn't
        // flash up.
        EnterPose(0);
        Animator.Trigger("Enter");
        yield return Until("Loop");
    }

    public IEnumerable<Wait?> Exit()
    {
        Animator.Trigger("Exit");
        yield return Until("Reset");
        Active = false;
    }

    public IEnumerable<Wait?> Play(float seconds)
    {
        // Forgets a Hurry from before this show, which would otherwise skip the hold.
        isHurried = false;
        yield return Wait.For(Enter());
        // Measured once the entrance is over, so the hold lasts its full length.
        var end = Stage.Time.Now + seconds;
        yield return Wait.Until(() => isHurried || Stage.Time.Now >= end);
        yield return Wait.For(Exit());
    }

    /// <summary>The player has read enough.</summary>
    public void Hurry()
    {
        isHurried = true;
        if (Active) Animator.Finish();
    }

    private Wait Until(string state) => Wait.Until(() => Animator.Current() == state);
}
