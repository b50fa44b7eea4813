using Larn.Platform.Streams;
using R3;

namespace Larn.Game.Ui.Kit;

/// <summary>Switches of which one is on: turning one on turns the others off, and the one that is on can't be tapped off.</summary>
public sealed class ButtonSwitchGroup
{
    private readonly ButtonSwitch[] buttons;

    public ButtonSwitchGroup(params IEnumerable<ButtonSwitch> buttons)
    {
        this.buttons = [.. buttons];
        foreach (var button in this.buttons)
            button.OnSwitchAsObservable().Subscribe(isOn => Follow(button, isOn)).AddTo(button);
    }

    public IReadOnlyList<ButtonSwitch> Buttons => buttons;
    public Action<ButtonSwitch>? TabActionEvent { get; set; }
    public Action<ButtonSwitch>? TabOffActionEvent { get; set; }

    public int GetIndex(ButtonSwitch button) => Array.IndexOf(buttons, button);

    private void Follow(ButtonSwitch button, bool isOn)
    {
        if (isOn)
        {
            TabActionEvent?.Invoke(button);
            foreach (var other in buttons)
                if (other != button) other.IsOn = false;
        }
        else if (Array.Exists(buttons, static other => other.IsOn)) TabOffActionEvent?.Invoke(button);
        else button.IsOn = true;
        button.Interactive = !button.IsOn;
    }
}
