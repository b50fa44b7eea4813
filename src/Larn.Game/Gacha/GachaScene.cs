/*
 * Turns the gacha menu into a scene. Open swaps scenes, Prepare fetches the gacha status from the
 * server and pushes a GachaScreen built from it, and OnRevealed brings up the help pages. The
 * wanted id passes through the constructor and is looked up among the masters in Prepare.
 */
using Larn.Game.Core;
using Larn.Game.Core.Resources;
using Larn.Game.Gacha.Show;
using Larn.Game.Home;
using Larn.Game.LoginBonus;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform.Streams;
using Larn.Protocol.Requests;
using R3;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.Gacha;

/// <summary>Where new cards come from.</summary>
public sealed class GachaScene : SceneBase
{
    private readonly int wanted;

    private GachaScene(int wanted)
    {
        this.wanted = wanted;
        Content = [new DuskScene(new(736, 330))];
        TopBar.OnPressedBack.Subscribe(static _ => HomeScene.Open()).AddTo(this);
    }

    public static void Open() => Open(0);

    /// <param name="gachaId">The one to show first; any other number shows the usual one.</param>
    public static void Open(int gachaId) => Scenes.Change(ESceneType.Gacha, () => new GachaScene(gachaId));

    protected internal override async Task Prepare()
    {
        // If a new day has begun, preparation ends here: nothing is requested and no screen is
        // pushed.
        if (await NewDay.HasBegun()) return;
        var status = await Network.Send(new GetGachaStatusRequest());
        Sounds.PlayBgm(EBgmTable.bgm_menu_gacha01);
        BottomBar.Hide();
        Push(new GachaScreen(status.gacha_data, Tables.GachaMaster.Search(wanted)));
        DrawFilm.Fetch();
    }

    protected internal override void OnRevealed() => _ = HelpPages.Explain(EHelpPages.OutGameGachaTop);
}
