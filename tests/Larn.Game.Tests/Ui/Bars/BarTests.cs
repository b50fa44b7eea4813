using System.Numerics;
using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Data.Player;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialogs;
using Larn.Platform;
using Larn.Platform.Tests;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using R3;

namespace Larn.Game.Tests.Ui.Bars;

public sealed class BarTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly UserData user = LarnPlayData.Instance.UserData;
    private readonly List<string> log = [];

    public BarTests() => stage.Add(new ManagerObject());

    public void Dispose()
    {
        LarnGameDataManager.Instance.PlayerLevelMaster.Clear();
        stage.Dispose();
    }

    [Theory]
    [InlineData(1, 30, "あと 70")]
    [InlineData(2, 150, "あと 150")]
    [InlineData(3, 300, "")]
    public void TheStatusFollowsThePlayer(int level, int exp, string missing)
    {
        LarnGameDataManager.Instance.PlayerLevelMaster.Set([Level(1, 0, 0), Level(2, 100, 100), Level(3, 300, 200)]);
        TopUIPresenter.Instance.ShowUI(TopUIPresenter.ETopUIType.StatusUI);
        (user.Level.Value, user.Exp.Value, user.Gold.Value) = (level, exp, 100_000_000);
        (user.PaidDiamond.Value, user.FreeDiamond.Value, user.MaxLp.Value, user.NowLp.Value, user.RecoveryRemainTime.Value) = (10, 1005, 100, 125, 6000);
        stage.Frames(1);
        var texts = TopUIPresenter.Instance.All<Label>().Select(static label => label.Text).ToArray();
        foreach (var text in new[] { $"{level}", missing, "9,999,999", "1,015", "125", "/100", "100:00" }) Assert.Contains(text, texts);
    }

    [Theory]
    [InlineData(0.5, false, false)]
    [InlineData(1.1, false, true)]
    [InlineData(1.1, true, false)]
    public void AFingerAtRestOpensTheDetails(double seconds, bool moves, bool opens)
    {
        TopUIPresenter.Instance.ShowUI(TopUIPresenter.ETopUIType.StatusUI);
        var place = new Vector2(-440, 320);
        stage.Press(place);
        stage.Frames(1);
        if (moves) stage.Move(place + new Vector2(30, 0));
        stage.Seconds(seconds);
        stage.Release(place);
        stage.Seconds(1);
        Assert.Equal(opens, GlobalMenuController.Instance.IsOpen);
    }

    [Fact]
    public void EntriesLeadToTheirSceneAndFromThereToItsFirstScreen()
    {
        SceneManager.Register(ESceneType.Home, () => new LoggingScene(log, "home"));
        SceneManager.Register(ESceneType.Card, () => new LoggingScene(log, "card"));
        var bar = GlobalNavigationPresenter.Instance;
        SceneManager.Instance.ChangeScene(ESceneType.Home);
        stage.Seconds(3);
        bar.Show(true);
        Assert.Equal(EGlobalNavigationButtonType.Home, bar.CurrentButtonType);
        stage.Seconds(1);
        Tap(EGlobalNavigationButtonType.Home);
        Tap(EGlobalNavigationButtonType.Card);
        bar.PlayActiveButtonAnimation(SceneManager.Instance.CurrentSceneType);
        Assert.Equal(["home", "home top", "card"], log);
        Assert.Equal([EGlobalNavigationButtonType.Card], bar.All<GlobalNavigationButton>().Where(static button => button.IsLit).Select(static button => button.ButtonType));

        void Tap(EGlobalNavigationButtonType type)
        {
            stage.Tap(bar.All<GlobalNavigationButton>().Single(button => button.ButtonType == type));
            stage.Seconds(3);
        }
    }

    [Fact]
    public void BadgesShowWhatIsNewNow()
    {
        GameClock.Set(1000);
        var data = LarnGameDataManager.Instance;
        data.GachaNewMaster.Set([new GachaNewMaster { Id = 7, StartDate = 900, EndDate = 1000 }]);
        data.CampaignMaster.Set([new CampaignMaster { Id = 1, CampaignType = Protocol.Definitions.LarnDefines.ECampaignType.MixSuperSuccess, StartDate = 900, EndDate = 1000 }]);
        var bar = GlobalNavigationPresenter.Instance;
        bar.Show(false);
        Assert.Equal([EGlobalNavigationButtonType.Gacha], Marked());
        user.SavingUserData.GachaTabNewIconInfo.Add(7);
        user.SavingUserData.NewRewardImageIds.Add(1);
        bar.UpdateNewBadge();
        Assert.Equal([EGlobalNavigationButtonType.Menu], Marked());
        user.SavingUserData.GachaTabNewIconInfo.Clear();
        user.SavingUserData.NewRewardImageIds.Clear();
        data.GachaNewMaster.Clear();
        data.CampaignMaster.Clear();

        IEnumerable<EGlobalNavigationButtonType> Marked() => bar.All<GlobalNavigationButton>().Where(static button => button.Badge != "").Select(static button => button.ButtonType);
    }

    private static PlayerLevelMaster Level(int level, int total, int own) => new() { Id = level, Level = level, CumulativeExp = total, Exp = own };

    private sealed class LoggingScene(List<string> log, string name) : SceneBase
    {
        public override void OnCreateScene(SceneContext? context)
        {
            base.OnCreateScene(context);
            log.Add(name);
        }

        public override T? ToTopScreen<T>() where T : class
        {
            log.Add($"{name} top");
            return null;
        }
    }
}
