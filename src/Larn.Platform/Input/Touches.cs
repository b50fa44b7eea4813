using System.Numerics;

namespace Larn.Platform.Input;

/// <summary>Gathers what the fingers did since the last frame and hands it to the nodes, one drag a finger and frame.</summary>
public sealed class Touches
{
    /// <summary>A finger that moves less than this is not dragging.</summary>
    public const float DragThreshold = 10;

    internal const int FirstKeyFinger = 1000;

    private readonly record struct Happening(int Finger, TouchKind Kind, Vector2 Place, double Time, float Steps = 0);

    private readonly List<Happening> queue = [];
    private readonly List<Touch> fingers = [];
    private readonly Touch wheel = new() { Finger = -1 };
    private readonly Dictionary<string, (int Finger, Func<Vector2?> Place)> pads = [];
    private readonly Dictionary<string, Func<string, Vector2>> flicks = [];
    private readonly Dictionary<string, Vector2> heldPads = [];

    /// <summary>Off, only the first finger counts. Held keys keep none away.</summary>
    public bool MultiTouch { get; set; }

    /// <summary>A finger came down this frame, wherever it was.</summary>
    public event Action<Touch>? AnyPress;

    public void Press(int finger, Vector2 place, double time) => queue.Add(new(finger, TouchKind.Press, place, time));
    public void Move(int finger, Vector2 place, double time) => queue.Add(new(finger, TouchKind.Drag, place, time));
    public void Release(int finger, Vector2 place, double time) => queue.Add(new(finger, TouchKind.Release, place, time));
    public void Wheel(Vector2 place, float steps, double time) => queue.Add(new(-1, TouchKind.Wheel, place, time, steps));

    /// <summary>What a finger would press here.</summary>
    public static Node? Find(Vector2 place) => Stage.Current.Root.Hit(place);

    // ---- keys as fingers

    /// <summary>The key acts as a finger at this place, as long as the pads are not cleared; without a place it is a key like others.</summary>
    public void MapPad(string key, Func<Vector2?> place) => pads[key] = (FirstKeyFinger + pads.Count, place);

    /// <summary>The key moves every finger that a pad holds down; the way may depend on the pad's key.</summary>
    public void MapFlick(string key, Func<string, Vector2> way) => flicks[key] = way;

    /// <summary>Keys that are still down no longer hold a finger.</summary>
    public void ClearPads()
    {
        foreach (var (key, place) in heldPads) Release(pads[key].Finger, place, Stage.Current.Time.Exact);
        pads.Clear();
        flicks.Clear();
        heldPads.Clear();
    }

    /// <summary>Whether a pad took the key.</summary>
    internal bool TakeKey(string key, bool down, double time)
    {
        if (down && flicks.TryGetValue(key, out var way) && heldPads.Keys.Any(held => pads[held].Place() != null))
        {
            foreach (var (held, place) in heldPads) Move(pads[held].Finger, heldPads[held] = place + way(held), time);
            return true;
        }
        if (!pads.TryGetValue(key, out var pad)) return false;
        if (heldPads.TryGetValue(key, out var start))
        {
            if (down) return true;
            heldPads.Remove(key);
            Release(pad.Finger, start, time);
            return true;
        }
        if (!down || pad.Place() is not { } free) return false;
        Press(pad.Finger, heldPads[key] = free, time);
        return true;
    }

    // ---- dispatch

    internal void Dispatch(Node root)
    {
        for (var i = 0; i < queue.Count; i++)
        {
            var (finger, kind, place, time, steps) = queue[i];
            if (kind == TouchKind.Wheel)
            {
                Turn(root, place, steps, time);
                continue;
            }
            var touch = Finger(finger);
            if (kind == TouchKind.Press) Begin(root, touch, place, time);
            else if (touch.IsDown)
            {
                touch.Latest = place;
                touch.Time = time;
                if (kind == TouchKind.Release) End(root, touch);
            }
        }
        queue.Clear();
        for (var i = 0; i < fingers.Count; i++)
            if (fingers[i].IsDown) Drag(fingers[i]);
    }

    /// <summary>Lifts every finger, as when the application loses the screen.</summary>
    public void ReleaseAll(double time)
    {
        // Presses of this very frame count too.
        for (var i = queue.Count - 1; i >= 0; i--)
            if (queue[i].Kind == TouchKind.Press) Release(queue[i].Finger, queue[i].Place, time);
        foreach (var touch in fingers)
            if (touch.IsDown) Release(touch.Finger, touch.Latest, time);
        heldPads.Clear();
    }

    private Touch Finger(int id)
    {
        foreach (var touch in fingers)
            if (touch.Finger == id) return touch;
        var added = new Touch { Finger = id };
        fingers.Add(added);
        return added;
    }

    private void Begin(Node root, Touch touch, Vector2 place, double time)
    {
        if (touch.IsDown) End(root, touch);
        if (!MultiTouch && fingers.Exists(static other => other.IsDown && !other.IsKey)) return;
        touch.Begin(place, time);
        touch.Pressed = touch.Under = root.Hit(place);
        AnyPress?.Invoke(touch);
        touch.Pressed?.Deliver(TouchKind.Press, touch);
    }

    private static void Drag(Touch touch)
    {
        touch.Delta = touch.Latest - touch.Position;
        if (touch.Delta == Vector2.Zero) return;
        if (!touch.IsDragging)
        {
            if (Vector2.Distance(touch.Latest, touch.Start) < DragThreshold) return;
            touch.IsDragging = true;
            touch.Pressed?.Deliver(TouchKind.DragBegin, touch);
        }
        touch.Position = touch.Latest;
        touch.Pressed?.Deliver(TouchKind.Drag, touch);
    }

    private static void End(Node root, Touch touch)
    {
        Drag(touch);
        touch.IsDown = false;
        touch.Position = touch.Latest;
        touch.Under = root.Hit(touch.Position);
        touch.Pressed?.Deliver(TouchKind.Release, touch);
        if (touch.Under != null && touch.Under == touch.Pressed && !touch.IsTaken) touch.Pressed.Deliver(TouchKind.Click, touch);
        if (!touch.IsDragging) return;
        touch.Under?.Deliver(TouchKind.Drop, touch);
        touch.Pressed?.Deliver(TouchKind.DragEnd, touch);
    }

    private void Turn(Node root, Vector2 place, float steps, double time)
    {
        wheel.Position = wheel.Start = place;
        wheel.Delta = new(0, steps);
        wheel.Time = time;
        root.Hit(place)?.Deliver(TouchKind.Wheel, wheel);
    }
}
