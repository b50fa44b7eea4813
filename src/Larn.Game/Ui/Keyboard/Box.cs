using System.Numerics;
using Larn.Platform;

namespace Larn.Game.Ui.Keyboard;

/// <summary>A node's place on the stage.</summary>
internal readonly record struct Box(Vector2 Middle, Vector2 Half)
{
    public static Box Of(Node node)
    {
        var middle = node.ToWorld((Anchors.Centre - node.Pivot) * node.Size);
        return new(middle, Vector2.Abs(node.ToWorld((Anchors.TopRight - node.Pivot) * node.Size) - middle));
    }

    /// <summary>Below 0 where the two overlap.</summary>
    public Vector2 GapTo(Box other) => Vector2.Abs(Middle - other.Middle) - Half - other.Half;
}
