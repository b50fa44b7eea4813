/*
 * Fetches the present box and shows it in a scene of its own. Open waits for the server's answer
 * before it changes the scene, and the answer goes through the private constructor to Prepare,
 * which starts the music, wires the back button to the home scene and pushes the PresentScreen.
 */
using Larn.Game.Core;
using Larn.Game.Home;
using Larn.Game.Ui.Kit;
using Larn.Platform.Streams;
using Larn.Protocol.Requests;
using R3;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.Presents;

/// <summary>The present box.</summary>
public sealed class PresentScene : SceneBase
{
    private readonly GetPresentboxResponse answer;

    private PresentScene(GetPresentboxResponse answer)
    {
        this.answer = answer;
        Content = [new DuskScene()];
    }

    /// <summary>The player stays where they are when the server doesn't tell.</summary>
    public static async void Open()
    {
        var answer = await Network.Send(new GetPresentboxRequest()).Blocking();
        Scenes.Change(ESceneType.Present, () => new PresentScene(answer));
    }

    protected internal override Task Prepare()
    {
        Sounds.PlayBgm(EBgmTable.bgm_menu_home01);
        // Tied to the scene, so that the subscription ends with it.
        TopBar.OnPressedBack.Subscribe(static _ => HomeScene.Open()).AddTo(this);
        Push(new PresentScreen(answer));
        return Task.CompletedTask;
    }
}
