using Larn.Game.Ui;
using Larn.Platform;

namespace Larn.Game.Core;

/// <summary>One part of the game with its screens. What it needs is given to its constructor.</summary>
public abstract class SceneBase : Node
{
    protected SceneBase() => Fill();

    /// <summary>The open screen and those beneath it.</summary>
    protected ScreenStack Screens { get; } = new();

    /// <summary>
    /// Behind the fade, on the stage: what has to be there before the scene can be seen. A failure is reported and the scene shows
    /// all the same.
    /// </summary>
    protected internal virtual Task Prepare() => Task.CompletedTask;

    /// <summary>The scene can be seen now.</summary>
    protected internal virtual void OnRevealed() { }

    /// <summary>The scene is about to be left, still in sight; it fades when this has ended.</summary>
    protected internal virtual Task Leave() => Task.CompletedTask;

    /// <summary>Behind the fade; the scene is taken away when this has ended.</summary>
    protected internal virtual Task Close() => Task.CompletedTask;

    /// <summary>The player asked for the scene that is open already.</summary>
    protected internal virtual void OnAskedAgain() { }

    /// <summary>Opens the screen over the one that is open.</summary>
    protected internal void Push(View screen)
    {
        if (screen.Parent == null) Place(screen);
        Screens.Push(screen);
    }

    /// <summary>Puts the screen beneath the next one without showing it.</summary>
    protected void PushBeneath(View screen)
    {
        if (screen.Parent == null) Place(screen);
        Screens.PushStack(screen);
    }

    /// <summary>Back by one screen; returns the one that was left.</summary>
    protected internal virtual View? Pop() => Screens.Pop();

    /// <summary>Back to a screen beneath, past those between.</summary>
    protected void PopTo(View screen) => Screens.PopTo(screen);

    /// <summary>Back to the first screen.</summary>
    protected internal virtual void ToFirstScreen() => Screens.PopAll();

    private void Place(View screen)
    {
        screen.Active = false;
        Add(screen);
    }
}
