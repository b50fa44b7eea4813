using System.Numerics;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Keyboard;

/// <summary>Where the arrows and Tab lead from a control.</summary>
internal sealed class KeyMoves(Reach reach)
{
    private const float Rank = KeyStart.Rank, Slack = Reach.Slack;

    /// <summary>Room for the ring at the edge of a list.</summary>
    private const float ListEdge = 8;

    /// <summary>None where there is nothing that way; a long text scrolls instead.</summary>
    public Node? From(Node here, string key, bool isBackwards)
    {
        reach.Gather();
        if (key == "Tab") return NextStop(here, isBackwards ? -1 : 1);
        var way = key switch { "Left" => -Vector2.UnitX, "Right" => Vector2.UnitX, "Up" => Vector2.UnitY, _ => -Vector2.UnitY };
        if (Next(here, way) is { } next) return next;
        if (Reach.ListOf(here) == null && ToRead(here.FindAbove<View>()) is { } text) Scroll(text, -way.Y * text.Height / 2);
        return null;
    }

    /// <summary>Scrolls its list until the whole of it is seen.</summary>
    public static void Reveal(Node node)
    {
        if (Reach.ListOf(node) is not { } list) return;
        var (window, row) = (Box.Of(list), Box.Of(node));
        var above = row.Middle.Y + row.Half.Y + ListEdge - (window.Middle.Y + window.Half.Y);
        var below = window.Middle.Y - window.Half.Y - (row.Middle.Y - row.Half.Y - ListEdge);
        if (above > 0 || below > 0) Scroll(list, above > 0 ? -above : below);
    }

    /// <summary>A list or a page with nothing to press in sight.</summary>
    private ScrollArea? ToRead(Node? top)
    {
        if (top is not { ActiveInTree: true }) return null;
        if (top is ScrollArea { IsHorizontal: false, Furthest.Y: > 0 } list && !reach.Controls.Any(node => Reach.ListOf(node) == list)) return list;
        return top.Children.Select(ToRead).FirstOrDefault(static found => found != null);
    }

    /// <summary>A list is one stop, however long it is, and the next is what is done with the choice.</summary>
    private Node? NextStop(Node here, int step)
    {
        var (list, controls) = (Reach.ListOf(here), reach.Controls.ToList());
        if (list != null && step > 0 && reach.Best(MainOutside) is { } main) return main;
        for (var (i, at) = (1, controls.IndexOf(here)); i < controls.Count; i++)
        {
            var node = controls[(at + i * step + i * controls.Count) % controls.Count];
            if (Reach.ListOf(node) is not { } next) return node;
            if (next != list) return controls.Find(other => Reach.ListOf(other) == next);
        }
        return null;

        static float? MainOutside(Node node) => KeyStart.IsMainAction(node) && Reach.ListOf(node) == null ? KeyStart.RankOf(node) : null;
    }

    /// <summary>The nearest that way. The ring leaves a list only when there is nothing to press in the rest of it.</summary>
    private Node? Next(Node from, Vector2 way)
    {
        var here = Box.Of(from);
        if (way.Y == 0 || Reach.ListOf(from) is not { } list) return Nearest(from, here, null, way);
        var start = list.Offset;
        do
        {
            reach.GatherRows(list);
            if (Nearest(from, here with { Middle = here.Middle + list.Offset - start }, list, way) is { } row) return row;
        }
        while (Scroll(list, -way.Y * list.Height / 2));
        list.Offset = start;
        reach.Gather();
        reach.LeaveOut(node => Reach.ListOf(node) == list);
        return Nearest(from, here, list, way);
    }

    /// <summary>Counted from edge to edge. What stands straight ahead comes first; above and below, the rest of the screen follows.</summary>
    private Node? Nearest(Node from, Box here, ScrollArea? own, Vector2 way)
    {
        var (along, across) = (Vector2.Abs(way), Vector2.Abs(new(way.Y, way.X)));
        return reach.Best(node =>
        {
            var to = Box.Of(node);
            var between = to.Middle - here.Middle;
            var gap = to.GapTo(here);
            var (ahead, aside) = (Vector2.Dot(gap, along), Vector2.Dot(gap, across));
            // A list is met over its whole width, wherever in its rows the buttons are.
            if (way.X == 0 && Reach.ListOf(node) is { } list && list != own) aside = Math.Min(aside, Box.Of(list).GapTo(here).X);
            // A button may stand on its row: that is a way along the row, but none up or down.
            if (Vector2.Dot(between, way) <= (ahead < -Slack ? Vector2.Dot(here.Half, along) / 2 : 0)) return null;
            ahead = Math.Max(0, ahead);
            if (aside < 0) return -ahead - Vector2.Dot(Vector2.Abs(between), across) * 0.1f;
            return way.X == 0 || IsPanelAhead(node) ? -Rank - ahead - aside : null;
        });

        // What stands in a panel at the side is met over its whole height.
        bool IsPanelAhead(Node node) =>
            node.FindAbove<Panel>() is { } panel && panel != from.FindAbove<Panel>() && Box.Of(panel).GapTo(here).Y < 0;
    }

    /// <summary>False at the end of the list.</summary>
    private static bool Scroll(ScrollArea list, float way)
    {
        var before = list.Offset;
        list.Stop();
        list.Offset = Vector2.Clamp(before + new Vector2(0, way), Vector2.Zero, list.Furthest);
        return list.Offset != before;
    }
}
