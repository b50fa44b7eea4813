using System.Numerics;

namespace Larn.Platform;

public partial class Node
{
    private Vector2 extent, position;

    /// <summary>The part of the parent that the node hangs on: (0, 0) is its lower left corner, (1, 1) its upper right.</summary>
    public Vector2 AnchorMin { get; set; } = Anchors.Centre;
    public Vector2 AnchorMax { get; set; } = Anchors.Centre;

    /// <summary>Hangs the node on one point of its parent.</summary>
    public Vector2 Anchor
    {
        get => AnchorMin;
        set => AnchorMin = AnchorMax = value;
    }

    /// <summary>The point of the node that <see cref="Position"/> places and that it turns and grows about.</summary>
    public Vector2 Pivot { get; set; } = Anchors.Centre;

    /// <summary>Distance of the pivot from the anchor.</summary>
    public Vector2 Position
    {
        get
        {
            Parent?.PlaceChildren();
            return position;
        }
        set => position = value;
    }

    public float X
    {
        get => Position.X;
        set => Position = Position with { X = value };
    }

    public float Y
    {
        get => Position.Y;
        set => Position = Position with { Y = value };
    }

    /// <summary>True in the same frame in which anything above it changes.</summary>
    public virtual Vector2 Size
    {
        get
        {
            Parent?.PlaceChildren();
            return AnchorMin == AnchorMax ? extent : extent + Stretch;
        }
        set
        {
            var next = AnchorMin == AnchorMax ? value : value - Stretch;
            if (next == extent && next == WantedSize) return;
            extent = WantedSize = next;
            NotifyParent();
        }
    }

    /// <summary>As it was last set; in an arrangement a node may get more, and what is 0 follows the content.</summary>
    private protected Vector2 WantedSize { get; private set; }

    public float Width
    {
        get => Size.X;
        set => Size = Size with { X = value };
    }

    public float Height
    {
        get => Size.Y;
        set => Size = Size with { Y = value };
    }

    /// <summary>In a row or column: the node's share of the room that the others leave, as 1 for one that takes it all.</summary>
    public float Grow { get; init; }

    /// <summary>What the node takes of this room, which may be endless, in an arrangement: its own size, or else all there is.</summary>
    protected internal virtual Vector2 Measure(Vector2 room) =>
        WantedSize.Or(new(float.IsFinite(room.X) ? room.X : 0, float.IsFinite(room.Y) ? room.Y : 0));

    /// <summary>Sees to it that the children have their places before anyone reads them.</summary>
    private protected virtual void PlaceChildren() { }

    /// <summary>A child came, went or changed its size.</summary>
    private protected virtual void OnContentChanged() { }

    private protected void NotifyParent() => Parent?.OnContentChanged();

    internal void Put(Vector2 place, Vector2 size)
    {
        // Whole units keep edges and letters sharp.
        var (wanted, corner) = (WantedSize, Whole(place));
        size = Whole(place + size) - corner;
        this.At(corner.X, corner.Y, size.X, size.Y);
        WantedSize = wanted;
    }

    private static Vector2 Whole(Vector2 place) => new(MathF.Floor(place.X + 0.5f), MathF.Floor(place.Y + 0.5f));

    private Vector2 Stretch => (AnchorMax - AnchorMin) * (Parent?.Size ?? Vector2.Zero);

    /// <summary>Follows the parent's rectangle at these distances from its edges.</summary>
    public Node Fill(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        (AnchorMin, AnchorMax) = (Vector2.Zero, Vector2.One);
        extent = new(-left - right, -top - bottom);
        Position = new(left * (1 - Pivot.X) - right * Pivot.X, bottom * (1 - Pivot.Y) - top * Pivot.Y);
        return this;
    }

    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>Degrees, against the clock.</summary>
    public float Rotation { get; set; }

    public Matrix3x2 LocalMatrix
    {
        get
        {
            var place = Position;
            if (Parent is { } parent)
                place += (AnchorMin + (AnchorMax - AnchorMin) * Pivot - parent.Pivot) * parent.Size;
            if (Rotation == 0) return new(Scale.X, 0, 0, Scale.Y, place.X, place.Y);
            var (sin, cos) = MathF.SinCos(Rotation * (MathF.PI / 180));
            return new(Scale.X * cos, Scale.X * sin, -Scale.Y * sin, Scale.Y * cos, place.X, place.Y);
        }
    }

    public Matrix3x2 WorldMatrix => Parent is { } parent ? LocalMatrix * parent.WorldMatrix : LocalMatrix;

    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, WorldMatrix);

    public Vector2 FromWorld(Vector2 world) => Matrix3x2.Invert(WorldMatrix, out var inverse) ? Vector2.Transform(world, inverse) : new(float.NaN);

    /// <summary>Where the pivot stands on the stage.</summary>
    public Vector2 WorldPosition
    {
        get => ToWorld(Vector2.Zero);
        set => Position += (Parent?.FromWorld(value) ?? value) - (Parent?.FromWorld(WorldPosition) ?? WorldPosition);
    }

    /// <summary>Whether a point of the node's own space lies on it, for touches.</summary>
    public virtual bool Contains(Vector2 local)
    {
        var (size, corner) = (Size, local + Pivot * Size);
        return corner.X >= 0 && corner.Y >= 0 && corner.X <= size.X && corner.Y <= size.Y;
    }

    private void PlaceInWorld(Matrix3x2 world)
    {
        if (Parent == null || !Matrix3x2.Invert(Parent.WorldMatrix, out var inverse)) return;
        var local = world * inverse;
        Scale = new(new Vector2(local.M11, local.M12).Length(), new Vector2(local.M21, local.M22).Length());
        Rotation = MathF.Atan2(local.M12, local.M11) * (180 / MathF.PI);
        Position = Vector2.Zero;
        Position = local.Translation - LocalMatrix.Translation;
    }
}
