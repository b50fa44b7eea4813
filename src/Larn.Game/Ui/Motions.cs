using Larn.Platform;
using Larn.Platform.Animation;

namespace Larn.Game.Ui;

public static class Motions
{
    /// <summary>Comes to its size from a smaller or larger one: here is something new.</summary>
    public static void Pop(this Node node, float from = Skin.GrowFrom) =>
        node.Tween("pop", Skin.SlideSeconds, part => node.Scale = new(Ease.Mix(from, 1, part)));
}
