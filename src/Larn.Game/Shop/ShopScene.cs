/*
 * Opens the shop as a scene: a background room with the shop screen pushed over it once both have
 * loaded.
 */
using Larn.Game.Core;
using Larn.Game.Home;
using Larn.Game.LoginBonus;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.Shop;

/// <summary>All that diamonds buy, but for cards.</summary>
public sealed class ShopScene : SceneBase
{
    private readonly HomeBackground room = new();

    private ShopScene() => Content = [room];

    public static void Open() => Scenes.Change(ESceneType.Shop, static () => new ShopScene());

    protected internal override async Task Prepare()
    {
        Sounds.PlayBgm(EBgmTable.bgm_menu_home01);
        // When a new day has begun, the scene stops here and pushes no screen.
        if (await NewDay.HasBegun()) return;
        var screen = new ShopScreen();
        // Both load side by side, and the screen is pushed only when the slower one is done.
        await Task.WhenAll(room.Load(), screen.Prepare());
        Push(screen);
    }
}
