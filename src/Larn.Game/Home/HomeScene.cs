using Larn.Game.Core;
using Larn.Game.LoginBonus;
using Larn.Game.Net;
using Larn.Platform;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.Home;

/// <summary>Where players land, and come back to. It asks the server for their day anew each time.</summary>
public sealed class HomeScene : SceneBase
{
    /// <summary>A member who takes longer can follow later.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(180);

    private readonly EInformationTab? news;
    private readonly HomeBackground room = new();

    private HomeScene(EInformationTab? news)
    {
        this.news = news;
        Content = [room];
    }

    public static void Open() => Open(null);

    /// <param name="news">The page of the news that comes first.</param>
    public static void Open(EInformationTab? news) => Scenes.Change(ESceneType.Home, () => new HomeScene(news));

    /// <summary>Opens the news here at home, from elsewhere with home.</summary>
    public static Task ShowNews(EInformationTab tab)
    {
        if (Scenes.CurrentSceneType == ESceneType.Home) return NewsDialog.Open(tab);
        Open(tab);
        return Task.CompletedTask;
    }

    protected internal override async Task Prepare()
    {
        Sounds.PlayBgm(EBgmTable.bgm_menu_home01);
        if (await NewDay.HasBegun()) return;
        var picture = room.Load();
        var screen = new HomeScreen(await HomeReport.Ask(), news);
        try { await Task.WhenAll(picture, screen.Prepare()).WaitAsync(Patience); }
        catch (TimeoutException)
        {
            Log.Warn("Home opens without all of its pictures.");
            HostList.WarnOfScene(Player.UserGameStructure.user_id, "home");
        }
        Push(screen);
    }
}
