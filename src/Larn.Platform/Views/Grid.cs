/*
 * Measures the children in an even share of the width, takes the largest result as everyone's
 * cell, then measures each again within it.
 */
using System.Numerics;

namespace Larn.Platform.Views;

/// <summary>Nodes in cells of one size, that of the largest, row by row.</summary>
public class Grid(int columns) : Arranged
{
    protected override Vector2 LayOut(Slot[] slots, Vector2 room)
    {
        if (slots.Length == 0) return Vector2.Zero;
        var widest = new Vector2((room.X + Spacing) / columns - Spacing, float.PositiveInfinity);
        var cell = Vector2.Zero;
        foreach (var slot in slots) cell = Vector2.Max(cell, slot.Node.Measure(widest));
        var step = cell + new Vector2(Spacing);
        // Integer division rounds the rows up: 7 slots in 3 columns give (7 + 2) / 3 = 3.
        var taken = step * new Vector2(Math.Min(columns, slots.Length), (slots.Length + columns - 1) / columns) - new Vector2(Spacing);
        var align = new Vector2(Align.X, 1 - Align.Y);
        // Endless room becomes finite first, since infinity times an alignment of 0 is NaN.
        var corner = (Vector2.Min(room, new(float.MaxValue)) - taken) * align;
        foreach (var (i, slot) in slots.Index())
        {
            slot.Size = slot.Node.Measure(cell);
            slot.Place = corner + step * new Vector2(i % columns, i / columns) + (cell - slot.Size) * align;
        }
        return taken;
    }
}
