/*
 * Animates a node's alpha, position and scale as tweens, each under a kind of its own, so a new
 * fade replaces a running fade but leaves a move alone.
 */
using System.Numerics;

namespace Larn.Platform.Animation;

public static class TweenExtensions
{
    /// <summary>Runs a value of the caller's; of one kind there is one at a time on a node.</summary>
    public static Tween Tween(
        this Node node, string kind, float seconds, Action<float> apply, Func<float, float>? ease = null, float delay = 0, bool loops = false) =>
        Stage.Current.Tweens.Start(new Tween(node, kind, seconds, ease ?? Ease.OutQuint, apply, delay) { Loops = loops });

    public static Tween FadeTo(this Node node, float alpha, float seconds, Func<float, float>? ease = null, float delay = 0)
    {
        // Read at the call, not after the delay: a change made to alpha meanwhile is lost at the
        // first step. From 0.2 to 1, half the time gives 0.6.
        var from = node.Alpha;
        return node.Tween("alpha", seconds, t => node.Alpha = Ease.Mix(from, alpha, t), ease ?? Ease.Linear, delay);
    }

    public static Tween MoveTo(this Node node, Vector2 position, float seconds, Func<float, float>? ease = null, float delay = 0)
    {
        // Without an ease this takes OutQuint, which has covered about 97% of the way at half the
        // time.
        var from = node.Position;
        return node.Tween("position", seconds, t => node.Position = Vector2.Lerp(from, position, t), ease, delay);
    }

    public static Tween ScaleTo(this Node node, float scale, float seconds, Func<float, float>? ease = null, float delay = 0)
    {
        var from = node.Scale;
        return node.Tween("scale", seconds, t => node.Scale = Vector2.Lerp(from, new(scale), t), ease, delay);
    }
}
