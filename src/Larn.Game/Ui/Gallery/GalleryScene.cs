using Larn.Game.Core;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Kit;
using Larn.Platform.Streams;
using R3;

namespace Larn.Game.Ui.Gallery;

/// <summary>Every widget at work, to look at and to try. It stands in for all places that the navigation bar leads to.</summary>
public sealed class GalleryScene : SceneBase
{
    public GalleryScene()
    {
        Content = [new DuskScene()];
        ViewControllers = [new GalleryScreen(() => PushScreen<DeeperScreen>(1)), new DeeperScreen()];
    }

    public static void Register()
    {
        foreach (var button in Enum.GetValues<EGlobalNavigationButtonType>())
            if (button != EGlobalNavigationButtonType.None) SceneManager.Register(GlobalNavigationPresenter.GetSceneType(button), static () => new GalleryScene());
    }

    public override void OnCreateScene(SceneContext? context)
    {
        base.OnCreateScene(context);
        TopUIPresenter.Instance.OnPressedBackButtonEvent.Subscribe(_ => PopScreen<DeeperScreen>()).AddTo(this);
        PushScreen<GalleryScreen>(0);
    }
}
