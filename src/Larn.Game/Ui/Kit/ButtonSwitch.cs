/*
 * Holds a state that a tap turns over and IsOn sets. Both ways lead through NotifySwitch, which
 * shows the state before it tells the subscribers.
 */
using Larn.Platform.Input;
using R3;

namespace Larn.Game.Ui.Kit;

/// <summary>On or off, turned over by a tap.</summary>
public abstract class ButtonSwitch : Pressable
{
    private readonly ReplaySubject<bool> switches = new();
    private bool isOn;

    protected ButtonSwitch(bool isOn = false)
    {
        // Sets just the field, so nothing is shown or sent before the first NotifySwitch.
        this.isOn = isOn;
        Own(switches);
        On(TouchKind.Click, _ =>
        {
            this.isOn = !this.isOn;
            NotifySwitch();
        });
    }

    public bool IsOn
    {
        get => isOn;
        set
        {
            // Ends the round when the switches of a ButtonSwitchGroup set one another.
            if (isOn == value) return;
            isOn = value;
            NotifySwitch();
        }
    }

    /// <summary>All that has happened so far, then what happens.</summary>
    public Observable<bool> OnSwitchAsObservable() => switches;

    public void NotifySwitch()
    {
        ShowState(isOn);
        switches.OnNext(isOn);
    }

    protected abstract void ShowState(bool isOn);
}
