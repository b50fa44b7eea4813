using Larn.Game.Core;
using Larn.Game.Home;
using Larn.Protocol;
using Larn.Protocol.Requests;
using SkiaSharp;
using static Larn.Game.Core.Audio.SoundManager;

namespace Larn.Game.LoginBonus;

/// <summary>Once a day between the title and home: the day's stamp, then those of campaigns. The rewards have been given by then.</summary>
public sealed class LoginBonusScene : SceneBase
{
    private const float DawnSeconds = 0.5f;

    private readonly Queue<Bonus> campaigns = new();
    private DailyScreen? daily;

    private LoginBonusScene() { }

    public static void Open() => Scenes.Change(ESceneType.LoginBonus, static () => new LoginBonusScene());

    protected internal override async Task Prepare()
    {
        TopBar.Hide();
        BottomBar.Hide();
        Sounds.PlayBgm(EBgmTable.bgm_menu_home01);
        // One number for the day: a stamp whose answer got lost is seen at the next start.
        var answer = await Network.Send(new DailyRequest(), JapanTime.DayOf(Clock.Now));
        Memory.Of<LoginBonusMemory>().TakeNote();
        if (Bonus.FindDaily(answer) is not { } today)
        {
            GoHome();
            return;
        }
        foreach (var campaign in Bonus.FindCampaigns(answer, Clock.Now)) campaigns.Enqueue(campaign);
        daily = new DailyScreen(today, GoOn);
        await daily.Prepare();
        Push(daily);
    }

    protected internal override void OnRevealed() => daily?.Begin();

    private static void GoHome() => HomeScene.Open(EInformationTab.Information);

    private async void GoOn()
    {
        if (!campaigns.TryDequeue(out var campaign))
        {
            GoHome();
            return;
        }
        await Fade.FadeOut(SKColors.Black);
        var screen = new CampaignScreen(campaign, GoOn);
        await screen.Prepare();
        Push(screen);
        await Fade.FadeIn(SKColors.Black, DawnSeconds);
        screen.Begin();
    }
}
