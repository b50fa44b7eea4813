using System.Numerics;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Keyboard;

/// <summary>
/// The controls that a finger could use now, in the order of the layout. What a dialog or a guard keeps from fingers isn't
/// among them.
/// </summary>
internal sealed class Reach
{
    /// <summary>Neighbours may overlap by so much.</summary>
    public const float Slack = 8;

    private readonly List<Node> controls = [];

    public IReadOnlyList<Node> Controls => controls;

    public void Gather() => Gather(Stage.Current.Root, isInSight: true);

    /// <summary>All rows of a list, as far as they exist.</summary>
    public void GatherRows(ScrollArea list) => Gather(list.Sheet, isInSight: false);

    public void LeaveOut(Predicate<Node> isOut) => controls.RemoveAll(isOut);

    /// <param name="score">None for what is out of the question.</param>
    public Node? Best(Func<Node, float?> score)
    {
        var (best, most) = (default(Node), float.NegativeInfinity);
        foreach (var node in controls)
            if (score(node) is { } value && value > most) (best, most) = (node, value);
        return best;
    }

    /// <summary>The whole of it, unless its list is smaller.</summary>
    public static bool IsSeen(Node node)
    {
        if (!node.ActiveInTree || !IsOpen(node) || !node.Parent!.IsInteractive || !IsControl(node) || !IsInFront(node)) return false;
        if (node.FindAbove<ScrollArea>() is not { } list) return true;
        var (window, box) = (Box.Of(list), Box.Of(node));
        var over = Vector2.Abs(box.Middle - window.Middle) - Vector2.Abs(window.Half - box.Half);
        return over.X <= Slack && over.Y <= Slack;
    }

    public static ScrollArea? ListOf(Node node) => node.FindAbove<ScrollArea>() is { IsHorizontal: false } list ? list : null;

    private void Gather(Node top, bool isInSight)
    {
        controls.Clear();
        Enter(top);

        void Enter(Node node)
        {
            if (!node.ActiveInTree || !IsOpen(node) || !node.Touchable) return;
            if (IsControl(node) && (!isInSight || IsInFront(node))) controls.Add(node);
            for (var i = 0; i < node.Children.Count; i++) Enter(node.Children[i]);
        }
    }

    /// <summary>The ring stays on a switch that can't be turned off.</summary>
    private static bool IsOpen(Node node) => node.Interactive || node is ButtonSwitch { IsOn: true };

    private static bool IsControl(Node node) => node is Pressable { IsOfUse: true } or TextField or IKeyControl { TakesKeys: true };

    private static bool IsInFront(Node node)
    {
        for (var hit = Touches.Find(Box.Of(node).Middle); hit != null; hit = hit.Parent)
            if (hit == node) return true;
        return false;
    }
}
