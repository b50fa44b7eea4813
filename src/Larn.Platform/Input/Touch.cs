using System.Numerics;

namespace Larn.Platform.Input;

/// <summary>One finger, from press to release; places are stage units, y up. The object is used again for the next press.</summary>
public sealed class Touch
{
    public int Finger { get; internal set; }

    /// <summary>A key that stands for a finger.</summary>
    public bool IsKey => Finger >= Touches.FirstKeyFinger;
    public Vector2 Start { get; internal set; }
    public Vector2 Position { get; internal set; }

    /// <summary>The way since the last event of this finger.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>When it happened, in the seconds of <see cref="LoopTime.Exact"/>: up to a frame before it is delivered.</summary>
    public double Time { get; internal set; }

    /// <summary>What lay in front under the finger when it came down, and what lies there now (at the release).</summary>
    public Node? Pressed { get; internal set; }
    public Node? Under { get; internal set; }
    public bool IsDragging { get; internal set; }
    public bool IsDown { get; internal set; }

    /// <summary>Something scrolls with this finger; no click will come of it.</summary>
    public bool IsTaken { get; private set; }

    public void Take() => IsTaken = true;

    internal Vector2 Latest;

    internal void Begin(Vector2 place, double time)
    {
        (IsDown, IsDragging, IsTaken) = (true, false, false);
        Start = Position = Latest = place;
        Delta = Vector2.Zero;
        Time = time;
    }
}
