using Larn.Platform;
using SkiaSharp;

namespace Larn.Game.Core;

/// <summary>The one way from scene to scene: fade, leave, load, prepare, fade in. Each scene has an <c>Open</c> of its own that ends here.</summary>
public sealed class SceneManager : Node
{
    private (ESceneType Type, Func<SceneBase> Make)? interrupt;

    /// <summary>Makes each scene. A test puts its own in the place of those that it doesn't mean.</summary>
    public Func<ESceneType, Func<SceneBase>, SceneBase> Maker { get; set; } = static (_, make) => make();

    /// <summary>Leads out of a scene that can't get what it is made of.</summary>
    public Action? WayOut { get; set; }

    public bool IsChanging { get; private set; }
    public SceneBase? CurrentScene { get; private set; }
    public ESceneType CurrentSceneType { get; private set; } = ESceneType.Boot;

    /// <summary>Where the last change leads or led to.</summary>
    public ESceneType NextSceneType { get; private set; }

    /// <summary>A request during a change is kept, the latest only, and followed as soon as the running one has prepared its scene.</summary>
    /// <param name="make">Runs when the old scene is gone.</param>
    public void Change(ESceneType type, Func<SceneBase> make)
    {
        if (IsChanging && type != NextSceneType) interrupt = (type, make);
        else
        {
            interrupt = null;
            if (type == CurrentSceneType) CurrentScene?.OnAskedAgain();
            else if (!IsChanging) _ = Follow(type, make);
        }
    }

    private async Task Follow(ESceneType type, Func<SceneBase> make)
    {
        IsChanging = true;
        while (true)
        {
            NextSceneType = type;
            Fade.OnTouchTarget();
            await Leave(type);
            await Enter(type, make);
            if (interrupt == null) await Reveal();
            if (interrupt is not { } next) break;
            interrupt = null;
            (type, make) = next;
        }
        IsChanging = false;
    }

    private async Task Leave(ESceneType next)
    {
        var scene = CurrentScene;
        if (scene != null) await Attempt(scene.Leave);
        // A fade that is still running may be one into sight.
        await Fade.Finish();
        if (!Fade.IsFade) await Fade.FadeOut(SKColors.Black);
        using (CurrentSceneType == ESceneType.Boot ? null : Loading.Show())
        {
            if (scene != null)
            {
                Sounds.StopSceneBgm(next);
                await Attempt(scene.Close);
                scene.DestroyNow();
                CurrentScene = null;
            }
            Pictures.UnloadGroup(Resources.EResourceGroup.Common);
            GC.Collect();
        }
    }

    private async Task Enter(ESceneType type, Func<SceneBase> make)
    {
        using var sign = Loading.Show(0.3);
        CurrentSceneType = type;
        try
        {
            Input.InitializeStates();
            CurrentScene = Planes.Scene.Add(Maker(type, make));
            await CurrentScene.Prepare();
        }
        catch (Exception error)
        {
            if (interrupt == null) WayOut?.Invoke();
            Stage.Report(error);
        }
    }

    private async Task Reveal()
    {
        await Fade.FadeIn(SKColors.Black);
        if (CurrentScene is not { } scene) return;
        await Attempt(() =>
        {
            scene.OnRevealed();
            return Task.CompletedTask;
        });
    }

    /// <summary>A scene that fails is reported, but never leaves the player in the dark.</summary>
    private static async Task Attempt(Func<Task> step)
    {
        try { await step(); }
        catch (Exception error) { Stage.Report(error); }
    }
}
