using System.Numerics;
using Larn.Platform.Input;

namespace Larn.Platform;

public partial class Node
{
    private Action<Touch>?[]? handlers;

    /// <summary>Off, nothing here or below gets an event, though it still covers what lies behind.</summary>
    public bool Interactive { get; set; } = true;

    /// <summary>Off, fingers reach through the node and all below it.</summary>
    public bool Touchable { get; set; } = true;

    /// <summary>Stops fingers on its rectangle. Listening to a touch sets it.</summary>
    public bool Solid { get; set; }

    /// <summary>An event goes to the nearest node, from the touched one upwards, that listens to its kind.</summary>
    public virtual Node On(TouchKind kind, Action<Touch> handler)
    {
        handlers ??= new Action<Touch>?[Enum.GetValues<TouchKind>().Length];
        handlers[(int)kind] += handler;
        Solid = true;
        return this;
    }

    public bool IsInteractive
    {
        get
        {
            for (var node = this; node != null; node = node.Parent)
                if (!node.Interactive) return false;
            return true;
        }
    }

    /// <summary>Hands an event to this node or the nearest above it that takes it; also for passing one on, as from a row to its list.</summary>
    public void Deliver(TouchKind kind, Touch touch)
    {
        for (var node = this; node != null; node = node.Parent)
        {
            if (node.handlers?[(int)kind] is not { } handler) continue;
            if (!node.ActiveInTree || !node.IsInteractive) return;
            try { handler(touch); }
            catch (Exception error) { Stage.Report(error); }
            return;
        }
    }

    /// <summary>The foremost solid node at this place of the parent's space.</summary>
    internal Node? Hit(Vector2 place)
    {
        if (!ActiveInTree || !Touchable || !Matrix3x2.Invert(LocalMatrix, out var inverse)) return null;
        var local = Vector2.Transform(place, inverse);
        if (Clip && !Contains(local)) return null;
        var list = BackToFront;
        for (var i = list.Count - 1; i >= 0; i--)
            if (list[i].Hit(local) is { } hit) return hit;
        return Solid && Contains(local) ? this : null;
    }
}
