using Larn.Game.Core;
using Larn.Game.Core.Sounds;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Kit;

namespace Larn.Game.Title;

public sealed class TitleScene : SceneBase
{
    private const int TitleCalls = 6;

    public TitleScene()
    {
        // The splash and the logo call with the same voice.
        var titleCallId = Random.Shared.Next(TitleCalls) + 1;
        Content = [new DuskScene(new(640, 400)), new TitleCast()];
        var title = new TitleScreen(titleCallId);
        ViewControllers = [title, new SplashScreen(titleCallId, () => PushScreen(title))];
    }

    public override void OnCreateScene(SceneContext? context)
    {
        SoundManager.Instance.StopBgm();
        base.OnCreateScene(context);
        GlobalNavigationPresenter.Instance.Hide();
        TopUIPresenter.Instance.Hide();
        PushScreen(ViewControllers[1]);
    }
}
