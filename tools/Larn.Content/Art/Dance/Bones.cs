using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>Two bones and the joint between them.</summary>
public readonly record struct Bones(SKPoint Start, SKPoint Joint, SKPoint End)
{
    /// <summary>Half the length over which flesh bends around a joint.</summary>
    private const float Soft = 22;

    /// <summary>Moves the points of a limb that was drawn along these bones to where they are along others.</summary>
    public Func<SKPoint, SKPoint> To(Bones other)
    {
        var (first, second, joint) = (Carry(Start, Joint, other.Start, other.Joint), Carry(Joint, End, other.Joint, other.End), Joint.Y);
        return p =>
        {
            var past = Math.Clamp((p.Y - joint + Soft) / (2 * Soft), 0, 1);
            return past switch { 0 => first(p), 1 => second(p), _ => Between(first(p), second(p), past * past * (3 - 2 * past)) };
        };
    }

    public static SKPoint Between(SKPoint a, SKPoint b, float t) => new(a.X + (b.X - a.X) * t, a.Y + (b.Y - a.Y) * t);

    /// <summary>A bone becomes longer or shorter, but not thicker.</summary>
    private static Func<SKPoint, SKPoint> Carry(SKPoint from, SKPoint to, SKPoint newFrom, SKPoint newTo)
    {
        var ((old, oldLength), (now, length)) = (Way(from, to), Way(newFrom, newTo));
        return p =>
        {
            var (along, across) = ((p.X - from.X) * old.X + (p.Y - from.Y) * old.Y, (p.X - from.X) * old.Y - (p.Y - from.Y) * old.X);
            along = along > oldLength ? length + along - oldLength : along * length / oldLength;
            return new(newFrom.X + along * now.X + across * now.Y, newFrom.Y + along * now.Y - across * now.X);
        };
    }

    private static (SKPoint Direction, float Length) Way(SKPoint from, SKPoint to)
    {
        var way = to - from;
        return (new(way.X / way.Length, way.Y / way.Length), way.Length);
    }
}
