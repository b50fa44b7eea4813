using Larn.Platform;
using Larn.Platform.Routines;

namespace Larn.Game.Ui;

/// <summary>Until a node's animation has run to its end, has made way for another or can't be seen any more.</summary>
public sealed class WaitForAnimation : Wait
{
    private readonly Node node;
    private int entry;
    private bool isWaitForNextAnimation;

    /// <param name="isWaitForNextAnimation">The animation was only asked for: what plays now isn't it.</param>
    public WaitForAnimation(Node node, bool isWaitForNextAnimation = false)
    {
        (this.node, this.isWaitForNextAnimation) = (node, isWaitForNextAnimation);
        entry = node.Animator.Entries();
    }

    public override bool IsOver
    {
        get
        {
            if (!node.ActiveInTree) return true;
            var (now, isAtEnd) = (node.Animator.Entries(), node.Animator.Progress() >= 1);
            if (!isWaitForNextAnimation) return now != entry || isAtEnd;
            if (now == entry) return false;
            (entry, isWaitForNextAnimation) = (now, false);
            return isAtEnd;
        }
    }
}
