using Larn.Game.Ui;
using Larn.Platform;
using R3;

namespace Larn.Game.Core;

/// <summary>
/// One part of the game with its screens. A scene that still has to load clears <see cref="IsPrepare"/> after the base's
/// <see cref="OnCreateScene"/> and sets it when it can be seen, also when loading failed.
/// </summary>
public abstract class SceneBase : Node
{
    private readonly IReadOnlyList<UIViewController> viewControllers = [];

    protected SceneBase() => Fill();

    /// <summary>The scene's screens, in front of all that was added before; pushed by their index.</summary>
    protected IReadOnlyList<UIViewController> ViewControllers
    {
        get => viewControllers;
        init
        {
            viewControllers = value;
            Content = value;
        }
    }

    public SceneContext? SceneContext { get; set; }
    public bool IsPrepare { get; set; }
    public bool IsFinishFirstEvent { get; protected set; }
    public bool CanDelete { get; protected set; }

    /// <summary>The player asked for the scene that is open already.</summary>
    public Subject<Unit> ChangeSameScnene { get; } = new();

    protected UINavigationController Navigation { get; private set; } = new();

    public virtual void OnCreateScene(SceneContext? context)
    {
        SceneContext = context;
        Navigation = new();
        UIStateController.Instance.InitializeUIStates();
        foreach (var screen in viewControllers)
        {
            screen.Initialize();
            screen.Active = false;
        }
        IsPrepare = true;
    }

    /// <summary>The scene can be seen now.</summary>
    public virtual void OnFinishedFadeIn() { }

    /// <summary>The scene is about to be left, still in sight; it fades once <see cref="IsFinishFirstEvent"/> is set.</summary>
    public virtual void OnPreDeleteFirst() => IsFinishFirstEvent = true;

    /// <summary>Behind the fade; the scene is taken away once <see cref="CanDelete"/> is set.</summary>
    public virtual void OnPreDelete() => CanDelete = true;

    public virtual void PushScreen(UIViewController screen) => Navigation.Push(screen);

    public T? PushScreen<T>(int index) where T : UIViewController
    {
        PushScreen(viewControllers[index]);
        return viewControllers[index] as T;
    }

    /// <summary>Puts the screen below the next one without showing it.</summary>
    public T? PushStackScreen<T>(int index) where T : UIViewController
    {
        Navigation.PushStack(viewControllers[index]);
        return viewControllers[index] as T;
    }

    /// <summary>Back to the first screen; returns the one that was left.</summary>
    public virtual T? ToTopScreen<T>() where T : UIViewController => Navigation.PopAll() as T;

    /// <summary>Back by one screen; returns the one that was left.</summary>
    public virtual T? PopScreen<T>() where T : UIViewController => Navigation.Pop() as T;
}
