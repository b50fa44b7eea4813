using Larn.Platform.Animation;

namespace Larn.Platform;

public partial class Node
{
    private Animator? animator;

    /// <summary>Made when first asked for; switching the node off forgets its state and triggers.</summary>
    public Animator Animator => animator ??= new Animator(this);

    public bool HasAnimator => animator != null;

    internal void StepAnimation(float seconds)
    {
        if (ActiveInTree) animator?.Step(seconds);
    }
}
