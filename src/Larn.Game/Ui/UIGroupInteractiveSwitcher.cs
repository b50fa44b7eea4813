/*
 * Keeps a node's Interactive equal to whether its group is enabled in UIStateController: read once
 * when the group is set, then followed through the change event.
 */
using Larn.Platform;
using R3;

namespace Larn.Game.Ui;

/// <summary>Takes touches, with all below it, while its group does. Fills its parent.</summary>
public class UIGroupInteractiveSwitcher : Node
{
    private eUIGroup group;

    public UIGroupInteractiveSwitcher(eUIGroup group)
    {
        Fill();
        SetGroup(group);
        var controller = UIStateController.Instance;
        controller.ChangeUIStateEvent += OnChangeUIStateEvent;
        // The controller can outlive this node, so the handler must go when the node does.
        Own(Disposable.Create(() => controller.ChangeUIStateEvent -= OnChangeUIStateEvent));
    }

    public void SetGroup(eUIGroup next)
    {
        group = next;
        Interactive = UIStateController.Instance.GetUIState(next) == eUIState.Enable;
    }

    private void OnChangeUIStateEvent(eUIGroup changed, eUIState state)
    {
        if (changed == group) Interactive = state == eUIState.Enable;
    }
}
