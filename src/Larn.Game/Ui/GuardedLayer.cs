/*
 * Mirrors the state of one input group in Interactive, read at once in SetGroup and then followed
 * through StateChanged.
 */
using Larn.Platform;
using R3;

namespace Larn.Game.Ui;

/// <summary>Takes touches, with all below it, while its group does. Fills its parent.</summary>
public class GuardedLayer : Node
{
    private EInputGroup group;

    public GuardedLayer(EInputGroup group)
    {
        Fill();
        SetGroup(group);
        // Held in a local so that the handler is taken off the same object it was added to.
        var controller = Input;
        controller.StateChanged += OnStateChanged;
        Own(Disposable.Create(() => controller.StateChanged -= OnStateChanged));
    }

    public void SetGroup(EInputGroup next)
    {
        group = next;
        Interactive = Input.GetState(next) == EInputState.Enable;
    }

    private void OnStateChanged(EInputGroup changed, EInputState state)
    {
        if (changed == group) Interactive = state == EInputState.Enable;
    }
}
