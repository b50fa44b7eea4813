using System.Numerics;

namespace Larn.Platform.Views;

/// <summary>Where an arrangement puts one of its nodes, from its top left corner, y down.</summary>
public sealed class Slot(Node node)
{
    public Node Node => node;
    public Vector2 Place { get; set; }
    public Vector2 Size { get; set; }
}
