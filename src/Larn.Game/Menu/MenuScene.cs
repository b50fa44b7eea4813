using Larn.Game.Core;
using Larn.Game.Core.Audio;
using Larn.Game.LoginBonus;
using Larn.Game.Ui.Kit;
using Larn.Platform.Streams;
using R3;

namespace Larn.Game.Menu;

/// <summary>The player's own things: profile, album, items, settings and files.</summary>
public sealed class MenuScene : SceneBase
{
    private MenuScene() => Content = [new DuskScene()];

    public static void Open() => Scenes.Change(ESceneType.Menu, static () => new MenuScene());

    protected internal override async Task Prepare()
    {
        if (await NewDay.HasBegun()) return;
        Sounds.PlayBgm(SoundManager.EBgmTable.bgm_menu_home01);
        TopBar.OnPressedBack.Subscribe(_ => Pop()).AddTo(this);
        Push(new MenuScreen());
    }
}
