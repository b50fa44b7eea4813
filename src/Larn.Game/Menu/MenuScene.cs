/*
 * Runs the menu as a scene: Prepare pushes the MenuScreen, and the other screens are pushed on top
 * of it. When the player comes back from a place that the settings led to, the scene is opened
 * with the former settings, and OnRevealed opens the dialog again with them.
 */
using Larn.Game.Core;
using Larn.Game.Core.Audio;
using Larn.Game.Data.Records;
using Larn.Game.LoginBonus;
using Larn.Game.Menu.Settings;
using Larn.Game.Ui.Kit;
using Larn.Platform.Streams;
using R3;

namespace Larn.Game.Menu;

/// <summary>The player's own things: profile, album, items, settings and files.</summary>
public sealed class MenuScene : SceneBase
{
    private readonly GameSettings? formerSettings;

    private MenuScene(GameSettings? formerSettings)
    {
        this.formerSettings = formerSettings;
        Content = [new DuskScene()];
    }

    public static void Open() => Open(null);

    /// <param name="formerSettings">Of a player who comes back into the settings.</param>
    public static void Open(GameSettings? formerSettings) => Scenes.Change(ESceneType.Menu, () => new MenuScene(formerSettings));

    protected internal override async Task Prepare()
    {
        // Leaves before any screen is pushed, so OnRevealed finds no screens and doesn't open the
        // settings either.
        if (await NewDay.HasBegun()) return;
        Sounds.PlayBgm(SoundManager.EBgmTable.bgm_menu_home01);
        TopBar.OnPressedBack.Subscribe(_ => Pop()).AddTo(this);
        Push(new MenuScreen());
    }

    protected internal override void OnRevealed()
    {
        // Open is passed on as the way back, so the player can leave the dialog and return more
        // than once.
        if (formerSettings != null && Screens.Count > 0) _ = SettingsDialog.Open(Open, formerSettings);
    }
}
