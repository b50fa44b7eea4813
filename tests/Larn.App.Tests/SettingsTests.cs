/*
 * Takes a signed-up player through the settings dialog and checks when a changed icon interval
 * counts. OpenSettings brings the game to the menu and opens the dialog there; the test then
 * presses a button to leave it. Settings is read back once the dialog has closed or the scene
 * change is over, as the value is not settled before that.
 */
using Larn.Game.Core;
using Larn.Game.Menu;
using Larn.Game.Ui.Kit;

namespace Larn.App.Tests;

public sealed class SettingsTests : IDisposable
{
    private readonly PlayedGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void SettingsCountOnceDecidedAndOutliveAKill()
    {
        game.SignUp();
        OpenSettings();
        game.Press("+1");
        game.Press("やめる");
        game.Until(static () => !Dialogs.IsOpen);
        Assert.Equal(100, Settings.InGameIconInterval);
        OpenSettings();
        game.Press("+1");
        game.Press("決定");
        game.Until(static () => !Dialogs.IsOpen);
        Assert.Equal(101, Settings.InGameIconInterval);
        game.Kill();
        Assert.Equal(101, Settings.InGameIconInterval);
    }

    [Fact]
    public void TheTrialLivePlaysWithThemAndLeadsBackToWhereTheyCanStillBeRefused()
    {
        game.SignUp();
        OpenSettings();
        game.Press("+1");
        game.Press("はじめる");
        game.Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.Live);
        Assert.Equal(101, Settings.InGameIconInterval);
        game.Tap<RoundButton>();
        game.UntilShown("ノーツのデザイン");
        Assert.Equal(ESceneType.Menu, Scenes.CurrentSceneType);
        // The live ran with 101, but nothing was decided yet, so refusing now brings back 100.
        game.Press("やめる");
        game.Until(static () => !Dialogs.IsOpen);
        Assert.Equal(100, Settings.InGameIconInterval);
    }

    private void OpenSettings()
    {
        MenuScene.Open();
        game.Until(static () => !Scenes.IsChanging && Scenes.CurrentSceneType == ESceneType.Menu);
        game.PressOn("設定");
    }
}
