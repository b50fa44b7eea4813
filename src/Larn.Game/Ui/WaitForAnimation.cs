using Larn.Platform;
using Larn.Platform.Routines;

namespace Larn.Game.Ui;

/// <summary>Until a node's animation has run to its end, has made way for another or can't be seen any more.</summary>
public sealed class WaitForAnimation : Wait
{
    private readonly Node node;
    private readonly int layer;
    private int entry;
    private bool isWaitForNextAnimation;
    private Action? begun;

    /// <param name="isWaitForNextAnimation">The animation was only asked for: what plays now isn't it.</param>
    public WaitForAnimation(Node node, int layer = 0, bool isWaitForNextAnimation = false, Action? begun = null)
    {
        (this.node, this.layer, this.isWaitForNextAnimation, this.begun) = (node, layer, isWaitForNextAnimation, begun);
        entry = node.Animator.Entries(layer);
        if (!isWaitForNextAnimation) Begin();
    }

    public override bool IsOver
    {
        get
        {
            if (!node.ActiveInTree) return true;
            var (now, isAtEnd) = (node.Animator.Entries(layer), node.Animator.Progress(layer) >= 1);
            if (!isWaitForNextAnimation) return now != entry || isAtEnd;
            if (now == entry) return false;
            (entry, isWaitForNextAnimation) = (now, false);
            if (!isAtEnd) Begin();
            return isAtEnd;
        }
    }

    private void Begin()
    {
        begun?.Invoke();
        begun = null;
    }
}
