using Larn.Platform.Streams;
using R3;

namespace Larn.Game.Ui;

/// <summary>
/// A scene's screens: one is open, the others lie beneath it. The next comes when the open one has hidden, and no touch
/// gets through meanwhile.
/// </summary>
public sealed class UINavigationController
{
    private readonly Stack<UIViewController> covered = new();
    private UIViewController? active;
    private UIViewController? reserved;
    private IDisposable? hidden;

    public UIViewController? ActiveUiViewController => active is { IsDestroyed: false } ? active : null;
    public int Count => covered.Count + (ActiveUiViewController == null ? 0 : 1);

    public void Push(UIViewController? screen)
    {
        if (screen == null || screen == active || screen == reserved) return;
        reserved = screen;
        if (ActiveUiViewController is { } open) Hide(open);
        else ShowNext();
    }

    /// <summary>Puts the screen on the pile without showing it.</summary>
    public void PushStack(UIViewController screen) => covered.Push(screen);

    /// <summary>Hides the open screen and returns it; the one beneath follows.</summary>
    public UIViewController? Pop()
    {
        if (ActiveUiViewController is not { } open) return null;
        active = null;
        Hide(open);
        return open;
    }

    /// <summary>Leaves only the first screen beneath the open one, which it hides and returns.</summary>
    public UIViewController? PopAll()
    {
        if (covered.Count == 0) return null;
        var first = covered.Last();
        covered.Clear();
        if (first == active) return first;
        covered.Push(first);
        return Pop();
    }

    /// <summary>Forgets all screens as they are.</summary>
    public void Clear()
    {
        hidden?.Dispose();
        covered.Clear();
        active = reserved = null;
    }

    private static void Hide(UIViewController screen) => screen.Hide().GuardAllInput().Subscribe().AddTo(screen);

    private void ShowNext()
    {
        while (reserved is not { IsDestroyed: false })
            if (!covered.TryPop(out reserved)) return;
        var screen = active = reserved;
        reserved = null;
        hidden?.Dispose();
        hidden = screen.OnHidedEveryTimesAsObservable.Take(1).Subscribe(_ => OnHided()).AddTo(screen);
        screen.Show().GuardAllInput().Subscribe().AddTo(screen);
    }

    /// <summary>Whoever hid the open screen: what was pushed meanwhile comes above it, otherwise the one beneath comes up.</summary>
    private void OnHided()
    {
        if (reserved != null && active != null) covered.Push(active);
        active = null;
        ShowNext();
    }
}
