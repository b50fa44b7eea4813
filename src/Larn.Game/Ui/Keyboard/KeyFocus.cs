using System.Numerics;
using Larn.Game.Core;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Views;
using Larn.Platform.Views.Pages;
using R3;

namespace Larn.Game.Ui.Keyboard;

/// <summary>
/// Lets the keys reach all that a finger can: the arrows and Tab lead a ring from control to control, Return and Space
/// press the one that it is on. What a dialog or a guard keeps from fingers is out of reach for the keys as well.
/// </summary>
public sealed class KeyFocus : Node
{
    private const int Finger = 2000, FramesBetweenLooks = 6;

    /// <summary>More than any distance on the stage.</summary>
    private const float Rank = 10_000;

    /// <summary>Neighbours may overlap by so much.</summary>
    private const float Slack = 8;

    /// <summary>What is further away than this doesn't stand in the place of what has gone.</summary>
    private const float NextRow = 200;

    /// <summary>Room for the ring at the edge of a list.</summary>
    private const float ListEdge = 8;

    private readonly Painted ring = new() { Active = false, Touchable = false };
    private readonly List<Node> reachable = [];

    /// <summary>Where the ring was on each view that has been covered since, the latest last.</summary>
    private readonly List<Spot> spots = [];
    private SceneBase? scene;
    private Node? current;
    private string? pressing;
    private Vector2 pressedAt;
    private bool isInUse;
    private int framesToLook;

    private readonly record struct Spot(View? View, ScrollArea? List, Vector2 Place);

    public KeyFocus()
    {
        this.Fill();
        Touchable = false;
        Add(ring);
        Stage.Keys.Pressed += Press;
        Stage.Touches.AnyPress += Forget;
        Own(Disposable.Create(() =>
        {
            Stage.Keys.Pressed -= Press;
            Stage.Touches.AnyPress -= Forget;
        }));
    }

    /// <summary>The middle of a screen needs no ring to be seen.</summary>
    private bool IsOnMain => current is IKeyControl { IsMain: true };

    /// <summary>A key that finds no ring only shows it: nobody presses what they don't see.</summary>
    private void Press(string key)
    {
        var isPress = key is "Return" or "Space" or "Keypad Enter";
        if (pressing != null || !isPress && key is not ("Left" or "Right" or "Up" or "Down" or "Tab")) return;
        isInUse = true;
        var wasSeen = current != null && IsSeen(current);
        if (!wasSeen) Look();
        if (current == null || !wasSeen && !IsOnMain) return;
        if (current is IKeyControl control && control.TakeKey(isPress ? "Return" : key)) return;
        if (isPress) PressCurrent(key);
        else if (wasSeen) Move(key);
    }

    // ---- pressing

    private void PressCurrent(string key)
    {
        (pressing, pressedAt) = (key, Box.Of(current!).Middle);
        Stage.Touches.Press(Finger, pressedAt, Stage.Time.Exact);
    }

    /// <summary>A text field that the press began to edit keeps the keys' events for itself.</summary>
    private void ReleaseWithKey()
    {
        if (pressing == null || Stage.Keys.IsHeld(pressing)) return;
        pressing = null;
        Stage.Touches.Release(Finger, pressedAt, Stage.Time.Exact);
    }

    /// <summary>Whoever uses a finger needs no ring.</summary>
    private void Forget(Touch touch)
    {
        if (touch.Finger == Finger) return;
        (isInUse, current) = (false, null);
        spots.Clear();
    }

    // ---- finding a place

    /// <summary>Back to where the ring was in what is in front now, or to what stands there instead; else to where this begins.</summary>
    private void Look()
    {
        current = null;
        GatherReachable();
        reachable.RemoveAll(static node => First(node) == null);
        if (reachable.Count > 0) Choose(Former() ?? Best(First));
    }

    private Node? Former()
    {
        for (var i = spots.Count - 1; i >= 0; i--)
        {
            var spot = spots[i];
            if (Best(node => ViewOf(node) == spot.View ? Nearness(node, spot) : null) is not { } near) continue;
            // What lay over it is done; opened again, it begins anew.
            spots.RemoveRange(i + 1, spots.Count - i - 1);
            return near;
        }
        return null;

        static float? Nearness(Node node, Spot spot)
        {
            var distance = Vector2.Distance(Box.Of(node).Middle, spot.Place);
            if (node.FindAbove<ScrollArea>() == spot.List && (spot.List != null || distance < Slack)) return -distance;
            return distance < NextRow && First(node) is > -Rank / 2 and var rank ? rank - 9 * Rank : null;
        }
    }

    private void Begin(SceneBase? next)
    {
        (scene, current) = (next, null);
        spots.Clear();
    }

    private void Choose(Node? next)
    {
        current = next;
        if (next == null) return;
        if (ListOf(next) is { } list) Reveal(next, list);
        Remember();
    }

    /// <summary>The middle of a screen is no place: what appears when it is done is where the keys begin anew.</summary>
    private void Remember()
    {
        if (IsOnMain) return;
        var view = ViewOf(current!);
        spots.RemoveAll(spot => spot.View == view || spot.View is { IsDestroyed: true });
        spots.Add(new(view, current!.FindAbove<ScrollArea>(), Box.Of(current!).Middle));
    }

    /// <summary>What the screen is about, or else its main action, the first thing in its list, or what stands at the upper left.</summary>
    private static float? First(Node node)
    {
        if (node is Button { Spends: true } || node.FindAbove<Header>() != null) return null;
        var box = Box.Of(node);
        return node switch
        {
            IKeyControl { IsMain: true } => 4 * Rank,
            Button when node.Parent!.Children.Any(static other => other is Button { Spends: true }) => 3 * Rank,
            // Signs serve every screen, as bars do, a large card leads back to the choice of another, and a faded one can't be chosen.
            RoundButton or TallCard or CardTile { IsFaded: true } => -Rank,
            // What is open comes before what else could be.
            _ when node.Parent is Tabs || node.FindAbove<PageView>() != null => -2 * Rank,
            // The largest, where there are several.
            _ when IsMainAction(node) => 2 * Rank + box.Half.X * box.Half.Y / Rank,
            _ when ViewOf(node) == null => -Rank,
            _ when node.FindAbove<ScrollArea>() is { IsHorizontal: true } => -Rank,
            _ => (ListOf(node) == null ? 0 : Rank) + box.Middle.Y + box.Half.Y - (box.Middle.X - box.Half.X),
        };
    }

    private static bool IsMainAction(Node node) => node is Button { Kind: ButtonKind.Primary, Spends: false } and not RoundButton;

    // ---- moving

    private void Move(string key)
    {
        GatherReachable();
        var next = key == "Tab" ? NextStop(Stage.Keys.IsHeld("Shift") ? -1 : 1) : Next(WayOf(key));
        if (next != null) Choose(next);
        else if (key != "Tab" && ListOf(current!) == null && ToRead(ViewOf(current!)) is { } text) Scroll(text, -WayOf(key).Y * text.Height / 2);
    }

    /// <summary>A list or a page with nothing to press in sight.</summary>
    private ScrollArea? ToRead(Node? top)
    {
        if (top is not { ActiveInTree: true }) return null;
        if (top is ScrollArea { IsHorizontal: false, Furthest.Y: > 0 } list && !reachable.Exists(node => ListOf(node) == list)) return list;
        return top.Children.Select(ToRead).FirstOrDefault(static found => found != null);
    }

    /// <summary>A list is one stop, however long it is, and the next is what is done with the choice.</summary>
    private Node? NextStop(int step)
    {
        var (list, at) = (ListOf(current!), reachable.IndexOf(current!));
        if (list != null && step > 0 && Best(node => IsMainAction(node) && ListOf(node) == null ? First(node) : null) is { } main) return main;
        for (var i = 1; i < reachable.Count; i++)
        {
            var node = reachable[(at + i * step + i * reachable.Count) % reachable.Count];
            if (ListOf(node) is not { } next) return node;
            if (next != list) return reachable.Find(other => ListOf(other) == next);
        }
        return null;
    }

    /// <summary>The nearest that way. The ring leaves a list only when there is nothing to press in the rest of it.</summary>
    private Node? Next(Vector2 way)
    {
        var here = Box.Of(current!);
        if (way.Y == 0 || ListOf(current!) is not { } list) return Nearest(here, null, way);
        var start = list.Offset;
        do
        {
            Gather(list.Sheet, isInSight: false);
            if (Nearest(here with { Middle = here.Middle + list.Offset - start }, list, way) is { } row) return row;
        }
        while (Scroll(list, -way.Y * list.Height / 2));
        list.Offset = start;
        GatherReachable();
        reachable.RemoveAll(node => ListOf(node) == list);
        return Nearest(here, list, way);
    }

    /// <summary>Counted from edge to edge. What stands straight ahead comes first; above and below, the rest of the screen follows.</summary>
    private Node? Nearest(Box here, ScrollArea? own, Vector2 way)
    {
        var (along, across) = (Vector2.Abs(way), Vector2.Abs(new(way.Y, way.X)));
        return Best(node =>
        {
            var to = Box.Of(node);
            var between = to.Middle - here.Middle;
            var gap = to.GapTo(here);
            var (ahead, aside) = (Vector2.Dot(gap, along), Vector2.Dot(gap, across));
            // A list is met over its whole width, wherever in its rows the buttons are.
            if (way.X == 0 && ListOf(node) is { } list && list != own) aside = Math.Min(aside, Box.Of(list).GapTo(here).X);
            // A button may stand on its row: that is a way along the row, but none up or down.
            if (Vector2.Dot(between, way) <= (ahead < -Slack ? Vector2.Dot(here.Half, along) / 2 : 0)) return null;
            ahead = Math.Max(0, ahead);
            if (aside < 0) return -ahead - Vector2.Dot(Vector2.Abs(between), across) * 0.1f;
            return way.X == 0 || IsPanelAhead(node) ? -Rank - ahead - aside : null;
        });

        // What stands in a panel at the side is met over its whole height.
        bool IsPanelAhead(Node node) =>
            node.FindAbove<Panel>() is { } panel && panel != current!.FindAbove<Panel>() && Box.Of(panel).GapTo(here).Y < 0;
    }

    private static Vector2 WayOf(string key) =>
        key switch { "Left" => -Vector2.UnitX, "Right" => Vector2.UnitX, "Up" => Vector2.UnitY, _ => -Vector2.UnitY };

    private static void Reveal(Node node, ScrollArea list)
    {
        var (window, row) = (Box.Of(list), Box.Of(node));
        var above = row.Middle.Y + row.Half.Y + ListEdge - (window.Middle.Y + window.Half.Y);
        var below = window.Middle.Y - window.Half.Y - (row.Middle.Y - row.Half.Y - ListEdge);
        if (above > 0 || below > 0) Scroll(list, above > 0 ? -above : below);
    }

    /// <summary>False at the end of the list.</summary>
    private static bool Scroll(ScrollArea list, float way)
    {
        var before = list.Offset;
        list.Stop();
        list.Offset = Vector2.Clamp(before + new Vector2(0, way), Vector2.Zero, list.Furthest);
        return list.Offset != before;
    }

    // ---- what there is

    private Node? Best(Func<Node, float?> score)
    {
        var (best, most) = (default(Node), float.NegativeInfinity);
        foreach (var node in reachable)
            if (score(node) is { } value && value > most) (best, most) = (node, value);
        return best;
    }

    private void GatherReachable() => Gather(Stage.Root, isInSight: true);

    private void Gather(Node top, bool isInSight)
    {
        reachable.Clear();
        Enter(top);

        void Enter(Node node)
        {
            if (!node.ActiveInTree || !IsOpen(node) || !node.Touchable) return;
            if (IsControl(node) && (!isInSight || IsInFront(node))) reachable.Add(node);
            for (var i = 0; i < node.Children.Count; i++) Enter(node.Children[i]);
        }
    }

    /// <summary>The ring stays on a switch that can't be turned off.</summary>
    private static bool IsOpen(Node node) => node.Interactive || node is ButtonSwitch { IsOn: true };

    private static bool IsControl(Node node) => node is Pressable or TextField or IKeyControl { TakesKeys: true };

    /// <summary>A finger would reach it.</summary>
    private static bool IsInFront(Node node)
    {
        for (var hit = Touches.Find(Box.Of(node).Middle); hit != null; hit = hit.Parent)
            if (hit == node) return true;
        return false;
    }

    /// <summary>The whole of it, unless its list is smaller.</summary>
    private static bool IsSeen(Node node)
    {
        if (!node.ActiveInTree || !IsOpen(node) || !node.Parent!.IsInteractive || !IsControl(node) || !IsInFront(node)) return false;
        if (node.FindAbove<ScrollArea>() is not { } list) return true;
        var (window, box) = (Box.Of(list), Box.Of(node));
        var over = Vector2.Abs(box.Middle - window.Middle) - Vector2.Abs(window.Half - box.Half);
        return over.X <= Slack && over.Y <= Slack;
    }

    private static ScrollArea? ListOf(Node node) => node.FindAbove<ScrollArea>() is { IsHorizontal: false } list ? list : null;

    private static View? ViewOf(Node node) => node.FindAbove<View>();

    protected override void LateUpdate()
    {
        if (current is { IsDestroyed: true }) current = null;
        if (scene != Scenes.CurrentScene) Begin(Scenes.CurrentScene);
        ReleaseWithKey();
        var isSeen = current != null && IsSeen(current);
        ring.Active = isSeen && !IsOnMain && Stage.TextInput.Target == null;
        if (isSeen || !isInUse || pressing != null || Scenes.IsChanging) framesToLook = FramesBetweenLooks;
        else if (--framesToLook <= 0)
        {
            framesToLook = FramesBetweenLooks;
            Look();
        }
        if (!ring.Active) return;
        var box = Box.Of(current!.Parent as Field ?? current);
        if (ring.Size != box.Half * 2) (ring.Size, ring.Look) = (box.Half * 2, new RingShape(current is Button));
        ring.Position = box.Middle;
    }
}
