/*
 * Keeps the running tweens in one list: Start stops those of the same owner and kind before it
 * adds the new one, and Kill leaves its tweens in the list, because taking out is left to the end
 * of Step.
 */
namespace Larn.Platform.Animation;

public sealed class Tweens
{
    private readonly List<Tween> running = [];

    internal Tween Start(Tween tween)
    {
        Kill(tween.Owner, tween.Kind);
        running.Add(tween);
        return tween;
    }

    public bool IsRunning(Node owner, string kind)
    {
        foreach (var tween in running)
            if (!tween.IsOver && tween.Owner == owner && tween.Kind == kind) return true;
        return false;
    }

    /// <summary>Stops where it is, without completing.</summary>
    public void Kill(Node owner, string? kind = null)
    {
        foreach (var tween in running)
            if (tween.Owner == owner && (kind == null || tween.Kind == kind)) tween.Kill();
    }

    internal void Step(float delta)
    {
        // The count is taken first, so a tween started from inside a step waits for the next one.
        // Nothing is removed until the loop ends, which keeps the indexes valid.
        for (int i = 0, count = running.Count; i < count; i++)
        {
            try { running[i].Step(delta); }
            catch (Exception error)
            {
                running[i].Kill();
                Stage.Current.Report(error);
            }
        }
        running.RemoveAll(static tween => tween.IsOver);
    }
}
