/*
 * Builds the title scene, in which a splash screen comes first and gets the callback that pushes
 * the title screen. Open closes the dialogs and changes to it.
 */
using Larn.Game.Core;
using Larn.Game.Ui.Kit;

namespace Larn.Game.Title;

public sealed class TitleScene : SceneBase
{
    /// <summary>
    /// Next(6) gives 0 to 5, so with 1 added the call runs from 1 to 6.
    /// </summary>
    private const int TitleCalls = 6;

    private readonly SplashScreen splash;

    private TitleScene()
    {
        // The splash and the logo call with the same voice.
        var titleCallId = Random.Shared.Next(TitleCalls) + 1;
        var title = new TitleScreen(titleCallId);
        splash = new SplashScreen(titleCallId, () => Push(title));
        Content = [new DuskScene(new(640, 400)), new TitleCast()];
    }

    /// <summary>Nothing that was open stays.</summary>
    public static void Open()
    {
        _ = Dialogs.CloseAll();
        Scenes.Change(ESceneType.Title, static () => new TitleScene());
    }

    protected internal override Task Prepare()
    {
        Sounds.StopBgm();
        BottomBar.Hide();
        TopBar.Hide();
        Push(splash);
        return Task.CompletedTask;
    }
}
