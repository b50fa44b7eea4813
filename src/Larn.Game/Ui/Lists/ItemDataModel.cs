using Larn.Platform;

namespace Larn.Game.Ui.Lists;

/// <summary>One of a list's few rows, and the item that it shows now.</summary>
public sealed class ItemDataModel(Node itemTransform)
{
    public Node ItemTransform { get; } = itemTransform;

    /// <summary>In a loop it runs below 0 and past the number of items.</summary>
    public int Index { get; set; }
}
