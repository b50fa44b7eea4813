using System.Numerics;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Platform.Views.Pages;

namespace Larn.Game.Ui.Keyboard;

/// <summary>Where the keys begin: on what the player had reached before something covered it, else on what the screen is about.</summary>
internal sealed class KeyStart(Reach reach)
{
    /// <summary>More than any distance on the stage.</summary>
    public const float Rank = 10_000;

    /// <summary>Where the ring was on each view that has been covered since, the latest last.</summary>
    private readonly List<Spot> spots = [];

    private readonly record struct Spot(View? View, ScrollArea? List, Box Place);

    /// <summary>None where there is only what no key should press by itself.</summary>
    public Node? Find()
    {
        reach.Gather();
        reach.LeaveOut(static node => RankOf(node) == null);
        return Former() ?? reach.Best(RankOf);
    }

    public void Remember(Node node)
    {
        var view = ViewOf(node);
        spots.RemoveAll(spot => spot.View == view || spot.View is { IsDestroyed: true });
        spots.Add(new(view, node.FindAbove<ScrollArea>(), Box.Of(node)));
    }

    public void Forget() => spots.Clear();

    private Node? Former()
    {
        for (var i = spots.Count - 1; i >= 0; i--)
        {
            var spot = spots[i];
            if (reach.Best(node => ViewOf(node) == spot.View ? Nearness(node, spot) : null) is not { } near) continue;
            // What lay over it is done; opened again, it begins anew.
            spots.RemoveRange(i + 1, spots.Count - i - 1);
            return near;
        }
        return null;
    }

    /// <summary>
    /// The same place, or in a list the nearest above or below: what stands beside a button that has done its work often undoes it.
    /// </summary>
    private static float? Nearness(Node node, Spot spot)
    {
        var box = Box.Of(node);
        var distance = Vector2.Distance(box.Middle, spot.Place.Middle);
        var isInReach = distance < Reach.Slack || spot.List != null && box.GapTo(spot.Place).X < 0;
        return isInReach && node.FindAbove<ScrollArea>() == spot.List ? -distance : null;
    }

    /// <summary>What the screen is about, or else its main action, the first thing in its list, or what stands at the upper left.</summary>
    public static float? RankOf(Node node)
    {
        // The bars lead elsewhere, and so does the way back.
        if (node is Button { Spends: true } || IsOnBars(node) || node.FindAbove<Header>() != null) return null;
        var (box, list) = (Box.Of(node), Reach.ListOf(node));
        return node switch
        {
            IKeyControl { IsMain: true } => 4 * Rank,
            Button when node.Parent!.Children.Any(static other => other is Button { Spends: true }) => 3 * Rank,
            // A large card leads back to the choice of another, and what is open comes before what else could be.
            TallCard or Pressable { TakesTaps: false } => -2 * Rank,
            _ when node.Parent is Tabs || node.FindAbove<PageView>() != null => -2 * Rank,
            // A sign serves every screen, unless it stands in a row.
            RoundButton when list == null => -Rank,
            // The largest, where there are several.
            _ when IsMainAction(node) => 2 * Rank + box.Half.X * box.Half.Y / Rank,
            _ when node.FindAbove<ScrollArea>() is { IsHorizontal: true } => -Rank,
            _ => (list == null ? 0 : Rank) + box.Middle.Y + box.Half.Y - (box.Middle.X - box.Half.X),
        };
    }

    public static bool IsMainAction(Node node) => node is Button { Kind: ButtonKind.Primary, Spends: false } and not RoundButton;

    private static bool IsOnBars(Node? node) => node != null && (node == Planes.Bars || IsOnBars(node.Parent));

    private static View? ViewOf(Node node) => node.FindAbove<View>();
}
