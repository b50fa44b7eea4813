using System.Numerics;
using Larn.Platform;
using Larn.Platform.Animation;

namespace Larn.Game.Live;

public static class ShakeCamera
{
    /// <summary>Throws the node about its place: at full power for three quarters of the time, then less and less.</summary>
    public static Tween Shake(this Node node, float seconds, float power)
    {
        var place = node.Position;
        return node.Tween("shake", seconds, Pose, Ease.Linear);

        void Pose(float t)
        {
            var reach = power * (1 - Ease.Part(t, 0.75f, 1));
            node.Position = place + reach * new Vector2(Random.Shared.NextSingle() * 2 - 1, Random.Shared.NextSingle() * 2 - 1);
        }
    }
}
