/*
 * Lays nodes along one axis, swapping x and y for an upright line so that one calculation serves
 * both. LayOut measures the nodes that don't grow, then shares the rest among the others. Slot
 * sizes stay sideways until Place turns them back along with the places.
 */
using System.Numerics;

namespace Larn.Platform.Views;

/// <summary>Nodes one after the other. Those that <see cref="Node.Grow"/> share the room that the others leave.</summary>
public abstract class Line(bool isUpright) : Arranged
{
    protected override Vector2 LayOut(Slot[] slots, Vector2 room)
    {
        // All that follows is thought sideways: x runs along the line.
        room = Turn(room);
        var gaps = Spacing * Math.Max(0, slots.Length - 1);
        var (left, shares) = (room.X - gaps, slots.Sum(static slot => slot.Node.Grow));
        foreach (var slot in slots.Where(static slot => slot.Node.Grow == 0))
        {
            slot.Size = Measure(slot, room with { X = float.PositiveInfinity });
            left -= slot.Size.X;
        }
        foreach (var slot in slots.Where(static slot => slot.Node.Grow > 0))
        {
            // With 100 left, Grow values of 1 and 3 get 25 and 75; when nothing is left they get
            // 0.
            var share = Math.Max(0, left * slot.Node.Grow / shares);
            slot.Size = Measure(slot, room with { X = share });
            // In endless room the share is infinite, so the measured size stands.
            if (float.IsFinite(share)) slot.Size = slot.Size with { X = share };
        }
        var taken = new Vector2(slots.Sum(static slot => slot.Size.X) + gaps, slots.Select(static slot => slot.Size.Y).DefaultIfEmpty().Max());
        // Made finite because infinity times an alignment of 0 is NaN.
        Place(slots, Vector2.Min(room, new(float.MaxValue)), taken);
        return Turn(taken);
    }

    private void Place(Slot[] slots, Vector2 room, Vector2 taken)
    {
        var align = Turn(new(Align.X, 1 - Align.Y));
        var x = (room.X - taken.X) * align.X;
        foreach (var slot in slots)
        {
            var size = slot.Size;
            (slot.Place, slot.Size) = (Turn(new(x, (room.Y - size.Y) * align.Y)), Turn(size));
            x += size.X + Spacing;
        }
    }

    private Vector2 Measure(Slot slot, Vector2 room) => Turn(slot.Node.Measure(Turn(room)));

    private Vector2 Turn(Vector2 vector) => isUpright ? new(vector.Y, vector.X) : vector;
}
