using Larn.Game.Core;
using Larn.Game.Home;
using Larn.Game.Ui.Kit;
using Larn.Platform.Streams;
using Larn.Protocol.Requests;
using R3;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.Missions;

/// <summary>All that there is to do, and what it brings.</summary>
public sealed class MissionScene : SceneBase
{
    private readonly GetAllMissionResponse answer;
    private readonly MissionTab first;
    private readonly Action back;

    private MissionScene(GetAllMissionResponse answer, MissionTab first, Action back)
    {
        (this.answer, this.first, this.back) = (answer, first, back);
        Content = [new DuskScene()];
    }

    public static void Open() => Open(MissionTab.Daily, HomeScene.Open);

    /// <summary>The player stays where they are when the server doesn't tell.</summary>
    /// <param name="back">Where the way back leads.</param>
    public static async void Open(MissionTab first, Action back)
    {
        var answer = await Network.Send(new GetAllMissionRequest()).Blocking();
        Scenes.Change(ESceneType.Mission, () => new MissionScene(answer, first, back));
    }

    protected internal override Task Prepare()
    {
        Sounds.PlayBgm(EBgmTable.bgm_menu_home01);
        TopBar.OnPressedBack.Subscribe(_ => back()).AddTo(this);
        Push(new MissionScreen(answer, first));
        return Task.CompletedTask;
    }
}
