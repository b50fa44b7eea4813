/*
 * Opens the widget gallery as the home scene over a dusk backdrop; Prepare pushes its first
 * screen, whose callback pushes the helpers screen, and the top bar's back button pops.
 */
using Larn.Game.Core;
using Larn.Game.Ui.Kit;
using Larn.Platform.Streams;
using R3;

namespace Larn.Game.Ui.Gallery;

/// <summary>Every widget at work, to look at and to try.</summary>
public sealed class GalleryScene : SceneBase
{
    /// <summary>
    /// One instance serves each push, so it must bear being shown again after a pop.
    /// </summary>
    private readonly HelpersScreen helpers = new();

    private GalleryScene() => Content = [new DuskScene()];

    public static void Open() => Scenes.Change(ESceneType.Home, static () => new GalleryScene());

    protected internal override Task Prepare()
    {
        TopBar.OnPressedBack.Subscribe(_ => Pop()).AddTo(this);
        Push(new GalleryScreen(() => Push(helpers)));
        return Task.CompletedTask;
    }
}
