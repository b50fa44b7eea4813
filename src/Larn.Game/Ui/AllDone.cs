namespace Larn.Game.Ui;

/// <summary>Waits for several things at once, such as animations: each ends by calling its own action.</summary>
public sealed class AllDone
{
    private HashSet<object> open = [];

    public Action? OnCompleteEvent { get; set; }

    public Action CreateAction()
    {
        var (slots, slot) = (open, new object());
        slots.Add(slot);
        return () =>
        {
            if (slots.Remove(slot) && slots.Count == 0 && slots == open) OnCompleteEvent?.Invoke();
        };
    }

    /// <summary>Actions handed out before mean nothing any more.</summary>
    public void Reset()
    {
        open = [];
        OnCompleteEvent = null;
    }
}
