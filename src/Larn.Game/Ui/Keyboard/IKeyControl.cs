namespace Larn.Game.Ui.Keyboard;

/// <summary>A control that does more with the keys than being pressed, as a slider or a wheel of jackets.</summary>
public interface IKeyControl
{
    /// <summary>It takes the keys before any other control has been chosen.</summary>
    bool IsMain => false;

    /// <summary>Off, the keys pass it by.</summary>
    bool TakesKeys => true;

    /// <summary>
    /// Whether the key ("Left", "Right", "Up", "Down", "Tab" or "Return") meant something here; otherwise it leads on to the next control.
    /// </summary>
    bool TakeKey(string key);
}
