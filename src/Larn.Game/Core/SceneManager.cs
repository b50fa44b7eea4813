using Larn.Game.Ui;
using Larn.Platform.Routines;
using SkiaSharp;

namespace Larn.Game.Core;

/// <summary>The one way from scene to scene: fade, leave, load, prepare, fade in.</summary>
public sealed class SceneManager : SingletonBehaviour<SceneManager>
{
    private static readonly Dictionary<ESceneType, Func<SceneBase>> Makers = [];

    private (ESceneType Type, SceneContext? Context)? interrupt;

    public bool IsChanging { get; private set; }
    public SceneBase? CurrentScene { get; private set; }
    public ESceneType CurrentSceneType { get; private set; } = ESceneType.Boot;

    /// <summary>Where the last change leads or led to.</summary>
    public ESceneType NextSceneType { get; private set; }

    /// <summary>Behind the fade, with the next scene's type: the old scene's music stops unless it plays on there.</summary>
    public event Action<ESceneType>? Leaving;

    /// <summary>The old scene is gone with all it held, the next one not yet made: the time to let go of shared resources.</summary>
    public event Action? Released;

    public static void Register(ESceneType type, Func<SceneBase> make) => Makers[type] = make;
    public static bool IsRegistered(ESceneType type) => Makers.ContainsKey(type);

    /// <summary>A request during a change is kept, the latest only, and followed as soon as the running one has prepared its scene.</summary>
    public void ChangeScene(ESceneType type, SceneContext? context = null)
    {
        if (!Makers.ContainsKey(type)) throw new ArgumentException($"No scene is registered for {type}.", nameof(type));
        if (IsChanging && type != NextSceneType) interrupt = (type, context);
        else
        {
            interrupt = null;
            if (type == CurrentSceneType) CurrentScene?.ChangeSameScnene.OnNext(default);
            else if (!IsChanging) Run(Changes(type, context));
        }
    }

    private IEnumerable<Wait?> Changes(ESceneType type, SceneContext? context)
    {
        IsChanging = true;
        while (true)
        {
            NextSceneType = type;
            FadeController.Instance.OnTouchTarget();
            yield return Wait.For(Leave(type));
            yield return Wait.For(Enter(type, context));
            if (interrupt == null) yield return Wait.For(Reveal());
            if (interrupt is not { } next) break;
            interrupt = null;
            (type, context) = next;
        }
        IsChanging = false;
    }

    private IEnumerable<Wait?> Leave(ESceneType next)
    {
        var (scene, fade) = (CurrentScene, FadeController.Instance);
        if (scene != null && Runs(scene.OnPreDeleteFirst)) yield return Wait.Until(() => scene.IsFinishFirstEvent);
        // A fade that is still running may be one into sight.
        if (fade.IsFading) yield return Wait.Until(() => !fade.IsFading);
        if (!fade.IsFade)
        {
            fade.FadeOut(SKColors.Black);
            yield return Wait.Until(() => !fade.IsFading);
        }
        if (CurrentSceneType != ESceneType.Boot) ConnectView.Instance.SetVisibleLoading(true);
        if (scene != null)
        {
            var isLeaving = Runs(scene.OnPreDelete);
            Leaving?.Invoke(next);
            if (isLeaving) yield return Wait.Until(() => scene.CanDelete);
            scene.DestroyNow();
            CurrentScene = null;
        }
        Released?.Invoke();
        GC.Collect();
    }

    private IEnumerable<Wait?> Enter(ESceneType type, SceneContext? context)
    {
        CurrentSceneType = type;
        var isMade = Runs(() =>
        {
            CurrentScene = Layers.Instance.Scene.Add(Makers[type]());
            CurrentScene.OnCreateScene(context);
        });
        if (isMade) yield return Wait.Until(() => CurrentScene!.IsPrepare);
        ConnectView.Instance.SetVisibleLoading(false);
    }

    private IEnumerable<Wait?> Reveal()
    {
        var fade = FadeController.Instance;
        fade.FadeIn(SKColors.Black);
        yield return Wait.Until(() => !fade.IsFading);
        if (CurrentScene is { } scene) Runs(scene.OnFinishedFadeIn);
    }

    /// <summary>A scene that fails is reported, but never leaves the player in the dark.</summary>
    private static bool Runs(Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception error)
        {
            Stage.Report(error);
            return false;
        }
    }
}
