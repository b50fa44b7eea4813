using System.Numerics;

namespace Larn.Platform;

public static class Placing
{
    /// <summary>Places the node in its parent as a drawing is measured: from the top left corner, y down, by its own top left corner.</summary>
    public static T At<T>(this T node, float left, float top, float width, float height) where T : Node
    {
        node.Anchor = Anchors.TopLeft;
        node.Size = new(width, height);
        node.Position = new(left + width * node.Pivot.X, -top - height * (1 - node.Pivot.Y));
        return node;
    }

    /// <summary>The same for a node that has its size already.</summary>
    public static T At<T>(this T node, float left, float top) where T : Node
    {
        var size = node.Size;
        node.Anchor = Anchors.TopLeft;
        node.Position = new(left + size.X * node.Pivot.X, -top - size.Y * (1 - node.Pivot.Y));
        return node;
    }

    /// <summary>Puts the pivot at this place of the parent, measured in the same way.</summary>
    public static T Around<T>(this T node, float x, float y) where T : Node
    {
        node.Anchor = Anchors.TopLeft;
        node.Position = new(x, -y);
        return node;
    }

    /// <summary>Takes from the other what is 0 here.</summary>
    internal static Vector2 Or(this Vector2 size, Vector2 other) => new(size.X > 0 ? size.X : other.X, size.Y > 0 ? size.Y : other.Y);
}
