using System.Numerics;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using R3;
using SkiaSharp;

namespace Larn.Game.Ui.Keyboard;

/// <summary>
/// Lets the keys reach all that a finger can: the arrows and Tab lead a ring from control to control, Return and Space
/// press the one that it is on. What a dialog or a guard keeps from fingers is out of reach for the keys as well.
/// </summary>
public sealed class KeyFocus : Node
{
    private const int Finger = 2000;

    /// <summary>How much a way to the side counts against one straight ahead.</summary>
    private const float SideWeight = 2.5f;

    private readonly Painted ring = new() { Active = false, Touchable = false };
    private Node? current;
    private bool isPressing;

    public KeyFocus()
    {
        this.Fill();
        Touchable = false;
        Add(ring);
        Stage.Keys.Pressed += Press;
        Stage.Keys.Released += Release;
        Stage.Touches.AnyPress += Forget;
        Own(Disposable.Create(() =>
        {
            Stage.Keys.Pressed -= Press;
            Stage.Keys.Released -= Release;
            Stage.Touches.AnyPress -= Forget;
        }));
    }

    private void Press(string key)
    {
        if (key is "Return" or "Space" or "Keypad Enter") PressCurrent();
        else if (key is "Left" or "Right" or "Up" or "Down" or "Tab") Move(key);
    }

    // ---- pressing

    private void PressCurrent()
    {
        if (isPressing) return;
        if (current == null || !IsReachable(current)) current = First(Reachable());
        if (current == null || current is IKeyControl control && control.TakeKey("Return")) return;
        isPressing = true;
        Stage.Touches.Press(Finger, MiddleOf(current), Stage.Time.Exact);
    }

    private void Release(string key)
    {
        if (!isPressing || key is not ("Return" or "Space" or "Keypad Enter")) return;
        isPressing = false;
        Stage.Touches.Release(Finger, current == null ? default : MiddleOf(current), Stage.Time.Exact);
    }

    /// <summary>Whoever uses a finger needs no ring.</summary>
    private void Forget(Touch touch)
    {
        if (touch.Finger != Finger) current = null;
    }

    // ---- moving

    private void Move(string key)
    {
        var isKnown = current != null && IsReachable(current);
        if (!isKnown) current = First(Reachable());
        if ((isKnown || current is IKeyControl { IsMain: true }) && current is IKeyControl control && control.TakeKey(key)) return;
        if (!isKnown) return;
        var all = Reachable();
        if (key == "Tab") current = all[(all.IndexOf(current!) + (Stage.Keys.IsHeld("Shift") ? all.Count - 1 : 1)) % all.Count];
        else current = Next(all, WayOf(key));
    }

    private static List<Node> Reachable() => [.. Stage.Root.All<Node>().Where(IsReachable)];

    /// <summary>What the screen is about, or else its main action, the first thing in its list, or what stands at the upper left.</summary>
    private static Node? First(List<Node> all) => all.MaxBy(static node => node switch
    {
        IKeyControl { IsMain: true } => (3, 0),
        // The largest, where there are several.
        Button { Kind: ButtonKind.Primary, Spends: false } => (2, node.Width * node.Height),
        _ => (node.FindAbove<ScrollArea>() == null ? 0 : 1, MiddleOf(node).Y - MiddleOf(node).X),
    });

    /// <summary>The nearest that way. A list scrolls before the ring leaves it.</summary>
    private Node Next(List<Node> all, Vector2 way)
    {
        var list = current!.FindAbove<ScrollArea>();
        if (list == null || list.IsHorizontal || way.Y == 0) return Nearest(all, way) ?? current;
        if (Nearest(all.Where(IsInList), way) is { } near) return near;
        var before = list.Offset;
        list.Stop();
        list.Offset = Vector2.Clamp(before - new Vector2(0, way.Y * current.Height), Vector2.Zero, list.Furthest);
        return (list.Offset == before ? Nearest(all, way) : Nearest(Reachable().Where(IsInList), way)) ?? current;

        bool IsInList(Node node) => node.FindAbove<ScrollArea>() == list;
    }

    private Node? Nearest(IEnumerable<Node> all, Vector2 way)
    {
        var from = MiddleOf(current!);
        return all.Where(node => node != current && Vector2.Dot(MiddleOf(node) - from, way) > 4).MinBy(node =>
        {
            var distance = MiddleOf(node) - from;
            var ahead = Vector2.Dot(distance, way);
            return ahead + SideWeight * (distance - ahead * way).Length();
        });
    }

    private static Vector2 WayOf(string key) =>
        key switch { "Left" => -Vector2.UnitX, "Right" => Vector2.UnitX, "Up" => Vector2.UnitY, _ => -Vector2.UnitY };

    /// <summary>A finger would reach it.</summary>
    private static bool IsReachable(Node node)
    {
        if (node is not (Pressable or TextField or IKeyControl { TakesKeys: true }) || !node.ActiveInTree || !node.IsInteractive) return false;
        for (var hit = Touches.Find(MiddleOf(node)); hit != null; hit = hit.Parent)
            if (hit == node) return true;
        return false;
    }

    private static Vector2 MiddleOf(Node node) => node.ToWorld((Anchors.Centre - node.Pivot) * node.Size);

    protected override void LateUpdate()
    {
        if (current is { IsDestroyed: true }) current = null;
        // The middle of a screen needs no ring to be seen.
        ring.Active = current is not (null or IKeyControl { IsMain: true }) && IsReachable(current);
        if (!ring.Active) return;
        var size = current!.Size * (current.ToWorld(Vector2.UnitX) - current.ToWorld(Vector2.Zero)).Length();
        if (ring.Size != size) (ring.Size, ring.Look) = (size, new RingShape(current is Button));
        ring.Position = MiddleOf(current);
    }

    private sealed record RingShape(bool IsPill) : Painting
    {
        private const float Gap = 5;

        public override float Bleed => 16;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            var ring = area.Inset(-Gap);
            var radius = Math.Min(IsPill ? float.MaxValue : Skin.PanelRadius, Math.Min(ring.Width, ring.Height) / 2);
            canvas.Round(ring, radius, Brush.Stroke(Skin.Night.Fade(0.55f), 8));
            canvas.Round(ring, radius, Brush.Stroke(Skin.GoldLight, 4));
        }
    }
}
