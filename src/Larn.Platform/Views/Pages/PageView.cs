namespace Larn.Platform.Views.Pages;

/// <summary>A page to read and scroll. What its blocks look like, and what their links do, is up to the caller.</summary>
/// <param name="make">A block's node for this width; it may change its height later, as when a picture arrives.</param>
public sealed class PageView(Func<PageBlock, float, Node> make) : ScrollArea
{
    private readonly List<Node> shown = [];

    public float Gap { get; init; } = 16;

    public void Show(IReadOnlyList<PageBlock> page)
    {
        Stop();
        Sheet.DestroyChildren();
        shown.Clear();
        foreach (var block in page) shown.Add(Sheet.Add(make(block, Width)));
        Arrange();
        Offset = default;
    }

    private void Arrange()
    {
        var top = 0f;
        foreach (var node in shown)
        {
            node.At(0, top);
            top += node.Height + Gap;
        }
        Sheet.Size = new(Width, Math.Max(0, top - Gap));
    }

    protected override void LateUpdate()
    {
        Arrange();
        base.LateUpdate();
    }
}
