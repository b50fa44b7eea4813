/*
 * Opens the follow area on its first screen and handles the way back. Prepare stops when a new day
 * has begun; otherwise it starts the music, binds the back button to Pop and pushes FollowScreen,
 * which gets ShowList as the callback behind its list tile.
 */
using Larn.Game.Core;
using Larn.Game.Home;
using Larn.Game.LoginBonus;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform.Streams;
using Larn.Protocol.Requests;
using R3;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.Follows;

/// <summary>Whom the player follows, and the card that others borrow.</summary>
public sealed class FollowScene : SceneBase
{
    private FollowScene() => Content = [new DuskScene()];

    public static void Open() => Scenes.Change(ESceneType.Friend, static () => new FollowScene());

    protected internal override async Task Prepare()
    {
        if (await NewDay.HasBegun()) return;
        Sounds.PlayBgm(EBgmTable.bgm_menu_home01);
        TopBar.OnPressedBack.Subscribe(_ => Pop()).AddTo(this);
        Push(new FollowScreen(ShowList));
    }

    /// <summary>From the first screen home.</summary>
    protected internal override View? Pop()
    {
        // With one screen left nothing is popped: null goes back.
        if (Screens.Count > 1) return base.Pop();
        HomeScene.Open();
        return null;
    }

    private async void ShowList()
    {
        // Fetched at each opening, before the screen is pushed.
        var followed = (await Network.Send(new GetFollowRequest()).Blocking(0).WaitAsync(Life)).follow_data;
        Push(new FollowListScreen([.. followed]) { EndsWhenLeft = true });
    }
}
