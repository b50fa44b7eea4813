using System.Numerics;
using Larn.Platform.Animation;
using Larn.Platform.Input;

namespace Larn.Platform.Views;

/// <summary>What happens at the ends of the sheet.</summary>
public enum ScrollEnds { Clamped, Elastic, Open }

/// <summary>
/// A window on a sheet larger than itself, moved by finger and wheel. Distances count from the start of the sheet, to
/// the right and down, so that they grow as one reads on.
/// </summary>
public class ScrollArea : Node
{
    /// <summary>What is left of the speed after a second.</summary>
    private const float KeptSpeed = 0.135f;
    private const float SlowestSpeed = 1;
    private const float WheelStep = 96;
    private const float Give = 0.55f;

    private static readonly float KeptAFrame = MathF.Pow(KeptSpeed, Stage.FrameSeconds);

    private Touch? finger;
    private Vector2 offset, held, heldBefore, wheelWay;

    public ScrollArea()
    {
        Clip = true;
        Sheet = Add(new Sheets { AnchorMin = Anchors.TopLeft, AnchorMax = Anchors.TopLeft, Pivot = Anchors.TopLeft });
        On(TouchKind.DragBegin, BeginDrag);
        On(TouchKind.Drag, Drag);
        On(TouchKind.DragEnd, EndDrag);
        On(TouchKind.Wheel, touch =>
        {
            if (IsMovable) Turn(touch.Delta.Y);
        });
    }

    /// <summary>
    /// What moves. Its size is the way there is to scroll: a column, row or grid put here is as wide (or high) as the window and as long
    /// as its content.
    /// </summary>
    public Node Sheet
    {
        get;
        init
        {
            field?.DestroyNow();
            field = Add(value);
            if (value is not Arranged) return;
            value.Pivot = Anchors.TopLeft;
            (value.AnchorMin, value.AnchorMax) = value is Row ? (Anchors.BottomLeft, Anchors.TopLeft) : (Anchors.TopLeft, Anchors.TopRight);
        }
    }

    /// <summary>Scrolls sideways instead of up and down.</summary>
    public bool IsHorizontal { get; init; }
    public ScrollEnds Ends { get; set; } = ScrollEnds.Elastic;

    /// <summary>Off, fingers and wheel don't move the sheet; what lies on it can still be touched.</summary>
    public bool IsMovable { get; set; } = true;

    /// <summary>Units a second. Comes to exactly 0 by itself.</summary>
    public Vector2 Velocity { get; set; }
    public bool IsDragged => finger != null;

    /// <summary>After every move, whatever caused it.</summary>
    public event Action? Scrolled;

    /// <summary>How far the window stands from the start of the sheet.</summary>
    public Vector2 Offset
    {
        get => offset;
        set
        {
            if (value == offset) return;
            offset = value;
            Sheet.Position = new(-MathF.Round(value.X), MathF.Round(value.Y));
            Scrolled?.Invoke();
        }
    }

    public Vector2 Furthest => Vector2.Max(Vector2.Zero, Sheet.Size - Size);

    /// <summary>From 0 at the start to 1 at the end; a sheet that fits stands at 0.</summary>
    public float Progress
    {
        get => Along(Furthest) is > 0 and var way ? Math.Clamp(Along(Offset) / way, 0, 1) : 0;
        set => Offset = Way * value * Furthest;
    }

    protected Vector2 Way => IsHorizontal ? Vector2.UnitX : Vector2.UnitY;

    protected float Along(Vector2 vector) => IsHorizontal ? vector.X : vector.Y;

    public void Stop()
    {
        Stage.Tweens.Kill(this, "scroll");
        Velocity = wheelWay = Vector2.Zero;
    }

    private sealed class Sheets : Node
    {
        private protected override bool HasParts => true;
    }

    // ---- fingers

    protected override void OnEnabled() => Stage.Touches.AnyPress += Catch;

    protected override void OnDisabled()
    {
        Stage.Touches.AnyPress -= Catch;
        finger = null;
        Stop();
    }

    /// <summary>A finger put on a moving sheet only stops it.</summary>
    private void Catch(Touch touch)
    {
        if (Velocity == Vector2.Zero && wheelWay == Vector2.Zero || !Holds(touch.Pressed)) return;
        if (Velocity.Length() > 60) touch.Take();
        Stop();
    }

    private bool Holds(Node? node)
    {
        while (node != null && node != this) node = node.Parent;
        return node != null;
    }

    /// <summary>Also for drags that began elsewhere and are passed on.</summary>
    public virtual void BeginDrag(Touch touch)
    {
        if (!IsMovable) return;
        touch.Take();
        finger = touch;
        Stop();
        var ahead = touch.Latest - touch.Start;
        held = heldBefore = Offset + Steps(ahead / Math.Max(1, ahead.Length()) * Touches.DragThreshold);
    }

    public void Drag(Touch touch)
    {
        if (finger != touch) return;
        held -= Steps(touch.Delta);
        Offset = Ends switch
        {
            ScrollEnds.Open => held,
            ScrollEnds.Clamped => Vector2.Clamp(held, Vector2.Zero, Furthest),
            _ => new(Resist(held.X, Furthest.X, Width), Resist(held.Y, Furthest.Y, Height)),
        };
    }

    public virtual void EndDrag(Touch touch)
    {
        if (finger == touch) finger = null;
    }

    /// <summary>A way of the finger as a way of the window's.</summary>
    private Vector2 Steps(Vector2 move)
    {
        var local = FromWorld(WorldPosition + move);
        return new Vector2(local.X, -local.Y) * Way;
    }

    /// <summary>Beyond an end the sheet follows less and less.</summary>
    private static float Resist(float place, float furthest, float window)
    {
        var over = place - Math.Clamp(place, 0, furthest);
        return place - over + MathF.CopySign(window * (1 - 1 / (MathF.Abs(over) * Give / window + 1)), over);
    }

    protected virtual void Turn(float steps)
    {
        Velocity = Vector2.Zero;
        wheelWay -= Way * steps * WheelStep;
    }

    // ---- motion

    protected override void LateUpdate()
    {
        if (finger is { IsDown: false }) finger = null;
        if (finger != null)
        {
            Velocity = Vector2.Lerp(Velocity, (held - heldBefore) * Stage.FramesPerSecond, 0.35f);
            heldBefore = held;
            return;
        }
        var step = wheelWay.Length() < 0.5f ? wheelWay : wheelWay * 0.25f;
        wheelWay -= step;
        var (next, speed) = (offset + step + Velocity * Stage.FrameSeconds, Velocity * KeptAFrame);
        Velocity = speed.Length() < SlowestSpeed ? Vector2.Zero : speed;
        Offset = Ends == ScrollEnds.Open ? next : Settle(next, Vector2.Clamp(next, Vector2.Zero, Furthest));
    }

    private Vector2 Settle(Vector2 place, Vector2 end)
    {
        if (place == end) return end;
        wheelWay = Vector2.Zero;
        Velocity = Ends == ScrollEnds.Clamped ? Vector2.Zero : Velocity * 0.7f;
        return Ends == ScrollEnds.Clamped || Vector2.Distance(place, end) < 0.5f ? end : Vector2.Lerp(place, end, 0.15f);
    }

    /// <summary>Glides until this place is the window's start.</summary>
    public Tween ScrollTo(Vector2 place, float seconds)
    {
        Stop();
        var from = offset;
        return this.Tween("scroll", seconds, t => Offset = Vector2.Lerp(from, place, t));
    }
}
