using Larn.Platform;
using Larn.Platform.Animation;

namespace Larn.Game.Ui;

public static class Motions
{
    /// <summary>Comes to its size from a smaller or larger one: here is something new.</summary>
    public static void Pop(this Node node, float from = Skin.GrowFrom) =>
        node.Tween("pop", Skin.SlideSeconds, part => node.Scale = new(Ease.Mix(from, 1, part)));

    /// <summary>At a part of its fall onto the stage, out of the player's eye.</summary>
    public static void Fall(this Node node, float part, float from = 2) =>
        (node.Alpha, node.Scale) = (Math.Min(1, part * 3), new(Ease.Mix(from, 1, Ease.InCubic(part))));
}
