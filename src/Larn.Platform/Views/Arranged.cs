using System.Numerics;

namespace Larn.Platform.Views;

/// <summary>
/// Places its children by itself, whenever one comes, goes or changes its size. Where it has no size of its own, it is
/// as large as they need. A child that fills it lies behind them as its ground.
/// </summary>
public abstract class Arranged : Node
{
    private Vector2 arrangedIn, fittedTo, fitted;
    private bool isArranged, isFitted, isBusy;

    protected Arranged()
    {
        Pivot = Anchors.TopLeft;
    }

    /// <summary>Between the children.</summary>
    public float Spacing { get; init; }

    /// <summary>Around all of them.</summary>
    public Padding Padding { get; init; }

    /// <summary>Where the children stand in room that they don't need.</summary>
    public Vector2 Align { get; init; } = Anchors.TopLeft;

    public override Vector2 Size
    {
        get
        {
            var given = base.Size;
            if (given.X > 0 && given.Y > 0) return given;
            if (!isFitted || given != fittedTo) (isFitted, fittedTo, fitted) = (true, given, Fit(given, new(float.PositiveInfinity)));
            return fitted;
        }
        set => base.Size = value;
    }

    protected internal override Vector2 Measure(Vector2 room) => Fit(WantedSize, room);

    /// <summary>Gives each slot its place and size in this room, which may be endless, and returns what they take together.</summary>
    protected abstract Vector2 LayOut(Slot[] slots, Vector2 room);

    private Vector2 Fit(Vector2 given, Vector2 room)
    {
        var edges = new Vector2(Padding.Left + Padding.Right, Padding.Top + Padding.Bottom);
        return given.Or(LayOut(MakeSlots(), given.Or(room) - edges) + edges);
    }

    private Slot[] MakeSlots() =>
        [.. Children.Where(static node => node.Active && node.AnchorMin == node.AnchorMax).Select(static node => new Slot(node))];

    private protected override bool HasParts => true;

    private protected override void PlaceChildren()
    {
        if (isBusy) return;
        var size = Size;
        if (isArranged && size == arrangedIn) return;
        (isArranged, arrangedIn, isBusy) = (true, size, true);
        var (slots, corner) = (MakeSlots(), new Vector2(Padding.Left, Padding.Top));
        LayOut(slots, size - corner - new Vector2(Padding.Right, Padding.Bottom));
        foreach (var slot in slots) slot.Node.Put(corner + slot.Place, slot.Size);
        isBusy = false;
    }

    private protected override void OnContentChanged()
    {
        if (isBusy) return;
        isArranged = isFitted = false;
        NotifyParent();
    }
}
