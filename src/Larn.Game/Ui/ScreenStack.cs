namespace Larn.Game.Ui;

/// <summary>
/// A scene's screens: one is open, the others lie beneath it. The next comes when the open one has hidden, and no touch
/// gets through meanwhile.
/// </summary>
public sealed class ScreenStack
{
    private readonly Stack<View> covered = new();
    private View? active, reserved;

    /// <summary>The screen that is open.</summary>
    public View? Current => active is { IsDestroyed: false } ? active : null;
    public int Count => covered.Count + (Current == null ? 0 : 1);

    public void Push(View screen)
    {
        if (screen == active || screen == reserved) return;
        reserved = screen;
        if (Current is { } open) Hide(open);
        else ShowNext();
    }

    /// <summary>Puts the screen on the pile without showing it.</summary>
    public void PushStack(View screen) => covered.Push(screen);

    /// <summary>Hides the open screen and returns it; the one beneath follows.</summary>
    public View? Pop()
    {
        if (Current is not { } open) return null;
        active = null;
        if (open.EndsWhenLeft) open.Hidden += open.Destroy;
        Hide(open);
        return open;
    }

    /// <summary>Leaves only the first screen beneath the open one, which it hides and returns.</summary>
    public View? PopAll() => covered.Count == 0 ? null : PopTo(covered.Last());

    /// <summary>Back to a screen beneath: hides the open one and returns it. Those between are forgotten.</summary>
    public View? PopTo(View screen)
    {
        if (!covered.Contains(screen)) return null;
        while (covered.Peek() != screen)
            if (covered.Pop() is { EndsWhenLeft: true } between) between.Destroy();
        if (screen != active) return Pop();
        covered.Pop();
        return active;
    }

    private static void Hide(View screen) => _ = Guarded(screen.Hide);

    /// <summary>Guarded before it begins: what the screen asks the player on its way comes later and can be answered.</summary>
    private static async Task Guarded(Func<Task> motion)
    {
        using (Input.Guard(EInputGroup.All)) await motion();
    }

    private void ShowNext()
    {
        while (reserved is not { IsDestroyed: false })
            if (!covered.TryPop(out reserved)) return;
        var screen = active = reserved;
        reserved = null;
        screen.Hidden += OnHidden;
        _ = Guarded(screen.Show);

        void OnHidden()
        {
            screen.Hidden -= OnHidden;
            // Another took its place while it was on its way out.
            if (active != null && active != screen) return;
            // Whoever hid the open screen: what was pushed meanwhile comes above it, otherwise the one beneath comes up.
            if (reserved != null && active != null) covered.Push(active);
            active = null;
            ShowNext();
        }
    }
}
